import { View } from 'react-native';
import { useJobPrice } from '#/api/jobPrice';
import { useOffer } from '#/api/offers';
import { useService } from '#/api/services';
import { CashbackBadge } from '#/components/page/CashbackBadge';
import { CashbackDiscountBadge } from '#/components/page/CashbackDiscountBadge';
import { ServiceDescription } from '#/components/page/ServiceDescription';
import { ServiceIntroPanel, type ServiceIntro } from '#/components/page/ServiceIntroPanel';
import { shortTitle } from '#/components/page/useTitle';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { OrderScreenParams, ServiceRouteParams } from '#/navigation/params/services';
import { generalCashbackText } from '#/records/cashback';
import { isOffered } from '#/records/prices';
import { serviceName, type ServiceRecord } from '#/records/services';
import { fitting } from '#/records/vehicleKinds';
import type { ChosenVehicle, VehicleType } from '#/records/vehicles';
import { useKeeper } from '#/state/form';
import { useServed } from '#/state/served';
import { showToast } from '#/state/toast';
import { StepForm, type FormStep, type StepFormProps } from './StepForm';
import { VehicleStep } from './VehicleStep';

interface VehicleAnswer {
  vehicle: ChosenVehicle | null;
}

interface Props extends Omit<StepFormProps, 'intro' | 'onSubmit'> {
  /** What the screen was opened with. A vehicle among it isn't asked for again. */
  params: ServiceRouteParams;
  form: { answers: VehicleAnswer; answer: (given: VehicleAnswer) => void };
  /** Kinds of vehicle that the service isn't for. */
  hides: VehicleType[];
  intro: ServiceIntro & Pick<FormStep, 'next'> & { once?: boolean };
  /** The service to order, if the answers decide on it. */
  orders?: number | null;
  /** What the order form is told besides the service, the vehicle, and what was asked for the price. */
  order?: Partial<OrderScreenParams>;
  /** Places the order, in place of the order form. */
  placeOrder?: (service: ServiceRecord) => void;
  /** How many letters of the service's name the header has room for. */
  longestTitle?: number;
}

/** Its room on the first page is kept, so that nothing moves once the service is known. */
const CASHBACK = 44;

/** The questions before a service is ordered. They end in the order form, which opens over them and leads back here. */
export function ServiceWizard({ params, form, hides, intro, steps, orders = params.id, order, ...more }: Props) {
  const { placeOrder, longestTitle, price, ...frame } = more;
  const { t } = useTexts();
  const { vehicle } = form.answers;
  const customerPhone = useServed() || undefined;
  const keeper = useKeeper(customerPhone);
  const { known: service, isFetching } = useService(params.id);
  const ordered = useService(orders);
  const name = service && t(serviceName(service));
  const { next = t('ui:getStarted'), once, ...panel } = intro;

  const offer = useOffer(params.id, { ...params, ...order });
  const cashback = service && !isOffered(offer) && generalCashbackText(service);

  const handedOn = { vehicle, garageInfo: params.garageInfo, asked: price?.asked, ...order, ...offer };
  const job = useJobPrice(placeOrder ? undefined : ordered.known, handedOn, price);

  function finish() {
    const { service } = ordered;
    if (!service) return showToast(t('service:not_available'));
    if (placeOrder) return placeOrder(service);
    navigate('Order_A_Service_Screen_Old', {
      service,
      isVehicleFixed: true,
      filterVehicleType: hides,
      pageHeading: t(serviceName(service)),
      ...handedOn,
      customerPhone,
      keeper,
    });
  }

  return (
    <StepForm
      title={name ? shortTitle(name, longestTitle) : null}
      {...frame}
      price={placeOrder || !ordered.known ? price : price && job}
      needsAccount
      // Whoever is known there is asked for his vehicle.
      opensAt={customerPhone && 'vehicle'}
      intro={{
        body: (
          <>
            <ServiceIntroPanel
              info={
                service
                  ? { title: t(serviceName(service)), body: <ServiceDescription service={service} /> }
                  : isFetching
                    ? 'loading'
                    : null
              }
              {...panel}
            />
            <View style={{ minHeight: CASHBACK }}>
              {!!cashback && <CashbackBadge amount={cashback} />}
              {service && steps.cashback && <CashbackDiscountBadge service={service} />}
            </View>
          </>
        ),
        next,
        once,
      }}
      steps={{
        vehicle: !fitting(params.vehicle, hides) && {
          body: <VehicleStep value={vehicle} onChange={(vehicle) => form.answer({ vehicle })} hides={hides} />,
          required: { [t('order_service:vehicle')]: fitting(vehicle, hides) },
        },
        ...steps,
      }}
      needs={ordered}
      onSubmit={finish}
    />
  );
}
