/*
 * Gathers pictures from two sources: `require` bundles a file with the app, while `storeImage`
 * only builds an address that is loaded when shown. The values therefore differ in form. A bundled
 * picture goes to an `Image` as it is, the entries of `payment_selector_screen` are already
 * wrapped in `{ uri }`, and plain strings, such as `ic_bike`, still need that wrapping. The tables
 * are built once, as the module loads, so `storeUrl` has to be set by then. Paths inside `require`
 * stay written out in full, because the bundler resolves them at build time.
 */
import { storeUrl } from '#/settings';

/** A picture of the public image store. */
export const storeImage = (path: string) => `${storeUrl}/${path}`;

/** Pictures that several screens share, by screen group. */
export const imageRegistry = {
  home_screen: {
    card_list: { ic_vehicle: require('../../../assets/images/home_screen/card_list/ic_vehicle.png') },
    assistant: require('../../../assets/images/home_screen/assistant.png'),
    vehicles: require('../../../assets/images/home_screen/vehicles.png'),
    drivers: require('../../../assets/images/home_screen/drivers.png'),
    entry_exit: require('../../../assets/images/home_screen/entry_exit.png'),
    spare_parts: require('../../../assets/images/home_screen/spare_parts.png'),
    subscription: require('../../../assets/images/home_screen/subscription.png'),
    verified_fuel: require('../../../assets/images/home_screen/verified_fuel.png'),
    insurance: require('../../../assets/images/home_screen/insurance.png'),
  },
  garage: {
    digital_garages: require('../../../assets/images/garage/digital_garages.png'),
    /** By tier. */
    1: require('../../../assets/images/garage/normal.png'),
    2: require('../../../assets/images/garage/standard.png'),
    3: require('../../../assets/images/garage/premium.png'),
  },
  navbar: {
    top_navbar: {
      torvana_mark: require('../../../assets/images/navbar/top_navbar/torvana_mark.png'),
      torvana_logo: require('../../../assets/images/navbar/top_navbar/torvana_logo.png'),
      ic_noti: require('../../../assets/images/navbar/top_navbar/ic_noti.png'),
      ic_plus: require('../../../assets/images/navbar/top_navbar/ic_plus.png'),
      ic_new: require('../../../assets/images/navbar/top_navbar/ic_new.png'),
    },
  },
  splash_screen: {
    ic_phone: require('../../../assets/images/splash_screen/ic_phone.png'),
    middleSection: require('../../../assets/images/splash_screen/MiddleSection.jpg'),
    close: require('../../../assets/images/splash_screen/close.png'),
  },
  profile_screen: {
    ic_vehicle: require('../../../assets/images/profile_screen/ic_vehicles.png'),
    ic_vehicles: storeImage('images/icons/carshare.png'),
    ic_bike: storeImage('images/icons/bike.png'),
    ic_jeep: storeImage('images/icons/jeep.png'),
    ic_micro: storeImage('images/icons/minibus.png'),
    ic_other: storeImage('images/icons/truck.png'),
  },
  order_screen: {
    done: require('../../../assets/images/order_screen/done.png'),
    close: require('../../../assets/images/order_screen/circle_close.png'),
  },
  payment_selector_screen: {
    creditCard: require('../../../assets/images/payment_Selector/creditcard.png'),
    bkash: { uri: storeImage('images/payment_Selector/bkash.png') },
    creditBalance: { uri: storeImage('images/other/creditpoint.png') },
    cash: { uri: storeImage('images/icons/money.png') },
    bank: { uri: storeImage('images/icons/cheque.png') },
  },
};

/**
 * Only the kind varies: 'threat' gives `images/other/evidence_threat.png` below `storeUrl`. The
 * path starts without a slash, as `storeImage` puts one in.
 */
const evidence = (kind: string) => storeImage(`images/other/evidence_${kind}.png`);

/**
 * Every picture here is a plain string, so an `Image` needs it as `{ uri }`. Kinds 3 and 4 share
 * the video picture. The wider type of the evidence icons lets any number be looked up and makes
 * callers reckon with `undefined`, which is what a kind such as 5 yields.
 */
export const imgList = {
  /** The app of the monitored drivers. */
  STEADIX_ICON_BIG: storeImage('images/other/steadix_icon.png'),
  PILOTRA_LOGO_SMALL: storeImage('images/other/pilotra_logo.png'),
  /** By kind of evidence. */
  EVIDENCE_LIST_ICON: {
    1: evidence('accident'),
    2: evidence('threat'),
    3: evidence('video'),
    4: evidence('video'),
  } as Record<number, string | undefined>,
  CAR_WASH_IMAGE: storeImage('images/other/carwashcreative.png'),
};
