import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { anId, takes } from '#/navigation/outside';
import type { DriversParams } from '#/navigation/params/drivers';
import { serviceIds } from '#/records/services';

export const driversRoutes: Routes<DriversParams> = {
  DriverAdd: { screen: lazy(() => import('./form/DriverAdd')) },
  Drivers: { screen: lazy(() => import('./list/Drivers')), title: 'driver:title', back: false, outside: true },
  AssignDriver: { screen: lazy(() => import('./cars/AssignDriver')), title: 'vehicle:assign_driver' },
  AssignDriverToVehicle: { screen: lazy(() => import('./cars/AssignDriverToVehicle')), title: 'vehicle:details' },
  AssignVehicleToDriver: { screen: lazy(() => import('./cars/AssignVehicleToDriver')), title: 'driver:assign_vehicle' },
  driverLocation: { screen: lazy(() => import('./DriverLocation')), title: 'driver:location', shown: 'modal' },
  DrivingLicenseVerifyPrompt: {
    screen: lazy(() => import('./form/DrivingLicenseVerifyPrompt')),
    header: false,
    shown: 'prompt',
  },
  DriverSubscription: {
    screen: lazy(() => import('./hire/DriverSubscription')),
    title: { en: 'Driver subscription', bn: 'ড্রাইভার সাবস্ক্রিপশন' },
  },
  DutyHour: { screen: lazy(() => import('./hire/DutyHour')), title: { en: 'Duty Hour', bn: 'ডিউটি আওয়ার' } },
  Pilotra: {
    screen: lazy(() => import('./monitoring/Pilotra')),
    title: { en: 'Pilotra', bn: 'পাইলোট্রা' },
    params: { id: null, steadixCustomerFee: null, steadixRequestId: null, isRenewing: false },
    // Who names the service means no driver.
    outside: takes({ id: (given) => (anId(given) === serviceIds.steadix ? undefined : anId(given)) }),
  },
  trips: { title: 'driver:view_trips' },
  tripOption: { title: { en: 'Invite Now', bn: 'ইনভাইট করুন' }, shown: 'slide' },
  tripEvidence: {
    title: { en: 'Evidence', bn: 'এভিডেন্স' },
    shown: 'slide',
    params: { phone: null, expireDate: null },
    outside: true,
  },
  TripDetails: { title: 'trip_details:title', params: { trip: null } },
};
