import { isRefusal } from '#/api/calls';
import { noCoupon, type CouponAnswers } from '#/api/coupons';
import { useAddressNow, useServedAddresses } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { useGarages } from '#/api/garages';
import { usePlaceOrder } from '#/api/placeOrder';
import { useService } from '#/api/services';
import { useSend } from '#/api/useSend';
import { Heading } from '#/components/basics/Heading';
import { imgList } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AddressPicker } from '#/components/choices/AddressPicker';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { TimeSlotField } from '#/components/choices/TimeSlotField';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useOrderPlaced } from '#/components/page/useOrderPlaced';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { dayText, nowText, today, zonedText } from '#/i18n/dates';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { AddressRecord } from '#/records/addresses';
import { isDigital, type GarageInfo } from '#/records/garages';
import { bareOrder } from '#/records/newOrders';
import { deliveryTypes, type TimeSlot } from '#/records/orders';
import { barePhone } from '#/records/phone';
import { ordersForOthers } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { makeAndModel, vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { isFree, isGone, slotText, timesAhead, withBooking } from '#/records/washes';
import { timeIsOver, useDayAhead, useSlotLeft } from '#/state/clock';
import { useForm } from '#/state/form';
import { useServed } from '#/state/served';
import { useAuth, useSettings } from '#/state/session';
import { FreeWash } from './FreeWash';
import { useWashPrice } from './useWashPrice';
import { WashBill } from './WashBill';
import { useWashPlants, WashDayField, WashPlants } from './WashDay';
import { WashGarages, type GarageTab } from './WashGarages';

const { garage: atGarage, savedAddress: atHome } = deliveryTypes;

interface Answers extends CouponAnswers {
  vehicle: ChosenVehicle | null;
  place: typeof atGarage | typeof atHome;
  address: Partial<AddressRecord> | null;
  tab: GarageTab;
  garage: GarageInfo | null;
  /** Null is today, also after midnight. */
  day: string | null;
  /** Of the garage. */
  plant: number | null;
  /** Of the plant, on that day. */
  slot: number | null;
  /** At home. */
  time: TimeSlot | null;
}

/** A wash at a time of its own in a garage, or at the customer's. */
export default function CarWash() {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const customerPhone = useServed();
  const { FreeCarWashOnNOrder: every } = useSettings();
  const { service } = useService(serviceIds.carWash);
  const { garageInfo: from = null } = useParams('CarWash');
  const form = useForm<Answers>(() => ({
    vehicle: null,
    place: atGarage,
    address: null,
    tab: !from || isDigital(from) ? 'digital' : 'other',
    garage: from,
    day: null,
    plant: null,
    slot: null,
    time: null,
    ...noCoupon,
  }));
  const { answer } = form;
  const { vehicle, place, tab, garage, plant } = form.answers;
  const address = useAddressNow(form.answers.address);
  const day = useDayAhead(form.answers.day);
  const comesHome = place === atHome;
  const time = useSlotLeft(day, form.answers.time);

  // They are there by the time that somebody wants his car washed at home.
  useServedAddresses();

  const isDigitalGarage = tab === 'digital';
  const found = useGarages(
    { serviceId: serviceIds.carWash, isDigitalGarage, range: isDigitalGarage ? 10_000 : null },
    !!vehicle,
  );
  const price = useWashPrice({
    vehicle,
    garage: garage ?? found.garages[0],
    service,
    comesHome,
    form,
  });
  const { total, coupon } = price;

  const { plants } = useWashPlants(comesHome ? null : garage?.value, day);
  const slot = isGone(plants, plant, form.answers.slot, { phone: user?.Phone, vehicle: vehicle?.Id })
    ? null
    : form.answers.slot;
  const { mutateAsync: saveSlot, isPending: isSaving } = useSend(
    ApiEndpoints.SAVE_CAR_WASH_SLOTS,
    ['wash', garage?.value],
    { mayRepeat: true },
  );
  const { place: placeOrder, ...open } = usePlaceOrder(serviceIds.carWash, comesHome ? null : [plant, slot]);
  const end = useOrderPlaced();

  /** Whether the chosen time is the customer's now. What went wrong has been said. */
  async function bookSlot(plant: number, slot: number) {
    const BookedBy = { Phone: user!.Phone, Name: user!.Name, BookedForVehicleId: vehicle!.Id };
    try {
      await saveSlot({
        Bookings: withBooking(plants, plant, slot, BookedBy),
        preSetteledCustomerPrice: price.wash || null,
      });
      return true;
    } catch (error) {
      if (isRefusal(error)) answer({ slot: null });
      return false;
    }
  }

  async function submit() {
    if (!user) return;
    // An order that may stand already has its time.
    if (!comesHome && plant && slot && open.state !== 'unknown' && !(await bookSlot(plant, slot))) return;
    const order = {
      ...bareOrder,
      phone: barePhone(user.Phone),
      service: serviceIds.carWash,
      name: user.Name,
      vehicleid: vehicle?.Id ?? 0,
      makemodel: vehicle ? makeAndModel(vehicle) : '',
      coupon: coupon.refused ? '' : coupon.typed,
      // Today it is wanted from now on.
      requestedDateTime: zonedText(day === dayText(today()) ? nowText() : day),
      deliveryTimeSlot: (comesHome && time) || undefined,
      deliveryLocationType: place,
      provider: garage?.value,
      deliveryLocation: (comesHome && address?.FullAddress) || null,
      userAddressId: (comesHome && address?.Id) || null,
      customerphone: ordersForOthers(user) ? customerPhone : null,
      preSetteledCustomerPrice: total,
      isFreeOrder: price.wash === 0,
      IsPrepaidWithZeroValue: price.wash === 0,
    };
    const placed = await placeOrder(order, garage?.label);
    if (placed) end({ service: serviceIds.carWash, RequestId: placed.RequestId, isPaidNow: true });
  }

  const delivery = t('service:delivery');
  const addressLabel = t('addressEdit:title');
  const garageLabel = t('garage:select');
  const timeLabel = t('ui:time');
  return (
    <ServiceWizard
      params={{ id: serviceIds.carWash }}
      form={form}
      hides={[vehicleTypes.bike]}
      price={price.shown}
      intro={{
        desc: {
          en: ['Book car wash', 'Avoid queue, save time'],
          bn: ['কার ওয়াশ বুকিং দিন', 'লাইন এড়িয়ে, সময় বাঁচিয়ে'],
        },
        imgURI: imgList.CAR_WASH_IMAGE,
        more: !!every && (
          <>
            <Text style={sharedStyles.mediumBoldText}>
              {t({
                en: `One free car wash for every ${every}!`,
                bn: `${BengaliDigits(every)} টি কার ওয়াশ নিলে একটি ফ্রি!`,
              })}
            </Text>
            <FreeWash />
          </>
        ),
        next: t('add_service:next'),
      }}
      steps={{
        place: {
          body: (
            <>
              {service?.isHomeDelivery && (
                <>
                  <Heading>{delivery}</Heading>
                  <OptionTiles
                    label={delivery}
                    data={[
                      { value: atGarage, label: t('garage:title'), icon: 'garage' },
                      { value: atHome, label: t('addressEdit:own'), icon: 'home' },
                    ]}
                    selected={place}
                    onChange={(place) => answer({ place })}
                  />
                </>
              )}
              {comesHome ? (
                <>
                  <AddressPicker
                    required
                    label={addressLabel}
                    selectedAddress={address}
                    selectAddress={(address) => answer({ address })}
                  />
                  {/* The price is that of the nearest garage. */}
                  <Loaded slim from={found} waiting={null}>
                    {() => null}
                  </Loaded>
                </>
              ) : (
                <WashGarages
                  tab={tab}
                  onTab={(tab) => answer({ tab })}
                  found={found}
                  chosen={garage}
                  onChange={(chosen) =>
                    answer({ garage: chosen, ...(chosen.value !== garage?.value && { plant: null, slot: null }) })
                  }
                  done={price.done}
                />
              )}
            </>
          ),
          required: comesHome ? { [addressLabel]: address?.FullAddress } : { [garageLabel]: garage },
        },
        time: {
          body: (
            <>
              <WashDayField value={day} onChange={(day) => answer({ day, slot: null })} />
              {comesHome ? (
                <TimeSlotField day={day} value={time} onChange={(time) => answer({ time })} />
              ) : (
                <WashPlants
                  garage={garage?.value}
                  day={day}
                  plant={plant}
                  onPlant={(plant) => answer({ plant, slot: null })}
                >
                  {(shown) =>
                    timesAhead(shown).length ? (
                      <OptionTiles
                        required
                        label={timeLabel}
                        data={timesAhead(shown).map((one) => ({
                          value: one.Id,
                          label: slotText(one),
                          isDisable: !isFree(one),
                        }))}
                        selected={slot}
                        onChange={(slot) => answer({ plant: shown.PlantId, slot })}
                      />
                    ) : (
                      <Notice
                        slim
                        icon="calendar-remove"
                        text={t({
                          en: 'No wash times here on this day. Choose another day.',
                          bn: 'এই দিনে এখানে ওয়াশের সময় নেই। অন্য দিন সিলেক্ট করুন।',
                        })}
                      />
                    )
                  }
                </WashPlants>
              )}
            </>
          ),
          required: comesHome ? {} : { [timeLabel]: slot },
          hold: comesHome && !!form.answers.time && !time && t(timeIsOver),
        },
        bill: {
          body: <WashBill service={service} price={total} coupon={coupon} isTimeGone={!comesHome && !slot} />,
          hold: ordersForOthers(user) && customerPhone.length !== 11 && t('order_service:customerPhone'),
        },
      }}
      submitText={t('order_service:submit')}
      place={submit}
      isSubmitting={isSaving}
      open={open}
    />
  );
}
