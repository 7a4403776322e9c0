import type { AddressRecord, AddressSavePayload, AddressTypeRecord } from '#/records/addresses';
import { at } from './endpoint';

export const addresses = {
  GET_ADDRESS_TYPE: at<object, { UserAddressTitles?: AddressTypeRecord[] | null }>(
    '/api/Address/GetAddressTitleByUserType',
    { shows: null },
  ),
  GET_ADDRESS_LIST: at<object, { UserAddresses?: AddressRecord[] | null }>('/api/Address/GetManyUserAddress', {
    shows: 'address',
  }),
  SAVE_ADDRESS: at<AddressSavePayload>('/api/Address/SaveUserAddress', { changes: 'address' }),
};
