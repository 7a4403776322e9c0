import { useState } from 'react';
import { failureText, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';

/** What is known already of somebody with this phone, as soon as that was asked. It holds for no other phone. */
export function useLookUp(phone: string, askedAtFirst = '') {
  const [asked, setAsked] = useState(askedAtFirst);
  const read = useRead(ApiEndpoints.GET_DRIVER_FOR_ADD_FROM_PHONE, { driverPhone: asked }, { when: !!asked });
  const isAsked = !!asked && asked === phone;
  const found = (isAsked && read.data?.driverInfo) || null;
  return {
    found,
    isUnknown: isAsked && !!read.data && !found,
    isLookingUp: isAsked && !found && read.isFetching,
    error: isAsked && read.error ? failureText(read.error) : null,
    start() {
      if (isAsked) void read.refetch();
      else setAsked(phone);
    },
  };
}

export type LookUp = ReturnType<typeof useLookUp>;
