import { biddingTypes as types } from '#/records/messageTypes';
import { nationalPhone } from '#/records/phone';
import { isSupplier } from '#/records/roles';
import type { Caller } from '../../answers';
import { notify } from '../../notify';
import type { World } from '../../world';
import type { ListBid, PartBid, PartsList } from '../../worlds/bidding';
import { codeOf, dealsIn, isOpenToAll } from './suppliers';

interface News {
  title: { en: string; bn: string };
  text: string;
  type: number;
  /** The part, bid or list. */
  id: number;
}

const send = (phone: string, { title, text, type, id }: News, world: World) =>
  notify(
    phone,
    {
      title,
      text: { en: text, bn: text },
      about: { TypeId: type, ActionId: id },
      data: { typeid: String(type), actionid: String(id) },
    },
    world,
  );

const nameOf = ({ BatchName, Id }: PartsList) => BatchName || `#${Id}`;

/** Each part is told to those who deal in it, but for the buyer's own people, who can't bid. */
export function tellSuppliers(list: PartsList, caller: Caller) {
  const { world } = caller;
  const own = codeOf(caller);
  const others = Object.entries(world.users).flatMap(([other, user]) => {
    const code = isSupplier(user) && codeOf({ user, world });
    return code && code !== own ? [[other, code] as const] : [];
  });
  for (const asked of list.parts)
    for (const [supplier, code] of others)
      if (isOpenToAll(code, world) || dealsIn(asked, code, world))
        send(
          supplier,
          {
            title: { en: 'A part is wanted', bn: 'পার্টস দরকার' },
            text: `${asked.part.Name}, ${nameOf(list)}`,
            type: types.part,
            id: asked.part.Id,
          },
          world,
        );
}

export function tellBuyer(list: PartsList, made: PartBid | ListBid, { world }: Caller) {
  const title = { en: 'You have a new bid', bn: 'নতুন বিড এসেছে' };
  const text = `${made.bid.PartsSupplierName}, ${nameOf(list)}`;
  const isOnList = 'prices' in made;
  send(
    list.buyer,
    { title, text, type: isOnList ? types.listBid : types.bid, id: isOnList ? list.Id : made.bid.Id },
    world,
  );
}

/** Everybody of the bidder hears what the buyer has decided. */
export function tellBidder(made: PartBid | ListBid, list: PartsList, { world }: Caller) {
  const title = made.bid.Accepted
    ? { en: 'Your bid was accepted', bn: 'আপনার বিড গ্রহণ করা হয়েছে' }
    : { en: 'Your bid was cancelled', bn: 'আপনার বিড বাতিল করা হয়েছে' };
  const about =
    'prices' in made ? { type: types.listDecision, id: list.Id } : { type: types.part, id: made.bid.RequisitionId };
  Object.values(world.users)
    .filter((user) => codeOf({ user, world }) === made.bidder)
    .forEach(({ Phone }) => send(nationalPhone(Phone), { title, text: nameOf(list), ...about }, world));
}
