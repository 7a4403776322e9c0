import type { AddressRecord, AddressSavePayload } from '#/records/addresses';
import { defaultAddress, homeAddress, wholeAddress, withSaved } from '#/records/savedAddresses';
import { useAuth } from '#/state/session';
import { ask, changeAnswer, readNow, useRead } from './calls';
import { ApiEndpoints } from './endpoints';
import { persistently } from './queries';
import { useSending } from './useSend';

/** The user's addresses. */
export function useSavedAddresses() {
  const isLoggedin = useAuth((session) => session.isLoggedin);
  const userInfo = useAuth((session) => session.userInfo);
  const read = useRead(ApiEndpoints.GET_ADDRESS_LIST, {}, { when: isLoggedin, kept: true });
  const list = read.data ? (read.data.UserAddresses ?? homeAddress(userInfo)) : [];
  return { ...read, list, defaultAddress: defaultAddress(list) };
}

/** A saved address as it stands now: on another phone somebody may have corrected it. */
export async function addressNow(known: AddressRecord) {
  const { UserAddresses } = await readNow(ApiEndpoints.GET_ADDRESS_LIST, {});
  return wholeAddress(UserAddresses?.find(({ Id }) => Id === known.Id) ?? known);
}

/** Saves an address. The list has it at once, also when it can't be read again. */
export async function saveAddress(address: AddressSavePayload) {
  await ask(ApiEndpoints.SAVE_ADDRESS, address);
  changeAnswer(ApiEndpoints.GET_ADDRESS_LIST, {}, (known) => ({
    ...known,
    UserAddresses: known.UserAddresses && withSaved(known.UserAddresses, address),
  }));
}

/** Makes a saved address the default. */
export const useMakeDefault = () =>
  useSending(
    ['address'],
    persistently(async (address: AddressRecord) => saveAddress({ ...(await addressNow(address)), IsDefault: 'true' })),
  );
