import type { ContactEntry } from '#/device/contacts';
import { barePhone, isPhone } from '#/records/phone';

/** Somebody who can be invited. */
export interface Guest {
  id: string;
  name: string;
  phone: string;
}

/** Those who can be reached by phone here, by their names; whoever has none comes last. */
export const guestsIn = (contacts: ContactEntry[]): Guest[] =>
  contacts
    .flatMap(({ id, displayName, phones }) => {
      const phone = phones.find(isPhone);
      return phone ? [{ id, name: displayName.trim(), phone }] : [];
    })
    .sort(
      (one, other) =>
        Number(!one.name) - Number(!other.name) || one.name.toUpperCase().localeCompare(other.name.toUpperCase()),
    );

/** The chosen ones first, then whom the search means; a number that is none of theirs can be invited, too. */
export function guestsToShow(guests: Guest[], chosen: Guest[], search: string): Guest[] {
  const isChosen = ({ id }: Guest) => chosen.some((one) => one.id === id);
  const wanted = search.trim().toUpperCase();
  const bare = isPhone(search) && barePhone(search);
  const hasNumber = ({ phone }: Guest) => barePhone(phone) === bare;
  const isNew = bare && ![...chosen, ...guests].some(hasNumber);
  const found = guests.filter((guest) => guest.name.toUpperCase().includes(wanted) || hasNumber(guest));
  return [
    ...chosen,
    ...(isNew ? [{ id: bare, name: '', phone: search.trim() }] : []),
    ...found.filter((guest) => !isChosen(guest)),
  ];
}

/** As the back end wants them: nobody is invited twice. */
export const invitesOf = (guests: Guest[]) =>
  [...new Set(guests.map(({ phone }) => barePhone(phone)))].map((PhoneWithoutCountryCode) => ({
    PhoneWithoutCountryCode,
    CountryCode: '+880',
  }));
