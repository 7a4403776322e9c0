/*
 * Maps the garage screens to their loaders, titles and parameters.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { aName, anId, takes } from '#/navigation/outside';
import type { GaragesParams } from '#/navigation/params/garages';

/**
 * Each import runs inside its own function, so a screen's module isn't loaded with this table. The
 * keys are the names passed to navigate, so renaming one means changing its callers too.
 */
export const garagesRoutes: Routes<GaragesParams> = {
  garageProile: {
    screen: lazy(() => import('./GarageProfile')),
    title: 'garageProfile:title',
    params: { id: null },
    outside: takes({ id: anId, title: aName }),
  },
  garageList: {
    screen: lazy(() => import('./GarageList')),
    title: { en: 'Digital Garage', bn: 'ডিজিটাল গ্যারেজ' },
    outside: true,
  },
  reviewList: {
    screen: lazy(() => import('./ReviewList')),
    title: { en: 'Garage Reviews', bn: 'গ্যারেজ রিভিউ' },
  },
};
