import { vehicleTypes, type DriverRecord, type VehicleRecord } from '#/api/records/vehicles';

const owner = '+8801711000001';

export function sampleVehicles(): VehicleRecord[] {
  const cars: (Partial<VehicleRecord> & { plate: [string, string, string, string] })[] = [
    {
      Brand: 'Toyota',
      Model: 'Allion',
      ManufactureYear: '2017',
      plate: ['ঢাকা মেট্রো', 'গ', '২৩', '৪৫৬৭'],
      CC: '1500 CC',
      Milage: 64200,
      SeatCount: 4,
      FitnessExpiryDate: '2026-03-12T06:00:00.000Z',
      InsuranceExpiryDate: '2026-05-02T06:00:00.000Z',
      TaxTokenExpiryDate: '2026-03-12T06:00:00.000Z',
      LastServicingDate: '2026-10-04T06:00:00.000Z',
      ServicingPeriod: 3,
      CngLpgType: 'LPG',
      DriverId: 21,
      HasHealthProfile: true,
      TopServiceId: 82,
      TopServiceRequestName: 'ইঞ্জিন সার্ভিসিং',
      TopServiceRequestEnglishName: 'Engine Servicing',
      DaysAfter: 9,
    },
    {
      Brand: 'Yamaha',
      Model: 'FZS V3',
      ManufactureYear: '2021',
      VehicleType: vehicleTypes.bike,
      VehicleTypeName: 'Bike',
      plate: ['ঢাকা মেট্রো', 'ল', '১৫', '৮৮২১'],
      CC: '150 CC',
      Milage: 18350,
    },
  ];
  return cars.map(({ plate, ...car }, index) => ({
    ...newVehicle(101 + index, owner),
    ...car,
    Registration: `${plate[0]}-${plate[1]}-${plate[2]}-${plate[3]}`,
    RegistrationPlateCityName: plate[0],
    RegistrationPlateCategory: plate[1],
    RegistrationPlateRegistrationNumber: plate[2],
    RegistrationPlateSerialNumber: plate[3],
  }));
}

export const sampleDrivers = (): (DriverRecord & { owner: string })[] => [
  { Id: 21, Name: 'মোঃ সেলিম মিয়া', Phone: '+8801711000002', ImageUrl: null, owner },
];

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
