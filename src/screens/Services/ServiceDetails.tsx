/*
 * Reads a service and shows it either for ordering or for a job card, depending on the route
 * params. Ordering gathers vehicle, offer, roadside data, add-on and cashback into one order
 * object, which is both priced and sent on to the order screen. The price is worked out twice,
 * because the cashback steps need the price without cashback first. Quotation services take
 * another path: they show no price and have garages chosen instead.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { together, type Reading } from '#/api/calls';
import { useDriversVehicle, useStaysFree } from '#/api/customers';
import { useJobPrice, usePriceByVehicle } from '#/api/jobPrice';
import { useOffer } from '#/api/offers';
import { useRoadside, useService } from '#/api/services';
import { Shimmer, Skeleton } from '#/components/basics/Skeleton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { shortTitle, useTitle } from '#/components/page/useTitle';
import { useCashbackSteps } from '#/components/wizard/cashbackSteps';
import { useGaragesStep } from '#/components/wizard/garagesStep';
import { StepForm } from '#/components/wizard/StepForm';
import { VehicleStep } from '#/components/wizard/VehicleStep';
import { logEvent } from '#/device/appEvents';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import type { ServiceRouteParams } from '#/navigation/params/services';
import { addOnOf, isOffered } from '#/records/prices';
import { isQuotationService, serviceName, type ServiceRecord } from '#/records/services';
import { fitting, kindsWithout } from '#/records/vehicleKinds';
import type { ChosenVehicle } from '#/records/vehicles';
import { useServed } from '#/state/served';
import { showToast } from '#/state/toast';
import { ServiceDetailsBody } from './ServiceDetailsBody';
import { ServiceForCard } from './ServiceForCard';

const LONGEST_TITLE = 20;

/** What a service is, what it costs, and the way to order it. */
export default function ServiceDetails() {
  const { t } = useTexts();
  const params = useParams('ServiceDetails_Screen');
  const { id, serviceName: givenName, jobCardId, fromJobCard } = params;
  // Either param leads to the job card view, which then tells by jobCardId alone whether the
  // service can be added.
  const Content = jobCardId || fromJobCard ? ServiceForCard : Ordering;
  const read = useService(id);
  const { service, known, isFetched } = read;
  // Until a record is known, the name from the route stands in, so the title needn't wait for the
  // read.
  const name = known ? t(serviceName(known)) : givenName;
  useTitle(name && shortTitle(name, LONGEST_TITLE));

  // An effect event sees the latest id and service without being a dependency, so a changed record
  // doesn't log a second view.
  const tellViewed = useEffectEvent(() =>
    logEvent('ViewContent', {
      CONTENT_TYPE: 'product',
      CONTENT_ID: String(id),
      VALUE_TO_SUM: service?.OriginalPrice,
      CURRENCY: 'BDT',
    }),
  );
  useEffect(() => {
    if (isFetched) tellViewed();
  }, [isFetched]);

  // While something is known, an error is held back here so that it can't replace the page. The
  // untouched read still goes to Content, whose form depends on it.
  return (
    <Loaded
      // What a list said is enough to begin with.
      from={known ? { ...read, data: known, error: null } : { ...read, data: undefined }}
      waiting={<ServiceDetailsSkeleton />}
      empty={<Notice text={t('service:not_available')} />}
    >
      {(service) => <Content service={service} read={read} params={params} />}
    </Loaded>
  );
}

interface Props {
  /**
   * May be just what a list knew, so details can be missing until the read is done.
   */
  service: ServiceRecord;
  /** Brings all its details, without which it can't be ordered. */
  read: Reading;
  params: ServiceRouteParams;
}

/** Whoever wants it says what its order needs; where garages name their prices first, he chooses them. */
function Ordering({ service, read, params }: Props) {
  const { t } = useTexts();
  const { garageInfo } = params;
  const offer = useOffer(service.Id, params);
  const driven = useDriversVehicle();
  // Any falsy value becomes undefined, so the order carries a phone only when another customer is
  // served.
  const customerPhone = useServed() || undefined;
  const { roadside, isMeasuring } = useRoadside(service.Id);
  const [withAddOn, setWithAddOn] = useState(false);
  const [chosen, choose] = useState<ChosenVehicle | null>(null);
  const hides = kindsWithout(service);
  const given = fitting(params.vehicle, hides);
  // A fitting vehicle from the route wins; the one chosen in the form counts only without it.
  const vehicle = given ?? chosen;
  const isFreeOrder = useStaysFree(service.Id, vehicle, params.isFreeOrder);
  // Called for every service, as hooks may not be conditional, though its step and order are used
  // for quotations only.
  const garages = useGaragesStep(garageInfo, { service, vehicle });

  const isQuoted = isQuotationService(service);
  // The part of the order that doesn't depend on cashback or add-on. The offer is spread after the
  // first three fields, so it wins where names coincide.
  const asked = { isFreeOrder, vehicle, garageInfo, ...offer, roadside };
  // Passes false instead of a vehicle for quotations and roadside services, which aren't priced
  // this way.
  const byVehicle = usePriceByVehicle(service, !isQuoted && !roadside && vehicle, customerPhone ?? '');
  // A first price without cashback and add-on. Taking the final price here would make cashback
  // depend on itself.
  const { cost: itself } = useJobPrice(service, asked, byVehicle);
  // Quotations and services on offer get no cashback, so undefined goes in for them. The price
  // counts as 0 until a cost is there.
  const cashback = useCashbackSteps(isQuoted || isOffered(offer) ? undefined : service, itself?.price ?? 0);
  const addOn = addOnOf(service);
  // An add-on named Wax for 500 gives { Addon_Wax: 500 }; without one the object stays empty. For
  // other than quotation services the last spread is of false and adds nothing.
  const order = {
    ...asked,
    ...cashback.order,
    isAddOnSelected: withAddOn,
    additionalServiceInformation: withAddOn && addOn ? { [`Addon_${addOn.AddOnName}`]: addOn.AddOnPrice } : {},
    ...(isQuoted && garages.order),
  };
  // The price that is shown, worked out from the same object that goOn sends, so the two can't
  // drift apart.
  const price = useJobPrice(service, order, byVehicle);
  // What he agrees to holds for one vehicle.
  const waits = !!cashback.steps.cashback;

  const body = (
    <ServiceDetailsBody
      service={service}
      price={price}
      isFree={isFreeOrder}
      mayWait={waits}
      withAddOn={withAddOn}
      onAddOn={setWithAddOn}
    />
  );
  // Either false or the text to show. It holds the details step, and goOn checks it again before
  // leaving.
  const notAllowed = driven.isMissing && t('vehicle:not_assigned');

  function goOn() {
    if (notAllowed) return showToast(notAllowed);
    navigate('Order_A_Service_Screen_Old', {
      service,
      pageHeading: t(serviceName(service)),
      ...order,
      isVehicleFixed: waits,
      customerPhone,
    });
  }

  const details = { body, hold: notAllowed };
  // The vehicle is asked for only when there is cashback and the route brought none that fits. It
  // comes before the cashback steps; choosing one changes vehicle above and so the prices too.
  const waiting = {
    vehicle: waits &&
      !given && {
        body: <VehicleStep value={chosen} onChange={choose} hides={hides} startsWithLast />,
        required: { [t('order_service:vehicle')]: chosen },
      },
    ...cashback.steps,
  };
  // A quotation has the details as its first step and the garages as its second. Other services
  // show the details as intro, followed by whatever steps are waiting. Submitting needs both reads
  // and is held while the roadside is measured.
  return (
    <StepForm
      title={null}
      onClose={null}
      needsAccount
      price={isQuoted ? undefined : price}
      intro={isQuoted ? undefined : details}
      // Another customer who was found there is asked for his vehicle.
      opensAt={waiting.vehicle && customerPhone ? 'vehicle' : undefined}
      steps={isQuoted ? { details, garages: garages.step } : waiting}
      submitText={isQuoted ? undefined : service.ButtonLabel || t('service_detail:order')}
      onSubmit={goOn}
      needs={together(read, driven)}
      isSubmitting={isMeasuring}
    />
  );
}

/**
 * The widths double as keys, so each may occur only once.
 */
const ServiceDetailsSkeleton = () => (
  <Skeleton style={{ padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING }}>
    <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
      <Shimmer width={100} height={100} />
      <View style={[sharedStyles.flex, { gap: CONTENT_SPACING }]}>
        <Shimmer height={24} />
        <Shimmer width="60%" height={20} />
      </View>
    </View>
    {(['100%', '90%', '95%', '60%'] as const).map((width) => (
      <Shimmer key={width} width={width} height={16} />
    ))}
  </Skeleton>
);
