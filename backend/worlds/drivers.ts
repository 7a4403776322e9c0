import type { DriverRecord, LicenseMarks, NidInformation } from '#/records/drivers';
import { sampleDrivers } from '../sample/drivers';

/** What follows from the rest of the world is added when he is told of. */
export interface Driver extends Omit<DriverRecord, 'vehicleId' | 'driverUserId' | 'IsLocationSharing'> {
  /** The phone of whom he drives for. */
  owner: string;
}

export interface DriversWorld {
  drivers: Driver[];
  /** Checked national ID cards, by their numbers. */
  nidCards: Record<string, NidInformation>;
  /** Checked driving licences, by their numbers. */
  licences: Record<string, LicenseMarks>;
}

export const driversWorld = (): DriversWorld => ({ drivers: sampleDrivers(), nidCards: {}, licences: {} });
