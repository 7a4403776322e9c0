import { papersToSend, type DriverInfo, type DriverPapers } from '#/records/drivers';
import { nationalPhone } from '#/records/phone';

/** In km/h, where nobody has set another limit. */
const SPEED_LIMIT = 80;

export const driverTypes = { fullTime: 0, self: 1 } as const;
export type DriverType = (typeof driverTypes)[keyof typeof driverTypes];

/** What the form asks about a driver, besides his phone. */
export interface DriverAnswers extends DriverPapers {
  driverName: string;
  imageUrl: string;
  MaxSpeedLimit: string;
  vehicleId: number | null;
}

export const answersOf = (info: Partial<DriverInfo> | null | undefined): DriverAnswers => ({
  driverName: info?.Name ?? '',
  imageUrl: info?.ImageUrl ?? '',
  MaxSpeedLimit: String(info?.MaxSpeedLimit || SPEED_LIMIT),
  ...papersToSend(info, ''),
  vehicleId: info?.vehicleId ?? null,
});

/** A number that was pasted as address books write it is shown without all that; half a one stays as it was typed. */
export const typedPhone = (text: string) =>
  nationalPhone(text).length === 11 ? nationalPhone(text) : text.slice(0, '+8801711000001'.length);
