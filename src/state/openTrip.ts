import { create } from 'zustand';
import { storage } from '#/device/storage';
import { parseStored } from '#/records/json';
import type { ResourceRequestPayload } from '#/records/sharing';
import { endMatch } from './endedMatches';
import { getSession } from './session';

/** A trip that the user has promised to a customer. The device keeps it until it is paid, also through a restart. */
export interface OpenTrip {
  request: ResourceRequestPayload;
  /** Once it has started. */
  log?: { id: number; startedAt: string };
  /** How long it took, once it has ended: "02:15:00". */
  duration?: string;
}

/** Where it goes on. */
export const tripPage = ({ duration }: OpenTrip) => ({ name: duration ? 'TripSummary' : 'ResourceDirection' }) as const;

export const OPEN_TRIP = 'openTrip';

export const useOpenTrip = create<{ trip: OpenTrip | null }>()(() => ({ trip: null }));
export const openTrip = () => useOpenTrip.getState().trip;
export const resetTrip = () => useOpenTrip.setState({ trip: null });

export async function keepTrip(trip: OpenTrip) {
  useOpenTrip.setState({ trip });
  await storage.set(OPEN_TRIP, JSON.stringify({ ...trip, phone: getSession().userInfo?.Phone }));
}

async function forgetTrip() {
  resetTrip();
  await storage.remove(OPEN_TRIP);
}

/** A customer's request is over: the trip is paid, or nothing comes of it. */
export async function endRequest({ SearchGroupId, ProfileId }: ResourceRequestPayload) {
  await endMatch({ SearchGroupId, ProfileId });
  if (openTrip()?.request.SearchGroupId === SearchGroupId) await forgetTrip();
}

/** What was open when the app was closed; another user's trip is forgotten. */
export async function restoreTrip() {
  const { phone, ...trip } = parseStored<OpenTrip & { phone: string }>(await storage.get(OPEN_TRIP)) ?? {};
  if (!('request' in trip)) return null;
  if (phone !== getSession().userInfo?.Phone) return void (await forgetTrip());
  useOpenTrip.setState({ trip });
  return trip;
}
