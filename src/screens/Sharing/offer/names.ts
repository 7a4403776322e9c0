import type { TextPair } from '#/i18n/texts';
import { resourceIds, type OfferedKind } from '#/records/resources';

/** What each way to earn money with what one has is called. */
export const offerNames: Record<OfferedKind, TextPair> = {
  [resourceIds.DRIVER]: { en: 'Driver Share', bn: 'ড্রাইভার শেয়ার' },
  [resourceIds.VEHICLE]: { en: 'Vehicle Share', bn: 'গাড়ি শেয়ার' },
  [resourceIds.PARKING]: { en: 'Parking Space Share', bn: 'পার্কিং স্পেস শেয়ার' },
  [resourceIds.BODY_SHARE]: { en: 'Body Share (Advertising)', bn: 'বডি শেয়ার (এডভার্টাইজিং)' },
};
