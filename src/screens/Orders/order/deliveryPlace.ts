import type { AppText } from '#/i18n/texts';
import { deliveryTypes, type DeliveryType, type OrderProcessHistory } from '#/records/orders';

const kinds: Record<DeliveryType, AppText> = {
  [deliveryTypes.garage]: 'garage:title',
  [deliveryTypes.savedAddress]: 'ui:home',
  [deliveryTypes.position]: { en: 'GPS Location', bn: 'জিপিএস লোকেশন' },
  [deliveryTypes.typedAddress]: { en: 'Other Address', bn: 'অন্য কোন ঠিকানা' },
};

/** Where the service is given: its address or garage, what is said without either, and a point if there is one. */
export function placeOf(order: OrderProcessHistory) {
  const type = order.deliveryAddressType;
  const atGarage = type === deliveryTypes.garage;
  const [latitude, longitude] = atGarage
    ? [order.garageLattitude, order.garageLongitude]
    : [order.lattitude, order.longitude];
  const named = atGarage ? order.serviceProviderName : type !== deliveryTypes.position && order.orderDeliveryAddress;
  return {
    address: order.addedByGarageAddress || named || null,
    kind: kinds[type] ?? kinds[deliveryTypes.typedAddress],
    point: latitude && longitude ? { latitude, longitude } : null,
  };
}
