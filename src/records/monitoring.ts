/** The driver monitoring: what a driver's record says of it, and its codes. */

import type { TextPair } from '#/i18n/texts';

export const sxPlan = { trial: 1, monthly: 2, yearly: 3 } as const;
export const sxPack = { standard: 1, premium: 2 } as const;
export const evidenceType = { accidnet: 1, threat: 2, general: 3 } as const;

export type SxPlan = (typeof sxPlan)[keyof typeof sxPlan];
export type SxPack = (typeof sxPack)[keyof typeof sxPack];

export const planNames: Record<SxPlan, TextPair> = {
  [sxPlan.trial]: { en: 'Free trial', bn: 'ফ্রি ট্রায়াল' },
  [sxPlan.monthly]: { en: 'Monthly Payment', bn: 'মাসে মাসে পেমেন্ট' },
  [sxPlan.yearly]: { en: 'Yearly Payment', bn: 'বাৎসরিক পেমেন্ট' },
};
export const packNames: Record<SxPack, TextPair> = {
  [sxPack.standard]: { en: 'Standard Package', bn: 'স্ট্যান্ডার্ড প্যাকেজ' },
  [sxPack.premium]: { en: 'Premium Package', bn: 'প্রিমিয়াম প্যাকেজ' },
};

/** How far the monitoring of a driver is. */
export interface Monitoring {
  /** It was ordered for him, and has not run out. */
  OrderedSteadix: boolean;
  SteadixPaymentPending: boolean;
  SteadixExpiryDate: string | null;
  /** The order of it, and what that costs. */
  SteadixRequestId: number | null;
  SteadixCustomerFee: number | null;
  IsSteadixExpired: boolean;
  SteadixSubscriptionPlan: SxPlan | null;
}

export interface TripRecord {
  id: number;
  /** Out of 10; null while the trip isn't judged yet. */
  tripscore: number | null;
  tripdatetime: string;
  /** "D: 0 H: 2 M: 3 S: 0" */
  triplength: string | null;
  isRunning: boolean;
  numDrowsiness: number;
  numPassenger?: number | null;
  /** In km/h. */
  maxSpeed?: number | null;
  /** How often he was too fast. */
  numMaxSpeed?: number | null;
  /** In km. */
  Distance?: number | null;
  /** In how much of the trip his face was seen, in percent. */
  FaceAvailablePercentage?: number | null;
  SpeedbreakerCount?: number | null;
  /** 1: there are clips. */
  HasEvidence: number;
  RecordVideo?: boolean | null;
  /** "23.79,90.4|23.8,90.41": there is a road to be drawn. */
  routeString?: string | null;
  /** In km/h, one for each point of the road: "12,45.5". */
  speedString?: string | null;
}

export interface TripList {
  triplist?: TripRecord[] | null;
  /** Of all trips, on whatever page. */
  totalTrip?: number;
  userAverageScore?: number;
}

/** Where a trip went. */
export interface TripRoad {
  isMapShow?: boolean;
  /** JSON text of the points as they lie on roads; some stand for a recorded one. */
  roadString?: string | null;
  /** The points as they were recorded. */
  routeString?: string | null;
}

/** A moment of a trip that was filmed. */
export interface EvidenceRecord {
  Id: number;
  TripId: number;
  /** One of `evidenceType`, or 4: several clips that follow each other. */
  EvidenceType: number;
  EvidenceTime: string;
  VideoCount?: number | null;
  /** Where the clips lie: "1.mp4", "2.mp4". */
  FolderUrl?: string | null;
}
