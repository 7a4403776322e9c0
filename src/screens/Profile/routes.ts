/*
 * Lists the profile screens with their titles and display options, each behind a dynamic import so
 * that its module is asked for through lazy and not together with this table.
 */
import { lazy } from '#/components/page/lazy';
import type { Routes } from '#/components/page/route';
import type { ProfileParams } from '#/navigation/params/profile';

/**
 * The keys are the names that navigation uses: menu.ts leads to addressEdit, LocationShare and
 * myTechnician, so a renamed key has to change there as well.
 */
export const profileRoutes: Routes<ProfileParams> = {
  UpdateNameEmail: { screen: lazy(() => import('./UpdateNameEmail')), header: false },
  UserProfile_Screen: {
    screen: lazy(() => import('./UserProfile'), {}),
    title: 'profile:settings',
    shown: 'slide',
    outside: true,
  },
  EditProfile_Screen: {
    screen: lazy(() => import('./EditProfile')),
    title: 'edit_profile:title',
    outside: true,
  },
  LocationShare: { screen: lazy(() => import('./LocationShare')), title: 'profile:location', outside: true },
  myTechnician: {
    screen: lazy(() => import('./MyTechnician')),
    title: { en: 'My garage/Technician', bn: 'আমার গ্যারেজ/টেকনিশিয়ান' },
    outside: true,
  },
  addressEdit: {
    screen: lazy(() => import('./AddressEdit')),
    title: 'addressEdit:title',
    params: { fromProfile: false },
    outside: true,
  },
  addressForm: { screen: lazy(() => import('./AddressForm')), header: false },
};
