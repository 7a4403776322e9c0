import { textOf, type TextKey } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { isCustomer, isDriver } from '#/records/roles';
import { isQuotationService, serviceIds as ids, traitsOf } from '#/records/services';
import { recordOf, vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import type { Destination } from '.';
import type { RouteName } from './params';
import type { ServiceRouteParams } from './params/services';

/** Where it is asked for; what is refuelled depends on who asks. */
const screenOf = (id: number, user: UserInfoRecord | null): RouteName | undefined =>
  id !== ids.refuel
    ? traitsOf(id).opensIn
    : isCustomer(user)
      ? 'VerifiedFuel'
      : isDriver(user)
        ? 'VerifiedFuelDriver'
        : undefined;

interface Place {
  /** Asks a guest to sign in before anything opens. */
  question?: TextKey;
  /** Whoever can't refuel gets nothing in its place. */
  refuelOrNothing?: boolean;
}

/** Where services are opened. */
const places = {
  catalogue: { question: 'alert:notLoggedin' },
  /** The home's groups of services. */
  home: {},
  tile: { question: 'alert:notLoggedin' },
  search: { question: 'alert:order_message' },
  /** A message, an offer or a link. */
  outside: {},
  /** An order that is placed once more. */
  order: { refuelOrNothing: true },
  /** What a vehicle needs next. */
  vehicle: {},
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

/** The screen of a service, and what that takes along. What is meant for a job card goes there from the details. */
export function serviceRoute(
  from: ServicePlace,
  service: KnownService,
  user: UserInfoRecord | null,
  more: ServiceRouteParams = {},
): Destination | undefined {
  const { Id: id, ServiceName, EnglishName, ParentLevel: parentLevel, ChildCount } = service;
  const serviceName = textOf({ en: EnglishName ?? '', bn: ServiceName ?? '' }) || more.serviceName || '';
  const params = { ...more, serviceName, id };

  const isForCard = !!more.jobCardId || !!more.fromJobCard;
  if (!isForCard && !(ChildCount && traitsOf(id).leadsOn)) {
    const name = screenOf(id, user);
    const vehicle = recordOf(more.vehicle);
    const { customerPhone } = more;
    if (name === 'Vehicles' && vehicle) return yearRoute(vehicle, customerPhone);
    // The monitoring begins without knowing what was opened.
    const known = name === 'Pilotra' ? customerPhone && { customerPhone } : params;
    if (name) return { name, params: known } as Destination;
    if (id === ids.refuel && placeOf(from).refuelOrNothing) return undefined;
  }
  if (ChildCount) return { name: 'ServiceListByParent_Screen', params };
  return from === 'catalogue' && isQuotationService(service)
    ? { name: 'serviceIntro', params: { ...params, parentLevel } }
    : { name: 'ServiceDetails_Screen', params };
}

/** The way to a new year of services, whatever the vehicle had before. Staff take it for its owner. */
export function newYearRoute(vehicle: VehicleRecord, customerPhone = vehicle.CustomerPhone ?? undefined): Destination {
  const { Id: vehicleId, VehicleType: vehicleType } = vehicle;
  const params = { vehicleId, vehicleType, customerPhone };
  return vehicleType === vehicleTypes.bike
    ? { name: 'ServiceCalendarBike', params: { id: ids.bikeSubscription, ...params } }
    : { name: 'ServiceCalendar', params: { id: ids.carSubscription, ...params } };
}

/** A vehicle's yearly subscription, or the way to take one. */
export function yearRoute(vehicle: VehicleRecord, customerPhone = vehicle.CustomerPhone ?? undefined): Destination {
  const { IsSerViceCalendarCreated, ServiceCalendarId: id } = vehicle;
  return IsSerViceCalendarCreated
    ? { name: 'ServiceCalendarUpdate', params: { id, customerPhone } }
    : newYearRoute(vehicle, customerPhone);
}
