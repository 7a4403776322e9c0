import type { Endpoint } from '#/api/endpoints';
import type { IconName } from '#/components/basics/Icon';
import type { AppText, TextPair } from '#/i18n/texts';
import type { EmployeeDetails, EmployeeRecord, SupplierDetails, SupplierUpdate } from '#/records/staff';

/** Suppliers have two numbers: the one that is shown, and the one that is dialled. */
export type Member = EmployeeDetails & Partial<SupplierDetails>;

/** People who have joined somebody's business: who they are, and the calls that know them. */
export interface Team<Kind extends object = object> {
  icon: IconName;
  /** What each of them is called, in both languages. */
  job: string;
  position: AppText;
  /** What somebody of that name may do with the permission. */
  permission: (name: string) => TextPair;
  /** What tells them from others who are listed by the same calls. */
  kind: Kind;
  list: Endpoint<Kind, { list?: EmployeeRecord[] | null }>;
  one: Endpoint<{ Id: number }, { employee?: Member | null }>;
  update: Endpoint<SupplierUpdate & Kind>;
}
