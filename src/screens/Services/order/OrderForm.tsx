/*
 * Puts together the form on which a service is ordered: the price card at the head, a first page,
 * and a delivery step where the order has one. OrderForm only checks that there is a service;
 * Ordering then merges the params, the loaded service and the offer and gives them to useOrder.
 * The fields take their values from its result and write back through answer, and the price, the
 * requirements and the reasons to hold are read from that same result. Submitting goes through
 * order.submit and, once an order is placed, on to finish.
 */
import { useOffer } from '#/api/offers';
import { useService } from '#/api/services';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { UnfitGarage } from '#/components/choices/UnfitGarage';
import { CouponField } from '#/components/fields/CodeField';
import { TextField } from '#/components/fields/TextField';
import { Notice } from '#/components/page/Notice';
import { useOrderPlaced } from '#/components/page/useOrderPlaced';
import { CustomerPhoneField } from '#/components/wizard/CustomerPhoneField';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { OrderScreenParams } from '#/navigation/params/services';
import { worksForGarage } from '#/records/roles';
import { isQuotationService, traitsOf } from '#/records/services';
import { timeIsOver } from '#/state/clock';
import { DeliveryPage, HomeAddress } from './DeliveryPage';
import { NoteField } from './NoteField';
import { OrderPriceCard } from './OrderPriceCard';
import { ScheduleFields } from './ScheduleFields';
import { StaffFields } from './StaffFields';
import { useOrder } from './useOrder';
import { VehicleField } from './VehicleField';

/** Every service that can be booked is ordered here, after its page or its wizard has asked what is its own. */
export default function OrderForm() {
  const { t } = useTexts();
  const params = useParams('Order_A_Service_Screen_Old');
  // The check stands outside Ordering because the hooks there read service.Id straight away, and
  // hooks may not follow an early return in the same component. An Id of 0 counts as no service.
  if (params.service?.Id) return <Ordering params={params} />;
  return <Notice text={t('service:not_available')} />;
}

/**
 * Here opened is what the screen was given, and params further down is what useOrder hands back.
 * The fields get the latter.
 */
function Ordering({ params: opened }: { params: OrderScreenParams }) {
  const { t } = useTexts();
  // Its price may change while the form is open.
  const { service = opened.service } = useService(opened.service.Id);
  // The order of the spreads matters: the service from useService replaces the one in opened, and
  // what useOffer returns wins wherever keys meet. While useService has none to give, the default
  // above keeps the service that the screen was opened with.
  const order = useOrder({ ...opened, service, ...useOffer(service.Id, opened) });
  const { params, answers, answer, user, isForOthers, vehicles, customerphone, price, hasDeliveryPage, offersCoupon } =
    order;
  const finish = useOrderPlaced();

  // isOnRoad leaves out the schedule fields; isPaidLater keeps a placed order from counting as
  // paid now.
  const { isOnRoad, isPaidLater } = traitsOf(service.Id);
  const vehicleLabel = t('order_service:vehicle');
  // The owner of the first vehicle that the search found. It is false when the order is the user's
  // own and may be undefined when nothing was found; either way the line is not drawn.
  const owner = isForOthers && order.search.vehicles?.[0]?.CarOwnerName;
  // A chosen vehicle or a typed model will do, but a model of spaces alone does not count.
  const hasVehicle = !!vehicles.vehicle || !!answers.model.trim();
  // Someone who does not work for a garage needs no customer phone, so this is true at once. The
  // message in asks looks at the vehicle first and speaks of the phone only when there is one.
  const isNamed = !worksForGarage(user) || !!customerphone;
  // Serves both as the field's label and as its key in required, so the name of what is missing
  // matches what stands above the field.
  const placeLabel = t({ en: 'Where is help needed?', bn: 'কোথায় সাহায্য প্রয়োজন?' });
  const { coupon } = price;

  // A falsy result means that no order was placed: finish is not called and the answers are left
  // alone.
  async function submit() {
    const placed = await order.submit();
    if (!placed) return;
    const { RequestId, CustomerFee } = placed;
    // Paying now takes all three conditions. A fee of 500 for an ordinary service gives true; a
    // fee of 0, a service paid later or a quotation service gives false.
    const isPaidNow = CustomerFee > 0 && !isPaidLater && !isQuotationService(service);
    finish({ service: service.Id, RequestId, isPaidNow });
  }

  // The price handed to StepForm also reflects the address and the coupon: waiting for either
  // makes it 'asking', and only after that does a failed coupon make it 'failed'; otherwise
  // price.is stands. Its total is null, as the card at the head shows the sum. ownPlace is
  // required on the first page or in the delivery step, never in both, depending on
  // hasDeliveryPage. Of two reasons to hold, the wrong price is named before the time that is
  // over.
  return (
    <StepForm
      needsAccount
      title={null}
      onClose={null}
      head={<OrderPriceCard params={params} place={order.place} {...price} />}
      price={{
        ...price,
        is: order.awaitsAddress || coupon.isLoading ? 'asking' : coupon.hasFailed ? 'failed' : price.is,
        total: null,
      }}
      intro={{
        required: {
          [vehicleLabel]: hasVehicle,
          ...(worksForGarage(user) && { [t('order_service:phone')]: customerphone }),
          ...(order.asksForPlace && { [placeLabel]: answers.typedAddress }),
          ...(!hasDeliveryPage && order.ownPlace),
        },
        asks: hasVehicle
          ? isNamed
            ? undefined
            : t('order_service:customerPhone')
          : t({ en: 'Select vehicle to continue', bn: 'গাড়ি সিলেক্ট করুন' }),
        hold:
          (order.isWrongPrice && t({ en: 'The price must be a number above 0', bn: 'মূল্য ০ এর বেশি হতে হবে' })) ||
          (order.isOver && t(timeIsOver)),
        body: (
          <>
            {isForOthers && (
              <CustomerPhoneField
                label={t('order_service:phone')}
                search={order.search}
                isFixed={order.isVehicleFixed && !!customerphone}
              />
            )}
            {!!owner && (
              <Text style={sharedStyles.mediumSemiBoldText}>
                {t('profile:owner')}: {owner}
              </Text>
            )}
            <VehicleField
              answers={answers}
              answer={answer}
              isFixed={order.isVehicleFixed}
              customerPhone={customerphone}
              {...vehicles}
            />
            {order.unfit && <UnfitGarage garage={order.unfit} />}
            {order.asksForPlace && (
              <TextField
                multiline
                required
                label={placeLabel}
                placeholder="Ex. House 1, Road 5, Uttara, Dhaka"
                value={answers.typedAddress}
                onChangeText={(typedAddress) => answer({ typedAddress })}
              />
            )}
            {!hasDeliveryPage && Object.keys(order.ownPlace).length > 0 && (
              <HomeAddress answers={answers} answer={answer} />
            )}
            {isForOthers && <StaffFields answers={answers} answer={answer} isPriceFixed={order.isPriceFixed} />}
            <NoteField params={params} value={answers.note} onChange={(note) => answer({ note })} />
            {offersCoupon && !!answers.price && (
              <Text style={sharedStyles.subText}>
                {t({
                  en: 'Coupons can’t be used with a price you typed yourself.',
                  bn: 'আপনার লেখা মূল্যে কুপন ব্যবহার করা যায় না।',
                })}
              </Text>
            )}
            {offersCoupon && !answers.price && <CouponField {...coupon.field} />}
            {!isOnRoad && <ScheduleFields service={service} agreed={params} answers={answers} answer={answer} />}
          </>
        ),
      }}
      steps={{
        delivery: hasDeliveryPage && {
          required: order.ownPlace,
          hold:
            order.isLost &&
            t({
              en: 'Your position can’t be found. Choose an address instead.',
              bn: 'আপনার অবস্থান পাওয়া যায়নি। একটি ঠিকানা সিলেক্ট করুন।',
            }),
          body: (
            <DeliveryPage
              onOpen={coupon.ask}
              params={params}
              answers={answers}
              answer={answer}
              contacts={order.contacts}
              vehicle={vehicles.vehicle}
              garage={order.garage}
              priceIn={(garagePrice) => price.priceAt(garagePrice)?.total}
              isLoading={price.isGarageLoading}
            />
          ),
        },
      }}
      submitText={t('order_service:submit')}
      onSubmit={submit}
      deed={order.deed}
    />
  );
}
