import type { Answers } from '../answers';
import { sampleOffers } from '../sample/offers';

const PAGE = 20;

export const home = {
  GET_NOTIFICATIONS({ pageno }, { world, phone }) {
    const own = world.notifications[phone] ?? [];
    return {
      Notifications: own.slice((pageno - 1) * PAGE, pageno * PAGE),
      TotalPage: Math.ceil(own.length / PAGE),
      NewNotificationCount: own.filter(({ ReadByUser }) => !ReadByUser).length,
    };
  },

  UPDATE_NOTIFICATIONS(_sent, { world, phone }) {
    world.notifications[phone]?.forEach((notification) => (notification.ReadByUser = true));
    return {};
  },

  GET_OFFERS: () => ({ Offers: sampleOffers }),
} satisfies Answers;
