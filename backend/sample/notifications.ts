/*
 * Builds the notifications of two customers, keyed by phone number, anew on each call so that
 * their ages count back from that moment. Each entry spreads newNotification first and then sets
 * the fields that differ; spread last, the defaults would overwrite them.
 */
import type { NotificationRecord } from '#/records/home';
import { notificationTypes } from '#/records/messageTypes';
import { HOUR } from './days';

export function sampleNotifications(): Record<string, NotificationRecord[]> {
  return {
    '01711000001': [
      {
        ...newNotification(3102, 3),
        TypeId: notificationTypes.service,
        ServiceId: 82,
        Title: 'ইঞ্জিন সার্ভিসিং এর সময় হয়েছে',
        Description: 'আপনার Toyota Allion এর ইঞ্জিন সার্ভিসিং আর ৯ দিন পর।',
      },
      {
        ...newNotification(3087, 26),
        Title: 'ফিটনেসের মেয়াদ শেষ হচ্ছে',
        Description: 'ঢাকা মেট্রো-গ-২৩-৪৫৬৭ এর ফিটনেস রিনিউ করুন।',
      },
      {
        ...newNotification(2951, 24 * 9),
        TypeId: notificationTypes.menu,
        Title: 'তোরভানায় স্বাগতম',
        Description: 'আপনার প্রোফাইল দেখে নিন।',
        ReadByUser: true,
      },
    ],
    '01711000003': [
      {
        ...newNotification(3110, 1),
        TypeId: notificationTypes.profile,
        Title: 'প্রোফাইল আপডেট করুন',
        Description: 'আপনার দক্ষতার তথ্য যোগ করলে কাস্টমার আপনাকে সহজে খুঁজে পাবেন।',
      },
    ],
  };
}

/**
 * The age is in hours: 24 * 9 gives nine days ago. An entry that overrides nothing is unread and
 * of the vehicles type. As a const it exists only once the module has loaded, so
 * sampleNotifications can't run earlier.
 */
export const newNotification = (Id: number, hoursAgo: number): NotificationRecord => ({
  Id,
  TypeId: notificationTypes.vehicles,
  ServiceId: null,
  RequestId: null,
  JobCardId: null,
  ActionId: null,
  ImageIcon: 'icons/servicepack.png',
  Title: '',
  Description: '',
  CreatedOn: new Date(Date.now() - hoursAgo * HOUR).toISOString(),
  ReadByUser: false,
});
