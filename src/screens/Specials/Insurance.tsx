/*
 * Sells insurance for a car or a motorbike through one shared form, with two thin exports that set
 * the allowed vehicle types and the texts. A chosen vehicle fills in the fields, which the
 * customer may correct to match the papers. The typed engine size and seats make up the price
 * question, and its answer supplies both the total and the breakdown step. On submitting, the
 * typed answers and that same price go into the order, and a placed order leads on to the closing
 * step.
 */
import { useAddressNow, useVehicleNow } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { usePlaceOrder } from '#/api/placeOrder';
import { priceFrom } from '#/api/prices';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AddressPicker } from '#/components/choices/AddressPicker';
import { NumberField } from '#/components/fields/NumberField';
import { TextField } from '#/components/fields/TextField';
import { Bill } from '#/components/lists/Bill';
import type { ServiceIntro } from '#/components/page/ServiceIntroPanel';
import { useOrderPlaced } from '#/components/page/useOrderPlaced';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { midnight, today } from '#/i18n/dates';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { ServiceRouteParams } from '#/navigation/params/services';
import type { AddressRecord } from '#/records/addresses';
import { deliveryTypes } from '#/records/orders';
import type { ServiceRecord } from '#/records/services';
import {
  engineSize,
  makeAndModel,
  recordOf,
  vehicleTypes,
  type ChosenVehicle,
  type VehicleType,
} from '#/records/vehicles';
import { useSettled } from '#/state/form';
import { useAuth } from '#/state/session';
import { insuranceBill } from './insuranceBill';
import { useFees } from './useFees';
import { useVehicleForm } from './useVehicleForm';

/**
 * Splitting off bike and car leaves the remaining types in `others`, so that a type added to the
 * record later is hidden from the motorbike form without a change here.
 */
const { bike, car, ...others } = vehicleTypes;

/** In days. */
const DELIVERED_AFTER = 3;

/**
 * Hides just the motorbike. As `isBike` is left out, the seats are asked for and needed for a
 * price.
 */
export const CarInsurance = () => (
  <Insurance
    params={useParams('CarInsuranceService')}
    hides={[bike]}
    desc={{ en: ['Vehicle insurance', 'Made easy'], bn: ['গাড়ির ইনসুরেন্স করুন', 'একদম সহজে'] }}
    imgURI={storeImage('images/icons/CarInsurance.png')}
  />
);

/**
 * Hides the car and all the other types, so the motorbike is what remains to choose.
 */
export const BikeInsurance = () => (
  <Insurance
    params={useParams('BikeInsuranceService')}
    isBike
    hides={[car, ...Object.values(others)]}
    desc={{ en: ['Motorbike insurance', 'Made easy'], bn: ['মোটরবাইকের ইনস্যুরেন্স করুন', 'একদম সহজে'] }}
    imgURI={storeImage('images/icons/BikeInsurance.png')}
  />
);

interface Answers {
  vehicle: ChosenVehicle | null;
  /** As the papers are to say, whatever the vehicle's record does. */
  Brand: string;
  Model: string;
  Registration: string;
  /**
   * Kept as typed, like the seats: the checks read it through engineSize, while the price question
   * and the order send the text itself.
   */
  CC: string;
  seats: string;
  CarOwnerName: string;
  address: Partial<AddressRecord> | null;
}

/**
 * Fills the form from what the vehicle's record knows. An engine size or seat count of 0 becomes
 * an empty field instead of "0", so a record with 4 seats gives "4" and one with 0 gives a blank
 * that the customer has to fill in. The address always starts empty.
 */
function startingAnswers(vehicle: ChosenVehicle | null): Answers {
  const known = recordOf(vehicle);
  return {
    vehicle,
    Brand: known?.Brand ?? '',
    Model: vehicle ? makeAndModel(vehicle) : '',
    Registration: known?.Registration ?? '',
    CC: String(engineSize(known?.CC) || ''),
    seats: String(known?.SeatCount || ''),
    CarOwnerName: known?.CarOwnerName ?? '',
    address: null,
  };
}

interface Props extends Pick<ServiceIntro, 'desc' | 'imgURI'> {
  params: ServiceRouteParams;
  /**
   * Drops the seats field, its place among the required answers and its part in the price
   * condition. All three must change together, or a motorbike could wait for an answer it has no
   * field for.
   */
  isBike?: boolean;
  hides: VehicleType[];
}

/** Insures a vehicle by its papers: they are checked, priced and ordered here. */
function Insurance({ params, isBike, hides, ...intro }: Props) {
  const { t } = useTexts();
  const { id, vehicle: given } = params;
  const user = useAuth(({ userInfo }) => userInfo);
  const form = useVehicleForm(given, startingAnswers);
  const { answers, answer } = form;
  const { Brand, Model, Registration, CC, seats, CarOwnerName } = answers;
  const vehicle = useVehicleNow(answers.vehicle);
  const address = useAddressNow(answers.address);
  // Zero or an unusable entry turns into undefined, which leaves the required seat answer open and
  // holds back a car's price.
  const SeatCount = typedNumber(seats, true) || undefined;
  // Joined into one string, because a fresh array would be a different object on each render,
  // whereas "1500,4" stays equal until one of the two fields changes.
  const isSettled = useSettled([CC, seats].join());

  // The fallback to car only completes the question, as no premium is asked for without a vehicle.
  // The same object also goes to priceFrom, so both describe the same vehicle.
  const question = { CC, NumberOfSeatsWithoutDriver: SeatCount, VehicleType: vehicle?.VehicleType ?? car };
  // The third argument turns true once there is a vehicle, an engine size above 0, a seat count
  // unless it is a motorbike, and settled typing. A car with "1500" and no seats yet therefore has
  // no price.
  const { price, explain } = useFees(
    ApiEndpoints.GET_INSURANCE_PRICE,
    question,
    !!vehicle && engineSize(CC) > 0 && (isBike || !!SeatCount) && isSettled,
    [priceFrom('insurance', question)],
  );
  // The rest of the hook's result goes to the wizard as `deed`, next to the `order` function below
  // that starts the placing.
  const { placeOrder, ...deed } = usePlaceOrder(id ?? 0);
  const finish = useOrderPlaced();

  // Handed to the wizard, which calls it with the service's record. Model, registration and owner
  // come from the form and not from the vehicle's record, since the papers may differ from it. An
  // empty brand is sent as undefined, because that field is optional. The owner's phone is the one
  // on the vehicle's record, and the user's own if that is missing or empty. Delivery is requested
  // for midnight three days from today.
  async function order({ Id, CategoryId }: ServiceRecord) {
    const placed = await placeOrder({
      category: CategoryId,
      service: Id,
      name: user?.Name ?? null,
      vehicleid: vehicle?.Id ?? 0,
      makemodel: Model,
      vehicleType: vehicle?.VehicleType,
      note: '',
      coupon: '',
      requestedDateTime: midnight(today(), { days: DELIVERED_AFTER }),
      deliveryTimeSlot: null,
      deliveryLocationType: deliveryTypes.savedAddress,
      provider: 0,
      deliveryLocation: address?.FullAddress ?? '',
      userAddressId: address?.Id ?? 0,
      callOption: 0,
      isCallToConfirm: false,
      customername: CarOwnerName,
      priceFromSP: 0,
      additionalServiceInformation: {
        'Vehicle Info_Brand': Brand || undefined,
        'Vehicle Info_Model': Model,
        'Vehicle Info_Registration Number': Registration,
        'Vehicle Info_CC': CC,
        'Vehicle Info_Number Of Seats(Without Driver)': SeatCount,
        Owner_Name: CarOwnerName,
        'Owner_Phone Number': recordOf(vehicle)?.CustomerPhone || user?.Phone,
        Owner_Address: address?.FullAddress ?? '',
      },
      preSetteledCustomerPrice: price.total,
      priceAskedFor: price.asked,
      isFreeOrder: false,
    });
    // Without a result nothing more happens, so the customer keeps the form and the answers in it.
    if (placed) finish({ service: Id, RequestId: placed.RequestId, isPaidNow: true });
  }

  // Keyed by the labels the customer sees. The brand is left out, so it may stay empty. Engine
  // size and seats are listed as parsed and not as typed, so that "0" counts as unanswered. For a
  // motorbike the seats entry is absent altogether, as spreading false adds nothing.
  const fields = {
    [t('vehicle:car_model')]: Model,
    [t('vehicle:car_registration')]: Registration,
    [t('vehicle:car_cc')]: engineSize(CC) || '',
    ...(!isBike && { [t('vehicle:seat')]: SeatCount }),
    [t('vehicle:owner_name_doc')]: CarOwnerName,
    [t('vehicle:delivery_address')]: address?.FullAddress,
  };
  return (
    <ServiceWizard
      params={{ id, vehicle: given }}
      form={form}
      hides={hides}
      price={price}
      intro={{ ...intro, next: t('vezizIdid:start') }}
      steps={{
        owner: {
          required: fields,
          body: (
            <>
              <TextField label={t('vehicle:car_brand')} value={Brand} onChangeText={(Brand) => answer({ Brand })} />
              <TextField
                label={t('vehicle:car_model')}
                value={Model}
                onChangeText={(Model) => answer({ Model })}
                required
              />
              <TextField
                label={t('vehicle:car_registration')}
                value={Registration}
                onChangeText={(Registration) => answer({ Registration })}
                required
              />
              <NumberField
                whole
                positive
                label={t('vehicle:car_cc')}
                value={CC}
                onChangeText={(CC) => answer({ CC })}
                required
              />
              {!isBike && (
                <NumberField
                  whole
                  positive
                  label={t('vehicle:seat')}
                  value={seats}
                  onChangeText={(seats) => answer({ seats })}
                  required
                />
              )}
              <TextField
                label={t('vehicle:owner_name_doc')}
                value={CarOwnerName}
                onChangeText={(CarOwnerName) => answer({ CarOwnerName })}
                required
              />
              <AddressPicker
                label={t('vehicle:delivery_address')}
                selectedAddress={address}
                selectAddress={(address) => answer({ address })}
                required
              />
              <Text style={sharedStyles.subText}>{t('vehicle:insurance_note')}</Text>
            </>
          ),
        },
        premium: explain(t({ en: 'Price breakdown', bn: 'প্রাইস ব্রেকডাউন' }), (premium) => (
          <Bill lines={insuranceBill(premium)} />
        )),
      }}
      submitText={t('add_service:submit')}
      placeOrder={order}
      deed={deed}
    />
  );
}
