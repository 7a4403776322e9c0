import type { TextPair } from '#/i18n/texts';
import { deliveryTypes, type OrderProcessHistory } from '#/records/orders';

/** Where the service is given: in words, and as a point if there is one. */
export function placeOf(order: OrderProcessHistory) {
  const atGarage = order.deliveryAddressType === deliveryTypes.garage;
  const [latitude, longitude] = atGarage
    ? [order.garageLattitude, order.garageLongitude]
    : [order.lattitude, order.longitude];
  return {
    text: order.addedByGarageAddress || deliveryAddressLabel(order),
    point: latitude && longitude ? { latitude, longitude } : null,
  };
}

function deliveryAddressLabel(order: OrderProcessHistory): string | TextPair {
  switch (order.deliveryAddressType) {
    case deliveryTypes.garage:
      return order.serviceProviderName || { en: 'Garage', bn: 'গ্যারেজ' };
    case deliveryTypes.savedAddress:
      return order.orderDeliveryAddress || 'ui:home';
    case deliveryTypes.position:
      return { en: 'GPS Location', bn: 'জিপিএস লোকেশন' };
    default:
      return order.orderDeliveryAddress || { en: 'Other Address', bn: 'অন্য কোন ঠিকানা' };
  }
}
