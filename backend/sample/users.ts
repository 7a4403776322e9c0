/*
 * Builds the table of sample accounts, keyed by local phone number. Each account is written as
 * only what sets it apart, and is laid over the complete record that newUser makes; staff of the
 * garage also get the fields of technician, which takes in usualTerms. Position decides the Id,
 * and for the first eight accounts the phone number too, so their order matters to whoever signs
 * in with a certain number.
 */
import type { UserInfoRecord } from '#/records/accounts';
import { wholePhone } from '#/records/phone';

/** The accounts to try the app with; the phone numbers end in 01 to 08. */
export function sampleUsers(): Record<string, UserInfoRecord> {
  const others = otherUsers();
  // The first gets 01711000001 and Id 1, the empty one at the end 01711000008 and Id 8: a customer
  // without a name. Put a new account last, or the numbers of those after it change.
  const accounts: Partial<UserInfoRecord>[] = [
    { Name: 'রাকিব হাসান', Email: 'rakib.hasan@example.com', Address: 'বাসা ২৩, রোড ৭, ধানমন্ডি, ঢাকা ১২০৫' },
    {
      Name: 'মোঃ সেলিম মিয়া',
      Role: 'driver',
      DriverCommissionPercent: 5,
      DriverCommissionCap: 200,
    },
    { ...technician(), Name: 'আরিফুল ইসলাম' },
    { ...technician(), Name: 'কামরুজ্জামান খান', isGarageOwner: true },
    { Name: 'জাহিদ হোসেন', Role: 'fa', FuelStationId: 12, FillingStationCode: 'TEJ-012' },
    { Name: 'নুরুল আমিন', Role: 'ps', PartsSupplierCode: 'S-1042', IsPartsSupplierOwner: true },
    { Name: 'তানজিলা আক্তার', isContactCenterAdmin: true },
    {},
  ];
  // Has to run parallel to the accounts joined below. The pattern yields eleven digits for up to
  // nine accounts; a tenth would get twelve.
  const phones = [...accounts.map((_, index) => `0171100000${index + 1}`), ...Object.keys(others)];
  return Object.fromEntries(
    [...accounts, ...Object.values(others)].map((account, index) => {
      const phone = phones[index]!;
      // Later spreads win: the defaults come first, then a place in the city instead of their
      // null, then what the account itself says.
      return [phone, { ...newUser(phone, index + 1), Latitude: 23.7465, Longitude: 90.376, ...account }];
    }),
  );
}

/** What a garage's work and its warranty cost it, unless the office agrees on something else with it. */
export const usualTerms = {
  ServicePriceCommission: 10,
  PartsPriceCommission: 5,
  TaskPriceCommission: 10,
  SPInitiatedCommissionPercent: 7,
  SPInitiatedPartsPriceCommission: 3,
  FirstMonthTorvanaWarrantyLiability: 50,
  NextElevenMonthsTorvanaWarrantyLiability: 20,
};

/**
 * A function, so that each member of the staff gets an object of his own for the garage's terms,
 * and a change to one leaves the others alone.
 */
const technician = (): Partial<UserInfoRecord> => ({
  Role: 'sp',
  UserType: 3,
  garageCode: 'T-2087',
  Workshop: 'ঢাকা অটো কেয়ার',
  WorkshopAddress: '৪১ তেজগাঁও শিল্প এলাকা, ঢাকা ১২০৮',
  Skill: 'Car',
  TutorialLink: 'https://example.com/tutorial',
  ServiceProviderAdditionalInformation: {
    ServiceProviderId: 2087,
    CanManageGarage: true,
    AdvancedProfileUpdated: '2026-11-02T10:15:00',
    ...usualTerms,
  },
});

/** More customers for the staff of the garage to find, colleagues, and another supplier. */
const otherUsers = (): Record<string, Partial<UserInfoRecord>> => ({
  '01819220045': { Name: 'শারমিন সুলতানা' },
  '01552408817': { Name: 'মাহবুব আলম' },
  '01911330077': { ...technician(), Name: 'সুমন মিয়া' },
  '01715330142': { Name: 'আব্দুল করিম', Role: 'ps', PartsSupplierCode: 'S-1077', IsPartsSupplierOwner: true },
  '01819440261': { Name: 'জসিম উদ্দিন', Role: 'ps', PartsSupplierCode: 'S-1042' },
});

/** The account of a phone number that signs in for the first time. */
export const newUser = (phone: string, Id: number): UserInfoRecord => ({
  Id,
  Phone: wholePhone(phone),
  CountryCode: '+880',
  Name: null,
  Email: null,
  Address: null,
  Latitude: null,
  Longitude: null,
  AlternatePhone: null,
  Role: 'customer',
  UserType: 1,
  isGarageOwner: false,
  isContactCenterAdmin: false,
  garageCode: null,
  Workshop: null,
  TutorialLink: null,
  FuelStationId: null,
  FillingStationCode: null,
  PartsSupplierCode: null,
  IsPartsSupplierOwner: false,
  CarOwnerPhoneForDriver: null,
  CarOwnerNameForDriver: null,
  DriverCommissionPercent: 0,
  DriverCommissionCap: 0,
  IsSharingLocation: false,
  HasCallForAction: false,
  CurrentLanguage: 'bengali',
  MySPInfo: null,
  ServiceProviderAdditionalInformation: null,
});
