import { deliveryTypes, type OrderDraft } from './orders';

/** What every order says, where neither a vehicle nor a place nor a time belongs to it. */
export const bareOrder = {
  category: 1,
  vehicleid: 0,
  makemodel: '',
  note: '',
  coupon: '',
  requestedDateTime: null,
  deliveryLocationType: deliveryTypes.garage,
  provider: '',
  deliveryLocation: '',
  userAddressId: null,
  callOption: null,
  isCallToConfirm: false,
  customername: null,
  priceFromSP: null,
  isFreeOrder: false,
  spRank: null,
} satisfies Partial<OrderDraft>;
