import type { Destination } from '.';
import { textOf, type TextKey } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { isCustomer, isDriver } from '#/records/roles';
import type { RouteName } from './params';
import type { ServiceRouteParams } from './params/services';

/** Services that don't open in their details. */
const screens: Partial<Record<number, RouteName>> = {
  2: 'CarWash',
  3: 'InteriorCleaningService',
  4: 'PolishService',
  40: 'TroubleshootService',
  68: 'CarInsuranceService',
  69: 'BikeInsuranceService',
  70: 'HealthCheckService',
  82: 'EngineService',
  86: 'TroubleshootServiceBike',
  100: 'LPGConversionService',
  119: 'FitnessHelpService',
  132: 'PaintingService',
  213: 'Vehicles',
  222: 'TroubleshootService',
  235: 'Pilotra',
};
const REFUEL = 196;
const refuelScreen = (user: UserInfoRecord | null) =>
  isCustomer(user) ? 'VerifiedFuel' : isDriver(user) ? 'VerifiedFuelDriver' : undefined;

/** These begin without knowing what was opened. */
const withoutParams: RouteName[] = ['CarWash', 'Pilotra'];

/** As parents of other services, these open their list. */
const ownAsLeaf = [3, 4, 68, 69];

const everywhere = [40, 82, 86, 100, 119, 132, 213];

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
  catalogue: { own: [...everywhere, REFUEL, 2, 3, 4, 68, 69, 222, 235], question: 'alert:notLoggedin' },
  /** The home's groups of services, and the pictures on a driver's home. */
  home: { own: [...everywhere, REFUEL, 222] },
  tile: { own: [...everywhere, REFUEL, 70, 222], question: 'alert:notLoggedin' },
  search: { own: [...everywhere, REFUEL, 2, 235], question: 'alert:order_message' },
  link: { own: [...everywhere, REFUEL, 70, 222], question: 'alert:notLoggedin' },
  message: { own: [...everywhere, 2, 70] },
  /** An order that is placed once more. */
  order: { own: [...everywhere, REFUEL], refuelOrNothing: true },
  /** What a vehicle needs next. */
  vehicle: { own: [...everywhere, REFUEL], refuelOrNothing: true },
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
  const { Id: id, ServiceName, EnglishName, ParentLevel: parentLevel = 0, ChildCount = 0 } = service;
  const { own, refuelOrNothing } = placeOf(from);
  const serviceName = textOf({ en: EnglishName ?? '', bn: ServiceName ?? '' });

  if (own.includes(id) && !(ChildCount && ownAsLeaf.includes(id))) {
    const name = id === REFUEL ? refuelScreen(user) : screens[id];
    const params = name && withoutParams.includes(name) ? undefined : { serviceName, id, vehicle: more.vehicle };
    if (name) return { name, params } as Destination;
    if (refuelOrNothing) return undefined;
  }
  const params = { ...more, serviceName, id };
  if (ChildCount) return { name: 'ServiceListByParent_Screen', params };
  const isQuoted = from === 'catalogue' && (parentLevel === 150 || parentLevel === 151);
  return isQuoted
    ? { name: 'serviceIntro', params: { ...params, parentLevel } }
    : { name: 'ServiceDetails_Screen', params };
}
