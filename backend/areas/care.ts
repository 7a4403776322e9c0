/*
 * Answers which services make up the care packages, what they and cleaning cost for a type of
 * vehicle, and which problems to offer for it. Both prices go through priceOf.
 */
import { BODY_WASH } from '#/records/care';
import { servicePrice } from '#/records/prices';
import { serviceIds } from '#/records/services';
import type { VehicleType } from '#/records/vehicles';
import type { Answers } from '../answers';
import { catalogue } from '../sample/catalogue';
import { problems } from '../sample/problems';
import { known, priceByVehicleType } from './services';

/** The group of services that stand for the care packages. */
const PACKAGES = 225;

export const care = {
  GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST: () => ({
    ServiceList: catalogue
      .filter(({ ParentLevel }) => ParentLevel === PACKAGES)
      .map(({ Id, EnglishName, ServiceName }) => ({ ServiceId: Id, EnglishName, BengaliName: ServiceName })),
  }),

  GET_LOCK_DOWN_CARE_PACKAGE_PRICE: ({ lockDownPackageId, vehicleType }) => priceOf(lockDownPackageId, vehicleType),

  // The body wash is priced as the car wash of the catalogue; other ids are looked up as they
  // come.
  GET_CLEANING_AND_POLISHING_PRICE: ({ serviceId, vehicleType }) =>
    priceOf(serviceId === BODY_WASH ? serviceIds.carWash : serviceId, vehicleType),

  GET_GENERAL_TROUBLESHOOTING_OPTION: ({ VehicleType }) => ({ Options: problems[VehicleType] }),
} satisfies Answers;

function priceOf(id: number, type: VehicleType) {
  const service = known(id);
  // A price of 0 for the type counts as none too, and falls back to the service's general price.
  return { servicePrice: priceByVehicleType(service, type) || servicePrice(service) };
}
