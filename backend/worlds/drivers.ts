import type { DriverRecord, LicenseMarks, NidInformation } from '#/records/drivers';
import type { Monitoring } from '#/records/monitoring';
import { sampleDrivers } from '../sample/drivers';

/** What follows from the rest of the world is added when he is told of. */
export interface Driver extends Omit<
  DriverRecord,
  'vehicleId' | 'driverUserId' | 'IsLocationSharing' | keyof Monitoring
> {
  /** The phone of whom he drives for. */
  owner: string;
  /** A year of monitoring that was paid before there were the orders that are known here. */
  monitored?: { until: string; fee: number };
}

/** Of whom an owner has removed he finds the trips and what was paid again when he adds him once more. */
type FormerDriver = Pick<Driver, 'Id' | 'owner' | 'Phone' | 'monitored'>;

export interface DriversWorld {
  drivers: Driver[];
  formerDrivers: FormerDriver[];
  /** By the phone of whoever has given up the role: for whom he drives since he took it again, if he did. */
  laterOwners: Record<string, string | null>;
  /** Checked national ID cards, by their numbers. */
  nidCards: Record<string, NidInformation>;
  /** Checked driving licences, by their numbers. */
  licences: Record<string, LicenseMarks>;
}

export const driversWorld = (): DriversWorld => ({
  drivers: sampleDrivers(),
  formerDrivers: [],
  laterOwners: {},
  nidCards: {},
  licences: {},
});
