import type { MySPInfo, MyTechnicianFields, MyTechnicianRecord } from '#/records/accounts';
import { nationalPhone } from '#/records/phone';

type Found = MyTechnicianRecord | null | undefined;

const details = ['Name', 'WorkshopName', 'Address', 'ProviderType'] as const;

/** A number that was pasted with its country code loses it. */
export const typedMobile = (text: string) => (text.length > 12 ? nationalPhone(text) : text.trim());

/** What the back end knows of a technician can't be changed by his customers. */
export const isLocked = (found: Found, field: (typeof details)[number]) =>
  !!found && (found.IsApproved || !!found[field]);

/** The form: what is known of the technician behind the number, under what the user typed. */
export function technicianForm(linked: MySPInfo | null, found: Found, changes: Partial<MyTechnicianFields>) {
  const Mobile = changes.Mobile ?? linked?.Phone ?? '';
  const known: Partial<MyTechnicianFields> = found ?? (Mobile === linked?.Phone ? linked : {});
  const form: MyTechnicianFields = { Mobile, Name: '', WorkshopName: '', Address: '', ProviderType: '' };
  for (const field of details) {
    const value = isLocked(found, field) ? known[field] : (changes[field] ?? known[field]);
    Object.assign(form, { [field]: value ?? '' });
  }
  return form;
}

/** A technician who is linked already must have something left to fill in. */
export const canSave = (form: MyTechnicianFields, found: Found, isLinked: boolean) =>
  Object.values(form).every((value) => !!value.trim()) &&
  (!isLinked || details.some((field) => !isLocked(found, field)));
