/*
 * Spreads the tables of the separate areas into one flat object, then derives from it the valid
 * call names and, for a given name, the types sent and replied. Names therefore share one space:
 * if two tables used the same one, the later spread would win without a compile error.
 */
import { accounts } from './accounts';
import { addresses } from './addresses';
import { assistant } from './assistant';
import { bidding } from './bidding';
import { care } from './care';
import { drivers } from './drivers';
import type { Endpoint, FlatEndpoint } from './endpoint';
import { files } from './files';
import { fuel } from './fuel';
import { garages } from './garages';
import { health } from './health';
import { home } from './home';
import { jobCards } from './jobCards';
import { monitoring } from './monitoring';
import { orders } from './orders';
import { parts } from './parts';
import { payments } from './payments';
import { services } from './services';
import { sharing } from './sharing';
import { specials } from './specials';
import { staff } from './staff';
import { stock } from './stock';
import { subscriptions } from './subscriptions';
import { vehicles } from './vehicles';
import { washes } from './washes';

export type { Endpoint, FlatEndpoint };

/** Every call of the back end. The app sends by this table and the local back end answers by it, so neither can drift. */
export const ApiEndpoints = {
  ...accounts,
  ...addresses,
  ...assistant,
  ...bidding,
  ...care,
  ...drivers,
  ...files,
  ...fuel,
  ...garages,
  ...health,
  ...home,
  ...jobCards,
  ...monitoring,
  ...orders,
  ...parts,
  ...payments,
  ...services,
  ...sharing,
  ...specials,
  ...staff,
  ...stock,
  ...subscriptions,
  ...vehicles,
  ...washes,
};

export type EndpointName = keyof typeof ApiEndpoints;
/**
 * Tries the two kinds of entry in turn and yields `never` for one that fits neither. IS_MAP_SHOWN,
 * declared as an `Endpoint`, gives its `OfDriver` first and `{ isMapShow?: boolean }` second. Pass
 * one name at a time: the condition tests an indexed type, so a union of names is not split up.
 */
type Call<Name extends EndpointName> =
  (typeof ApiEndpoints)[Name] extends Endpoint<infer Sent, infer Data>
    ? [Sent, Data]
    : (typeof ApiEndpoints)[Name] extends FlatEndpoint<infer Sent, infer Reply>
      ? [Sent, Reply]
      : never;
export type Sent<Name extends EndpointName> = Call<Name>[0];
export type Replied<Name extends EndpointName> = Call<Name>[1];
