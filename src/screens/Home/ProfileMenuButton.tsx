/*
 * Draws the round menu button that leads to the profile, and marks it while the profile or the
 * subscriptions are incomplete. The user decides the colours, and together with the vehicles also
 * the mark.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { useVehicles } from '#/api/vehicles';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { RADIUS } from '#/components/basics/styles';
import { TodoDot, toComplete } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { hasAllSubscriptions, isProfileComplete } from '#/records/completeness';
import { isCustomer } from '#/records/roles';
import { useAuth } from '#/state/session';

/** The way to the profile menu, with a dot while there is something to complete in it. */
export function ProfileMenuButton() {
  const { t } = useTexts();
  const { userInfo } = useAuth();
  const { vehicles } = useVehicles({ fresh: false });
  const isOnCustomerHome = isCustomer(userInfo);
  // One failed check is enough: a complete profile still gets the dot when a subscription is
  // missing.
  const incomplete = !isProfileComplete(userInfo) || !hasAllSubscriptions(userInfo, vehicles);
  // The dot can only be seen, so the spoken label names the open task as well.
  const label = t({ en: 'Profile menu', bn: 'প্রোফাইল মেনু' });
  return (
    <Touchable
      aria-label={incomplete ? `${label}, ${t(toComplete)}` : label}
      onPress={() => navigate('UserProfile_Screen')}
      style={styles.area}
    >
      <View style={[styles.disc, { backgroundColor: isOnCustomerHome ? COLOR_WHITE : COLOR_PRIMARY }]}>
        <Icon name="menu" color={isOnCustomerHome ? COLOR_PRIMARY : COLOR_WHITE} />
      </View>
      {incomplete && <TodoDot style={styles.dot} />}
    </Touchable>
  );
}

/**
 * Only the disc differs by platform; the touch area stays 56. A disc of 40 leaves 8 on each side,
 * which is where the dot's offsets put it.
 */
const size = Platform.OS === 'ios' ? 35 : 40;

const styles = StyleSheet.create({
  area: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: 'rgba(0, 0, 0, 0.15)',
    borderRadius: RADIUS.round,
  },
  dot: { position: 'absolute', top: 8, right: 8 },
});
