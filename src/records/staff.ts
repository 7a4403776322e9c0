import type { TextPair } from '#/i18n/texts';

/** The people of a garage, under the names that the wire uses. */

/** How far a garage is with somebody who has joined it. */
export const approvals = { pending: 1, active: 2, cancelled: 3 } as const;
export type Approval = (typeof approvals)[keyof typeof approvals];

export const approvalNames: Record<Approval, TextPair> = {
  1: { en: 'Pending', bn: 'পেন্ডিং' },
  2: { en: 'Active', bn: 'একটিভ' },
  3: { en: 'Chancled', bn: 'ক্যানসেলড' },
};

/** Engineers and technicians, among those who work for others. */
export const ENGINEERS = 3;

export interface GarageEmployeeRecord {
  Id: number;
  Name: string;
  ApprovedChangeRequest: Approval;
  /** The same in words. */
  ApprovedChangeRequestString: string;
}

export interface GarageEmployeeDetails extends Omit<GarageEmployeeRecord, 'ApprovedChangeRequestString'> {
  Mobile: string;
  /** He may change the garage's profile, prices and people. */
  CanManageGarage: boolean;
}

export interface GarageEmployeeUpdate {
  Id: number;
  CanManageGarage: boolean;
  EmployeeType: typeof ENGINEERS;
  /** Null while it is pending. */
  isApproved: boolean | null;
}
