import type { AppInfoRecord, MyTechnicianRecord, ProfileUpdatePayload, UserInfoRecord } from '#/records/accounts';
import type { AddressRecord } from '#/records/addresses';
import { approvals, type Approval } from '#/records/staff';
import { sampleAddresses } from '../sample/addresses';
import { sampleAppInfo } from '../sample/appInfo';
import { sampleTechnicians } from '../sample/garages';
import { sampleUsers } from '../sample/users';

/** Who the users are, and how they are signed in. A phone is always the national number, "01711000001". */
export interface AccountsWorld {
  /** By phone. */
  users: Record<string, UserInfoRecord>;
  /** By phone; a user who never saved one has no list. */
  addresses: Record<string, AddressRecord[]>;
  technicians: MyTechnicianRecord[];
  appInfo: AppInfoRecord;
  /** By phone, the role that a user asked for and the office has not granted yet. */
  roleRequests: Record<string, ProfileUpdatePayload>;
  /** By phone, the code of the parts business that somebody runs, or ran until he changed his role. */
  businesses: Record<string, string>;
  /** By phone, how far a garage or supplier is with somebody who has joined it. Without a word of it he works there. */
  approvals: Record<string, Approval>;
  /** By phone, who may manage a supplier's parts and people besides its owner. */
  managers: Record<string, boolean>;
  /** The last sign-in code sent to each phone, and how often another one was tried in its place and of those before. */
  codes: Record<string, { code: string; sentAt: number; mistakes: number; mistakesBefore: number }>;
  /** The phone of each session token. */
  sessions: Record<string, string>;
  /** The phone behind each refresh and identity token of the cloud service. */
  cloudTokens: Record<string, string>;
  /** The shared documents of the cloud service, each under its collection and id: "driverLocations/+8801711000002". */
  cloudDocuments: Record<string, object>;
}

export const accountsWorld = (): AccountsWorld => ({
  users: sampleUsers(),
  addresses: sampleAddresses(),
  technicians: sampleTechnicians(),
  appInfo: sampleAppInfo(),
  roleRequests: {},
  businesses: {},
  approvals: { '01911330077': approvals.pending, '01819440261': approvals.pending },
  managers: {},
  codes: {},
  sessions: {},
  cloudTokens: {},
  cloudDocuments: {},
});
