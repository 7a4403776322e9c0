import {
  paintConditions,
  type GaragePrice,
  type GaragePriceConditions,
  type GarageProfileRecord,
  type GarageServicePriceRequest,
} from './garages';
import { serviceIds, type ServiceRecord } from './services';
import { kindsWithout } from './vehicleKinds';
import { vehicleTypes, type VehicleType } from './vehicles';

const conditions = ['VehicleType', 'IsBoothForPaintSvc', 'WithRoofForPaintSvc', 'ColorTypeForPaintSvc'] as const;

/** Whether two prices are for the same: saved later, one takes the other's place. */
export const isForSame = (one: GarageServicePriceRequest, other: GarageServicePriceRequest) =>
  one.ServiceId === other.ServiceId && conditions.every((name) => (one[name] ?? null) === (other[name] ?? null));

/** What a garage itself asks, if it has set a price; one for the very kind of vehicle comes first. */
export function ownPrice(prices: GaragePrice[] | undefined, asked: GarageServicePriceRequest) {
  const fitting = (prices ?? []).filter(
    (price) =>
      price.ServiceId === asked.ServiceId &&
      conditions.every((name) => price[name] == null || price[name] === asked[name]),
  );
  return (fitting.find((price) => price.VehicleType) ?? fitting[0])?.Price ?? null;
}

/** What is to be done to which vehicle, as far as that is known. */
interface Job extends GaragePriceConditions {
  VehicleType?: VehicleType;
}

type Offering = Pick<GarageProfileRecord, 'DisabledServiceIds' | 'ServicePrices' | 'HasPaintBooth'>;

/**
 * What a garage asks for a service, null where that is what all ask; nothing if it doesn't do it. As long as nobody has
 * said for what, it is told for what most bring: a car, or a bike where only those are served.
 */
export function offerOf(
  { DisabledServiceIds, ServicePrices, HasPaintBooth }: Offering,
  service: Pick<ServiceRecord, 'Id' | 'ParentLevel'>,
  { VehicleType, ...paint }: Job = {},
) {
  const { Id: ServiceId, ParentLevel } = service;
  const { car, bike } = vehicleTypes;
  const needed = [ServiceId, ParentLevel, ...(VehicleType === bike ? [serviceIds.allForBikes] : [])];
  const lacksBooth = HasPaintBooth === false;
  const isOff = needed.some((id) => DisabledServiceIds?.includes(id));
  if (isOff || (lacksBooth && ServiceId === serviceIds.carPaint && paint.IsBoothForPaintSvc)) return undefined;
  const kind = VehicleType ?? (kindsWithout(service).includes(car) ? bike : car);
  const usual = { ...paintConditions(), IsBoothForPaintSvc: !lacksBooth };
  return { price: ownPrice(ServicePrices, { ServiceId, VehicleType: kind, ...usual, ...paint }) };
}
