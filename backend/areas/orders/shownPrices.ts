import { typedNumber } from '#/i18n/numbers';
import { BODY_WASH } from '#/records/care';
import { monitoringPrices } from '#/records/monitoringPrices';
import type { ServiceOrderRequest } from '#/records/newOrders';
import { deliveryTypes } from '#/records/orders';
import { modelName, wornParts } from '#/records/parts';
import { orderPrice, servicePrice, type PriceParts } from '#/records/prices';
import { serviceIds, type ServiceRecord } from '#/records/services';
import { governmentFee } from '#/records/specials';
import { getStaticConfig } from '#/records/staticConfig';
import { vehicleTypes, type VehicleType } from '#/records/vehicles';
import type { Caller } from '../../answers';
import { sampleOffers } from '../../sample/offers';
import { stockedParts } from '../../sample/parts';
import { care } from '../care';
import { parts } from '../parts';
import { priceByVehicleType } from '../services';
import { specials } from '../specials';
import { KINDS } from '../vehicles';
import { washes } from '../washes';

const { carWash, interiorCleaning, polish, engineServicing, gasConversion, steadix } = serviceIds;
const { carInsurance, bikeInsurance, fitnessHelp, roadSideHelp, urgentMechanic } = serviceIds;

/** What is ordered, as the back end has understood it. */
interface Wanted {
  service: ServiceRecord;
  type: VehicleType | undefined;
  /** The answers of the wizard, by the names that the garage reads. */
  told: Record<string, string>;
  /** What the chosen garage asks for the service itself. */
  garagePrice: number | null;
}

/** What an engine's new parts cost, as they were named, each so many times. */
export const engineParts = (told: Record<string, unknown>, timesOf: (part: string) => number = () => 1) =>
  Object.entries(wornParts).reduce((sum, [part, { partsId, name }]) => {
    const amount = Number(told[`${name}_Amount`] ?? 1);
    const model = stockedParts[partsId]!.models.find((one) => modelName(one) === told[`${name}_Model`]);
    const isWanted = !!told[`${name}_Model`] || !!told[`${name}_Amount`];
    return isWanted
      ? sum +
          timesOf(part) * parts.GET_PARTS_PRICE({ partsId, partsModelId: model?.Id, packageSizeInUnit: amount }).price
      : sum;
  }, 0);

/** What the answers cost, asked of what told the app. */
function partsOf({ service, type = vehicleTypes.car, told }: Wanted): PriceParts[] {
  const cleaning = (serviceId: number) =>
    care.GET_CLEANING_AND_POLISHING_PRICE({ serviceId, vehicleType: type }).servicePrice;
  const added = (name: string, serviceId: number) => (told[name] ? cleaning(serviceId) : 0);
  switch (service.Id) {
    case engineServicing:
      return [{ base: 0, extras: engineParts(told) }];
    case polish:
      return [{ base: cleaning(polish), extras: added('Polish_Interior Cleaning', interiorCleaning) }];
    case interiorCleaning: {
      const extras = added('Interior Cleaning_Body Wash', BODY_WASH) + added('Interior Cleaning_Body Polish', polish);
      return [{ base: cleaning(interiorCleaning), extras }];
    }
    case gasConversion: {
      const { price } = specials.GET_LPG_CONVERSION_PRICE({
        KitType: told['LPG Conversion_Kit Type'] === 'Conventional' ? 'Conventional' : 'Sequential',
        CylinderType: told['LPG Conversion_Cylinder Type']?.startsWith('Donut') ? 'Donut' : 'Regular',
        CapacityInLiter: parseInt(told['LPG Conversion_Capacity'] ?? '', 10) || 0,
        ServiceLocation: told['LPG Conversion_Service Location'] === 'Home Service' ? 'Home' : 'Workshop',
      });
      return [{ base: price }];
    }
    case carInsurance:
    case bikeInsurance: {
      const NumberOfSeatsWithoutDriver = Number(told['Vehicle Info_Number Of Seats(Without Driver)'] ?? 0);
      const question = { CC: told['Vehicle Info_CC'] ?? '', NumberOfSeatsWithoutDriver, VehicleType: type };
      return [{ base: specials.GET_INSURANCE_PRICE(question).GrandTotal }];
    }
    case fitnessHelp: {
      const { Detail, FeeForDriverSupport } = specials.GET_FITNESS_HELP_PRICE({
        VehicleType: type,
        CC: typedNumber(told.Vehicle_CC ?? '', true),
        NumberOfSeats: typedNumber(told.Vehicle_Seat ?? '', true),
        VehicleWeightInKg: typedNumber(told.Vehicle_Weight ?? '0', true),
        FitnessExpiryDate: told['Fitness_Expiry Date'] ?? '',
        TaxTokenExpiryDate: told['Tax Token_Expiry Date'] ?? '',
      });
      const support = told['Vehicle_Need Driver Support'] === 'true' ? FeeForDriverSupport : 0;
      const fees = told.Payment_Type === 'Torvana service charge' ? 0 : governmentFee(Detail);
      return [{ base: Detail.TorvanaServiceCharge + support + fees }];
    }
    case roadSideHelp:
    case urgentMechanic:
      // Only the app knows the hour and the way.
      return [{}, { roadside: { hour: 0 } }];
    default:
      // Some wizards ask for the price of the service alone.
      return [{}, { base: priceByVehicleType(service, type) || servicePrice(service) }];
  }
}

/** The prices that the app may have shown for an order, before its coupon. */
export function shownPrices(sent: ServiceOrderRequest, wanted: Wanted, caller: Caller) {
  const { service, type, told, garagePrice } = wanted;
  const settings = getStaticConfig(caller.world.appInfo.StaticConfigurations);
  if (service.Id === steadix) {
    const { SteadixSubscriptionType: pack, SteadixSubscriptionPlan: plan, HasPilotraFullSolution: isFull } = sent;
    return [monitoringPrices({ pack, plan, isFull: !!isFull } as never, service, settings).total ?? 0];
  }
  if (service.Id === carWash) {
    const way = sent.deliveryLocationType === deliveryTypes.garage ? 0 : (service.HomeDeliveryFee ?? 0);
    // What comes home was priced by one of the garages around.
    const garages = sent.provider ? [Number(sent.provider)] : caller.world.garages.map(({ Id }) => Id);
    const vehicleId = sent.vehicleid > KINDS ? sent.vehicleid : null;
    return garages.map((GarageId) => {
      const question = { GarageId, vehicleId, vehicleType: type ?? vehicleTypes.car };
      return washes.GET_CAR_WASH_GARAGE_PRICE(question, caller).CarWashPrice + way;
    });
  }
  const isAddOnSelected = Object.keys(told).some((name) => name.startsWith('Addon_'));
  const offers = [{}, ...sampleOffers.filter((one) => one.IsActive && one.HightlightServiceId === service.Id)];
  // Where the price by vehicle couldn't be read, the service's own is shown.
  return [type && priceByVehicleType(service, type), null].flatMap((byVehicle) =>
    partsOf(wanted).flatMap((answered) =>
      offers.map((offer) => {
        const { CashBackPercentage } = sent;
        const cost = orderPrice(
          service,
          { ...answered, ...offer, isAddOnSelected, CashBackPercentage },
          { garagePrice, priceByVehicleType: byVehicle },
          settings,
        );
        return cost ? cost.price - cost.cashback : 0;
      }),
    ),
  );
}
