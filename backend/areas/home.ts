import type { Answers } from '../answers';
import { sampleOffers } from '../sample/offers';

const PAGE = 20;

export const home = {
  GET_NOTIFICATIONS({ pageno }, { world, phone, origin }) {
    const own = world.notifications[phone] ?? [];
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
