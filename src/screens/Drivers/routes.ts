/*
 * Maps the names of the driver screens to what the navigation needs to open them: a component, a
 * title and, where needed, defaults and the way the screen is shown. The screens are imported
 * through lazy, so listing one here doesn't load its code at once. Entries with outside describe
 * how they can be reached from outside the app; where takes is used, each named parameter goes
 * through a converter such as anId or aText before the screen gets it.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { anId, aText, takes } from '#/navigation/outside';
import type { DriversParams } from '#/navigation/params/drivers';
import { serviceIds } from '#/records/services';

/**
 * The type ties the keys to DriversParams, so a new screen needs its parameters declared there as
 * well. A key is also the name that navigate is called with, as in navigate('DriverAdd').
 */
export const driversRoutes: Routes<DriversParams> = {
  DriverAdd: {
    screen: lazy(() => import('./form/DriverAdd')),
    // One form serves two purposes: with a driver in the params the title speaks of updating,
    // without one of adding.
    title: ({ driver }) => (driver ? 'driver:title_update' : 'driver:title_add'),
  },
  Drivers: {
    screen: lazy(() => import('./list/Drivers'), { active: 'drivers' }),
    title: 'driver:title',
    back: false,
    outside: true,
  },
  AssignDriver: { screen: lazy(() => import('./cars/AssignDriver')), title: 'vehicle:assign_driver' },
  AssignDriverToVehicle: { screen: lazy(() => import('./cars/AssignDriverToVehicle')), title: 'vehicle:details' },
  AssignVehicleToDriver: { screen: lazy(() => import('./cars/AssignVehicleToDriver')), title: 'driver:assign_vehicle' },
  driverLocation: {
    screen: lazy(() => import('./DriverLocation')),
    // The same map follows a technician when userType is 'sp'; any other value, or none, gets the
    // driver's title.
    title: ({ userType }) => (userType === 'sp' ? 'driver:technician_location' : 'driver:location'),
    shown: 'modal',
  },
  DrivingLicenseVerifyPrompt: {
    screen: lazy(() => import('./form/DrivingLicenseVerifyPrompt')),
    header: false,
    shown: 'prompt',
  },
  DriverSubscription: {
    screen: lazy(() => import('./hire/DriverSubscription')),
    title: 'driver:subscription',
    outside: true,
  },
  DutyHour: { screen: lazy(() => import('./hire/DutyHour')), title: 'driver:dutyHour' },
  Pilotra: {
    screen: lazy(() => import('./monitoring/Pilotra')),
    title: 'steadix:title',
    params: { id: null, steadixCustomerFee: null, steadixRequestId: null, isRenewing: false },
    // Who names the service means no driver.
    outside: takes({ id: (given) => (anId(given) === serviceIds.steadix ? undefined : anId(given)) }),
  },
  trips: { screen: lazy(() => import('./trips/Trips')), title: 'driver:view_trips' },
  tripOption: {
    screen: lazy(() => import('./trips/TripOption')),
    title: 'steadix:invite',
    shown: 'slide',
  },
  tripEvidence: {
    screen: lazy(() => import('./trips/TripEvidence')),
    title: { en: 'Evidence', bn: 'এভিডেন্স' },
    shown: 'slide',
    visit: 'tripId',
    outside: takes({ tripId: anId, evidenceId: anId, driverPhone: aText }, 'tripId'),
  },
  TripDetails: { screen: lazy(() => import('./trips/TripDetails')), title: 'trip_details:title' },
  TripMap: {
    screen: lazy(() => import('./trips/TripMap')),
    title: { en: 'Trip map', bn: 'ট্রিপ ম্যাপ' },
    shown: 'modal',
  },
};
