/*
 * Holds two fixed offers, one active and one not, with their texts in Bengali and English and the
 * screen that each one names.
 */
import type { OfferRecord } from '#/records/home';
import { storeUrl } from '#/settings';

/**
 * An offer cuts the price in one of two ways and leaves the other at 0: 10 percent with no fixed
 * price, or a fixed 499 with 0 percent. ScreenParameter is JSON in a string, so an offer without
 * parameters has '{}'.
 */
export const sampleOffers: OfferRecord[] = [
  {
    Id: 41,
    IsActive: true,
    HightlightServiceId: 82,
    OfferTitle: 'ইঞ্জিন সার্ভিসিং<br/>১০% ডিসকাউন্ট',
    OfferTitelEn: 'Engine servicing<br/>10% discount',
    OfferHeadingBn: 'বৃষ্টির আগেই',
    OfferHeadingEn: 'Before the rain',
    ButtonTitle: 'অর্ডার করুন',
    ButtonTitelEn: 'Order now',
    ImageUrl: `${storeUrl}/images/services/engine_change.png`,
    ScreenName: 'EngineService',
    ScreenParameter: JSON.stringify({ id: 82, serviceName: { bn: 'ইঞ্জিন সার্ভিসিং', en: 'Engine Servicing' } }),
    DiscountPercent: 10,
    DiscountedFixedPrice: 0,
  },
  {
    Id: 38,
    IsActive: false,
    HightlightServiceId: 2,
    OfferTitle: 'কার ওয়াশ<br/>মাত্র ৳ ৪৯৯',
    OfferTitelEn: 'Car wash<br/>only ৳ 499',
    OfferHeadingBn: 'ঈদ অফার',
    OfferHeadingEn: 'Eid offer',
    ButtonTitle: 'অর্ডার করুন',
    ButtonTitelEn: 'Order now',
    ImageUrl: `${storeUrl}/images/other/carwashcreative.png`,
    ScreenName: 'CarWash',
    ScreenParameter: '{}',
    DiscountPercent: 0,
    DiscountedFixedPrice: 499,
  },
];
