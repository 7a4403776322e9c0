import { vehicleTypes, type TrafficActivityRecord, type VehicleRecord } from '#/records/vehicles';
import { daysAgo } from './days';

const owner = '+8801711000001';

type Sample = Partial<VehicleRecord> & { plate: [city: string, category: string, number: string, serial: string] };

const dhaka = 'ঢাকা মেট্রো - Dhaka Metro';
const bike = { VehicleType: vehicleTypes.bike, VehicleTypeName: 'Bike', ServicingPeriod: 3 };
const micro = { VehicleType: vehicleTypes.micro, VehicleTypeName: 'Micro', CC: '2000 CC', SeatCount: 9 };
const suv = { VehicleType: vehicleTypes.suv, VehicleTypeName: 'SUV', CC: '1500 CC', SeatCount: 4 };

/** The vehicles of each owner, by his phone. */
const fleets: Record<string, Sample[]> = {
  [owner]: [
    {
      Brand: 'Toyota',
      CarOwnerName: 'রাকিব হাসান',
      Model: 'Allion',
      ManufactureYear: '2017',
      plate: [dhaka, 'গ - GA', '23', '4567'],
      CC: '1500 CC',
      Milage: 64200,
      SeatCount: 4,
      FitnessExpiryDate: daysAgo(290),
      InsuranceExpiryDate: daysAgo(240),
      TaxTokenExpiryDate: daysAgo(290),
      LastServicingDate: daysAgo(82),
      ServicingPeriod: 3,
      CngLpgType: 'LPG',
      DriverId: 21,
    },
    {
      ...bike,
      Brand: 'Yamaha',
      Model: 'FZS V3',
      ManufactureYear: '2021',
      plate: [dhaka, 'ল - LA', '15', '8821'],
      CC: '150 CC',
      Milage: 18350,
    },
  ],
  '+8801819220045': [
    {
      Brand: 'Toyota',
      Model: 'Premio',
      ManufactureYear: '2015',
      plate: [dhaka, 'গ - GA', '31', '0945'],
      CC: '1500 CC',
      Milage: 98700,
      SeatCount: 4,
      LastServicingDate: daysAgo(61),
      ServicingPeriod: 3,
    },
    { ...suv, Brand: 'Honda', Model: 'Vezel', ManufactureYear: '2018', plate: [dhaka, 'ঘ - GHA', '17', '2204'] },
  ],
  '+8801552408817': [
    {
      ...micro,
      Brand: 'Toyota',
      Model: 'Hiace',
      ManufactureYear: '2014',
      plate: ['চট্ট মেট্রো - Chatta Metro', 'চ - CHA', '11', '6038'],
      Milage: 187400,
      LastServicingDate: daysAgo(93),
      ServicingPeriod: 3,
    },
    { ...micro, Brand: 'Toyota', Model: 'Noah', ManufactureYear: '2012', plate: [dhaka, 'চ - CHA', '19', '7712'] },
    {
      ...bike,
      Brand: 'Suzuki',
      Model: 'Gixxer',
      ManufactureYear: '2020',
      plate: ['চট্ট মেট্রো - Chatta Metro', 'ল - LA', '12', '3190'],
      CC: '150 CC',
    },
  ],
};

export function sampleVehicles(): VehicleRecord[] {
  const all = Object.entries(fleets).flatMap(([phone, cars]) => cars.map((car) => ({ ...car, phone })));
  return all.map(({ plate, phone, ...car }, index) => {
    const [city, category, number, serial] = plate;
    const latin = (part: string) => part.split(' - ')[1];
    return {
      ...newVehicle(101 + index, phone),
      ...car,
      Registration: `${latin(city)} ${latin(category)}-${number}-${serial}`,
      RegistrationPlateCityName: city,
      RegistrationPlateCategory: category,
      RegistrationPlateRegistrationNumber: number,
      RegistrationPlateSerialNumber: serial,
    };
  });
}

/** One through the gate of a garage, in or out. */
export interface Passage extends TrafficActivityRecord {
  garage: number;
  entry_state: boolean;
}

/** What the garage's gate saw lately: a vehicle that it knows, one whose owner never registered it, and a misread plate. */
export const samplePassages = (): Passage[] =>
  [
    { plate: 'Dhaka Metro GA-23-4567', VehicleId: 101 },
    { plate: 'Dhaka Metro GA-42-1186', VehicleId: null },
    { plate: 'Dhaka Metro GHA-17-2204', VehicleId: null },
  ].map(({ plate, VehicleId }, index) => ({
    id: 501 + index,
    license_plate_number: plate,
    cropped_plate_text_classes: `[${plateTokens(plate).join(', ')}]`,
    date_time: daysAgo(index),
    UnDetected: !VehicleId,
    VehicleId,
    garage: 2087,
    entry_state: index !== 1,
  }));

/** The words of a plate, then its digits one by one, as the camera reads them. */
const plateTokens = (plate: string) =>
  plate
    .toLowerCase()
    .split(/[ -]/)
    .flatMap((word) => (/\d/.test(word) ? [...word] : word))
    .map((token) => `'${token}'`);

/** A vehicle of which nothing but its owner is known. Small ids stand for kinds of vehicle, so real ones lie above. */
export const newVehicle = (Id: number, CustomerPhone: string): VehicleRecord => ({
  Id,
  VehicleType: vehicleTypes.car,
  VehicleTypeName: 'Car',
  Brand: '',
  Model: '',
  ManufactureYear: null,
  Registration: null,
  RegistrationPlateCityName: null,
  RegistrationPlateCategory: null,
  RegistrationPlateRegistrationNumber: null,
  RegistrationPlateSerialNumber: null,
  ImageUrl: null,
  CC: null,
  Milage: null,
  SeatCount: null,
  FitnessExpiryDate: null,
  InsuranceExpiryDate: null,
  TaxTokenExpiryDate: null,
  LastServicingDate: null,
  ServicingPeriod: null,
  CngLpgType: null,
  CngLpgLiter: null,
  CngLpgYear: null,
  MileageInOil: null,
  MileageInCng: null,
  MileageInLpg: null,
  Remark: null,
  DriverId: null,
  CarOwnerName: null,
  CustomerPhone,
  HasHealthProfile: false,
  IsSerViceCalendarCreated: false,
  ServiceCalendarId: null,
  CallForActionServiceAssumed: false,
  TopServiceId: null,
  TopServiceRequestName: null,
  TopServiceRequestEnglishName: null,
  TopServiceRequestId: null,
  DaysAfter: null,
});
