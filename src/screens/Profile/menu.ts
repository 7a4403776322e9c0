/*
 * Builds the profile menu as plain data. The role checks are worked out once, then a single list
 * names every possible row in screen order, each behind its condition, and the rows that don't
 * apply are dropped at the end. Nothing is navigated, dialled or opened here: the screen that
 * shows the entries acts on their fields.
 */
import type { IconName } from '#/components/basics/Icon';
import type { AppText } from '#/i18n/texts';
import type { Destination } from '#/navigation';
import type { AppInfoRecord, UserInfoRecord } from '#/records/accounts';
import { resourceIds } from '#/records/resources';
import { isContactCentre, isCustomer, isDriver, isSupplier, mayManageGarage, worksForGarage } from '#/records/roles';
import { hotline } from '#/settings';

export interface MenuEntry {
  /**
   * Either a translation key such as 'profile:owner' or a pair of English and Bengali texts.
   */
  text: AppText;
  icon: IconName;
  /** A name that belongs to the text. */
  name?: string | null;
  /** Where a press leads: to a screen, into the dialler, or to a page on the web. */
  to?: Destination;
  phone?: string;
  /**
   * The profile screen opens it only if it starts with http: or https:.
   */
  link?: string;
  /** What the menu itself does, or shows at the end of the row. */
  has?: 'language' | 'technician' | 'calendar' | 'signOut';
}

/**
 * Kept apart because it is used twice: as the label of a row, and in the current language as the
 * serviceName that goes to the Vehicles screen.
 */
const subscription = { en: 'Subscription', bn: 'সাবস্ক্রিপশন' };

/** The menu of whoever is signed in; it follows the role as the back end names it. */
export function menuOf(user: UserInfoRecord | null, appInfo: AppInfoRecord | null, isBn: boolean): MenuEntry[] {
  const forCustomer = isCustomer(user);
  const forDriver = isDriver(user);
  const forTechnician = worksForGarage(user);
  const forSupplier = isSupplier(user);
  const forManager = mayManageGarage(user);
  // Whoever is signed in but is no customer, driver or supplier, which takes in technicians and
  // fuel attendants. Customers have a calendar row of their own instead; a guest gets neither.
  const forOthers = !!user && !forCustomer && !forDriver && !forSupplier;
  // Holds the phone number itself, not a yes or no. Without a driver, app info or a number it is
  // false, null, undefined or an empty string, and the owner's row falls away.
  const ownerPhone = forDriver && appInfo && user?.CarOwnerPhoneForDriver;

  // The order here is the order on the screen, so a new row goes where it should appear. A
  // condition that fails leaves its own falsy value in the list, which is why the type allows more
  // than entries. Rows without a condition, such as address, language, support and sign-out, are
  // there for guests too. The location row also goes to anyone whose record has a car owner's
  // phone, whatever his role.
  const entries: (MenuEntry | false | undefined | null | '')[] = [
    ownerPhone && { text: 'profile:owner', icon: 'phone', name: user?.CarOwnerNameForDriver, phone: ownerPhone },
    { text: 'edit_profile:address', icon: 'map-marker-outline', to: { name: 'addressEdit' } },
    forDriver && {
      text: { en: 'Duty schedule', bn: 'ডিউটি স্কেজুল' },
      icon: 'calendar-clock',
      to: { name: 'resourceShare', params: { resourceType: resourceIds.DRIVER } },
    },
    forSupplier && {
      text: 'menu:team',
      icon: 'account-group-outline',
      to: { name: 'TeamList' },
    },
    forSupplier && {
      text: 'menu:parts',
      icon: 'cogs',
      to: { name: 'PartsManagement' },
    },
    forTechnician && {
      text: 'menu:check_in',
      icon: 'clock-check-outline',
      to: { name: 'CheckInOut' },
    },
    forTechnician && {
      text: 'garageProfile:title',
      icon: 'garage',
      to: { name: 'garageProile', params: { title: user?.Workshop } },
    },
    forTechnician && {
      text: 'menu:served',
      icon: 'car-wrench',
      to: { name: 'SpServicedVehicle' },
    },
    forManager && {
      text: 'menu:technicians',
      icon: 'account-group-outline',
      to: { name: 'TechnicianList' },
    },
    forManager && {
      text: 'menu:performance',
      icon: 'chart-line',
      to: { name: 'Performance' },
    },
    forManager && {
      text: 'menu:service_price',
      icon: 'tag-outline',
      to: { name: 'SPPriceUpdate' },
    },
    forTechnician && { text: 'garageProfile:car_wash', icon: 'car-wash', to: { name: 'WashListSP' } },
    forOthers && {
      text: subscription,
      icon: 'calendar-month-outline',
      to: { name: 'Vehicles', params: { serviceName: isBn ? subscription.bn : subscription.en } },
    },
    forCustomer && {
      text: 's_calendar:title',
      icon: 'calendar-month-outline',
      to: { name: 'Vehicles' },
      has: 'calendar',
    },
    (forDriver || forTechnician || !!user?.CarOwnerPhoneForDriver) && {
      text: 'profile:location',
      icon: 'crosshairs-gps',
      to: { name: 'LocationShare' },
    },
    user && { text: 'payment_selector:cb', icon: 'wallet-outline', to: { name: 'Wallet' } },
    { text: 'profile:translate', icon: 'translate', has: 'language' },
    forTechnician && { text: 'garage:parts_title', icon: 'cog-outline', to: { name: 'productSearch' } },
    isContactCentre(user) && {
      text: 'jobCard:title',
      icon: 'clipboard-text-outline',
      to: { name: 'jobCardListForAdmin' },
    },
    forCustomer && {
      text: 'edit_profile:my_techn',
      icon: 'account-wrench',
      to: { name: 'myTechnician' },
      has: 'technician',
    },
    forCustomer && { text: 'edit_profile:my_driver', icon: 'steering', to: { name: 'Drivers' } },
    { text: 'profile:cs', icon: 'headset', phone: hotline },
    forTechnician &&
      !!user?.TutorialLink && { text: 'other:tutorial', icon: 'play-circle-outline', link: user.TutorialLink },
    { text: 'profile:sign_out', icon: 'logout', has: 'signOut' },
  ];
  // The test must stay a plain check for truth: from it TypeScript infers that only entries are
  // left, as the return type demands.
  return entries.filter((entry) => !!entry);
}
