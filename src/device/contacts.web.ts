import type { ContactEntry } from './contacts';

/** A browser has no address book: numbers are typed there. */
export const readContacts = (): Promise<ContactEntry[] | null> => Promise.resolve([]);
