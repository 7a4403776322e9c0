/** Drivers and their papers, under the names that the wire uses. */

import type { Monitoring } from './monitoring';
import { wholePhone } from './phone';

export interface DriverRecord extends Monitoring {
  Id: number;
  Name: string;
  /** With the country code in front; his position is shared under it, too. */
  Phone: string;
  ImageUrl: string | null;
  NID: string | null;
  NidUrl: string | null;
  License: string | null;
  LicenseUrl: string | null;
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

/** What is known of a driver who is looked up by his phone. */
export type DriverInfo = Pick<
  DriverRecord,
  | 'Name'
  | 'Phone'
  | 'ImageUrl'
  | 'NID'
  | 'NidUrl'
  | 'License'
  | 'LicenseUrl'
  | 'MaxSpeedLimit'
  | 'HasSteadix'
  | 'vehicleId'
>;

/** The papers of a driver, as they are sent. */
interface DriverPapers {
  nID: string | null;
  nidUrl: string | null;
  license: string | null;
  licenseUrl: string | null;
}

/** Whatever is left out stays as it was. */
export interface DriverSavePayload extends Partial<DriverPapers> {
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
  /** That of the record over which it was written. */
  Version?: string;
}

/** What a driver is called on screens: by his phone as long as nobody has named him. */
export const driverName = ({ Name, Phone }: Pick<DriverRecord, 'Name' | 'Phone'>) => Name || Phone || '---';

/** What was sent of a driver, by the names of his record. What was left out isn't there. */
export function sentDriver({ driverName, driverPhone, ...sent }: DriverSavePayload): Partial<DriverRecord> {
  const { imageUrl, nID, nidUrl, license, licenseUrl, IsOwnerAsDriver, HasSteadix, MaxSpeedLimit } = sent;
  const fields: { [Field in keyof DriverRecord]?: DriverRecord[Field] | undefined } = {
    Name: driverName.trim(),
    Phone: wholePhone(driverPhone),
    ImageUrl: imageUrl,
    NID: nID,
    NidUrl: nidUrl,
    License: license,
    LicenseUrl: licenseUrl,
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
