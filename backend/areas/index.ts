/*
 * Merges the handlers of all areas into one object, keyed by the name of the request, so that a
 * request can be looked up without knowing which area answers it. An area that is imported but not
 * spread below answers nothing.
 */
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

/**
 * If two areas used the same name, the later spread would silently replace the earlier one, so
 * names must be unique across areas. satisfies checks the whole against Answers and still keeps
 * the exact type of each handler.
 */
export const answers = {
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
} satisfies Answers;
