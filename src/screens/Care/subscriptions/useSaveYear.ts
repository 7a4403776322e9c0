/*
 * Saves a year of service for a vehicle and takes the customer on to payment or to the choice of
 * days. `save` adds an order key and hands the year to `press`, which is set up with `yearOf` for
 * the subscription id beforehand, `send` for the order and `lookFor` to recognise a year that was
 * saved already. A refused outcome leads to the subscription that the vehicle has by then; any
 * other outcome forgets the key and finishes the page.
 */
import { readNow } from '#/api/calls';
import { usePaysOrders } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { sendOrder } from '#/api/sendOrder';
import { useOnce } from '#/api/useOnce';
import { useOrderKey } from '#/api/useOrderKey';
import { useFinish } from '#/components/page/useFinish';
import { appType } from '#/device/appType';
import { useTexts } from '#/i18n/texts';
import { leadOn, usePage, useMakeWay } from '#/navigation';
import { parseStored } from '#/records/json';
import { isSameYear } from '#/records/sameOrder';
import type { CalendarServiceSelection, ServiceCalendarRequest } from '#/records/subscriptions';
import { useServed } from '#/state/served';
import { showToast } from '#/state/toast';

type Year = Omit<ServiceCalendarRequest, 'appType'>;

async function send(year: Year) {
  const { RequestId } = await sendOrder(ApiEndpoints.SAVE_SERVICE_CALENDER, { ...year, appType });
  return { id: RequestId, isPaidNow: year.HasRepairWarranty };
}

async function vehicleNow(vehicleid: number | null) {
  // Without a vehicle the question goes out with id 0, as the endpoint is asked with a number in
  // either case.
  return (await readNow(ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid: vehicleid ?? 0 })).Vehicle;
}

/** The vehicle's latest subscription; 0: it never had one. */
const yearOf = async (vehicleid: number | null) => (await vehicleNow(vehicleid))?.ServiceCalendarId ?? 0;

/** A vehicle has one subscription at a time, but its driver may have saved another one than its owner. */
async function lookFor({ vehicleId, userResponse, HasRepairWarranty }: Year, before: number) {
  const id = await yearOf(vehicleId);
  // The same id as before means that nothing new was saved. With 0 before and 57 now there is a
  // new one, but its rows still have to match the chosen ones, since the other person may have
  // saved it.
  if (id === before) return null;
  const question = { parentServiceRequestId: id };
  const { childServiceRequests } = await readNow(ApiEndpoints.GET_SERVICE_CALENDAR_CHILD_FOR_UPDATE, question);
  const chosen = parseStored<CalendarServiceSelection[]>(userResponse) ?? [];
  return isSameYear(chosen, childServiceRequests ?? []) ? { id, isPaidNow: HasRepairWarranty } : null;
}

/** Saves a subscription, once, and ends where it is paid or its days are chosen. */
export function useSaveYear(vehicleId: number | null) {
  const { t } = useTexts();
  const finish = useFinish();
  const page = usePage();
  const makeWay = useMakeWay();
  const pays = usePaysOrders();
  const customerPhone = useServed() || undefined;
  const { press, ...deed } = useOnce(['subscription', vehicleId], {
    by: ApiEndpoints.SAVE_SERVICE_CALENDER,
    before: () => yearOf(vehicleId),
    run: send,
    look: lookFor,
    purpose: {
      // The key is taken out, so the purpose holds just the answers about the year.
      of: ({ orderKey: _orderKey, ...year }) => year,
      name: (_year, { id }) => `${t('s_calendar:title')}, #${id}`,
      isOnly: true,
    },
  });

  const { keyOf, forget } = useOrderKey();

  /** Somebody else may have saved one meanwhile: that is the vehicle's year. */
  async function leadToOther() {
    // A failed read counts as no vehicle: the customer stays here with the message that was
    // already shown.
    const vehicle = await vehicleNow(vehicleId).catch(() => null);
    if (vehicle?.IsSerViceCalendarCreated && page.isInFront())
      makeWay({ name: 'ServiceCalendarUpdate', params: { id: vehicle.ServiceCalendarId, customerPhone } });
  }

  async function save(year: Year) {
    const outcome = await press({ ...year, orderKey: keyOf(year) });
    if (!outcome) return;
    if (outcome.is === 'refused') {
      showToast(outcome.note || 'Something went wrong. Please try again later.');
      return leadToOther();
    }
    // The key goes only after a success. A refusal or a press without an outcome returns earlier
    // and keeps it.
    forget();
    const { id } = outcome.result;
    // A year that is to be paid now still leads to the days if this user doesn't pay for orders.
    const isPaidNow = outcome.result.isPaidNow && pays;
    const payment = { name: 'Payment_Selector', params: { id } } as const;
    const days = { name: 'ServiceCalendarUpdate', params: { id, customerPhone } } as const;
    const ended = {
      message: t('vezizIdid:success'),
      btnText: t(isPaidNow ? 's_calendar:r_payment' : 's_calendar:date_update'),
      // Payment is opened together with the list of orders; the days are opened alone.
      handleSubmit: () => (isPaidNow ? leadOn({ name: 'MyOrders_Screen' }, payment) : leadOn(days)),
    };
    finish(ended, isPaidNow ? payment : days);
  }
  return { save, deed };
}
