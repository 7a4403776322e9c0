import { useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { nowText } from '#/i18n/dates';
import { resourceIds } from '#/records/resources';
import { useAuth } from '#/state/session';

/** Writes down a customer's trip. Started once more, it is the same one. What goes wrong is told. */
export function useTripLog(customerPhone: string) {
  const countryCode = useAuth(({ userInfo }) => userInfo?.CountryCode) ?? '';
  const { mutateAsync, isPending } = useSend(ApiEndpoints.RESOURCE_SHARING_SAVE_LOG);
  const trip = {
    ResourceType: resourceIds.DRIVER,
    CustomerPhoneWithoutContryCode: customerPhone.replace(countryCode, ''),
  };
  const save = (Id: number, Paid: boolean) => mutateAsync({ Id, ...trip, Paid });
  return {
    async start() {
      const { LogId = 0, SharingStartDateTime = nowText() } = await save(0, false);
      return { id: LogId, startedAt: SharingStartDateTime };
    },
    end: (id: number) => save(id, false),
    /** From the customer's side. */
    endOwn: (Id: number) => mutateAsync({ phone: customerPhone, Id, ...trip, paid: false }),
    pay: (id: number) => save(id, true),
    isPending,
  };
}
