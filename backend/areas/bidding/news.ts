/*
 * Tells suppliers, buyers and bidders by notification what has happened to a list. The exported
 * functions choose who hears of it and where the message leads, and all of them go through send.
 * They read lists and bids but don't change them, so the caller has to store a change first:
 * tellBidder takes its title from Accepted as it stands by then.
 */
import { notificationTypes as types } from '#/records/messageTypes';
import { nationalPhone } from '#/records/phone';
import { isSupplier } from '#/records/roles';
import type { Caller } from '../../answers';
import { notify, type News } from '../../notify';
import type { World } from '../../world';
import type { ListBid, PartBid, PartsList } from '../../worlds/bidding';
import { codeOf, dealsIn, isOpenToAll } from './suppliers';

/**
 * The text is made of names, which are the same in both languages; only titles are translated.
 */
const send = (phone: string, { text, ...news }: Omit<News, 'text'> & { text: string }, world: World) =>
  notify(phone, { ...news, text: { en: text, bn: text } }, world);

/** The part, bid or list, by its type and number. */
const about = (type: number, id: number): Pick<News, 'about' | 'data'> => ({
  about: { TypeId: type, ActionId: id },
  data: { typeid: String(type), actionid: String(id) },
});

/**
 * A list without a name goes by its number, such as #12.
 */
const nameOf = ({ BatchName, Id }: PartsList) => BatchName || `#${Id}`;

/** Each part is told to those who deal in it, but for the buyer's own people, who can't bid. */
export function tellSuppliers(list: PartsList, caller: Caller) {
  const { world } = caller;
  const own = codeOf(caller);
  // Worked out once for all parts. Users who are no suppliers drop out, and so does everybody with
  // the caller's own code.
  const others = Object.entries(world.users).flatMap(([other, user]) => {
    const code = isSupplier(user) && codeOf({ user, world });
    return code && code !== own ? [[other, code] as const] : [];
  });
  // There is a message for each part, so somebody who deals in two of them gets two.
  for (const asked of list.parts)
    for (const [supplier, code] of others)
      if (isOpenToAll(code, world) || dealsIn(asked, code, world))
        send(
          supplier,
          {
            title: { en: 'A part is wanted', bn: 'পার্টস দরকার' },
            text: `${asked.part.Name}, ${nameOf(list)}`,
            ...about(types.part, asked.part.Id),
          },
          world,
        );
}

export function tellBuyer(list: PartsList, made: PartBid | ListBid, { world }: Caller) {
  const title = { en: 'You have a new bid', bn: 'নতুন বিড এসেছে' };
  const text = `${made.bid.PartsSupplierName}, ${nameOf(list)}`;
  // Only a bid on a whole list has prices. It leads the buyer to his list, a bid on a part to the
  // bid itself.
  const bid = 'prices' in made ? about(types.listBid, list.Id) : about(types.bid, made.bid.Id);
  send(list.buyer, { title, text, ...bid }, world);
}

/** Everybody of the bidder hears what the buyer has decided, and is led to where he doesn't see what others ask. */
export function tellBidder(made: PartBid | ListBid, list: PartsList, { world }: Caller) {
  const title = made.bid.Accepted
    ? { en: 'Your bid was accepted', bn: 'আপনার বিড গ্রহণ করা হয়েছে' }
    : { en: 'Your bid was cancelled', bn: 'আপনার বিড বাতিল করা হয়েছে' };
  const decided: Omit<News, 'title' | 'text'> =
    'prices' in made
      ? { about: { TypeId: types.named }, opens: { name: 'reqPartsList', params: { Id: list.Id } } }
      : about(types.part, made.bid.RequisitionId);
  Object.values(world.users)
    .filter((user) => codeOf({ user, world }) === made.bidder)
    .forEach(({ Phone }) => send(nationalPhone(Phone), { title, text: nameOf(list), ...decided }, world));
}
