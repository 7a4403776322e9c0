/*
 * Covers the trips of drivers, their evidence, the map and referral codes. Most calls are built by
 * `at`, but the three map calls use `atService`, which joins another base address to the path and
 * lists `AuthToken` and `Phone` under `adds`. No call here names a subject, so nothing
 * `affectedBy` returns points to one of them.
 */
import type { EvidenceRecord, TripList, TripRoad } from '#/records/monitoring';
import { monitoringUrl } from '#/settings';
import { at, type Effect, type Endpoint } from './endpoint';

/** The service that records the trips has an address of its own. */
const atService = <Sent extends object, Data extends object>(path: string, effect: Effect): Endpoint<Sent, Data> => ({
  url: `${monitoringUrl}${path}`,
  adds: ['AuthToken', 'Phone'],
  ...effect,
});

/**
 * Says whose trips are meant. This phone is part of what the caller sends, apart from the `Phone`
 * that `atService` lists under `adds`.
 */
interface OfDriver {
  driverPhone: string;
}

/**
 * Paths given to `atService` need their leading slash, since they are put straight after the base
 * address. `changes: null` marks a call that does something at the back end without altering a
 * subject, as counting a look at the map does.
 */
export const monitoring = {
  GET_STEADIX_TRIP_LIST_PAGINATED: at<OfDriver & { pageNumber: number; rowspPage: number }, TripList>(
    '/api/Driver/GetSteadixTripListPaginated',
    { shows: null },
    'Phone',
  ),
  STEADIX_EVIDENCE_LIST: at<
    { TripId: number; PageNumber: number; RowspPage: number },
    { evidenceList?: EvidenceRecord[] | null }
  >('/api/Driver/GetSteadixEvidenceList', { shows: null }, 'phone'),
  STEADIX_EVIDENCE_REQ: at<{ TripId: number; DriverPhoneWithCountryCode: string }>(
    '/api/Driver/RequestForInTripEvidence',
    { changes: null },
    'phone',
  ),
  CHECK_REFERRAL_CODE: at<{ ReferralCode: string; ConsumptionForUserId: number | null }, { IsValid?: boolean }>(
    '/api/Referral/VerifyReferralCode',
    { changes: null },
    'phone',
  ),
  /** The list is JSON text. */
  SHARE_REFERRAL_CODE: at<{ PhoneList: string; ReferralCode: string }>(
    '/api/Referral/SahreReferralCode',
    { changes: null },
    'phone',
  ),
  IS_MAP_SHOWN: atService<OfDriver, { isMapShow?: boolean }>('/api/Driver/IsMapShowTorvana', { shows: null }),
  /** The user is about to look where the driver is. */
  COUNT_MAP_SHOWN: atService<OfDriver, { isMapShow?: boolean }>('/api/Driver/UpdateMapShowCounterTorvana', {
    changes: null,
  }),
  GET_TRIP_MAP: atService<OfDriver & { tripId: number }, TripRoad>('/api/Driver/getMapForPremiumUserTorvana', {
    shows: null,
  }),
};
