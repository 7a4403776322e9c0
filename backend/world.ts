import type { EndpointName, Replied, Sent } from '#/api/endpoints';
import type { AppInfoRecord, MyTechnicianRecord, ProfileUpdatePayload, UserInfoRecord } from '#/records/accounts';
import type { AddressRecord } from '#/records/addresses';
import type { HealthProfileRecord } from '#/records/health';
import type { NotificationRecord } from '#/records/home';
import type { JobCardResult } from '#/records/jobCards';
import type { FeedbackCheckResult } from '#/records/orders';
import type { DriverRecord, MaintenanceHistoryEntry, TrafficActivityRecord, VehicleRecord } from '#/records/vehicles';
import type { PushMessage } from './push';
import { sampleAddresses } from './sample/addresses';
import { sampleAppInfo } from './sample/appInfo';
import { sampleGarages, sampleStations, sampleTechnicians, type Garage, type Station } from './sample/garages';
import { sampleHealthProfiles, sampleHistory } from './sample/histories';
import { sampleNotifications } from './sample/notifications';
import { sampleUsers } from './sample/users';
import { sampleDrivers, samplePassages, sampleVehicles } from './sample/vehicles';

export type VehicleService = MaintenanceHistoryEntry & { VehicleId: number };
export type HealthProfile = HealthProfileRecord & { Id: number; VehicleId: number; IsServiceNeeded: boolean };

/** Everything the local back end remembers, as plain data: it is written to a file and read back at the next start. */
export interface World {
  /** By national phone number, "01711000001". */
  users: Record<string, UserInfoRecord>;
  /** Each with its owner's phone in `CustomerPhone`. */
  vehicles: VehicleRecord[];
  drivers: (DriverRecord & { owner: string })[];
  /** By the user's national phone number; a user who never saved one has no list. */
  addresses: Record<string, AddressRecord[]>;
  garages: Garage[];
  stations: Station[];
  technicians: MyTechnicianRecord[];
  /** What each user has to spend, by national phone number: cashback and coupons, and what he paid in. */
  credits: Record<string, { balance: number; userCredit: number }>;
  jobCards: JobCardResult[];
  /** Of each user, by national phone number; the newest first. */
  notifications: Record<string, NotificationRecord[]>;
  history: VehicleService[];
  healthProfiles: HealthProfile[];
  /** Through the garage's gate. */
  passages: TrafficActivityRecord[];
  appInfo: AppInfoRecord;
  /** The finished order that each customer has yet to review. */
  toReview: Record<string, FeedbackCheckResult>;
  /** By phone, the role that a user asked for and the office has not granted yet. */
  roleRequests: Record<string, ProfileUpdatePayload>;
  /** The last sign-in code sent to each phone. */
  codes: Record<string, string>;
  /** The phone of each session token. */
  sessions: Record<string, string>;
  /** The phone behind each refresh and identity token of the cloud service. */
  cloudTokens: Record<string, string>;
  /** The shared documents of the cloud service, each under its collection and id: "driverLocations/+8801711000002". */
  cloudDocuments: Record<string, object>;
  /** The phone of each push token. */
  pushTokens: Record<string, string>;
  /** Push messages on their way, by the national phone number of the user. */
  pushes: { phone: string; message: PushMessage }[];
  /** The public object storage, by file name; the bytes are written in base64. */
  files: Record<string, { type: string; bytes: string }>;
  /** What must come with each file that the storage still waits for, by the file's name. */
  uploads: Record<string, { signature: string; type: string }>;
}

/** A new world holds the sample data that the app is tried with. */
export function newWorld(): World {
  const vehicles = sampleVehicles();
  return {
    users: sampleUsers(),
    vehicles,
    drivers: sampleDrivers(),
    addresses: sampleAddresses(),
    garages: sampleGarages(),
    stations: sampleStations(),
    technicians: sampleTechnicians(),
    credits: { '01711000001': { balance: 50, userCredit: 1200 }, '01711000002': { balance: 0, userCredit: 340 } },
    jobCards: [],
    notifications: sampleNotifications(),
    history: sampleHistory(vehicles),
    healthProfiles: sampleHealthProfiles(),
    passages: samplePassages(),
    appInfo: sampleAppInfo(),
    toReview: {},
    roleRequests: {},
    codes: {},
    sessions: {},
    cloudTokens: {},
    cloudDocuments: {},
    pushTokens: {},
    pushes: [],
    files: {},
    uploads: {},
  };
}

/** A call that the back end understands and declines; its message is for the user. */
export class Refusal extends Error {}

/** Refuses the call of a user who may not do what it asks for. */
export function allow(isAllowed: boolean) {
  if (!isAllowed) throw new Refusal('You are not allowed to do this');
}

/** For a new record beside the others. The app keeps small ids for kinds of things, so these begin at 101. */
export const nextId = (records: { Id?: number }[]) => 1 + Math.max(100, ...records.map(({ Id = 0 }) => Id));

export interface Caller {
  world: World;
  /** The back end's own address, as the caller reached it. */
  origin: string;
  /** The signed-in user; what is told to everybody must do without him. */
  user: UserInfoRecord;
  /** The signed-in user's national phone number. */
  phone: string;
}

/** One answer for each call; what an answer takes and returns is checked against the app's own table. */
export type Answers = {
  [Name in EndpointName]?: (sent: Sent<Name>, caller: Caller) => Replied<Name> | Promise<Replied<Name>>;
};
