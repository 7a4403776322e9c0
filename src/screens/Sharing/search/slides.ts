/*
 * Holds the introductions that are shown before a search starts, as plain data in English and
 * Bengali. The search pages pass one of these arrays on, and SearchWizard gives it to IntroSlides.
 * In each slide desc and lines are arrays per language, and the picture's address is made by
 * storeImage.
 */
import { storeImage } from '#/components/basics/images';
import type { IntroSlide } from '#/components/page/IntroSlides';

/**
 * Shared by a slide for drivers and the one for vehicles, so an edit shows up in both.
 */
const atAnyTime: IntroSlide['lines'] = {
  en: ['Now or later', 'One time, or regular', 'Certain days of week, for certain time'],
  bn: ['এখনই, কিংবা পরে', 'শুধুমাত্র একবার, কিংবা নিয়মিত', 'সপ্তাহের শুধু নির্দিস্ট দিনে, নির্দিস্ট সময়ের জন্য'],
};

/**
 * ParkingSpaceSearch uses these as well, so new wording here is also seen before a search for
 * parking. Spaces in a picture's path are written as %20.
 */
export const driverSlides: IntroSlide[] = [
  {
    desc: { en: ['Verified drivers'], bn: ['ভেরিফাইড ড্রাইভার'] },
    lines: {
      en: ['National ID verified', 'Driving License verified'],
      bn: ['ন্যাশনাল আইডি ভেরিফাইড', 'ড্রাইভিং লাইসেন্স ভেরিফাইড'],
    },
    imgURI: storeImage('images/ResourceSharing/App%20Illustration%208.png'),
  },
  {
    desc: { en: ['Hire on-demand'], bn: ['আপনার যখনই প্রয়োজন'] },
    lines: atAnyTime,
    imgURI: storeImage('images/ResourceSharing/icon-3.png'),
  },
  {
    desc: { en: ['Live tracking'], bn: ['লাইভ ট্র্যাকিং'] },
    lines: {
      en: ["You can track vehicle's position using your Torvana app, if driver has Torvana app"],
      bn: ['ড্রাইভার এর কাছে তোরভানা অ্যাপ থাকলেই আপনার অ্যাপ এ ট্র্যাকিং করতে পারবেন গাড়ির পজিশন'],
    },
    imgURI: storeImage('images/ResourceSharing/Tracking.png'),
  },
];

/**
 * The desc is one sentence broken over two entries, in both languages.
 */
export const vehicleSlides: IntroSlide[] = [
  {
    desc: {
      en: ['Hire an hourly vehicle,', 'As per your need'],
      bn: ['ঘন্টা হিসেবে গাড়ি খুঁজে নিন,', 'আপনার প্রয়োজন অনুযায়ী'],
    },
    lines: atAnyTime,
    imgURI: storeImage('images/ResourceSharing/intro.png'),
  },
];

export const technicianSlides: IntroSlide[] = [
  {
    desc: { en: ['Skilled, verified technician'], bn: ['দক্ষ, বাছাই করা টেকনিশিয়ান'] },
    lines: {
      en: ['Find whenever you need', 'Pay on hourly basis', 'Pay for parts (if needed) separately'],
      bn: [
        'যখনই প্রয়োজন, খুঁজে নিন তখনই',
        'পেমেন্ট করুন ঘণ্টা হিসেবে (কাজ হবার পর)',
        'পার্টস এর প্রয়োজন হলে সেটির জন্য আলাদা পেমেন্ট করুন',
      ],
    },
    imgURI: storeImage('images/other/troubleshoot.png'),
  },
];
