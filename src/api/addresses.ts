import type { AddressRecord, AddressSavePayload } from '#/records/addresses';
import { defaultAddress, homeAddress, wholeAddress, withSaved } from '#/records/savedAddresses';
import { changeUserInfo, getSession, useAuth } from '#/state/session';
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
export async function addressNow(id: number | undefined) {
  const list = await readNow(ApiEndpoints.GET_ADDRESS_LIST, {});
  changeAnswer(ApiEndpoints.GET_ADDRESS_LIST, {}, () => list);
  return list.UserAddresses?.find(({ Id }) => Id === id);
}

/** Saves an address. The list has it at once, also when it can't be read again. */
export async function saveAddress(address: AddressSavePayload) {
  await ask(ApiEndpoints.SAVE_ADDRESS, address);
  changeAnswer(ApiEndpoints.GET_ADDRESS_LIST, {}, (known) => ({
    ...known,
    UserAddresses: known.UserAddresses && withSaved(known.UserAddresses, address),
  }));
  // His profile lacks none any more.
  if (!getSession().userInfo?.Address) await changeUserInfo({ Address: address.FullAddress || null });
}

export const changeAddress = async (known: AddressRecord, changes: Partial<AddressSavePayload>) =>
  saveAddress({ ...wholeAddress((await addressNow(known.Id)) ?? known), ...changes });

/** Makes a saved address the default. */
export const useMakeDefault = () =>
  useSending(
    ['address'],
    persistently((address: AddressRecord) => changeAddress(address, { IsDefault: 'true' })),
  );
