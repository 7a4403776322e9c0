/*
 * Answers the calls about saved addresses and keeps three places in step: the list under the
 * caller's phone, the address in his profile and the places of his orders that are not over. A
 * save makes sure the list exists, changes or adds one record, and only then moves visits and
 * fills in the profile.
 */
import type { AddressRecord } from '#/records/addresses';
import { homeAddress } from '#/records/savedAddresses';
import { nextId, Refusal, type Answers } from '../answers';
import { addressTypes } from '../sample/addresses';
import { checkVersion, versionOf } from '../versions';
import type { World } from '../world';
import { isOver } from './orders/steps';

const HOME = 1;
const OTHERS = 7;

export const addresses = {
  GET_ADDRESS_TYPE: () => ({ UserAddressTitles: addressTypes }),

  GET_ADDRESS_LIST: (_sent, { world, phone }) => ({
    UserAddresses: world.addresses[phone]?.map((address) => ({ ...address, Version: versionOf(address) })),
  }),

  SAVE_ADDRESS({ Id, IsDefault, Version, ...address }, { world, user, phone }) {
    // The one from his profile stays when he adds another.
    const list = (world.addresses[phone] ??= homeAddress(user)
      .filter(({ AddressTitleId }) => AddressTitleId !== address.AddressTitleId)
      .map((home) => ({ ...home, Id: nextId(world), IsDefault: true })));
    const old = list.find((saved) => saved.Id === Id);
    // Without an Id, or with 0, an address is added; any other Id must be in the caller's own
    // list.
    if (Id && !old) throw new Refusal('This address no longer exists');
    if (old) checkVersion(Version, old);
    const saved: AddressRecord = old ?? { AddressTitleId: OTHERS, Id: nextId(world) };
    if (!old) list.push(saved);
    // The titles come last so that they win over those sent. The flag may come as text: true and
    // 'true' both count.
    Object.assign(saved, address, titlesOf(address), { IsDefault: String(IsDefault) === 'true' });
    if (saved.IsDefault) list.forEach((other) => (other.IsDefault = other === saved));
    moveVisits(phone, saved, world);
    user.Address ??= saved.FullAddress || null;
    return {};
  },
} satisfies Answers;

export const spotOf = ({ FullAddress, Latitude, Longitude }: AddressRecord) => ({
  address: FullAddress ?? null,
  latitude: Latitude ?? null,
  longitude: Longitude ?? null,
});

/** What of a year is still to come goes where its customer lives by then. */
function moveVisits(customer: string, address: AddressRecord, world: World) {
  // An order with a savedId of 0 counts as placed at the home address; once moved, it carries the
  // real Id.
  const ids = [address.Id, ...(address.AddressTitleId === HOME ? [0] : [])];
  for (const order of world.orders)
    if (order.customer === customer && ids.includes(order.place.savedId) && !isOver(order, world))
      Object.assign(order.place, spotOf(address), { savedId: address.Id });
}

/** Home and office keep their names in both languages; any other address has the user's word for it. */
function titlesOf({ AddressTitleId, AddressTitle }: AddressRecord) {
  const type = addressTypes.find((one) => one.AddressTitleId === AddressTitleId);
  // A word that only repeats one of the type's titles is not the user's own, and the type's titles
  // stay.
  const own = AddressTitle && AddressTitle !== type?.AddressTitle && AddressTitle !== type?.AddressTitleInEnglish;
  return AddressTitleId === OTHERS && own ? { AddressTitle, AddressTitleInEnglish: AddressTitle } : type;
}
