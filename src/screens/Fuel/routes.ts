/*
 * Declares the fuel pages: one for customers, one for drivers and three for fuel attendants. Each
 * screen is given as a function that imports it, so that this table doesn't load the screens'
 * modules by itself.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import { takesService } from '#/navigation/outside';
import type { FuelParams } from '#/navigation/params/fuel';
import { isCustomer, isDriver, isFuelAttendant } from '#/records/roles';
import { serviceIds } from '#/records/services';

/**
 * VerifiedFuel starts with the refuelling service as its id, while VerifiedFuelDriver starts with
 * 0 for both id and order.
 */
export const fuelRoutes: Routes<FuelParams> = {
  VerifiedFuel: {
    screen: lazy(() => import('./VerifiedFuel')),
    for: isCustomer,
    shown: 'animated',
    params: { id: serviceIds.refuel, vehicle: null },
    outside: takesService,
  },
  VerifiedFuelDriver: {
    screen: lazy(() => import('./VerifiedFuelDriver')),
    for: isDriver,
    shown: 'animated',
    params: { id: 0, vehicle: null, orderid: 0 },
  },
  VezizIdidScanner: { for: isFuelAttendant, screen: lazy(() => import('./VezizIdidScanner')), header: false },
  RefuelForm: {
    for: isFuelAttendant,
    screen: lazy(() => import('./RefuelForm')),
    title: 'fuel_assistant:title',
    params: { id: null },
  },
  VezizIdidSalesReport: {
    for: isFuelAttendant,
    screen: lazy(() => import('./VezizIdidSalesReport')),
    title: 'vezizIdid:yourSales',
  },
};
