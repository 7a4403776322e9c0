import type { TextPair } from '#/i18n/texts';
import { nationalPhone } from '#/records/phone';
import { notify } from '../../notify';
import type { World } from '../../world';
import type { Order } from '../../worlds/orders';
import { known } from '../services';
import { staffOf } from '../staff';

/** The type of a notification that opens an order. */
const ORDER = 4;

export function tell(phone: string, { RequestId, ServiceId }: Order, text: TextPair, world: World) {
  const { ServiceName, EnglishName } = known(ServiceId);
  const title = { en: `${EnglishName} #${RequestId}`, bn: `${ServiceName} #${RequestId}` };
  const about = { TypeId: ORDER, RequestId, ServiceId };
  notify(phone, { title, text, about, data: { orderid: String(RequestId) } }, world);
}

export const tellGarage = (order: Order, text: TextPair, world: World) =>
  staffOf(order.garage, world).forEach(({ Phone }) => tell(nationalPhone(Phone), order, text, world));
