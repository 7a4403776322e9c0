/*
 * Leads an owner through the steps of a fuel order and sends it. The answers on fuel, vehicle and
 * amount live in the form, while the place has its own state that is remembered after each try. On
 * submit both are put together into one userResponse, which gets an order key and goes out through
 * press. The deed called ordering tells useOnce how to send the order and how to find it again
 * among the existing ones.
 */
import { ask, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { findNewOrder, latestOrder, orderName } from '#/api/newestOrders';
import { useOnce, type Deed } from '#/api/useOnce';
import { useOrderKey } from '#/api/useOrderKey';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AmountInput } from '#/components/fields/AmountInput';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { useFinish } from '#/components/page/useFinish';
import { StepForm } from '#/components/wizard/StepForm';
import { appType } from '#/device/appType';
import { taka } from '#/i18n/numbers';
import { useTexts, type TextKey } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { isRound, type DigitalRefuelRequest, type FuelChoice } from '#/records/fuel';
import { serviceGroups, type OrderListItem } from '#/records/orders';
import { useForm } from '#/state/form';
import { getSession, useSettings } from '#/state/session';
import { showToast } from '#/state/toast';
import { DrivenVehicleStep } from './DrivenVehicleStep';
import { isAnywhere, rememberPlace, useFuelPlace } from './place';
import { PlaceStep } from './PlaceStep';
import { RefuelReview } from './RefuelReview';
import { RemoteSelectList } from './RemoteSelectList';

/**
 * null stands for not chosen yet. The amount is kept as the typed text, so it has to go through
 * Number before it is compared.
 */
interface Answers {
  fuel: string | null;
  vehicle: number | null;
  /** 0 leaves it to the driver. */
  amount: string;
}

/**
 * Shared by the reading before the order and the search after it, so that both look at the same
 * group of orders.
 */
const refuels = { service: serviceGroups.refuel };

const ordering: Deed<DigitalRefuelRequest, Partial<OrderListItem>, number> = {
  by: ApiEndpoints.SAVE_DATA_FROM_JSON_UI,
  // What this reads comes back to look as latest, and from there goes to findNewOrder.
  before: () => latestOrder(refuels),
  // The answer's content is dropped: an order that got through is an empty object here, so nothing
  // may count on its fields being set.
  run: (order) => ask(ApiEndpoints.SAVE_DATA_FROM_JSON_UI, order).then(() => ({})),
  look: ({ userResponse: { rdVehicle, totalAmount }, orderKey }, latest) =>
    findNewOrder(refuels, latest, ({ VehicleId, customerFee, imageUrl, addedByUserName, orderKey: foundKey }) => {
      // Where an order carries a key, the key alone decides. Another key means another order, even
      // if vehicle and amount agree; the comparison below is only for orders without one.
      if (foundKey) return foundKey === orderKey;
      // What was refuelled since costs what it came to; what a station has sold without an order is its own.
      const isRefuelled = !!imageUrl && addedByUserName === getSession().userInfo?.Name;
      // The vehicle has to agree in any case. With a totalAmount of '500', a fee of 500 matches,
      // and so does a fee of 730 if the order has an image and was added by the user of this
      // session. The amount is text in the request, hence Number.
      return VehicleId === rdVehicle && (isRefuelled || customerFee === Number(totalAmount));
    }),
  purpose: {
    // Only the answers make up the purpose; serviceId, appType and the order key stay out of it.
    of: ({ userResponse }) => userResponse,
    // An amount of '0' was left open, so the order is named without a sum.
    name: ({ userResponse: { totalAmount } }, order) => orderName(order, Number(totalAmount) ? taka(totalAmount) : ''),
  },
};

/** An owner orders fuel, which his driver gets and proves. */
export default function VerifiedFuel() {
  const { t } = useTexts();
  const finish = useFinish();
  const serviceId = Number(useParams('VerifiedFuel').id);
  const { answers, answer } = useForm<Answers>({ fuel: null, vehicle: null, amount: '0' });
  const { fuel, vehicle, amount } = answers;
  // The starting choice has value 0, the same value by which named recognises "any".
  const [place, changePlace] = useFuelPlace({ value: 0, label: t('dynamic_form:any_station') });
  const { city, area, stations } = place;
  const { CashbackForDigitalRefuel, CashbackPercentageDigitalRefuel } = useSettings();
  // This read has no condition, so the prices are asked for as soon as the screen opens, while the
  // intro still shows.
  const prices = useRead(ApiEndpoints.GET_FUEL_PRICE_LIST, {});
  // press is for submit alone; the rest of what useOnce returns goes to StepForm as deed.
  const { press, ...deed } = useOnce(['refuel'], ordering);
  const { keyOf, forget } = useOrderKey();

  // These texts are also the keys of required in the steps. The area and station labels stand in
  // one object there, so they must differ in each language, or one would overwrite the other.
  const labels = {
    fuel: t({ en: 'Select Fuel Type', bn: 'ফুয়েল এর ধরণ' }),
    vehicle: t('vehicle:select_vehicle'),
    city: t({ en: 'Select City', bn: 'সিটি সিলেক্ট করুন' }),
    area: t({ en: 'Select Area', bn: 'এরিয়া সিলেক্ট করুন' }),
    station: t({ en: 'Select Fuel Station', bn: 'ফুয়েল স্টেশন সিলেক্ট করুন' }),
    amount: t({ en: 'Amount in BDT', bn: 'ফুয়েল এর পরিমাণ (টাকা)' }),
  };
  /** "Any" was remembered in the language of the last order. */
  const named = ({ value, label }: FuelChoice, any: TextKey) => (value === 0 ? t(any) : label);
  // An amount of 0 is never refused, as it leaves the sum open. Empty text counts as 0 here too,
  // so it is left to required instead of getting this message.
  const isRefused = Number(amount) > 0 && isRound(amount);

  async function submit() {
    // What wasn't chosen goes out as '0'. Stations 12 and 15 become '12, 15'; an empty list joins
    // to '', which the || turns into '0'.
    const userResponse = {
      rdFuelType: fuel ?? '0',
      rdVehicle: vehicle ?? '0',
      city: city.value,
      area: area?.value ?? '0',
      station: stations.map(({ value }) => value).join(', ') || '0',
      totalAmount: amount,
    };
    // The key is made from the very object that is sent, and look later compares it with the keys
    // of the orders found. Change userResponse before this call, not after it.
    const outcome = await press({ serviceId, appType, userResponse, orderKey: keyOf(userResponse) });
    // Also where it didn't get through: the next try is for the same place.
    void rememberPlace(place);
    // Without an outcome the form stays open with its answers, and the key is not forgotten. The
    // same holds for a refusal, which also shows its note or, if that is empty, the general text.
    if (!outcome) return;
    if (outcome.is === 'refused') return showToast(outcome.note || t('ui:refused'));
    // Reached only when the order got through. The key is dropped before the screen is left, so it
    // isn't kept for an order that is already done.
    forget();
    finish({ message: t('vezizIdid:success') }, { name: 'MyOrders_Screen' });
  }

  // The place step asks for nothing if isAnywhere holds; otherwise it needs an area and at least
  // one station, and a count of 0 becomes null, the sign for missing that fuel and vehicle use
  // too. The cashback line in the intro needs both settings, while the hint under the amount goes
  // by the first alone.
  return (
    <StepForm
      steps={{
        intro: {
          isOpening: true,
          next: t('vezizIdid:start'),
          body: (
            <ServiceIntroPanel
              desc={{
                en: ['Verify how much refuel', 'Is done by your driver'],
                bn: ['ড্রাইভার কতটুকু ফুয়েল নিচ্ছে', 'সেটি ভেরিফাই করে নিন'],
              }}
              imgURI={storeImage('images/other/VezizIdidFirstScreen.jpg')}
              imageHeight={330}
              info={{
                title: t({ en: 'Verired Odovev', bn: 'ডিজিটাল রিফুয়েল' }),
                body: (
                  <Text style={sharedStyles.largeText}>
                    {t({
                      en: 'If your driver has Torvana App installed, he can upload a fuel meter image while refueling, which you can verify through Torvana App.',
                      bn: 'আপনার ড্রাইভার এর কাছে Torvana App ইন্সটল করা থাকলে তিনি রিফুয়েল করার সময় ফুয়েল মিটার এর ছবি আপলোড করতে পারবেন, যেটি আপনি তোরভানা অ্যাপ দিয়ে ভেরিফাই করতে পারবেন।',
                    })}
                  </Text>
                ),
              }}
              cashBackText={
                CashbackForDigitalRefuel && CashbackPercentageDigitalRefuel
                  ? `${CashbackPercentageDigitalRefuel}${t({ en: '% Cashback', bn: '% ক্যাশব্যাক' })}`
                  : null
              }
            />
          ),
        },
        fuel: {
          required: { [labels.fuel]: fuel },
          body: (
            <RemoteSelectList
              title={labels.fuel}
              data={(prices.data?.list ?? []).map(({ Value, Label, BnLabel, Description, BnDescription }) => ({
                value: Value,
                label: t({ en: Label, bn: BnLabel }),
                description: t({ en: Description, bn: BnDescription }),
              }))}
              from={prices}
              selected={fuel}
              onChange={(fuel) => answer({ fuel })}
            />
          ),
        },
        vehicle: {
          required: { [labels.vehicle]: vehicle },
          body: (
            <DrivenVehicleStep title={labels.vehicle} value={vehicle} onChange={(vehicle) => answer({ vehicle })} />
          ),
        },
        place: {
          required: isAnywhere(place) ? {} : { [labels.area]: area?.value, [labels.station]: stations.length || null },
          body: <PlaceStep place={place} onChange={changePlace} labels={labels} />,
        },
        amount: {
          required: { [labels.amount]: amount },
          hold: isRefused && t('dynamic_form:divisible_msg'),
          body: (
            <>
              <AmountInput
                required
                label={labels.amount}
                value={amount}
                error={isRefused ? t('dynamic_form:divisible_msg') : null}
                onChangeText={(amount) => answer({ amount })}
              />
              {isRefused && <Text>{t('dynamic_form:divisible_reason')}</Text>}
              <Text style={sharedStyles.subText}>
                {CashbackForDigitalRefuel
                  ? t({
                      en: "* Input 0 if you don't want to specify an amount. However, input is needed to get cashback.",
                      bn: '* এমাউন্ট ইনপুট দিতে না চাইলে ০ ইনপুট দিন। তবে ক্যাশব্যাক সুবিধা পেতে চাইলে এমাউন্ট ইনপুট দিতে হবে',
                    })
                  : t({
                      en: 'Input 0 if you do not want to specify an amount',
                      bn: '* এমাউন্ট ইনপুট না দিতে চাইলে 0 ইনপুট দিন',
                    })}
              </Text>
            </>
          ),
        },
        review: {
          // goTo serves as onEdit, so 'fuel' and 'amount' have to remain keys of these steps. The
          // first place is the area and city joined by a comma, or the city alone if no area is
          // set; the stations follow, one entry each.
          body: (_goOn, goTo) => (
            <RefuelReview
              fuel={fuel ?? ''}
              amount={amount}
              places={[
                [area && named(area, 'dynamic_form:any_area'), city.label].filter(Boolean).join(', '),
                ...stations.map((station) => named(station, 'dynamic_form:any_station')),
              ]}
              onEdit={goTo}
            />
          ),
        },
      }}
      submitText={t('add_service:submit')}
      onSubmit={submit}
      deed={deed}
    />
  );
}
