/*
 * Describes the home area's screens as a table: how each is loaded, titled and shown, and which of
 * them take a route from outside. Only the home screen is imported outright; the others load
 * through lazy when needed.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { anId, aVehicle, takes } from '#/navigation/outside';
import type { HomeParams } from '#/navigation/params/home';
import { hasAccount } from '#/records/roles';
import HomeScreen from './HomeScreen';

/**
 * The keys are the names that navigate is called with, such as healthCheckupPrompt, so renaming
 * one breaks its callers. An id or vehicle for search from outside goes through anId or aVehicle.
 */
export const homeRoutes: Routes<HomeParams> = {
  Home_Screen: {
    screen: HomeScreen,
    title: 'ui:home',
    header: false,
    outside: true,
  },
  healthCheckupPrompt: {
    screen: lazy(() => import('./HealthCheckupPrompt')),
    header: false,
    shown: 'prompt',
  },
  garageProfilePrompt: {
    screen: lazy(() => import('./GarageProfilePrompt')),
    header: false,
    shown: 'prompt',
  },
  OfferModal: { screen: lazy(() => import('./OfferModal')), header: false, shown: 'darkPrompt', outside: true },
  nearbyGarages: { screen: lazy(() => import('./NearbyGarageList')), header: false, shown: 'prompt' },
  search: {
    screen: lazy(() => import('./ServiceSearch')),
    header: false,
    shown: 'modal',
    params: { id: null, vehicle: null },
    outside: takes({ id: anId, vehicle: aVehicle }),
  },
  notifications: {
    screen: lazy(() => import('./Notifications'), { active: 'notifications' }),
    for: hasAccount,
    title: 'home:old_notifications',
    back: false,
    outside: true,
  },
};
