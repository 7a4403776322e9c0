import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { GaragesParams } from '#/navigation/params/garages';

export const garagesRoutes: Routes<GaragesParams> = {
  garageProile: {
    screen: lazy(() => import('./GarageProfile')),
    title: 'garageProfile:title',
    params: { id: null },
  },
  garageList: {
    screen: lazy(() => import('./GarageList')),
    title: { en: 'Digital Garage', bn: 'ডিজিটাল গ্যারেজ' },
  },
  reviewList: {
    screen: lazy(() => import('./ReviewList')),
    title: { en: 'Garage Reviews', bn: 'গ্যারেজ রিভিউ' },
  },
};
