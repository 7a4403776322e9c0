/** The driver monitoring: what a driver's record says of it, and its codes. */

export const sxPlan = { trial: 1, monthly: 2, yearly: 3 } as const;
export const sxPack = { standard: 1, premium: 2 } as const;
export const evidenceType = { accidnet: 1, threat: 2, general: 3 } as const;

export type SxPlan = (typeof sxPlan)[keyof typeof sxPlan];
export type SxPack = (typeof sxPack)[keyof typeof sxPack];

/** A driver's subscription, for as long as one is ordered. */
export interface Monitoring {
  OrderedSteadix: boolean;
  SteadixPaymentPending: boolean;
  SteadixExpiryDate: string | null;
  /** The order of it, and what that costs. */
  SteadixRequestId: number | null;
  SteadixCustomerFee: number | null;
  IsSteadixExpired: boolean;
  SteadixSubscriptionPlan: SxPlan | null;
  /** With it others subscribe, to the good of who invited them. */
  ReferralCode: string | null;
  /** Where he is can be followed. */
  IsLocationSharing: boolean;
}
