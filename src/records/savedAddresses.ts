import type { UserInfoRecord } from './accounts';
import type { AddressRecord, AddressSavePayload, AddressTypeRecord } from './addresses';
import { carries } from './carries';

/** A user who never saved an address has the one from his profile. */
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

const namesOf = ({ AddressTitle, AdressTitle, AddressTitleInEnglish }: AddressRecord) => [
  AddressTitle,
  AdressTitle,
  AddressTitleInEnglish,
];

/** Whether a saved address is the one that was sent. A title may come back in the other language, or be given to it. */
export const isSameAddress = (saved: AddressRecord, { Id, IsDefault, AddressTitle, ...sent }: AddressSavePayload) =>
  (!AddressTitle || namesOf(saved).includes(AddressTitle)) && carries(saved, sent);

/** The list after an address was saved. A new one comes with the next reading, which tells its id. */
export function withSaved(list: AddressRecord[], { AddressTitle, IsDefault, ...saved }: AddressSavePayload) {
  const isDefault = String(IsDefault) === 'true';
  return list.map((one): AddressRecord => {
    if (one.Id !== saved.Id) return isDefault ? { ...one, IsDefault: false } : one;
    const renamed = !namesOf(one).includes(AddressTitle) && {
      AddressTitle,
      AdressTitle: AddressTitle,
      AddressTitleInEnglish: AddressTitle,
    };
    return { ...one, ...saved, ...renamed, IsDefault: isDefault };
  });
}

/** As long as none is marked, the first address is the default. */
export const defaultAddress = (list: AddressRecord[]) => list.find(({ IsDefault }) => IsDefault === true) ?? list[0];

/** A saved address as it is sent. The back end keeps only what it is sent, so that is all of it. */
export const wholeAddress = ({
  AddressTitleInEnglish,
  AdressTitle,
  ...address
}: AddressRecord): AddressSavePayload => ({
  ...address,
  AddressTitle: AdressTitle ?? address.AddressTitle,
  IsDefault: !!address.IsDefault,
});
