/*
 * Serves the home page with notifications, offers and wizard services. Notifications come by page,
 * and each answer also carries the page total and the count of new ones.
 */
import type { HomePageTopService, NotificationRecord, OfferRecord } from '#/records/home';
import { at } from './endpoint';

/**
 * Offers show 'price', so saving a service price marks them too; notifications are also marked by
 * a change of 'order'.
 */
export const home = {
  GET_NOTIFICATIONS: at<
    { pageno: number },
    { Notifications?: NotificationRecord[] | null; TotalPage: number; NewNotificationCount: number }
  >('/api/v2/MyNotifications', { shows: 'notification' }),
  UPDATE_NOTIFICATIONS: at<object>('/api/v2/UpdateNotification', { changes: null }),
  UPDATE_NOTIFICATION_BY_ID: at<{ notificationId: number }>('/api/V2/UpdateSingleNotification', {
    changes: 'notification',
  }),
  GET_OFFERS: at<object, { Offers?: OfferRecord[] | null }>('/api/Offer/GetOffers', { shows: 'price' }),
  GET_WIZARD_SERVICES: at<object, { HomePageTopServices?: HomePageTopService[] | null }>(
    '/api/Service/GetWizardServices',
    { shows: null },
    'language',
  ),
};
