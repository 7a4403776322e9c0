import { ask } from '#/api/calls';
import { usePaysOrders } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { openOrder } from '#/api/placeOrder';
import { renewOrders } from '#/api/orders';
import { useOnce } from '#/api/useOnce';
import { useFinish } from '#/components/page/useFinish';
import { appType } from '#/device/appType';
import { useTexts } from '#/i18n/texts';
import { reset } from '#/navigation';
import type { ServiceCalendarRequest } from '#/records/subscriptions';
import { showToast } from '#/state/toast';

type Year = Omit<ServiceCalendarRequest, 'appType'>;

const send = async (year: Year) => {
  const { RequestId } = await ask(ApiEndpoints.SAVE_SERVICE_CALENDER, { ...year, appType });
  return { id: RequestId, isPaidNow: year.HasRepairWarranty };
};

/** A vehicle has one subscription: if it is there, it is this one. */
async function lookFor({ vehicleId, HasRepairWarranty }: Year) {
  const { Vehicle } = await ask(ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid: vehicleId ?? 0 });
  const id = Vehicle?.IsSerViceCalendarCreated && Vehicle.ServiceCalendarId;
  return id ? { id, isPaidNow: HasRepairWarranty } : null;
}

/** Saves a subscription, once, and ends where it is paid or its days are chosen. */
export function useSaveYear(vehicleId: number | null) {
  const { t } = useTexts();
  const finish = useFinish();
  const pays = usePaysOrders();
  const { press, state } = useOnce(['subscription', vehicleId], { run: send, look: lookFor });

  async function save(year: Year) {
    const outcome = await press(year);
    if (!outcome) return;
    if (outcome.is !== 'done') {
      const note = outcome.is === 'unknown' ? t(openOrder) : outcome.is === 'refused' && outcome.note;
      return showToast(note || 'Something went wrong. Please try again later.');
    }
    void renewOrders();
    const { id } = outcome.result;
    const isPaidNow = outcome.result.isPaidNow && pays;
    finish({
      message: t('vezizIdid:success'),
      btnText: t(isPaidNow ? 's_calendar:r_payment' : 's_calendar:date_update'),
      handleSubmit: () =>
        isPaidNow
          ? reset({ name: 'Home_Screen' }, { name: 'MyOrders_Screen' }, { name: 'Payment_Selector', params: { id } })
          : reset({ name: 'Home_Screen' }, { name: 'ServiceCalendarUpdate', params: { id } }),
    });
  }
  return { save, state };
}
