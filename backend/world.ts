import { accountsWorld, type AccountsWorld } from './worlds/accounts';
import { biddingWorld, type BiddingWorld } from './worlds/bidding';
import { driversWorld, type DriversWorld } from './worlds/drivers';
import { filesWorld, type FilesWorld } from './worlds/files';
import { garagesWorld, type GaragesWorld } from './worlds/garages';
import { messagesWorld, type MessagesWorld } from './worlds/messages';
import { monitoringWorld, type MonitoringWorld } from './worlds/monitoring';
import { ordersWorld, type OrdersWorld } from './worlds/orders';
import { paymentsWorld, type PaymentsWorld } from './worlds/payments';
import { sharingWorld, type SharingWorld } from './worlds/sharing';
import { stockWorld, type StockWorld } from './worlds/stock';
import { vehiclesWorld, type VehiclesWorld } from './worlds/vehicles';
import { washesWorld, type WashesWorld } from './worlds/washes';

/** Everything the local back end remembers, as plain data: it is written to a file and read back at the next start. */
export interface World
  extends
    AccountsWorld,
    BiddingWorld,
    DriversWorld,
    FilesWorld,
    GaragesWorld,
    MessagesWorld,
    MonitoringWorld,
    OrdersWorld,
    PaymentsWorld,
    SharingWorld,
    StockWorld,
    VehiclesWorld,
    WashesWorld {
  /** The highest id of a new record. The sample data has those below, and the app the smallest, for kinds of things. */
  lastId: number;
}

/** What an earlier version may have kept, in the words of this one. */
export function restored(kept: Partial<World>): World {
  const world = { ...newWorld(), ...kept };
  for (const match of world.matches) if (!['asked', 'accepted'].includes(match.state)) match.state = 'over';
  for (const order of world.orders) if ('answersAs' in order) order.isAsked = true;
  return world;
}

/** A new world holds the sample data that the app is tried with. */
export const newWorld = (): World => ({
  ...accountsWorld(),
  ...biddingWorld(),
  ...driversWorld(),
  ...filesWorld(),
  ...garagesWorld(),
  ...messagesWorld(),
  ...monitoringWorld(),
  ...ordersWorld(),
  ...paymentsWorld(),
  ...sharingWorld(),
  ...stockWorld(),
  ...vehiclesWorld(),
  ...washesWorld(),
  lastId: 10_000,
});
