/*
 * Checks which address text and which point on the map an order leads to, for each kind of
 * delivery address. The cases share one set of coordinates, so each only names what makes it
 * different.
 */
import { describe, expect, test } from 'vitest';
import type { OrderProcessHistory } from '#/records/orders';
import { placeOf } from './deliveryPlace';

describe('a service is given', () => {
  // The garage's point and the order's own differ, so a mix-up between them would show.
  const points = { lattitude: 23.7, longitude: 90.3, garageLattitude: 23.8, garageLongitude: 90.4 };
  const home = { latitude: 23.7, longitude: 90.3 };
  // Type 1 takes the garage's name and point, types 2 and 3 the order's point. In the last case a
  // latitude of 0 gives no point at all.
  test.each<[Partial<OrderProcessHistory>, unknown, unknown]>([
    [{ deliveryAddressType: 1, serviceProviderName: 'Dhaka Auto' }, 'Dhaka Auto', { latitude: 23.8, longitude: 90.4 }],
    [{ deliveryAddressType: 2, orderDeliveryAddress: 'Road 7' }, 'Road 7', home],
    [{ deliveryAddressType: 2 }, 'ui:home', home],
    [{ deliveryAddressType: 3, orderDeliveryAddress: 'Road 7' }, { en: 'GPS Location' }, home],
    [{ deliveryAddressType: 3, addedByGarageAddress: 'Tejgaon' }, 'Tejgaon', home],
    [{ deliveryAddressType: 4, lattitude: 0 }, { en: 'Other Address' }, null],
  ])('at %j', (order, text, point) => {
    const { address, kind, ...place } = placeOf({ ...points, ...order } as OrderProcessHistory);
    // Where there is no address, the kind is compared in its place. A partial match is enough, so
    // a pair may be checked by its English text alone.
    expect({ ...place, text: address ?? kind }).toMatchObject({ text, point });
  });
});
