import type { AddressRecord } from '#/records/addresses';
import { nextId, Refusal, type Answers } from '../answers';
import { addressTypes } from '../sample/addresses';

const OTHERS = 7;

export const addresses = {
  GET_ADDRESS_TYPE: () => ({ UserAddressTitles: addressTypes }),

  GET_ADDRESS_LIST: (_sent, { world, phone }) => ({ UserAddresses: world.addresses[phone] }),

  SAVE_ADDRESS({ Id, IsDefault, ...address }, { world, phone }) {
    const list = (world.addresses[phone] ??= []);
    const old = list.find((saved) => saved.Id === Id);
    if (Id && !old) throw new Refusal('This address no longer exists');
    const saved: AddressRecord = old ?? { AddressTitleId: OTHERS, Id: nextId(world) };
    if (!old) list.push(saved);
    Object.assign(saved, address, titlesOf(address), { IsDefault: String(IsDefault) === 'true' });
    if (saved.IsDefault) list.forEach((other) => (other.IsDefault = other === saved));
    return {};
  },
} satisfies Answers;

/** Home and office keep their names in both languages; any other address has the user's word for it. */
function titlesOf({ AddressTitleId, AddressTitle }: AddressRecord) {
  const type = addressTypes.find((one) => one.AddressTitleId === AddressTitleId);
  const own = AddressTitle && AddressTitle !== type?.AddressTitle && AddressTitle !== type?.AddressTitleInEnglish;
  return AddressTitleId === OTHERS && own ? { AddressTitle, AddressTitleInEnglish: AddressTitle } : type;
}
