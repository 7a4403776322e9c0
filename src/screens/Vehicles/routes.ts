/*
 * Ties the names of the vehicle routes to their screens, titles and parameters. Screens come in by
 * dynamic imports, so this table can be read without loading them. `navigate` and `useParams` use
 * the same names as the keys here, as `MyVehicles` does with its own route and with
 * `VehicleForms`, so a key has to be renamed in those calls too.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { aFlag, anId, aVehicle, byId, takes } from '#/navigation/outside';
import type { VehiclesParams } from '#/navigation/params/vehicles';
import { isStaff } from '#/records/roles';

/**
 * Where an entry has `visit`, it names the same parameter as the last argument of `takes`, so
 * renaming one means changing `params`, `outside` and `visit` together. `MyVehicles` also reads
 * `fromHome` and `undetectedItem`, which its `outside` doesn't list.
 */
export const vehiclesRoutes: Routes<VehiclesParams> = {
  Update_VehicleInfo: {
    screen: lazy(() => import('./list/MyVehicles'), { active: 'vehicles' }),
    title: 'vehicle:nav_title',
    back: false,
    params: { vehicle: null },
    outside: takes({ vehicle: aVehicle, wizard: aFlag }),
  },
  VehicleForms: { screen: lazy(() => import('./form/VehicleForms')), shown: 'stillModal' },
  searchVehicle: {
    for: isStaff,
    screen: lazy(() => import('./find/SearchVehicle')),
    title: { en: 'Search Vehicle', bn: 'Search Vehicle' },
    outside: true,
  },
  maintenanceHistory: {
    screen: lazy(() => import('./history/MaintenanceHistory')),
    title: 'vehicle:main_history',
    params: { vehicle: {}, details: false, customerPhone: null },
    visit: 'vehicle',
    outside: takes({ vehicle: byId, details: aFlag, fromSP: aFlag }, 'vehicle'),
  },
  refuelingHistory: {
    screen: lazy(() => import('./history/RefuelingHistory')),
    title: 'vehicle:ref_history',
    params: { vehicle: {} },
    outside: takes({ vehicle: byId }, 'vehicle'),
  },
  HealthProfile: {
    screen: lazy(() => import('./health/HealthProfiles')),
    title: 'health_profile:title',
    shown: 'animated',
    params: { id: null, serviceId: null },
    visit: 'id',
    outside: takes({ id: anId, serviceId: anId }, 'id'),
  },
  HealthProfileDetails: {
    screen: lazy(() => import('./health/HealthProfileDetails')),
    title: 'health_profile:title',
    shown: 'animated',
    params: { id: null, vehicle: null },
  },
  HealthProfileCreate: {
    screen: lazy(() => import('./health/HealthProfileEditor')),
    title: 'health_profile:title',
    shown: 'animated',
    params: { id: null, vehicle: null, serviceId: null },
  },
  HealthCheckReport: {
    screen: lazy(() => import('./health/HealthCheckReport')),
    title: 'vehicle:health_check_report',
    shown: 'animated',
  },
};
