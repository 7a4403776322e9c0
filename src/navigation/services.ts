import type { Destination } from '.';
import { textOf, type TextKey } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { isCustomer, isDriver } from '#/records/roles';
import { isQuotationService, serviceIds as ids } from '#/records/services';
import type { RouteName } from './params';
import type { ServiceRouteParams } from './params/services';

/** Services that don't open in their details. */
const screens: Partial<Record<number, RouteName>> = {
  [ids.carWash]: 'CarWash',
  [ids.interiorCleaning]: 'InteriorCleaningService',
  [ids.polish]: 'PolishService',
  [ids.troubleshooting]: 'TroubleshootService',
  [ids.carInsurance]: 'CarInsuranceService',
  [ids.bikeInsurance]: 'BikeInsuranceService',
  [ids.healthCheck]: 'HealthCheckService',
  [ids.engineServicing]: 'EngineService',
  [ids.bikeTroubleshooting]: 'TroubleshootServiceBike',
  [ids.gasConversion]: 'LPGConversionService',
  [ids.fitnessHelp]: 'FitnessHelpService',
  [ids.carPaint]: 'PaintingService',
  [ids.subscriptions]: 'Vehicles',
  [ids.carRepair]: 'TroubleshootService',
  [ids.steadix]: 'Pilotra',
};
const refuelScreen = (user: UserInfoRecord | null) =>
  isCustomer(user) ? 'VerifiedFuel' : isDriver(user) ? 'VerifiedFuelDriver' : undefined;

/** These begin without knowing what was opened. */
const withoutParams: RouteName[] = ['CarWash', 'Pilotra'];

/** As parents of other services, these open their list. */
const ownAsLeaf: number[] = [ids.interiorCleaning, ids.polish, ids.carInsurance, ids.bikeInsurance];

const everywhere = [
  ids.troubleshooting,
  ids.bikeTroubleshooting,
  ids.engineServicing,
  ids.gasConversion,
  ids.fitnessHelp,
  ids.carPaint,
  ids.subscriptions,
];

interface Place {
  /** Which services open in a screen of their own when they are opened here. */
  own: number[];
  /** Asks a guest to sign in before anything opens. */
  question?: TextKey;
  /** Whoever can't refuel gets nothing in its place. */
  refuelOrNothing?: boolean;
}

/** Where services are opened. */
const places = {
  catalogue: {
    own: [...everywhere, ...ownAsLeaf, ids.refuel, ids.carWash, ids.carRepair, ids.steadix],
    question: 'alert:notLoggedin',
  },
  /** The home's groups of services, and the pictures on a driver's home. */
  home: { own: [...everywhere, ids.refuel, ids.carRepair] },
  tile: { own: [...everywhere, ids.refuel, ids.healthCheck, ids.carRepair], question: 'alert:notLoggedin' },
  search: { own: [...everywhere, ids.refuel, ids.carWash, ids.steadix], question: 'alert:order_message' },
  link: { own: [...everywhere, ids.refuel, ids.healthCheck, ids.carRepair], question: 'alert:notLoggedin' },
  message: { own: [...everywhere, ids.carWash, ids.healthCheck] },
  /** An order that is placed once more. */
  order: { own: [...everywhere, ids.refuel], refuelOrNothing: true },
  /** What a vehicle needs next. */
  vehicle: { own: [...everywhere, ids.refuel], refuelOrNothing: true },
  jobCard: { own: [] },
} satisfies Record<string, Place>;

export type ServicePlace = keyof typeof places;
export const placeOf = (place: ServicePlace): Place => places[place];

/** What is known of a service before it is opened: a record of the catalogue, or less. */
export interface KnownService {
  Id: number;
  ServiceName?: string | null;
  EnglishName?: string | null;
  ParentLevel?: number;
  /** With services below it, it leads to their list. */
  ChildCount?: number;
}

/** The screen of a service, and what that takes along. */
export function serviceRoute(
  from: ServicePlace,
  service: KnownService,
  user: UserInfoRecord | null,
  more: ServiceRouteParams = {},
): Destination | undefined {
  const { Id: id, ServiceName, EnglishName, ParentLevel: parentLevel, ChildCount } = service;
  const { own, refuelOrNothing } = placeOf(from);
  const serviceName = textOf({ en: EnglishName ?? '', bn: ServiceName ?? '' });

  if (own.includes(id) && !(ChildCount && ownAsLeaf.includes(id))) {
    const name = id === ids.refuel ? refuelScreen(user) : screens[id];
    const params = name && withoutParams.includes(name) ? undefined : { serviceName, id, vehicle: more.vehicle };
    if (name) return { name, params } as Destination;
    if (refuelOrNothing) return undefined;
  }
  const params = { ...more, serviceName, id };
  if (ChildCount) return { name: 'ServiceListByParent_Screen', params };
  return from === 'catalogue' && isQuotationService(service)
    ? { name: 'serviceIntro', params: { ...params, parentLevel } }
    : { name: 'ServiceDetails_Screen', params };
}
