import type { IconName } from '#/components/basics/Icon';
import type { AppText } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import type { UserInfoRecord } from '#/records/accounts';
import { deliveryTypes, type DeliveryType } from '#/records/orders';
import { isFuelAttendant, worksForGarage } from '#/records/roles';
import { isQuotationService, serviceIds, traitsOf, type ServiceRecord } from '#/records/services';

/** Where a service can be delivered, and who decides it: the service, its wizard, or the customer on the form's second page. */

const { garage, savedAddress, position, typedAddress } = deliveryTypes;

export const places: Record<DeliveryType, { label: AppText; icon: IconName }> = {
  [garage]: { label: 'garage:title', icon: 'garage' },
  [savedAddress]: { label: 'addressEdit:own', icon: 'home' },
  [position]: { label: { en: 'Current GPS location', bn: 'বর্তমান জিপিএস লোকেশন' }, icon: 'crosshairs-gps' },
  [typedAddress]: { label: { en: 'Other Location', bn: 'অন্য কোন ঠিকানা' }, icon: 'map-marker' },
};

const { carPaint, gasConversion, fitnessHelp, troubleshooting } = serviceIds;

/** Several garages name a price first. */
export const isQuoted = ({ service, providerList }: Pick<OrderScreenParams, 'service' | 'providerList'>) =>
  isQuotationService(service) || (!!traitsOf(service.Id).isPaidLater && (providerList?.length ?? 0) > 1);

/** Help finds whoever calls it, and the wizard of the papers asks where they are fetched. */
const findsItself = ({ Id }: ServiceRecord) => traitsOf(Id).isOnRoad || Id === fitnessHelp;

/** It is done at the customer's, whoever does it. */
export const isAtHomeOnly = ({ service, serviceLocation }: Pick<OrderScreenParams, 'service' | 'serviceLocation'>) =>
  !findsItself(service) && (!!service.IsOnlyHomeDelivery || serviceLocation === 'Home');

/** The staff of garages and stations order at once, and so does everybody where nothing about the delivery is open. */
export const asksForDelivery = ({ service, DeliveryDate }: OrderScreenParams, user: UserInfoRecord | null) =>
  !worksForGarage(user) &&
  !isFuelAttendant(user) &&
  !findsItself(service) &&
  (!DeliveryDate || service.Id === carPaint);

/** What the delivery page asks besides whom to call. */
export function deliveryQuestions(params: OrderScreenParams, type: DeliveryType) {
  const { service, providerList, garageInfo } = params;
  const { Id, isHomeDelivery, IsOnlyHomeDelivery } = service;
  const isAsked = !!providerList?.length;
  const isSettled =
    (isAsked && !isHomeDelivery) ||
    isQuotationService(service) ||
    Id === carPaint ||
    Id === troubleshooting ||
    (Id === gasConversion && type === garage);
  if (isSettled) return { places: [], garage: false, technician: false };

  const atHomeOnly = IsOnlyHomeDelivery || Id === gasConversion;
  const all = Object.values(deliveryTypes).filter((one) => one !== garage || !atHomeOnly);
  const offered = isAsked ? all.filter((one) => Id === gasConversion && one === savedAddress) : all;
  return {
    places: isHomeDelivery && (isAsked || IsOnlyHomeDelivery || !garageInfo) ? offered : [],
    garage: !isAsked && (!isHomeDelivery || type === garage),
    technician: !isAsked,
  };
}

/** Where the service is delivered unless the customer says otherwise; `last` is where he wanted the one before. */
export function startingDelivery(params: OrderScreenParams, isAsked: boolean, last?: DeliveryType): DeliveryType {
  const { serviceLocation, additionalServiceInformation: answers = {}, garageInfo } = params;
  if (isAtHomeOnly(params)) return savedAddress;
  if (serviceLocation || !isAsked) return garage;
  const answer = answers['LPG Conversion_Service Location'];
  if (answer === 'Home Service') return savedAddress;
  if (answer === 'Garage' || garageInfo || !last) return garage;
  return deliveryQuestions(params, last).places.includes(last) ? last : garage;
}
