import type { IconName } from '#/components/basics/Icon';
import type { AppText } from '#/i18n/texts';
import type { Destination } from '#/navigation';
import type { AppInfoRecord, UserInfoRecord } from '#/records/accounts';
import { resourceIds } from '#/records/resources';
import { hotline } from '#/settings';

export interface MenuEntry {
  text: AppText;
  icon: IconName;
  /** A name that belongs to the text. */
  name?: string | null;
  /** Where a press leads: to a screen, into the dialler, or to a page on the web. */
  to?: Destination;
  phone?: string;
  link?: string;
  /** What the menu itself does, or shows at the end of the row. */
  has?: 'language' | 'technician' | 'calendar' | 'signOut';
}

const subscription = { en: 'Subscription', bn: 'সাবস্ক্রিপশন' };

/** The menu of whoever is signed in; it follows the role as the back end names it. */
export function menuOf(user: UserInfoRecord | null, appInfo: AppInfoRecord | null, isBn: boolean): MenuEntry[] {
  const isCustomer = user?.Role === 'customer';
  const isDriver = user?.Role === 'driver';
  const isGarage = user?.Role === 'sp';
  const isSupplier = user?.Role === 'ps';
  const isOther = !!user && !isCustomer && !isDriver && !isSupplier;
  const isManager = isGarage && user.ServiceProviderAdditionalInformation?.CanManageGarage;
  const ownerPhone = isDriver && appInfo && user.CarOwnerPhoneForDriver;

  const entries: (MenuEntry | false | undefined | null | '')[] = [
    ownerPhone && { text: 'profile:owner', icon: 'phone', name: user?.CarOwnerNameForDriver, phone: ownerPhone },
    { text: 'edit_profile:address', icon: 'map-marker-outline', to: { name: 'addressEdit' } },
    isDriver && {
      text: { en: 'Duty schedule', bn: 'ডিউটি স্কেজুল' },
      icon: 'calendar-clock',
      to: { name: 'resourceShare', params: { resourceType: resourceIds.DRIVER } },
    },
    isSupplier && {
      text: 'menu:team',
      icon: 'account-group-outline',
      to: { name: 'TeamList' },
    },
    isSupplier && {
      text: 'menu:parts',
      icon: 'cogs',
      to: { name: 'PartsManagement' },
    },
    isGarage && {
      text: 'menu:check_in',
      icon: 'clock-check-outline',
      to: { name: 'CheckInOut' },
    },
    isGarage && {
      text: 'garageProfile:title',
      icon: 'garage',
      to: { name: 'garageProile', params: { title: user.Workshop } },
    },
    isGarage && {
      text: 'menu:served',
      icon: 'car-wrench',
      to: { name: 'SpServicedVehicle' },
    },
    isManager && {
      text: 'menu:technicians',
      icon: 'account-group-outline',
      to: { name: 'TechnicianList' },
    },
    isManager && {
      text: 'menu:performance',
      icon: 'chart-line',
      to: { name: 'Performance' },
    },
    isManager && {
      text: 'menu:service_price',
      icon: 'tag-outline',
      to: { name: 'SPPriceUpdate' },
    },
    isGarage && { text: 'garageProfile:car_wash', icon: 'car-wash', to: { name: 'WashListSP' } },
    isOther && {
      text: subscription,
      icon: 'calendar-month-outline',
      to: { name: 'Vehicles', params: { serviceName: isBn ? subscription.bn : subscription.en } },
    },
    isCustomer && {
      text: 's_calendar:title',
      icon: 'calendar-month-outline',
      to: { name: 'Vehicles' },
      has: 'calendar',
    },
    (isDriver || isGarage) && { text: 'profile:location', icon: 'crosshairs-gps', to: { name: 'LocationShare' } },
    (isDriver || isCustomer) && { text: 'payment_selector:cb', icon: 'wallet-outline', to: { name: 'Wallet' } },
    { text: 'profile:translate', icon: 'translate', has: 'language' },
    isGarage && { text: 'garage:parts_title', icon: 'cog-outline', to: { name: 'productSearch' } },
    user?.isContactCenterAdmin && {
      text: 'jobCard:title',
      icon: 'clipboard-text-outline',
      to: { name: 'jobCardListForAdmin' },
    },
    isCustomer && {
      text: 'edit_profile:my_techn',
      icon: 'account-wrench',
      to: { name: 'myTechnician' },
      has: 'technician',
    },
    isCustomer && { text: 'edit_profile:my_driver', icon: 'steering', to: { name: 'Drivers' } },
    { text: 'profile:cs', icon: 'headset', phone: hotline },
    isGarage && !!user.TutorialLink && { text: 'other:tutorial', icon: 'play-circle-outline', link: user.TutorialLink },
    { text: 'profile:sign_out', icon: 'logout', has: 'signOut' },
  ];
  return entries.filter((entry) => !!entry);
}
