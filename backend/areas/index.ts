import type { EndpointName } from '#/api/endpoints';
import type { Answers } from '../answers';
import { accounts } from './accounts';
import { addresses } from './addresses';
import { bidding } from './bidding';
import { care } from './care';
import { drivers } from './drivers';
import { files } from './files';
import { fuel } from './fuel';
import { fuelStation } from './fuel/station';
import { garageReports } from './staff/reports';
import { garages } from './garages';
import { gate } from './staff/gate';
import { health } from './health';
import { home } from './home';
import { jobCards } from './jobCards';
import { monitoring } from './monitoring';
import { orders } from './orders';
import { parts } from './parts';
import { payments } from './payments';
import { profiles } from './accounts/profiles';
import { recharges } from './payments/recharges';
import { services } from './services';
import { sharing } from './sharing';
import { specials } from './specials';
import { staff } from './staff';
import { stock } from './stock';
import { subscriptions } from './subscriptions';
import { suppliers } from './bidding/suppliers';
import { technicians } from './accounts/technicians';
import { vehicles } from './vehicles';
import { wallet } from './payments/wallet';
import { washes } from './washes';

export const answers: Answers = {
  ...accounts,
  ...addresses,
  ...bidding,
  ...care,
  ...drivers,
  ...files,
  ...fuel,
  ...fuelStation,
  ...garageReports,
  ...garages,
  ...gate,
  ...health,
  ...home,
  ...jobCards,
  ...monitoring,
  ...orders,
  ...parts,
  ...payments,
  ...profiles,
  ...recharges,
  ...services,
  ...sharing,
  ...specials,
  ...staff,
  ...stock,
  ...subscriptions,
  ...suppliers,
  ...technicians,
  ...vehicles,
  ...wallet,
  ...washes,
};

/** What is told to everybody. Any other call needs the token of a user. */
export const forGuests: EndpointName[] = [
  'SEND_VERIFICATION_CODE',
  'COMPLETE_SIGN_IN',
  'GET_APP_INFO',
  'GET_OFFERS',
  'GET_WIZARD_SERVICES',
  'HOME_GET_SERVICES',
  'GARAGE_PROFILE_OTHER_SERVICES',
  'GET_ULTIMATE_CHILD_SERVICES',
  'GET_SERVICE_DETAILS',
  'GET_LOCK_DOWN_CARE_PACKAGE_SERVICE_LIST',
  'GET_NEARBY_GARAGES',
  'GET_GARAGE_PROFILE',
  'GET_GARAGE_REVIEWS',
];
