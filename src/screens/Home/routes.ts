import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { HomeParams } from '#/navigation/params/home';
import HomeScreen from './HomeScreen';

export const homeRoutes: Routes<HomeParams> = {
  Home_Screen: {
    screen: HomeScreen,
    title: 'ui:home',
    header: false,
  },
  healthCheckupPrompt: {
    screen: lazy(() => import('./HealthCheckupPrompt')),
    header: false,
    shown: 'prompt',
  },
  OfferModal: { header: false, shown: 'darkPrompt' },
  search: { shown: 'modal', params: { id: null, vehicle: null } },
  notifications: { title: 'home:old_notifications', back: false },
  NotActive: { header: false, shown: 'animated' },
};
