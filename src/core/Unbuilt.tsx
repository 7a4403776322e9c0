/*
 * Draws a placeholder page for whichever route it is mounted on. The name of the current route
 * decides both the title, looked up in `routes`, and whether the bottom bar is drawn and with
 * which tab active.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { COLOR_GRAY_400 } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { useTexts } from '#/i18n/texts';
import type { RouteName } from '#/navigation/routeParams';
import { routes } from './routes';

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
  // The cast is not checked at run time: under a name that `routes` doesn't list, the
  // destructuring below would throw.
  const name = useRoute().name as RouteName;
  // A route without a title shows its bare name, so the page can still be told apart.
  const { title } = routes[name];
  return (
    <View style={sharedStyles.flex}>
      <View style={[sharedStyles.flex, sharedStyles.centered, { gap: CONTENT_SPACING }]}>
        <Icon name="hammer-wrench" size={48} color={COLOR_GRAY_400} />
        <Text style={sharedStyles.largeBoldText}>{title ? t(title) : name}</Text>
        <Text style={sharedStyles.subText}>{t({ en: 'Coming soon', bn: 'শীঘ্রই আসছে' })}</Text>
      </View>
      {tabs[name] && <BottomNavBar active={tabs[name]} />}
    </View>
  );
}
