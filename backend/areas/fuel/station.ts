/*
 * Serves the attendant's side of refuelling: looking up a scanned vehicle, selling fuel for it and
 * reporting the station's sales. stationOf names the caller's station for these and refuses
 * whoever has none. The scan and the sale both go through ordersOf, so what was offered at the
 * scan is judged again by the same rules when the sale is sent. A sale leaves its traces in the
 * shared world: on the order, in fuelSales and, if paid by balance, in the ledger and the owner's
 * wallet. The report reads fuelSales and goes back to the orders for the pictures of the meter.
 */
import { comparable } from '#/i18n/comparable';
import { taka } from '#/i18n/numbers';
import { isRound, LEAST_BALANCE, paymentTypes, type RefuelOrderRequest } from '#/records/fuel';
import { nationalPhone } from '#/records/phone';
import { isFuelAttendant } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { fuels } from '../../sample/fuels';
import { companies, earningOf, type FuelSale } from '../../sample/sales';
import { period } from '../../period';
import { moveMoney, walletOf } from '../../wallets';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { cashbackOf, isAllowed, isOnCard, prove } from '.';
import { finish } from '../orders/finishing';
import { tell } from '../orders/news';
import { addOrder } from '../orders/placing';
import { isDone, isOver } from '../orders/steps';
import { findServed, ownerOf } from '../vehicles';

/** In milliseconds: so long the car may stand at the pump. */
const AT_PUMP = 60 * 60 * 1000;

/** At the pump the driver may be quicker than the attendant. What he has proved is still to be sold. */
const isJustProved = ({ refuel, payments, steps }: Order, station: number) =>
  refuel?.station === station && !payments.length && Date.now() - Date.parse(steps.at(-1)!.When) < AT_PUMP;

/** What was ordered for a vehicle, to be refuelled here. As long as its owner last chose other stations, he pays nothing. */
function ordersOf(vehicle: number, station: number, world: World) {
  // Orders for which isOnCard holds are dropped first, so they can neither be sold here nor count
  // as the owner's last choice.
  const all = world.orders.filter(
    (order) => order.ServiceId === serviceIds.refuel && order.vehicle.id === vehicle && !isOnCard(order, world),
  );
  const open = all.filter((order) => !order.refuel && !isOver(order, world));
  // An order gets in by one of two ways: the driver has just proved it at this station, or it is
  // still open and this station is allowed for it. Without fuel details it is checked against '0'.
  const here = all.filter(
    (order) =>
      isJustProved(order, station) || (open.includes(order) && isAllowed(order.fuel?.stations ?? '0', station)),
  );
  // Only orders that the customer placed himself count as his choice, and of those only the
  // latest. If that one is over, an older open order doesn't set isElsewhere; a single order that
  // can be served here clears it.
  const last = all.findLast(({ addedBy, customer }) => addedBy === customer);
  return { here, isElsewhere: !here.length && open.some((order) => order === last) };
}

/** The picture of the pump's meter, by which a sale is told from every other. */
const meterOf = ({ ServiceRequestId }: FuelSale, { orders }: World) =>
  orders.find(({ RequestId }) => RequestId === ServiceRequestId)?.refuel?.meterImage;

const companyOf = (owner: string) => companies.find(({ phone }) => phone === owner);

/**
 * The pattern takes nothing but digits, so "12.50", "-5" and an empty text are refused.
 */
function priceOf({ price, fuelType }: RefuelOrderRequest) {
  const amount = Number(price);
  if (!/^\d+$/.test(price) || isRound(price)) throw new Refusal('This is not an amount');
  if (!fuels.some(({ Value }) => Value === fuelType)) throw new Refusal('This fuel was not found');
  return amount;
}

/**
 * Handlers call this first, some only for its refusal. The role is checked before the station, so
 * others are never told to enter a code.
 */
function stationOf({ user }: Caller) {
  allow(isFuelAttendant(user));
  if (!user.FuelStationId) throw new Refusal('You have no fuel station yet. Please enter its code in your profile.');
  return user.FuelStationId;
}

export const fuelStation = {
  GET_QR_SCAN_RESULT({ VehicleId }, caller) {
    const station = stationOf(caller);
    const vehicle = findServed(VehicleId, caller);
    const owner = ownerOf(vehicle);
    const { here, isElsewhere } = ordersOf(vehicle.Id, station, caller.world);
    // What staff have ordered as they order any service names no fuel, and its price may be a round one.
    const ordered = here.map(({ RequestId, fee, fuel }) => ({
      Id: RequestId,
      Amount: fuel ? fee : 0,
      FuelType: fuel?.type ?? '',
    }));
    // The balance is cut to whole taka, 1234.9 to 1234. ExistingRefuelingOrder is the last of the
    // open ones, or null if there is none.
    return {
      VehicleOwnerName: caller.world.users[owner]?.Name ?? null,
      VehicleOwnerCompanyName: companyOf(owner)?.Name ?? null,
      VehicleImageUrl: vehicle.ImageUrl,
      VehicleManufacturer: vehicle.Brand,
      VehicleModel: vehicle.Model,
      VehicleManufacturingYear: vehicle.ManufactureYear,
      VehicleRegistartionNumber: vehicle.Registration,
      RefuelingBalance: Math.trunc(walletOf(owner, caller.world).userCredit),
      isBannedForRefueling: isElsewhere,
      ExistingRefuelingOrder: ordered.at(-1) ?? null,
      OpenRefuelingOrders: ordered,
    };
  },

  GET_FUEL_AMOUNT_IN_UNIT_BY_PRICE: () => ({}),

  // All refusals written here come before the first change to the world. A sale that is refused by
  // them leaves no order, payment or ledger entry behind.
  COMPLETE_REFUELING_ORDER(sent, caller) {
    const { world } = caller;
    const station = stationOf(caller);
    const vehicle = findServed(sent.vehicleId, caller);
    const owner = ownerOf(vehicle);
    const amount = priceOf(sent);
    if (!sent.fuelFillingProof) throw new Refusal('The picture of the meter is missing');
    // A request that is sent twice must not be paid twice. The same picture with the same amount,
    // fuel and way of paying is answered as a success without doing anything. This has to come
    // before the orders are looked up: a paid order no longer counts as just proved, and the
    // repeat could be refused as ended.
    const same = world.fuelSales.find((sale) => meterOf(sale, world) === sent.fuelFillingProof);
    if (same) {
      const { CustomerPrice, FuelType, PaymentType } = same;
      if (CustomerPrice === amount && FuelType === sent.fuelType && PaymentType === sent.paymentType) return {};
      throw new Refusal('This picture of the meter belongs to another sale');
    }
    // The orders may have changed since the scan. A named order must still be among those for this
    // station, and a sale without one is accepted only if there is none.
    const { here, isElsewhere } = ordersOf(vehicle.Id, station, world);
    const ordered = here.find(({ RequestId }) => RequestId === sent.orderId);
    if (sent.orderId && !ordered) throw new Refusal('This order has ended already');
    if (!sent.orderId && here.length) throw new Refusal('Fuel was ordered for this vehicle meanwhile');

    const isByBalance = sent.paymentType === paymentTypes.balance;
    if (isByBalance && isElsewhere) throw new Refusal('The owner has chosen other fuel stations');
    // A sale below LEAST_BALANCE still needs that much in the wallet.
    if (isByBalance && walletOf(owner, world).userCredit < Math.max(amount, LEAST_BALANCE))
      throw new Refusal('Insufficient balance');

    const order =
      ordered ??
      addOrder(
        owner,
        { ServiceId: serviceIds.refuel, addedBy: caller.phone, vehicle: { id: vehicle.Id, model: vehicle.Model } },
        world,
      );
    const date = new Date().toISOString();
    // Whoever names no amount was told that nothing comes back.
    if (ordered?.fee) order.cashBack = cashbackOf(amount, ordered, world);
    // If something was ordered, order and ordered are one object. The cashback above must be
    // settled before this line, or a missing fee would look like a named one.
    order.fee = amount;
    // City, area and stations are only defaults that the order's own values replace, while the
    // type is what was really sold.
    order.fuel = { city: '', area: 0, stations: String(station), ...order.fuel, type: sent.fuelType };
    prove(order, station, { meterImage: sent.fuelFillingProof }, world);
    order.payments.push({ gateway: isByBalance ? 'online' : 'cash', amount, date });
    // What the driver has proved already is done with the sale, and only once.
    if (isDone(order)) order.steps.pop();
    finish(order, world);
    if (isByBalance) {
      const paid = { phone: owner, requestId: order.RequestId };
      // The ledger takes the amount as positive, the wallet as negative: a sale of 500 is written
      // as 500 by credit and moves -500.
      world.ledger.push({ ...paid, amount, by: 'credit' });
      moveMoney({ ...paid, ServiceId: order.ServiceId, amount: -amount, purse: 'userCredit' }, world);
    }
    tell(owner, order, { en: `Refuelled for ${taka(amount)}`, bn: `${taka(amount)} এর রিফুয়েল করা হয়েছে` }, caller);
    const company = companyOf(owner);
    world.fuelSales.push({
      Id: nextId(world),
      ServiceRequestId: order.RequestId,
      station,
      owner,
      companyId: company?.Id ?? null,
      CompanyName: company?.Name ?? null,
      UserName: world.users[owner]?.Name ?? null,
      PaymentType: sent.paymentType,
      FuelType: sent.fuelType,
      CustomerPrice: amount,
      Earning: earningOf(amount),
      RequestedDateTime: date,
    });
    return {};
  },

  GET_FLEXI_FUEL_SALES_REPORTS(sent, caller) {
    const { world } = caller;
    const station = stationOf(caller);
    const { pageIndex, pageSize, companyId, userName, paymentType, fuelFillingProof } = sent;
    const owner = userName && nationalPhone(userName);
    if (owner && !world.users[owner]) throw new Refusal('Invalid Phone Number');
    const { isWithin, ...days } = period(sent.startDate, sent.endDate);
    // A picture of the meter takes the place of the dates. For companyId, null lets every sale
    // through, a number only that company's, and 0 only sales that have some company.
    const sales = world.fuelSales.filter(
      (sale) =>
        sale.station === station &&
        (fuelFillingProof ? meterOf(sale, world) === fuelFillingProof : isWithin(sale.RequestedDateTime)) &&
        (companyId === null || (companyId ? sale.companyId === companyId : !!sale.companyId)) &&
        (!owner || sale.owner === owner) &&
        (!paymentType || sale.PaymentType === paymentType),
    );
    // Sales are appended as they happen, so reversing puts the newest first. Pages count from 0:
    // index 1 with size 20 gives the 21st to the 40th. The totals cover all pages.
    return {
      list: sales
        .toReversed()
        .slice(pageIndex * pageSize, (pageIndex + 1) * pageSize)
        .map(({ station: _station, owner: _owner, companyId: _companyId, ...sale }) => ({ ...sale, fuelFillingProof })),
      pageCount: Math.ceil(sales.length / pageSize),
      totalEarning: sales.reduce((sum, { Earning }) => sum + Earning, 0),
      salesCount: sales.length,
      ...days,
    };
  },

  FILLING_STATION_CLIENT_COMPANY_LIST({ companyName }, caller) {
    stationOf(caller);
    // Both sides go through comparable before one is searched for in the other, so a part of the
    // name is enough.
    const wanted = comparable(companyName);
    return {
      list: companies.filter(({ Name }) => comparable(Name).includes(wanted)).map(({ Id, Name }) => ({ Id, Name })),
    };
  },
} satisfies Answers;
