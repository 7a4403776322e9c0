import type { UserInfoRecord } from '#/api/records/accounts';
import type { AddressRecord, AddressSavePayload, AddressTypeRecord } from '#/api/records/addresses';

/** Who never saved an address has the one of his profile. */
export const homeAddress = (user: UserInfoRecord | null): AddressRecord[] =>
  user?.Address
    ? [
        {
          AddressTitleId: 1,
          AddressTitle: 'বাসা',
          AddressTitleInEnglish: 'Home',
          FullAddress: user.Address,
          Latitude: user.Latitude,
          Longitude: user.Longitude,
        },
      ]
    : [];

/** The saved addresses, then the types that none of them has. */
export const addressWithTypes = (list: AddressRecord[], types: AddressTypeRecord[]): AddressRecord[] => [
  ...list,
  ...types.filter((type) => !list.some(({ AddressTitleId }) => AddressTitleId === type.AddressTitleId)),
];

/** An only address needs no mark to be the default. */
export const defaultAddress = (list: AddressRecord[]) =>
  list.length === 1 ? list[0] : list.find(({ IsDefault }) => IsDefault === true);

/** What makes a saved address the default. All of it is sent, for the back end keeps only what it gets. */
export const asDefault = ({ AddressTitleInEnglish, AdressTitle, ...address }: AddressRecord): AddressSavePayload => ({
  ...address,
  AddressTitle: AdressTitle ?? address.AddressTitle,
  IsDefault: 'true',
});
