import type { NotificationRecord } from '#/records/home';
import { HOUR } from './days';

export function sampleNotifications(): Record<string, NotificationRecord[]> {
  return {
    '01711000001': [
      {
        ...newNotification(3102, 3),
        TypeId: 3,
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
        TypeId: 6,
        Title: 'তোরভানায় স্বাগতম',
        Description: 'আপনার প্রোফাইল দেখে নিন।',
        ReadByUser: true,
      },
    ],
    '01711000003': [
      {
        ...newNotification(3110, 1),
        TypeId: 2,
        Title: 'প্রোফাইল আপডেট করুন',
        Description: 'আপনার দক্ষতার তথ্য যোগ করলে কাস্টমার আপনাকে সহজে খুঁজে পাবেন।',
      },
    ],
  };
}

export const newNotification = (Id: number, hoursAgo: number): NotificationRecord => ({
  Id,
  TypeId: 1,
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
