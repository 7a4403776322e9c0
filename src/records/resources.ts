/** What users share with each other. */
export const resourceIds = { PARKING: 1, DRIVER: 2, TECHNICIAN: 3, VEHICLE: 4, BODY_SHARE: 5 } as const;
export type ResourceKind = (typeof resourceIds)[keyof typeof resourceIds];
/** Technicians are only looked for. */
export type OfferedKind = Exclude<ResourceKind, typeof resourceIds.TECHNICIAN>;
