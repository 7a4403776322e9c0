import { useState } from 'react';
import { noCoupon } from '#/api/coupons';
import {
  useAddressNow,
  useCustomerSearch,
  useIsServing,
  useServedAddresses,
  useServedDrivers,
  useStaysFree,
} from '#/api/customers';
import { useGaragePrice, useGarages, usePosition, whoDoes } from '#/api/garages';
import { usePlaceOrder } from '#/api/placeOrder';
import { askedFor } from '#/api/prices';
import { useRoadside } from '#/api/services';
import { clock } from '#/i18n/dates';
import { useTexts } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import { hasFreeCheck } from '#/records/completeness';
import { deliveryTypes } from '#/records/orders';
import { takesCoupon } from '#/records/prices';
import { isFuelAttendant, ordersAsCustomer, ordersForOthers, worksForGarage } from '#/records/roles';
import { serviceIds, traitsOf } from '#/records/services';
import { fitting, kindsWithout } from '#/records/vehicleKinds';
import { recordOf, vehicleKey } from '#/records/vehicles';
import { useDayLeft, useNow, useSlotLeft } from '#/state/clock';
import { useForm } from '#/state/form';
import { setOrderData, useLastChoices, type LastOrderChoices } from '#/state/lastChoices';
import { useServed } from '#/state/served';
import { useAuth } from '#/state/session';
import { asksForDelivery, deliveryQuestions, isAtHomeOnly, isQuoted, places, startingDelivery } from './delivery';
import { contacts, DRIVER, orderRequest, type OrderAnswers } from './orderRequest';
import { useOrderPrice } from './useOrderPrice';
import { useOrderVehicle } from './useOrderVehicle';

const startingAnswers = (
  params: OrderScreenParams,
  hasDeliveryPage: boolean,
  last: LastOrderChoices,
  before?: OrderAnswers,
): OrderAnswers => ({
  vehicle: params.vehicle ?? null,
  model: '',
  note: params.problemType ?? '',
  date: params.DeliveryDate ?? null,
  slot: null,
  nextService: null,
  ...noCoupon,
  customerName: '',
  price: '',
  delivery: startingDelivery(params, hasDeliveryPage, last.deliveryType),
  isDeliverySeen: false,
  ownTechnician: false,
  address: null,
  typedAddress: '',
  noCall: hasDeliveryPage && !!last.isCallToConfirm,
  contact: (hasDeliveryPage && last.contact?.value) || null,
  // Whoever went back to change an answer before the form finds the rest as he left it.
  ...(before && {
    ...before,
    vehicle: params.vehicle ?? null,
    note: params.problemType ?? before.note,
    date: params.DeliveryDate ?? before.date,
    delivery: startingDelivery(params, hasDeliveryPage, before.delivery),
    checkedCoupon: '',
  }),
});

const noChoices: LastOrderChoices = {};

/** An order on its way: what was answered, what follows from that, and its end. */
export function useOrder(opened: OrderScreenParams) {
  const { t } = useTexts();
  const { service, filterVehicleType = [], chosenGarage } = opened;
  const hides = [...filterVehicleType, ...kindsWithout(service)];
  const user = useAuth(({ userInfo }) => userInfo);
  const isForOthers = ordersForOthers(user);
  const orderData = useLastChoices((choices) => choices.orderData) ?? {};
  // What one customer wanted says nothing about the next.
  const last = isForOthers ? noChoices : orderData;
  const search = useCustomerSearch();
  const { customerPhone: customerphone } = search;
  const hasDeliveryPage = asksForDelivery(opened, user);
  const form = useForm<OrderAnswers>((before) => startingAnswers(opened, hasDeliveryPage, last, before), opened.keeper);
  const { answer } = form;
  // Under a corrected number somebody else may answer, and elsewhere.
  const served = useServed();
  const [named, setNamed] = useState(served);
  if (served !== named) {
    setNamed(served);
    if (named) answer({ customerName: '', address: null, typedAddress: '' });
  }
  const date = useDayLeft(form.answers.date);
  const slot = useSlotLeft(date, form.answers.slot);
  const address = useAddressNow(form.answers.address);
  const isServing = useIsServing();
  // For a lower price the customer has agreed to wait: nobody types another one. Nor does he who pays it himself.
  const isPriceFixed = !!opened.CashBackPercentage || !(isServing || worksForGarage(user));
  const answers = { ...form.answers, date, slot, address, ...(isPriceFixed && { price: '' }) };
  const { delivery, isDeliverySeen } = answers;

  const vehicles = useOrderVehicle(answers, hides, search);
  const { vehicle } = vehicles;
  const isGiven = !!vehicle && !!opened.vehicle && vehicleKey(vehicle) === vehicleKey(opened.vehicle);
  const isFreeCheck =
    service.Id === serviceIds.healthCheck &&
    !!vehicle &&
    !('isNew' in vehicle) &&
    hasFreeCheck(vehicle) &&
    (ordersAsCustomer(user) || isGiven);
  const isFreeOrder = useStaysFree(service.Id, vehicle, !!opened.isFreeOrder || isFreeCheck);
  // The garage that he comes from may not do this for his vehicle.
  const { isMissing } = useGaragePrice(opened.garageInfo, { ...opened, vehicle });
  const garageInfo = isMissing ? undefined : opened.garageInfo;
  const providerList = opened.providerList?.filter((id) => !isMissing || id !== opened.garageInfo?.value);
  // Staff name the customer here: only to themselves is the way known.
  const { roadside, isMeasuring } = useRoadside(isForOthers ? service.Id : null);
  const way = isForOthers ? roadside : opened.roadside;
  const hour = useNow(() => clock().getHours());
  const asked = askedFor(vehicle, opened.asked);
  const params = { ...opened, asked, garageInfo, providerList, roadside: way && { ...way, hour } };

  const technician = answers.ownTechnician ? user?.MySPInfo : null;
  const takesGarage = hasDeliveryPage && !technician && deliveryQuestions(params, delivery).garage;
  // They are there by the time that somebody comes to choose one.
  useGarages(whoDoes({ ...params, vehicle }, true), takesGarage && !garageInfo && !!vehicle);
  const wanted = technician ? null : (garageInfo ?? (takesGarage ? (chosenGarage ?? last.garage) : null));
  const comesHome = (!technician || isAtHomeOnly(params)) && delivery !== deliveryTypes.garage;
  const typedPrice = Number(answers.price);
  const offersCoupon =
    !!user &&
    takesCoupon(service) &&
    !isFreeOrder &&
    !isQuoted(params) &&
    !params.DeliveryDate &&
    !worksForGarage(user) &&
    !isFuelAttendant(user);
  const price = useOrderPrice(params, {
    vehicle,
    customerphone,
    garage: wanted,
    isGarageOpen: wanted === last.garage,
    isMeasuring,
    isFreeOrder,
    isDelivered: comesHome,
    typedPrice,
    coupon: form,
    offersCoupon: offersCoupon && !answers.price,
  });
  const garage = price.isGarageFound ? wanted : null;

  const isOnRoad = !!traitsOf(service.Id).isOnRoad;
  const position = usePosition((isOnRoad || delivery === deliveryTypes.position) && !isServing);

  const { drivers = [] } = useServedDrivers();
  // The car may have another driver than the one before, or none.
  const isDriven = !!recordOf(vehicle)?.DriverId;
  const offeredContacts = drivers.length ? contacts.filter(({ value }) => isDriven || value !== DRIVER) : [];
  const contact = offeredContacts.find(({ value }) => value === answers.contact);
  const addresses = useServedAddresses();
  const { placeOrder, ...deed } = usePlaceOrder(service.Id);

  /** Nothing comes back unless the order stands. */
  async function submit() {
    const isUnknown = deed.state === 'unknown';
    if (!user || (!isUnknown && !price.price)) return undefined;
    if (!isUnknown && price.coupon.ask()) return undefined;
    const placed = await placeOrder(
      orderRequest(
        params,
        { ...answers, contact: contact?.value ?? null },
        {
          user,
          vehicle,
          provider: technician?.Id ?? garage?.value ?? null,
          customerphone,
          isFreeOrder,
          coupon: price.coupon.accepted,
          price: price.price,
          told: price.told,
        },
      ),
      garage?.label,
    );
    if (placed) remember();
    return placed;
  }

  function placeAsked(): Record<string, unknown> {
    if (delivery === deliveryTypes.savedAddress) return { [t('addressEdit:title')]: answers.address?.FullAddress };
    if (delivery === deliveryTypes.typedAddress) return { [t('edit_profile:address')]: answers.typedAddress };
    return {};
  }

  /** The next order starts from what this one was given, and from the one before where nothing was asked. */
  function remember() {
    setOrderData({
      ...orderData,
      city: { label: { en: 'Dhaka', bn: 'ঢাকা' }, value: 'dhaka' },
      area: {},
      ...(vehicle && { vehicle }),
      ...(isDeliverySeen && {
        deliveryType: delivery,
        isCallToConfirm: answers.noCall,
        contact: contact ?? last.contact,
      }),
      ...(garage && { garage }),
    });
  }

  return {
    answers,
    answer,
    /** The day or its part that was chosen has passed since. */
    isOver: date !== form.answers.date || slot !== form.answers.slot,
    params,
    /** Whose page he comes from, though it doesn't do this for his vehicle. */
    unfit: isMissing ? opened.garageInfo : undefined,
    user,
    isForOthers,
    search,
    customerphone,
    vehicles,
    isVehicleFixed: !!fitting(params.vehicle, hides) && !!(params.isFreeOrder || params.isVehicleFixed),
    hasDeliveryPage,
    isFreeOrder,
    isWrongPrice: !!answers.price && !(typedPrice > 0 && typedPrice < Infinity),
    isPriceFixed,
    price,
    garage,
    offersCoupon,
    /** The place that the price is for, as long as the customer hasn't been where it is chosen. */
    place: isDeliverySeen ? undefined : comesHome ? t(places[delivery].label) : garage?.label,
    /** The order is to go to an address that has yet to be read. */
    awaitsAddress: delivery === deliveryTypes.savedAddress && !answers.address && addresses.isLoading,
    contacts: offeredContacts,
    /** Help can't find its way by where the phone is. */
    asksForPlace: isOnRoad && (isServing || position.isError),
    isLost: comesHome && delivery === deliveryTypes.position && position.isError,
    /** Where the customer wants it, by the label of its field. */
    ownPlace: comesHome && deliveryQuestions(params, delivery).places.length ? placeAsked() : {},
    submit,
    deed,
  };
}
