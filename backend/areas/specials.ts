/*
 * Works out prices for a handful of special jobs, from a vehicle health check to insurance and
 * fitness papers, and stores nothing. The handlers in specials take the question apart, refuse
 * sizes, seats or dates they can't reckon with, and build the amounts from flat sums and tables of
 * steps. The health check and painting start from the listed price of a service and may look at a
 * vehicle; the other prices come from the question alone. The fitness fees are gathered in small
 * objects of amounts, which are then summed up level by level.
 */
import { parseDate, today } from '#/i18n/dates';
import { servicePrice } from '#/records/prices';
import { serviceIds } from '#/records/services';
import type { FitnessHelpFees, FitnessHelpQuestion } from '#/records/specials';
import { engineSize, vehicleTypes, type VehicleType } from '#/records/vehicles';
import { Refusal, type Answers } from '../answers';
import { DAY } from '../sample/days';
import { known } from './services';
import { findRegistered, findServed, hadFreeCheck } from './vehicles';

const { car, suv, bike, micro, other } = vehicleTypes;

/** The amount of the first step that is high enough for a size. */
const upTo = (size: number, steps: [limit: number, amount: number][]) => steps.find(([limit]) => size <= limit)![1];

/**
 * Adds up whatever values the object has, so nothing but amounts may stand in it. A fee that is
 * null or undefined counts as 0.
 */
const sum = (fees: object) => Object.values(fees).reduce<number>((total, fee) => total + Number(fee ?? 0), 0);
const VAT = 15;
/**
 * Rounds to whole amounts at each call: vat(900) is 135.
 */
const vat = (amount: number) => Math.round((amount * VAT) / 100);

/**
 * Written as "not above 0" so that NaN is refused along with zero and negative sizes. The tables
 * below would find no step for NaN.
 */
function sizeOf(typed: string | number) {
  const size = engineSize(typed);
  if (!(size > 0)) throw new Refusal('The engine size is not valid');
  return size;
}

/**
 * No seats at all is fine; a negative number, NaN or undefined is refused.
 */
function checkSeats(seats: number) {
  if (!(seats >= 0)) throw new Refusal('The number of seats is not valid');
}

export const specials = {
  GET_HEALTH_CHECK_PRICE({ VehicleId, ServiceId }, caller) {
    const vehicle = findRegistered(VehicleId, caller);
    // A vehicle that isn't found counts as one that has had its free check, so nothing free is
    // promised for it.
    return {
      Price: servicePrice(known(ServiceId)),
      AlreadyConsumedFreeBasicHealthCheckUp: !vehicle || hadFreeCheck(vehicle, caller.world),
    };
  },

  GET_PAINTING_SERVICE_PRICE({ vehicleId, vehicleType, colorType, isBoothPainting, PaintWithRoof }, caller) {
    // A type that was sent wins, and the vehicle is looked up only without one.
    const type = vehicleType ?? findServed(vehicleId ?? 0, caller).VehicleType;
    const body = servicePrice(known(serviceIds.carPaint)) * (type === car ? 1 : 1.25);
    const factor = (colorType === 2 ? 1.3 : 1) * (isBoothPainting ? 1 : 0.8) * (PaintWithRoof ? 1 : 0.88);
    // Rounds to the nearest 500. At a listed price of 10,000, a car with colorType 2, no booth and
    // no roof comes to 10,000 × 1.3 × 0.8 × 0.88 = 9152, which is answered as 9000.
    return { servicePrice: Math.round((body * factor) / 500) * 500 };
  },

  GET_LPG_CONVERSION_PRICE({ KitType, CylinderType, CapacityInLiter, ServiceLocation }) {
    if (!(CapacityInLiter > 0)) throw new Refusal('The price is not valid');
    const kit = KitType === 'Sequential' ? 32_000 : 18_000;
    // A Sequential kit with a Donut cylinder of 60 litres, fitted at home, costs 32,000 + (6000 +
    // 9000 + 5000) + 1500 = 53,500.
    const cylinder = 6000 + 150 * CapacityInLiter + (CylinderType === 'Donut' ? 5000 : 0);
    return { price: kit + cylinder + (ServiceLocation === 'Home' ? 1500 : 0) };
  },

  GET_FITNESS_HELP_PRICE: fitnessFees,

  GET_INSURANCE_PRICE({ CC, VehicleType, NumberOfSeatsWithoutDriver = 0 }) {
    const size = sizeOf(CC);
    checkSeats(NumberOfSeatsWithoutDriver);
    const isBike = VehicleType === bike;
    // A bike pays for one passenger whatever number of seats was sent.
    const passengers = isBike ? 1 : NumberOfSeatsWithoutDriver;
    const ActLiabilities = isBike ? upTo(size, bikeLiabilities) : upTo(size, carLiabilities);
    const FeePerPassenger = 45;
    const FeeForDriver = 30;
    const TotalFeeForPassenger = passengers * FeePerPassenger;
    const NetPremium = ActLiabilities + TotalFeeForPassenger + FeeForDriver;
    const TotalPremium = NetPremium + vat(NetPremium);
    const [ServiceDeliveryCost, TorvanaServiceCharge] = [100, 200];
    // The last two charges are added after the VAT and bear none. A car of 1500 with 4 seats pays
    // 450 + 180 + 30 = 660, with 99 VAT 759, and 1059 in the end.
    return {
      ActLiabilities,
      FeePerPassenger,
      TotalFeeForPassenger,
      FeeForDriver,
      NetPremium,
      VatPercantage: VAT,
      TotalVatAmount: vat(NetPremium),
      TotalPremium,
      ServiceDeliveryCost,
      TorvanaServiceCharge,
      GrandTotal: TotalPremium + ServiceDeliveryCost + TorvanaServiceCharge,
    };
  },
} satisfies Answers;

/**
 * Limits must rise, because upTo takes the first that fits, and the last must be Infinity, or a
 * bigger engine would find no step and throw. A limit belongs to its own step: 150 costs 150, and
 * 151 costs 180.
 */
const bikeLiabilities: [number, number][] = [
  [150, 150],
  [Infinity, 180],
];
const carLiabilities: [number, number][] = [
  [1300, 350],
  [1800, 450],
  [Infinity, 550],
];

/** What the state takes in a year, by the size of the engine. */
const incomeTax: [number, number][] = [
  [1500, 25_000],
  [2000, 50_000],
  [2500, 75_000],
  [3000, 125_000],
  [3500, 150_000],
  [Infinity, 200_000],
];
const roadTax: [number, number][] = [
  [1000, 3800],
  [1500, 5000],
  [2000, 8000],
  [Infinity, 10_000],
];
/**
 * Exactly this weight still pays the lower principal.
 */
const HEAVY = 3500;

/**
 * Has to stay a function declaration: specials reads it while the module loads, before this line
 * is reached, and a const would not be ready by then.
 */
function fitnessFees(asked: FitnessHelpQuestion): FitnessHelpFees {
  const { VehicleType, NumberOfSeats, VehicleWeightInKg: weight } = asked;
  const size = sizeOf(asked.CC);
  checkSeats(NumberOfSeats);
  const principal = weight > HEAVY ? 1200 : 700;
  const inspection = 200;
  // VAT is taken on the principal and the inspection, not on the label or the late fee: 700 + 200
  // gives 135.
  const FitnessFeeDetail = {
    FitnessFeePrincipal: principal,
    FitnessFeeVat: vat(principal + inspection),
    FitnessLateFee: 50 * monthsSince(asked.FitnessExpiryDate),
    InspectionFee: inspection,
    LabelFee: 52,
    SupplimentaryFee: 0,
  };
  // Private cars are checked every other year, and pay for both.
  const SecondYearFitnessFeeDetail = isPrivate(VehicleType)
    ? { FitnessFeePrincipal: principal, FitnessFeeVat: vat(principal) }
    : null;
  // The type "other" pays a flat sum whatever its engine. A micro pays for its seats on top: with
  // 2000 and 10 seats, 8000 + 1000 = 9000.
  const road = VehicleType === other ? 6000 : upTo(size, roadTax) + (VehicleType === micro ? 100 * NumberOfSeats : 0);
  const TaxTokenDetail = {
    TaxTokenPrincipal: road,
    TaxTokenVat: vat(road),
    TaxTokenLabelFee: 52,
    TaxTokenLateFee: 100 * monthsSince(asked.TaxTokenExpiryDate),
  };
  // Holds totals only, since sum adds up each value here and a nested detail would make the result
  // NaN. A missing second year is null and adds nothing.
  const government = {
    IncomeTax: isPrivate(VehicleType) ? upTo(size, incomeTax) : 20_000,
    TotalFitnessFee: sum(FitnessFeeDetail),
    SecondYearFitnessFee: SecondYearFitnessFeeDetail && sum(SecondYearFitnessFeeDetail),
    TotalTaxTokenFee: sum(TaxTokenDetail),
  };
  const TorvanaServiceCharge = 1500;
  const TotalFee = sum(government) + TorvanaServiceCharge;
  // Driver support and the 2% for online payment are told beside TotalFee and are not part of it.
  return {
    TotalFee,
    FeeForDriverSupport: 1000,
    ExtraFeeForOnlinePayment: Math.round(0.02 * TotalFee),
    Detail: { ...government, TorvanaServiceCharge, FitnessFeeDetail, SecondYearFitnessFeeDetail, TaxTokenDetail },
  };
}

const isPrivate = (type: VehicleType) => type === car || type === suv;

/** How many months have begun since a paper ran out. */
function monthsSince(date: string) {
  const day = parseDate(date);
  if (!day) throw new Refusal('This is not a date');
  const days = (today().getTime() - day.getTime()) / DAY;
  // A month is 30 days, and one that has begun counts in full: 31 days late makes 2. A paper that
  // runs out today or later makes 0, so no late fee is due.
  return Math.max(0, Math.ceil(days / 30));
}
