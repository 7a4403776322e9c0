/*
 * Shows a "coming soon" notice under whichever route it is mounted, and adds the bottom bar where
 * that route has an entry in `tabs`.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { COLOR_GRAY_400 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import type { RouteName } from '#/navigation/params';
import { BottomNavBar } from './BottomNavBar';

/** The pages of the bottom bar carry it themselves: there is no other way off them. */
const tabs: { [Name in RouteName]?: ComponentProps<typeof BottomNavBar>['active'] } = {
  Home_Screen: 'home',
  Update_VehicleInfo: 'vehicles',
  Drivers: 'drivers',
  MyOrders_Screen: 'orders',
  notifications: 'notifications',
};

/** Stands in for a screen that isn't built yet. */
export function Unbuilt() {
  const { t } = useTexts();
  // The cast only satisfies the compiler: a route without an entry gives undefined here, and the
  // bar is then left out below. On `MyOrders_Screen` this is 'orders', so the bar is drawn with
  // that tab active. A page missing from `tabs` shows the notice alone.
  const active = tabs[useRoute().name as RouteName];
  return (
    <View style={sharedStyles.flex}>
      <View style={[sharedStyles.flex, sharedStyles.centered, { gap: CONTENT_SPACING }]}>
        <Icon name="hammer-wrench" size={48} color={COLOR_GRAY_400} />
        <Text style={sharedStyles.largeBoldText}>{t({ en: 'Coming soon', bn: 'শীঘ্রই আসছে' })}</Text>
      </View>
      {active && <BottomNavBar active={active} />}
    </View>
  );
}
