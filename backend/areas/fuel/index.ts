/*
 * Answers the requests about refuelling, from the owner's order to the driver's proof and the
 * owner's look at the pictures. SAVE_DATA_FROM_JSON_UI places an order that notes the car's
 * driver, the allowed stations and the cashback percentage of that moment. The driver finds it in
 * his list, and CHANGE_ORDER_STATUS checks his right and the station before it records the proof
 * and finishes the order. All of this lives in the caller's world, where the order itself carries
 * the state: fuel holds what was asked for, refuel what was done.
 */
import { isRound, type DriverFuelOrder } from '#/records/fuel';
import { cardStates } from '#/records/jobCardRights';
import { deliveryTypes } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { allow, Refusal, type Answers, type Caller } from '../../answers';
import { fuels } from '../../sample/fuels';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { findOrder, isToRefuel } from '../orders/access';
import { finish } from '../orders/finishing';
import { tell } from '../orders/news';
import { addOrder, sentBefore } from '../orders/placing';
import { isOver } from '../orders/steps';
import { cardOf } from '../orders/terms';
import { driverOf, linked } from '../orders/views';
import { findVehicle, ownerOf } from '../vehicles';

/**
 * Requests name a city in English, while stations carry the Bengali name. A city without an entry
 * here can't be matched to its stations.
 */
const cities: Record<string, string> = { Dhaka: 'ঢাকা', Chattagram: 'চট্টগ্রাম' };

const stationList = (stations: World['stations']) => ({
  list: stations.map(({ Id, Name }) => ({ value: Id, label: Name })),
});

/** "0" among the numbers of stations stands for any. */
export const isAllowed = (chosen: string, station: number) =>
  chosen.split(',').some((one) => [0, station].includes(Number(one)));

function driverView({ RequestId, orderDate, fee, fuel, refuel }: Order): DriverFuelOrder {
  // An order without details of fuel reads as one for any station and no particular area, and a
  // fuel that isn't in the list gets null for both labels.
  const { type, city = '', area = 0, stations = '0' } = fuel ?? {};
  const { Label = null, BnLabel = null } = fuels.find(({ Value }) => Value === type) ?? {};
  return {
    orderId: RequestId,
    orderDateTime: orderDate,
    fuelType: Label,
    fuelTypeBengaliName: BnLabel,
    amountTaka: fee,
    area: Number(area) === 0 ? null : String(area),
    city,
    isCompleted: !!refuel,
    fuelStationIds: stations,
  };
}

/**
 * A place in words only. It is the area or city when ordered, and the name of the station once the
 * refuelling is proved.
 */
const fuelPlace = (address: string): Order['place'] => ({
  type: deliveryTypes.typedAddress,
  address,
  latitude: null,
  longitude: null,
});

/** In percent. */
function cashbackShare({ appInfo }: World) {
  // The percentage counts only while the switch is on, and a missing one is 0.
  const { CashbackForDigitalRefuel, CashbackPercentageDigitalRefuel = 0 } = getStaticConfig(
    appInfo.StaticConfigurations,
  );
  return CashbackForDigitalRefuel ? CashbackPercentageDigitalRefuel : 0;
}

/** What comes back of an ordered refuelling, by the share that was named then. */
export const cashbackOf = (amount: number, { cashbackPercent }: Pick<Order, 'cashbackPercent'>, world: World) =>
  Math.trunc((amount * (cashbackPercent ?? cashbackShare(world))) / 100);

/** What has a job card is work of its garage, whatever was ordered first. */
export const isOnCard = (order: Order, world: World) =>
  (cardOf(order, world)?.JobStatus ?? cardStates.cancelled) !== cardStates.cancelled;

/** The owner reads at which station it was, and whoever drove the car keeps it among his, whatever he drives later. */
export function prove(
  order: Order,
  station: number,
  pictures: { meterImage: string; odometerImage?: string | null },
  world: World,
  driver = driverOf(order, world),
) {
  // A station that isn't known leaves the place as it was, though its number is still recorded
  // below.
  const place = world.stations.find(({ Id }) => Id === station);
  if (place) order.place = fuelPlace(place.Name);
  // These are only defaults: what an earlier proof recorded wins over them, and the new pictures
  // and station win over both. A sale that brings just the meter picture thus keeps the driver's
  // odometer picture and his id, whereas an odometerImage given as null would erase the earlier
  // one.
  const first = { odometerImage: null, isVerified: false, driver: driver?.Id ?? null };
  // A station may sell what the driver has proved already.
  order.refuel = { ...first, ...order.refuel, ...pictures, station };
  // What staff have ordered as they order any service went to a garage, which earns nothing by it.
  if (!isOnCard(order, world)) Object.assign(order, { garage: null, technician: null });
}

/**
 * A refuelling that the caller may prove, and as whose driver. At the pump he can't photograph it again, so whoever was asked
 * still may when he was given another car meanwhile.
 */
function findDriven(id: number | string, caller: Caller) {
  const { world, phone } = caller;
  allow(isDriver(caller.user));
  const order = world.orders.find(({ RequestId }) => RequestId === Number(id));
  // Both have to match, the driver noted when the order was placed and the phone of the caller. A
  // driver who has been removed isn't found here, nor is one for an order that notes nobody.
  const asked = world.drivers.find(({ Id, Phone }) => Id === order?.fuel?.driver && nationalPhone(Phone) === phone);
  if (order && asked) return { order, driver: asked };
  // Otherwise the right comes from the car as it stands now, and so does the driver who is
  // recorded.
  const driven = findOrder(id, caller);
  // A car that was sold meanwhile has no driver any more: he reads that the order has ended.
  allow(isToRefuel(driven, caller) || isOver(driven, world));
  return { order: driven, driver: driverOf(driven, world) };
}

export const fuel = {
  GET_FUEL_PRICE_LIST: () => ({ list: fuels }),

  GET_VEHICLE_INFO_WITH_DRIVER_DATA(_sent, { world, phone }) {
    const vehicles = world.vehicles.filter((vehicle) => ownerOf(vehicle) === phone);
    const driven = vehicles.filter(({ DriverId }) => DriverId);
    // The list can be empty for different reasons, and the flags tell them apart: no car, no
    // driver, or a driver who hasn't been given a car. hasDriver therefore counts drivers without
    // one, too.
    return {
      list: driven.map(({ Id, Brand, Model, Registration, DriverId }) => {
        const driver = world.drivers.find((one) => one.Id === DriverId);
        return {
          value: Id,
          Name: [`${Brand} ${Model}`, Registration].filter(Boolean).join(', '),
          imgUrl: driver?.ImageUrl,
          driverName: driver?.Name,
          phone: driver?.Phone,
        };
      }),
      hasVehicle: vehicles.length > 0,
      hasDriver: world.drivers.some(({ owner }) => owner === phone),
      isDriverAssignedToVehicle: driven.length > 0,
    };
  },

  GET_AREAS({ city }, { world }) {
    const near = world.stations.filter(({ City }) => City === cities[city ?? '']);
    // Stations without an area add nothing, and the set leaves one entry where several stations
    // share an area.
    const areas = new Set(near.flatMap(({ Area }) => Area ?? []));
    return { list: [...areas].map((area) => ({ value: area, label: area })) };
  },

  // An area of 0, or none, lists the stations of all areas.
  GET_FUEL_STATION: ({ area }, { world }) => stationList(world.stations.filter(({ Area }) => !area || Area === area)),

  SAVE_DATA_FROM_JSON_UI({ userResponse, orderKey }, caller) {
    const { world, phone } = caller;
    // A request that is repeated with the same key is answered like the first one and places no
    // second order. This has to come before addOrder, which stores the key.
    if (sentBefore({ orderKey }, caller)) return {};
    const { rdFuelType, rdVehicle, city, area, station, totalAmount } = userResponse;
    const vehicle = findVehicle(rdVehicle, caller);
    // Finding the car isn't enough: only its owner may order fuel for it.
    allow(ownerOf(vehicle) === phone);
    if (!fuels.some(({ Value }) => Value === rdFuelType)) throw new Refusal('This fuel was not found');
    const amount = String(totalAmount);
    // Only digits pass, so '-5' and '12.5' are refused. 0 is let through before isRound is asked,
    // because it means that no amount was named.
    if (!/^\d+$/.test(amount) || (Number(amount) && isRound(amount))) throw new Refusal('This is not an amount');
    // Kept on the order, so that a later change of the setting doesn't alter what was promised.
    // The result is cut to whole taka: 750 at 3 percent is 22.5 and gives 22.
    const cashbackPercent = cashbackShare(world);
    const order = addOrder(
      phone,
      {
        ServiceId: serviceIds.refuel,
        addedBy: phone,
        vehicle: { id: vehicle.Id, model: vehicle.Model },
        fee: Number(amount),
        cashBack: cashbackOf(Number(amount), { cashbackPercent }, world),
        cashbackPercent,
        fuel: {
          ...{ type: String(rdFuelType), city: String(city), area, stations: String(station) },
          driver: vehicle.DriverId,
        },
        place: fuelPlace(Number(area) === 0 ? String(city) : `${area}, ${city}`),
        orderKey,
      },
      world,
    );
    // A car may have no driver; the order is placed all the same, and nobody is told.
    const driver = driverOf(order, world);
    if (driver) tell(nationalPhone(driver.Phone), order, { en: 'Please refuel', bn: 'রিফুয়েল করুন' }, caller);
    return {};
  },

  GET_ORDER_LIST_FOR_DRIVER_SCREEN(_sent, caller) {
    allow(isDriver(caller.user));
    // What has been refuelled stays in his list after the order is over, while an order that ended
    // without it disappears.
    const own = caller.world.orders.filter(
      (order) => isToRefuel(order, caller) && (order.refuel || !isOver(order, caller.world)),
    );
    // New orders are added at the end, so reversing shows the latest first.
    return { list: own.toReversed().map(driverView) };
  },

  // For '7,14' these are the two stations with those numbers, and for '0' all of them.
  GET_SELECTED_STATION_LIST_FOR_DRIVER_SCREEN: ({ fuelStationIds }, { world }) =>
    stationList(world.stations.filter(({ Id }) => isAllowed(fuelStationIds, Id))),

  CHANGE_ORDER_STATUS({ orderId, fuelFillingProof, fuelStationId, OdometerImage }, caller) {
    const { order, driver } = findDriven(orderId, caller);
    // The checks come before anything is written, so a refused proof leaves the order as it was.
    if (isOver(order, caller.world)) throw new Refusal('This order has ended already');
    if (!fuelFillingProof) throw new Refusal('The picture of the meter is missing');
    // With '14' chosen, station 7 is refused. An order without such a choice allows any.
    if (!isAllowed(order.fuel?.stations ?? '0', Number(fuelStationId)))
      throw new Refusal('The owner has chosen other fuel stations');
    const pictures = { meterImage: fuelFillingProof, odometerImage: OdometerImage };
    // The driver is handed on from findDriven, because the car may have another one by now and the
    // refuelling belongs to whoever was asked.
    prove(order, Number(fuelStationId), pictures, caller.world, driver);
    finish(order, caller.world);
    tell(order.customer, order, { en: 'Your driver has refuelled', bn: 'আপনার ড্রাইভার রিফুয়েল করেছেন' }, caller);
    return {};
  },

  GET_FLEXI_FUEL_TRANSACTION_DETAIL_FOR_FUEL({ serviceRequestId }, caller) {
    const { refuel } = findOrder(serviceRequestId, caller);
    // Before the refuelling this is still an answer, with no meter picture and nothing verified,
    // rather than a refusal.
    return {
      fuelFillingProof: refuel ? linked(refuel.meterImage, caller) : null,
      OdometerImage: linked(refuel?.odometerImage ?? '', caller) || null,
      isVerifiedByCarOwner: !!refuel?.isVerified,
    };
  },
} satisfies Answers;
