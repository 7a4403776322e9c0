/** Drivers and their papers, under the names that the wire uses. */

import type { Monitoring } from './monitoring';
import { wholePhone } from './phone';

/** A driver's papers, each under the name by which it is sent, with that in his record. Nobody else is shown them. */
const paperFields = { nID: 'NID', nidUrl: 'NidUrl', license: 'License', licenseUrl: 'LicenseUrl' } as const;
type SentPaper = keyof typeof paperFields;
type Papers = Record<(typeof paperFields)[SentPaper], string | null>;
const sentNames = Object.keys(paperFields) as SentPaper[];

export interface DriverRecord extends Monitoring, Papers {
  Id: number;
  Name: string;
  /** With the country code in front; his position is shared under it, too. */
  Phone: string;
  ImageUrl: string | null;
  /** The vehicle he drives, which names him in `DriverId`. */
  vehicleId: number | null;
  /** His own account, if he has one. */
  driverUserId: number | null;
  /** The owner drives himself. */
  IsOwnerAsDriver: boolean;
  /** In km/h. */
  MaxSpeedLimit: number | null;
  /** He has the app of the monitored drivers. */
  HasSteadix: boolean;
  IsLocationSharing: boolean;
  /** Who orders the monitoring with it does his owner good. */
  ReferralCode: string | null;
  /** He is offered to others. */
  HasResourceSharing: boolean;
  /** Another one after every change of what can be saved of him. Older back ends leave it out. */
  Version?: string;
}

/** What is known of a driver who is looked up by his phone: of somebody else's no more than who he is. */
export type DriverInfo = Pick<DriverRecord, 'Name' | 'Phone' | 'ImageUrl'> &
  Partial<Papers & Pick<DriverRecord, 'MaxSpeedLimit' | 'HasSteadix' | 'vehicleId'>>;

/** The papers of a driver, as they are sent. */
export type DriverPapers = Record<SentPaper, string>;
export const papersToSend = <None extends '' | null>(record: Partial<Papers> | null | undefined, none: None) =>
  Object.fromEntries(sentNames.map((name) => [name, record?.[paperFields[name]] ?? none])) as Record<
    SentPaper,
    string | None
  >;

/** The papers in a record. Without one there are none. */
export const papersIn = (record?: Papers) =>
  Object.fromEntries(Object.values(paperFields).map((field) => [field, record?.[field] ?? null])) as Papers;

/** Whatever is left out stays as it was. */
export interface DriverSavePayload extends Partial<Record<SentPaper, string | null>> {
  /** null adds a driver, or changes the one who has this phone. */
  driverId: number | null;
  driverUserId: number | null;
  driverName: string;
  driverPhone: string;
  imageUrl?: string | null;
  /** null takes him off his car. */
  vehicleId?: number | null;
  IsOwnerAsDriver?: boolean;
  HasSteadix?: boolean;
  MaxSpeedLimit?: string;
  DriverType?: 0 | 1;
  /** That of the record over which it was written; empty where there was none. */
  Version?: string;
}

/** What a driver is called on screens: by his phone as long as nobody has named him. */
export const driverName = ({ Name, Phone }: Pick<DriverRecord, 'Name' | 'Phone'>) => Name || Phone || '---';

/** What was sent of a driver, by the names of his record. What was left out isn't there. */
export function sentDriver({ driverName, driverPhone, ...sent }: DriverSavePayload): Partial<DriverRecord> {
  const { imageUrl, IsOwnerAsDriver, HasSteadix, MaxSpeedLimit } = sent;
  const fields: { [Field in keyof DriverRecord]?: DriverRecord[Field] | undefined } = {
    Name: driverName.trim(),
    Phone: wholePhone(driverPhone),
    ImageUrl: imageUrl,
    ...Object.fromEntries(sentNames.map((name) => [paperFields[name], sent[name]])),
    IsOwnerAsDriver,
    HasSteadix,
    MaxSpeedLimit: MaxSpeedLimit === undefined ? undefined : Number(MaxSpeedLimit) || null,
  };
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));
}

/** A record without the fields that nobody has filled in. */
export const withoutEmpty = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== '' && value !== null)) as Partial<Fields>;

/** Who drives a vehicle from now on; its owner himself where there is no driver. */
export type DriverAssignment = { vehicleId: number } & (
  ({ driverId: number; isSelfDriven: false } & DriverPapers) | { driverId?: null; isSelfDriven: true }
);

/** What was verified of a national ID card: the number, and the picture that was checked with it. */
export interface NidMarks {
  NIdNumberVerified?: boolean;
  NIdImageVerified?: boolean;
  Photo?: string | null;
}

/** A checked national ID card. After a failed check only its number is sent. */
export interface NidInformation extends NidMarks {
  /** The driver's phone; null for a driver's own card. */
  CustomerPhone: string | null;
  NIdNumber: string;
  Name?: string;
  NameInEn?: string;
  DateOfBirth?: string;
  Gender?: string;
  FatherName?: string;
  FatherNameInEn?: string;
  MotherName?: string;
  MotherNameInEn?: string;
  SpouseName?: string;
  SpouseNameInEn?: string;
  PermanentAddress?: string;
  PermanentAddressInEn?: string;
  PresentAddress?: string;
  PresentAddressInEn?: string;
  FaceMatched?: boolean;
  FaceMatchPercentange?: number;
}

/** What was verified of a driving licence, and the picture that it was verified with. */
export interface LicenseMarks {
  IsLicenseNumberVerified: boolean;
  IsLicenseImageVerified: boolean;
  LicenseImage?: string | null;
}

/** A national ID card as the identity service is asked about it. */
export interface NidMatchRequest {
  /** In base64. */
  person_photo: string;
  national_id: string;
  team_tx_id: '';
  english_output: false;
  /** "YYYY-MM-DD". */
  person_dob: string;
}

/** Whom the card belongs to; nobody if it isn't known. */
export interface NidMatchResult {
  voter?: {
    name?: string;
    nameEn?: string;
    dob?: string;
    gender?: string;
    father?: string;
    fatherEn?: string;
    mother?: string;
    motherEn?: string;
    spouse?: string;
    spouseEn?: string;
    permanentAddress?: string;
    permanentAddressEn?: string;
    presentAddress?: string;
    presentAddressEn?: string;
    faceMatchResult?: { matched: boolean; percentage?: number };
  };
}
