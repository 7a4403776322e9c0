import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';

/** Somebody in the phone's address book. */
export interface ContactEntry {
  id: string;
  displayName: string;
  phones: string[];
}

const { FULL_NAME, GIVEN_NAME, FAMILY_NAME, PHONES } = ContactField;

/** The phone's address book; null when the user keeps it to himself. */
export async function readContacts(): Promise<ContactEntry[] | null> {
  const { granted } = await requestPermissionsAsync();
  if (!granted) return null;
  const contacts = await Contact.getAllDetails([FULL_NAME, GIVEN_NAME, FAMILY_NAME, PHONES]);
  return contacts.map(({ id, fullName, givenName, familyName, phones }) => ({
    id,
    displayName: fullName || [givenName, familyName].filter(Boolean).join(' '),
    phones: phones?.flatMap(({ number }) => number ?? []) ?? [],
  }));
}
