import { useMutation } from '@tanstack/react-query';
import { failureText, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { DriverInfo } from '#/records/drivers';

/** Asks what is known already of somebody with this phone. An answer is dropped if another one stands there by then. */
export function useLookUp(phone: string, onFound: (found: DriverInfo) => void) {
  const { mutate, data, error, variables, isPending } = useMutation({
    mutationFn: (driverPhone: string) => readNow(ApiEndpoints.GET_DRIVER_FOR_ADD_FROM_PHONE, { driverPhone }),
    onSuccess: ({ driverInfo }, asked) => void (driverInfo && asked === phone && onFound(driverInfo)),
  });
  const isAsked = !!phone && variables === phone;
  return {
    isUnknown: isAsked && !!data && !data.driverInfo,
    isLookingUp: isAsked && isPending,
    error: isAsked && error ? failureText(error) : null,
    start: mutate,
  };
}

export type LookUp = ReturnType<typeof useLookUp>;
