import { typedNumber } from '#/i18n/numbers';
import {
  vehicleFormFields,
  vehicleTypes,
  type ChosenVehicle,
  type TrafficActivityRecord,
  type VehicleFormData,
  type VehicleRecord,
  type VehicleSavePayload,
  type VehicleType,
} from '#/records/vehicles';
import type { Form } from '#/state/form';
import { recognisedPlate } from './plates';

/** What each step is given of the form. */
export type FormPart = Pick<Form<VehicleFormData>, 'answers' | 'answer'>;

/** Stands in an empty field for a plate or an engine. */
export const tapHere = { en: 'Tap here...', bn: 'ট্যাপ করুন...' };

const { car, micro, bike, suv } = vehicleTypes;

export const CC = ['800', '1000', '1300', '1500', '1800', '2000', '2200', '2500', '3000', '3500', '3500+'].map(
  (size) => `${size} CC`,
);
export const bikeCC = ['50 CC', '80 CC', '125 CC', '135 CC', '150 CC', '200 CC', '200+ CC'];

const usualCC: Partial<Record<VehicleType, string>> = {
  [car]: '1500 CC',
  [micro]: '2000 CC',
  [suv]: '2000 CC',
  [bike]: '150 CC',
};

/** What the form starts with: the vehicle as far as it is known, else the plate that a garage's gate recognised. */
export function knownAnswers(vehicle: ChosenVehicle, passage?: TrafficActivityRecord | null): VehicleFormData {
  const known: Partial<VehicleRecord> = 'isNew' in vehicle ? {} : vehicle;
  const texts = vehicleFormFields.map((field) => [field, String(known[field] || '')]);
  return {
    ...(Object.fromEntries(texts) as VehicleFormData),
    Registration: known.Registration || passage?.license_plate_number || '',
    CC: known.CC || (usualCC[vehicle.VehicleType] ?? '3500+ CC'),
    ...(passage && !known.RegistrationPlateSerialNumber && recognisedPlate(passage.cropped_plate_text_classes)),
  };
}

/** The answers as the back end takes them; the owner's phone is null when he saves them himself. */
export function savePayload(answers: VehicleFormData, vehicle: ChosenVehicle, CustomerPhone: string | null) {
  const seats = typedNumber(answers.SeatCount || '0', true);
  return {
    ...answers,
    Id: 'isNew' in vehicle ? 0 : vehicle.Id,
    VehicleType: vehicle.VehicleType,
    SeatCount: Number.isNaN(seats) ? null : seats,
    EngineOilPreference: 'Mobil',
    FilterPreference: 'Original',
    CustomerPhone,
    Version: 'isNew' in vehicle ? undefined : vehicle.Version,
  } satisfies VehicleSavePayload;
}
