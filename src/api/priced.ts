import type { PriceParts, PriceQuestion } from '#/records/prices';
import { serviceIds } from '#/records/services';
import { feesTold, governmentFee } from '#/records/specials';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import type { EndpointName, Replied, Sent } from './endpoints';

const { carInsurance, bikeInsurance, carPaint, engineServicing, fitnessHelp, gasConversion } = serviceIds;

const by = <Name extends EndpointName>(
  /** The call that names the price. */
  call: Name,
  /** Where its answer holds the amount. */
  amountOf: (answer: Replied<Name>) => number | null | undefined,
  /** The service whose own price it is. Without one, it is of something that comes along with a service. */
  serviceOf: (sent: Sent<Name>) => number | null = () => null,
  /** What the order says of the answer, and of the price in all, by the names that the garage reads. */
  tells?: (answer: Replied<Name>, total: number | null) => Told,
) => ({ call, amountOf, serviceOf, tells });

const papers = () => fitnessHelp;
export type Told = Record<string, number | null | undefined>;

/**
 * Whatever has a price that depends on answers. The app asks for it, the order form asks the same again, and the order
 * is checked by what it was asked.
 */
export const priced = {
  carePackage: by(
    'GET_LOCK_DOWN_CARE_PACKAGE_PRICE',
    ({ servicePrice }) => servicePrice,
    ({ lockDownPackageId }) => lockDownPackageId,
  ),
  cleaning: by(
    'GET_CLEANING_AND_POLISHING_PRICE',
    ({ servicePrice }) => servicePrice,
    ({ serviceId }) => serviceId,
  ),
  conversion: by(
    'GET_LPG_CONVERSION_PRICE',
    ({ price }) => price,
    () => gasConversion,
  ),
  healthCheck: by(
    'GET_HEALTH_CHECK_PRICE',
    ({ Price }) => Price,
    ({ ServiceId }) => ServiceId,
  ),
  insurance: by(
    'GET_INSURANCE_PRICE',
    ({ GrandTotal }) => GrandTotal,
    ({ VehicleType }) => (VehicleType === vehicleTypes.bike ? bikeInsurance : carInsurance),
  ),
  painting: by(
    'GET_PAINTING_SERVICE_PRICE',
    ({ servicePrice }) => servicePrice,
    () => carPaint,
  ),
  papers: by('GET_FITNESS_HELP_PRICE', ({ Detail }) => Detail.TorvanaServiceCharge, papers, feesTold),
  papersDriver: by('GET_FITNESS_HELP_PRICE', ({ FeeForDriverSupport }) => FeeForDriverSupport, papers),
  papersFees: by('GET_FITNESS_HELP_PRICE', ({ Detail }) => governmentFee(Detail), papers),
  part: by('GET_PARTS_PRICE', ({ price }) => price),
  wash: by('GET_CAR_WASH_GARAGE_PRICE', ({ CarWashPrice }) => CarWashPrice),
  yearly: by('GET_SERVICE_CALENDER_PRICE', ({ servicePrice }) => servicePrice),
  yearlyWay: by('GET_SERVICE_CALENDER_HOME_SERVICE_PRICE', ({ homeDeliveryFee }) => homeDeliveryFee),
};

type Priced = typeof priced;
type Asked<Of extends keyof Priced> = Sent<Priced[Of]['call']>;

/** A question for the price of something, or of so many of it. */
export const priceFrom = <Of extends keyof Priced>(of: Of, sent: Asked<Of>, times?: number): PriceQuestion => ({
  of,
  sent,
  times,
});

/** What was asked for a vehicle, for the kind that it is by now: somebody may have corrected that. */
export const askedFor = (vehicle: Pick<ChosenVehicle, 'VehicleType'> | undefined, asked?: PriceQuestion[]) =>
  vehicle
    ? asked?.map((question) => {
        const kind = (name: string) => name in question.sent && { [name]: vehicle.VehicleType };
        return { ...question, sent: { ...question.sent, ...kind('vehicleType'), ...kind('VehicleType') } };
      })
    : asked;

/** The entry of the table for a question, which may come from anywhere. */
export const pricedBy = ({ of }: PriceQuestion) =>
  Object.hasOwn(priced, of)
    ? (priced[of as keyof Priced] as unknown as {
        call: EndpointName;
        amountOf: (answer: object) => number | null | undefined;
        serviceOf: (sent: object) => number | null;
        tells?: (answer: object, total: number | null) => Told;
      })
    : undefined;

/** The amount in the answer to a question. */
export function amountIn(question: PriceQuestion, answer: object) {
  const amount = pricedBy(question)?.amountOf(answer);
  return amount && amount * (question.times ?? 1);
}

/** What was asked for an order, as the parts of its price. The work on an engine is in the price of its parts. */
export function partsOf(service: number, asked: PriceQuestion[], amounts: number[]): PriceParts {
  const isOwn = asked.map((question) => pricedBy(question)?.serviceOf(question.sent) === service);
  const sum = (own: boolean) => amounts.reduce((total, amount, at) => total + (isOwn[at] === own ? amount : 0), 0);
  return {
    base: service === engineServicing ? 0 : isOwn.includes(true) ? sum(true) : undefined,
    extras: sum(false),
  };
}
