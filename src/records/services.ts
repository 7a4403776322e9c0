/** The services of the back end's catalogue that the app knows by name. */
export const serviceIds = {
  carWash: 2,
  interiorCleaning: 3,
  polish: 4,
  roadSideHelp: 7,
  healthCheck: 70,
  engineServicing: 82,
  basicTroubleShootingAc: 111,
  carPaint: 132,
  fullHealthCheck: 171,
  carSubscription: 191,
  refuel: 196,
  bikeSubscription: 214,
  bikeServicing: 223,
  /** The driver monitoring. */
  steadix: 235,
} as const;
