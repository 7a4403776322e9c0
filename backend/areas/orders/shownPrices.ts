import { amountIn, partsOf, priced, pricedBy, priceFrom } from '#/api/priced';
import { clock } from '#/i18n/dates';
import { typedNumber } from '#/i18n/numbers';
import { BODY_WASH } from '#/records/care';
import { paintConditions } from '#/records/garages';
import { healthCheckTypes } from '#/records/health';
import { monitoringPrices } from '#/records/monitoringPrices';
import type { ServiceOrderRequest } from '#/records/newOrders';
import { deliveryTypes } from '#/records/orders';
import { modelName, NOT_SURE, wornParts } from '#/records/parts';
import { orderPrice, type PriceParts, type PriceQuestion } from '#/records/prices';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { getStaticConfig } from '#/records/staticConfig';
import { engineSize, vehicleTypes, type VehicleType } from '#/records/vehicles';
import { Refusal, type Caller } from '../../answers';
import type { Garage } from '../../sample/garages';
import { sampleOffers } from '../../sample/offers';
import { stockedParts } from '../../sample/parts';
import { care } from '../care';
import { parts } from '../parts';
import { packageIn } from '../monitoring/subscription';
import { priceByVehicleType } from '../services';
import { specials } from '../specials';
import { washes } from '../washes';

const { carWash, interiorCleaning, polish, engineServicing, gasConversion, steadix } = serviceIds;
const { carInsurance, bikeInsurance, carPaint, fitnessHelp, roadSideHelp } = serviceIds;

/** What is ordered, as the back end has understood it. */
interface Wanted {
  service: ServiceRecord;
  type: VehicleType | undefined;
  /** The answers of the wizard, by the names that the garage reads. */
  told: Record<string, string>;
  /** What the chosen garage asks for the service itself. */
  garagePrice: number | null;
  /** By whose price a wash may be ordered. */
  garages: Garage[];
  customer: string;
}

/** Each call that names a price of an order. */
const calls = { ...care, ...parts, ...specials, ...washes } satisfies Record<
  Exclude<(typeof priced)[keyof typeof priced]['call'], `GET_SERVICE_CALENDER_${string}`>,
  unknown
>;

/** What is answered to a question for a price now. */
function amountOf(question: PriceQuestion, caller: Caller) {
  const { sent, times = 1 } = question;
  const answer = (calls as Record<string, unknown>)[pricedBy(question)?.call ?? ''];
  const amount = typeof answer === 'function' && times >= 1 ? amountIn(question, answer(sent, caller)) : null;
  if (typeof amount !== 'number' || !(amount >= 0)) throw new Refusal('The price is not valid');
  return amount;
}

/** The parts of an engine that are to be new, as they were named. */
const toldParts = (told: Record<string, unknown>) =>
  Object.entries(wornParts).flatMap(([part, { partsId, name }]) => {
    const [model, amount] = [told[`${name}_Model`], told[`${name}_Amount`]];
    if (!model && !amount) return [];
    const known = [NOT_SURE, ...stockedParts[partsId]!.models].find((one) => modelName(one) === model);
    if (model && !known) throw new Refusal('This model is not available');
    const partsModelId = known?.Id;
    const packageSizeInUnit = amount ? Number(amount) : null;
    return { part, question: priceFrom('part', { partsId, partsModelId, packageSizeInUnit }) };
  });

/** What an engine's new parts cost, each so many times. */
export const engineParts = (told: Record<string, unknown>, timesOf: (part: string) => number, caller: Caller) =>
  toldParts(told).reduce((sum, { part, question }) => sum + timesOf(part) * amountOf(question, caller), 0);

/**
 * What the answers ask for. The price must have been asked for the same; an app that doesn't say by which questions has
 * asked these.
 */
function toldQuestions({ service, type = vehicleTypes.car, told }: Wanted): PriceQuestion[] {
  const cleaning = (serviceId: number) => priceFrom('cleaning', { serviceId, vehicleType: type });
  switch (service.Id) {
    case engineServicing:
      return toldParts(told).map(({ question }) => question);
    case polish:
      return [polish, ...(told['Polish_Interior Cleaning'] ? [interiorCleaning] : [])].map(cleaning);
    case interiorCleaning: {
      const wash = told['Interior Cleaning_Body Wash'] ? [BODY_WASH] : [];
      return [interiorCleaning, ...wash, ...(told['Interior Cleaning_Body Polish'] ? [polish] : [])].map(cleaning);
    }
    case carPaint: {
      const { IsBoothForPaintSvc, WithRoofForPaintSvc, ColorTypeForPaintSvc } = paintConditions(told);
      return [
        priceFrom('painting', {
          vehicleType: type,
          colorBrand: null,
          isBoothPainting: !!IsBoothForPaintSvc,
          PaintWithRoof: !!WithRoofForPaintSvc,
          colorType: ColorTypeForPaintSvc === 2 ? 2 : 1,
        }),
      ];
    }
    case gasConversion:
      return [
        priceFrom('conversion', {
          KitType: told['LPG Conversion_Kit Type'] === 'Conventional' ? 'Conventional' : 'Sequential',
          CylinderType: told['LPG Conversion_Cylinder Type']?.startsWith('Donut') ? 'Donut' : 'Regular',
          CapacityInLiter: parseInt(told['LPG Conversion_Capacity'] ?? '', 10),
          ServiceLocation: told['LPG Conversion_Service Location'] === 'Home Service' ? 'Home' : 'Workshop',
        }),
      ];
    case carInsurance:
    case bikeInsurance: {
      const seats = told['Vehicle Info_Number Of Seats(Without Driver)'];
      return [
        priceFrom('insurance', {
          CC: told['Vehicle Info_CC'] ?? '',
          NumberOfSeatsWithoutDriver: seats ? Number(seats) : undefined,
          VehicleType: service.Id === bikeInsurance ? vehicleTypes.bike : type,
        }),
      ];
    }
    case fitnessHelp: {
      const question = {
        VehicleType: type,
        CC: engineSize(told.Vehicle_CC ?? ''),
        NumberOfSeats: typedNumber(told.Vehicle_Seat ?? '', true),
        VehicleWeightInKg: typedNumber(told.Vehicle_Weight ?? '0', true),
        FitnessExpiryDate: told['Fitness_Expiry Date'] ?? '',
        TaxTokenExpiryDate: told['Tax Token_Expiry Date'] ?? '',
      };
      return [
        priceFrom('papers', question),
        ...(told['Vehicle_Need Driver Support'] === 'true' ? [priceFrom('papersDriver', question)] : []),
        ...(told.Payment_Type === 'Torvana service charge' ? [] : [priceFrom('papersFees', question)]),
      ];
    }
    default:
      return [];
  }
}

/** By these a question names the vehicle. */
const vehicleFields = ['vehicleId', 'VehicleId', 'vehicleType', 'VehicleType'];

const namesVehicle = ({ sent }: PriceQuestion) =>
  vehicleFields.some((name) => !!(sent as Record<string, unknown>)[name]);

/** Whether a question asks for what the answers tell, and for a vehicle if that makes a difference. */
const isAskedBy = (told: PriceQuestion) => {
  const fields = Object.entries(told.sent).filter(
    ([name, value]) => value !== undefined && !vehicleFields.includes(name),
  );
  return (asked: PriceQuestion) =>
    asked.of === told.of &&
    (namesVehicle(asked) || !namesVehicle(told)) &&
    fields.every(([name, value]) => ((asked.sent as Record<string, unknown>)[name] ?? null) === value);
};

/** The parts that the price may have been made of. */
function partsAsked(sent: ServiceOrderRequest, wanted: Wanted, caller: Caller): PriceParts[] {
  const { service, type = vehicleTypes.car } = wanted;
  const partsFor = (asked: PriceQuestion[]) => {
    const amounts = asked.map((question) => amountOf(question, caller));
    return partsOf(service.Id, asked, amounts);
  };
  // Only the phone knows how far it is.
  if (service.Id === roadSideHelp)
    return [0, Infinity].map((kilometres) => ({ roadside: { hour: clock().getHours(), kilometres } }));
  const told = toldQuestions(wanted);
  const { priceAskedFor: asked } = sent;
  if (asked) {
    const isForVehicle = ({ sent: question }: PriceQuestion) =>
      Object.entries(question)
        .filter(([name, value]) => vehicleFields.includes(name) && value)
        .every(([name, value]) => value === (name.endsWith('Id') ? sent.vehicleid : type));
    return asked.every(isForVehicle) && told.every((one) => asked.some(isAskedBy(one))) ? [partsFor(asked)] : [];
  }
  // Some wizards have asked for the price of the service alone.
  const itself = priceFrom('cleaning', { serviceId: service.Id, vehicleType: type });
  return told.length ? [partsFor(told)] : [{}, partsFor([]), partsFor([itself])];
}

/** The offers that make the service cheaper: that for a health check holds for either. */
function offersFor({ offeredService }: ServiceOrderRequest, { Id }: ServiceRecord) {
  const isCheck = (id: number) => healthCheckTypes.some(({ value }) => value === id);
  const offered = offeredService && isCheck(offeredService) && isCheck(Id) ? offeredService : Id;
  return sampleOffers.filter((one) => one.IsActive && one.HightlightServiceId === offered);
}

/** What a garage asks for a wash, with the way to the customer. Free is his own, whoever orders it for him. */
export function washPrice(
  { Id: GarageId }: Garage,
  { deliveryLocationType }: ServiceOrderRequest,
  { service, type = vehicleTypes.car, customer }: Pick<Wanted, 'service' | 'type' | 'customer'>,
  caller: Caller,
) {
  const way = deliveryLocationType === deliveryTypes.garage ? 0 : (service.HomeDeliveryFee ?? 0);
  const question = priceFrom('wash', { GarageId, vehicleId: null, vehicleType: type });
  return way + amountOf(question, { ...caller, phone: customer });
}

/** The prices that the app may have shown for an order, before its coupon. */
export function shownPrices(sent: ServiceOrderRequest, wanted: Wanted, caller: Caller) {
  const { service, type, told, garagePrice, garages } = wanted;
  const settings = getStaticConfig(caller.world.appInfo.StaticConfigurations);
  if (service.Id === steadix) return [monitoringPrices(packageIn(sent), service, settings).total ?? 0];
  if (service.Id === carWash) return garages.map((garage) => washPrice(garage, sent, wanted, caller));
  const isAddOnSelected = Object.keys(told).some((name) => name.startsWith('Addon_'));
  const offers = [{}, ...offersFor(sent, service)];
  // Where the price by vehicle couldn't be read, the service's own is shown.
  return [type && priceByVehicleType(service, type), null].flatMap((byVehicle) =>
    partsAsked(sent, wanted, caller).flatMap((parts) =>
      offers.map((offer) => {
        const { CashBackPercentage } = sent;
        const cost = orderPrice(
          service,
          { ...parts, ...offer, isAddOnSelected, CashBackPercentage },
          { garagePrice, priceByVehicleType: byVehicle },
          settings,
        );
        return cost ? cost.price - cost.cashback : 0;
      }),
    ),
  );
}
