import type { Routes } from '#/components/page/route';
import type { GaragesParams } from '#/navigation/params/garages';

export const garagesRoutes: Routes<GaragesParams> = {
  garageProile: { title: 'garageProfile:title', params: { id: null } },
  garageList: { title: { en: 'Digital Garage', bn: 'ডিজিটাল গ্যারেজ' } },
  reviewList: { title: { en: 'Garage Reviews', bn: 'গ্যারেজ রিভিউ' } },
};
