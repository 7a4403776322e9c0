import type { ServiceOrderRequest } from '#/records/newOrders';
import { nationalPhone } from '#/records/phone';
import { serviceIds, type ServiceRecord } from '#/records/services';
import type { VehicleRecord, VehicleType } from '#/records/vehicles';
import { Refusal, type Caller } from '../../answers';
import { worksAt } from '../../belongs';
import type { Garage } from '../../sample/garages';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { offerIn, ownGarage } from '../garages';
import { washPrice } from './shownPrices';

const DIGITAL = 3;
/** So many garages are asked for a quotation when the customer names none. */
const ASKED = 3;

/** The customer's own technician does it for the garage where he works. */
type Provider = Pick<Order, 'garage' | 'technician'>;

/** What is ordered, and for whom. */
export interface Wanted {
  service: ServiceRecord;
  vehicle: VehicleRecord | undefined;
  customer: string;
  /** Of the vehicle. */
  type: VehicleType | undefined;
  isQuotation: boolean;
  provider?: Provider;
}

function technicianNamed(phone: string, world: World): Provider {
  const user = world.users[phone];
  const garage = user && world.garages.find(({ Id }) => worksAt({ user, world }, Id));
  return { garage: garage?.Id ?? null, technician: phone };
}

/** Garages do what their own people order; everything else goes where the office says. */
export function suggestedGarages(service: number, VehicleType: VehicleType | undefined, caller: Caller) {
  const own = ownGarage(caller);
  return own
    ? [own]
    : caller.world.garages.filter((garage) => garage.rank === DIGITAL && offerIn(garage, service, { VehicleType }));
}

/** The garages, and the customer's own technician, that an order names. */
export const namedIn = ({ providerList, provider }: ServiceOrderRequest) =>
  providerList?.length ? providerList : [Number(provider)].filter(Boolean);

/** Who washes at the customer's: a garage that asks what he was shown, since the order doesn't say whose price that was. */
function washersFor(sent: ServiceOrderRequest, wanted: Wanted, suggested: Garage[], caller: Caller) {
  const { service, type } = wanted;
  const others = caller.world.garages.filter((garage) => offerIn(garage, service.Id, { VehicleType: type }));
  const asking = [...suggested, ...others].filter(
    (garage) => washPrice(garage, sent, wanted, caller) === sent.preSetteledCustomerPrice,
  );
  return asking.length ? asking : suggested;
}

/** Who is to do the work, or to name a price for it. Where the customer leaves it open, the office chooses. */
export function providersOf(sent: ServiceOrderRequest, wanted: Wanted, caller: Caller): Provider[] {
  const { service, type, isQuotation } = wanted;
  // A driver's phone monitors him.
  if (service.Id === serviceIds.steadix) return [];
  const { world, user } = caller;
  const ids = namedIn(sent);
  const { MySPInfo } = user;
  const named = MySPInfo && ids.includes(MySPInfo.Id) ? [technicianNamed(nationalPhone(MySPInfo.Phone), world)] : [];

  const suggested = suggestedGarages(service.Id, type, caller);
  const isWash = service.Id === serviceIds.carWash;
  const able = isWash && !ownGarage(caller) ? washersFor(sent, wanted, suggested, caller) : suggested;
  const garages = ids.length
    ? world.garages.filter(({ Id }) => ids.includes(Id))
    : able.slice(0, isQuotation ? ASKED : 1);
  const others = garages.filter(({ Id }) => named.every(({ garage }) => garage !== Id));
  if (!others.length && !named.length)
    throw new Refusal('No garage can take this order', { Status: 'Provider_Not_Found' });
  return [...others.map(({ Id }) => ({ garage: Id, technician: null })), ...named];
}
