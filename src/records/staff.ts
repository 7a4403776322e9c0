import type { TextPair } from '#/i18n/texts';

/** The people of a garage, or of a parts supplier, under the names that the wire uses. */

/** How far they are with somebody who has joined them. */
export const approvals = { pending: 1, active: 2, cancelled: 3 } as const;
export type Approval = (typeof approvals)[keyof typeof approvals];

export const approvalNames: Record<Approval, TextPair> = {
  1: { en: 'Pending', bn: 'পেন্ডিং' },
  2: { en: 'Active', bn: 'একটিভ' },
  3: { en: 'Chancled', bn: 'ক্যানসেলড' },
};

/** Engineers and technicians, among those who work for others. */
export const ENGINEERS = 3;

export interface EmployeeRecord {
  Id: number;
  Name: string;
  ApprovedChangeRequest: Approval;
  /** The same in words. */
  ApprovedChangeRequestString: string;
}

export interface EmployeeDetails extends Omit<EmployeeRecord, 'ApprovedChangeRequestString'> {
  Mobile: string;
  /** He may change the garage's profile, prices and people, or the supplier's parts and people. */
  CanManageGarage: boolean;
}

export interface SupplierDetails extends EmployeeDetails {
  Phone: string;
}

export interface SupplierUpdate {
  Id: number;
  CanManageGarage: boolean;
  /** Null while it is pending. */
  isApproved: boolean | null;
}

export interface GarageEmployeeUpdate extends SupplierUpdate {
  EmployeeType: typeof ENGINEERS;
}
