/*
 * Lists the notifications of whoever asks, marks them as read and lists the offers. Notifications
 * are kept per phone in the world, and the handlers touch only the caller's own. Whether one
 * counts as read is worked out by isSettled on copies at each request, so a job card can drop out
 * of the count without anything being stored.
 */
import type { NotificationRecord } from '#/records/home';
import { awaits } from '#/records/jobCardRights';
import { notificationTypes } from '#/records/messageTypes';
import type { Answers, Caller } from '../answers';
import { profileOf } from '../belongs';
import { sampleOffers } from '../sample/offers';
import { shown } from './orders/cards';

const PAGE = 20;

export const home = {
  GET_NOTIFICATIONS({ pageno }, caller) {
    const { world, phone, origin } = caller;
    const own = (world.notifications[phone] ?? []).map((one) => ({ ...one, ReadByUser: isSettled(one, caller) }));
    // Pages count from 1: with 21 notifications page 2 holds one, and TotalPage is 2. The count of
    // new ones covers all pages.
    return {
      Notifications: own
        .slice((pageno - 1) * PAGE, pageno * PAGE)
        .map((one) => ({ ...one, ImageIcon: `${origin}/store/images/${one.ImageIcon}` })),
      TotalPage: Math.ceil(own.length / PAGE),
      NewNotificationCount: own.filter(({ ReadByUser }) => !ReadByUser).length,
    };
  },

  UPDATE_NOTIFICATIONS(_sent, { world, phone }) {
    world.notifications[phone]?.forEach((notification) => (notification.ReadByUser = true));
    return {};
  },

  UPDATE_NOTIFICATION_BY_ID({ notificationId }, { world, phone }) {
    const notification = world.notifications[phone]?.find(({ Id }) => Id === notificationId);
    if (notification) notification.ReadByUser = true;
    return {};
  },

  GET_OFFERS: (_sent, { origin }) => ({
    Offers: sampleOffers.map((offer) => ({ ...offer, ImageUrl: `${origin}/store/images/${offer.ImageUrl}` })),
  }),
} satisfies Answers;

/** Read, or about a job card that waits for the reader no more: a colleague has answered, or its order has ended. */
function isSettled({ ReadByUser, TypeId, JobCardId }: NotificationRecord, caller: Caller) {
  if (ReadByUser || TypeId !== notificationTypes.jobCard) return ReadByUser;
  const card = caller.world.jobCards.find(({ Id }) => Id === JobCardId);
  // If the card can't be found, the notification stays unread.
  return !!card && !awaits(shown(card, caller.world), profileOf(caller));
}
