/*
 * Books a car wash in three steps: place, time and bill. One form holds the raw answers; hooks
 * turn them into what still holds now, such as a day or time that hasn't passed, and the price,
 * the booking and the order are fed with those values. A wash in a garage needs a plant and a
 * slot, one at home an address and, if wanted, a time. When a slot is lost to somebody else, the
 * form drops it and the bill step goes back to the times.
 */
import { noCoupon } from '#/api/coupons';
import { useAddressNow, useServedAddresses, useVehicleNow } from '#/api/customers';
import { useGarages } from '#/api/garages';
import { useService } from '#/api/services';
import { Heading } from '#/components/basics/Heading';
import { imgList } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AddressPicker } from '#/components/choices/AddressPicker';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { TimeSlotField } from '#/components/choices/TimeSlotField';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { isDigital } from '#/records/garages';
import { deliveryTypes } from '#/records/orders';
import { ordersForOthers } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { vehicleTypes } from '#/records/vehicles';
import { isFree, slotText, timesAhead } from '#/records/washes';
import { timeIsOver, useSlotLeft } from '#/state/clock';
import { useForm } from '#/state/form';
import { useServed } from '#/state/served';
import { useAuth, useSettings } from '#/state/session';
import { FreeWash } from './FreeWash';
import { useWashBooking } from './useWashBooking';
import { useWashOrder, type WashAnswers } from './useWashOrder';
import { useWashPrice } from './useWashPrice';
import { WashBill } from './WashBill';
import { useWashDay, WashDayField, WashPlants } from './WashDay';
import { WashGarages } from './WashGarages';

const { garage: atGarage, savedAddress: atHome } = deliveryTypes;

/** A wash at a time of its own in a garage, or at the customer's. */
export default function CarWash() {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  // For users who order for others, the bill is held until this number has 11 characters.
  const customerPhone = useServed();
  const { FreeCarWashOnNOrder: every } = useSettings();
  const { service } = useService(serviceIds.carWash);
  const { garageInfo: from = null } = useParams('CarWash');
  // Opened without a garage or with a digital one, the page starts on the digital tab; another
  // garage opens the other tab, so that the given one fits the list.
  const form = useForm<WashAnswers>(() => ({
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
  // Later choices hang on earlier ones, so the steps clear them together: another garage drops
  // plant and slot, another day or plant drops the slot. Choosing the same garage again keeps
  // both.
  const { answer } = form;
  const { place, tab, garage, plant } = form.answers;
  const vehicle = useVehicleNow(form.answers.vehicle);
  const address = useAddressNow(form.answers.address);
  const comesHome = place === atHome;
  // The day to show, which can differ from the one in the form. At home no garage has a say in it.
  // Picking a slot or a time stores this day as well, so the form then holds a day to compare
  // with.
  const day = useWashDay(form.answers.day, comesHome ? null : garage?.value);
  const time = useSlotLeft(form.answers.day, form.answers.time);
  // The choice is over if the stored day is no longer the one to show or, at home, if the stored
  // time isn't left. A form without a day or time isn't over: nothing was chosen yet.
  const isOver = (!!form.answers.day && form.answers.day !== day) || (comesHome && !!form.answers.time && !time);
  // Both the prompt and the hold of the time step use this text; undefined leaves the step open.
  const timeOver = isOver ? t(timeIsOver) : undefined;

  // They are there by the time that somebody wants his car washed at home.
  useServedAddresses();

  const isDigitalGarage = tab === 'digital';
  // The second argument stays false until there is a vehicle. Only the digital tab limits the
  // range.
  const found = useGarages(
    { serviceId: serviceIds.carWash, isDigitalGarage, range: isDigitalGarage ? 10_000 : null },
    !!vehicle,
  );
  // Until a garage is chosen, the first one found stands in for it, so a price can be shown early
  // and for a wash at home too.
  const price = useWashPrice({
    vehicle,
    garage: garage ?? found.garages[0],
    service,
    comesHome,
    form,
  });
  const { total, coupon } = price;

  // The values after the spread replace the raw answers, so they have to come last. At home no
  // garage is passed, and a choice that is over passes no slot, so an outdated one isn't booked.
  const { slot, book, isBooking } = useWashBooking({
    ...form.answers,
    garage: comesHome ? null : garage,
    slot: isOver ? null : form.answers.slot,
    day,
    price: price.wash,
    // Clearing the slot is what sends the customer back from the bill. A choice that is over is
    // kept out of that check, as the time step is held with a text of its own.
    onTaken: () => answer({ slot: null }),
  });
  // Gets the checked vehicle, address, day, slot and time in place of the form's own; placing the
  // order is left to this hook, which is handed `book`.
  const { order, deed } = useWashOrder({ ...form.answers, vehicle, address, day, slot, time, price, book });

  const delivery = t('service:delivery');
  const addressLabel = t('addressEdit:title');
  const garageLabel = t('garage:select');
  // Labels the slots and is also the key under `required`, which applies only in a garage: at home
  // the time may stay empty.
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
                <TimeSlotField day={day} value={time} onChange={(time) => answer({ day, time })} />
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
                        onChange={(slot) => answer({ day, plant: shown.PlantId, slot })}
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
          asks: timeOver,
          hold: timeOver,
        },
        bill: {
          body: (
            <WashBill
              service={service}
              price={total}
              coupon={coupon}
              isTimeGone={!comesHome && !isOver && slot === null}
            />
          ),
          hold: ordersForOthers(user) && customerPhone.length !== 11 && t('order_service:customerPhone'),
        },
      }}
      submitText={t('order_service:submit')}
      placeOrder={order}
      isSubmitting={isBooking}
      deed={deed}
    />
  );
}
