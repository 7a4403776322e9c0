/*
 * Maps each screen name of this area to the way it opens: a component behind a deferred
 * `import()`, and where needed a title, a presentation and parameters. `Routes<ServicesParams>`
 * ties the table to the declared parameters, so a key or a parameter changes in both places or not
 * at all.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { serviceTitle } from '#/components/page/useTitle';
import { takesService } from '#/navigation/outside';
import type { ServicesParams } from '#/navigation/params/services';

/**
 * The list and the details both take `takesService` for `outside`, and both start with `id`,
 * `vehicle` and `jobCardId` as null.
 */
export const servicesRoutes: Routes<ServicesParams> = {
  ServiceListByParent_Screen: {
    screen: lazy(() => import('./ServiceListByParent'), {}),
    title: serviceTitle(),
    params: { id: null, vehicle: null, jobCardId: null },
    outside: takesService,
  },
  ServiceDetails_Screen: {
    screen: lazy(() => import('./ServiceDetails')),
    title: serviceTitle(),
    params: { id: null, jobCardId: null, vehicle: null, isFreeOrder: false, fromJobCard: false, commision: 0 },
    outside: takesService,
  },
  Order_A_Service_Screen_Old: { screen: lazy(() => import('./order/OrderForm')), title: 'order_service:title' },
  OrderSuccess_Screen: {
    screen: lazy(() => import('./OrderSuccess')),
    header: false,
    shown: 'modal',
  },
  MultipleGarageSelection: {
    screen: lazy(() => import('./MultipleGarageSelection')),
    title: 'vehicle:nav_title',
    shown: 'animated',
    params: { serviceName: '' },
  },
  serviceIntro: { screen: lazy(() => import('./ServiceIntro')), title: 'vehicle:nav_title', shown: 'animated' },
};
