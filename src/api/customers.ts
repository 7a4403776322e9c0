import { useMutation } from '@tanstack/react-query';
import { nationalPhone } from '#/records/phone';
import type { VehicleLookupRequest } from '#/records/vehicles';
import { seekCustomer, serveCustomer } from '#/state/customer';
import { useAuth } from '#/state/session';
import { ask } from './calls';
import { ApiEndpoints } from './endpoints';

/**
 * The search by which staff find a customer's vehicles: by his phone, or without one by a plate. Whoever was found is
 * being served from then on. Only the latest search counts, and none that its screen didn't wait for.
 */
export function useCustomerSearch() {
  const garage_id = useAuth(
    ({ userInfo }) => userInfo?.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null,
  );
  const { mutate, ...search } = useMutation({
    mutationFn: (sent: VehicleLookupRequest) =>
      ask(sent.customerphone ? ApiEndpoints.GET_VEHICLES : ApiEndpoints.GET_UNDETECTED_VEHICLE, sent),
  });
  return {
    ...search,
    find(phone: string, VehicleRegNo = '') {
      seekCustomer(phone);
      mutate(
        { customerphone: nationalPhone(phone), VehicleRegNo, garage_id, PageNumber: 0, PageSize: 20 },
        { onSuccess: ({ Vehicles }) => serveCustomer(phone, Vehicles ?? []) },
      );
    },
  };
}
