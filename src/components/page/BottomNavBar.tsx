/*
 * Draws five tabs and the card of a waiting job, and works out which tabs carry a mark. The
 * session decides what the second tab is, and the loaded vehicles and notifications decide the
 * badges. Tabs that need an account pass their action to `withAccount`, which runs it at once for
 * a signed-in user and otherwise leaves a question that `GuestGate` shows. `Tab` turns a badge
 * into a dot or a number, and into words for a screen reader.
 */
import { StyleSheet, View } from 'react-native';
import { useDrivers } from '#/api/drivers';
import { useNotifications } from '#/api/notifications';
import { renew } from '#/api/queries';
import { useVehiclesAtHome } from '#/api/vehicles';
import { COLOR_BORDER, COLOR_PRIMARY, COLOR_RED, COLOR_TEXT_BLACK, COLOR_WHITE } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { dial } from '#/device/dialler';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isCustomer } from '#/records/roles';
import { hotline } from '#/settings';
import { getSession, useUserIs } from '#/state/session';
import { withAccount } from './GuestGate';
import { WaitingJobCard } from './WaitingJobCard';

/**
 * Without `active` no tab is highlighted, and notifications are still asked for afresh.
 */
export interface BottomNavBarProps {
  /** The page that the bar stands on, when it is one of the bar's own. */
  active?: 'home' | 'vehicles' | 'drivers' | 'orders' | 'notifications';
}

/** The way between the main pages, at the foot of each of them. */
export function BottomNavBar({ active }: BottomNavBarProps) {
  const { t } = useTexts();
  // A customer gets the drivers tab in second place, everybody else a call to the hotline.
  const forCustomer = useUserIs(isCustomer);
  const onHome = active === 'home';
  const { vehicles } = useVehiclesAtHome({ fresh: onHome });
  // Only customers have the drivers tab, so for others the list is never asked for afresh, not
  // even on the home page.
  const { drivers } = useDrivers({ fresh: onHome && forCustomer });
  // Their own page reads them itself.
  const notifications = useNotifications({ fresh: active !== 'notifications' });

  // Guests can press this tab too, as it doesn't go through `withAccount`; hence the check before
  // notifications are renewed. The renewal isn't awaited, so the page changes without waiting for
  // it.
  const openHome = () => {
    navigate('Home_Screen');
    if (getSession().isLoggedin) void renew('notification');
  };
  // Only a list known to be empty leads straight to `DriverAdd`. While `drivers` is still
  // undefined the comparison is false, and the press opens `Drivers`.
  const openDrivers = () => (drivers?.length === 0 ? navigate('DriverAdd', { driver: null }) : navigate('Drivers'));

  return (
    <View role="tablist" style={styles.bar}>
      <WaitingJobCard onHome={onHome} />
      <Tab icon="home-outline" label={t('ui:home')} active={onHome} onPress={openHome} />
      {forCustomer ? (
        <Tab icon="steering" label={t('driver:title')} active={active === 'drivers'} onPress={openDrivers} />
      ) : (
        <Tab icon="phone" label={t('alert:call')} onPress={() => withAccount(() => dial(hotline))} />
      )}
      <Tab
        icon="car-multiple"
        label={t('vehicle:nav_title')}
        active={active === 'vehicles'}
        badge={onHome && vehicles?.length === 0}
        onPress={() => withAccount(() => navigate('Update_VehicleInfo'))}
      />
      <Tab
        icon="format-list-bulleted"
        label={t('orders:title')}
        active={active === 'orders'}
        badge={!!notifications.jobCard}
        onPress={() => withAccount(() => navigate('MyOrders_Screen'))}
      />
      <Tab
        icon="bell-outline"
        label={t('home:old_notifications')}
        active={active === 'notifications'}
        badge={active !== 'notifications' && notifications.unseen}
        onPress={() => withAccount(() => navigate('notifications'))}
      />
    </View>
  );
}

/**
 * The call tab passes no `active`, so it is never shown as selected: it leads to no page.
 */
interface TabProps {
  icon: IconName;
  label: string;
  active?: boolean;
  /** A number to show, or just a dot. */
  badge?: number | boolean;
  onPress: () => void;
}

function Tab({ icon, label, active = false, badge, onPress }: TabProps) {
  const { t } = useTexts();
  // The type decides the shape: 3 gives a number, true a plain dot. 0 counts as a number too, but
  // label and mark both test `badge` for truth, so 0 shows nothing, just like false or undefined.
  const count = typeof badge === 'number';
  // Stands after the label for a screen reader, which can't see the mark: a badge of 3 adds ", 3
  // new", a dot adds ", to do". It is worked out without a badge as well, but then left unused.
  const note = count
    ? t({ en: `${badge} new`, bn: `${BengaliDigits(badge)}টি নতুন` })
    : t({ en: 'to do', bn: 'কাজ বাকি' });
  return (
    <Touchable
      role="tab"
      aria-selected={active}
      aria-label={badge ? `${label}, ${note}` : label}
      onPress={onPress}
      style={styles.tab}
    >
      <Icon name={icon} color={active ? COLOR_PRIMARY : COLOR_TEXT_BLACK} />
      {!!badge && (
        <View style={count ? styles.count : styles.dot}>
          {count && <Text style={[sharedStyles.smallBoldText, styles.number]}>{badge}</Text>}
        </View>
      )}
    </Touchable>
  );
}

/**
 * The automatic top margin pushes the bar to the foot of a column. Dot and count are placed
 * absolutely within the tab, 54 wide, so they lie over the icon without moving it. The count has a
 * minimum width equal to its minimum height, 18, so one digit sits in a circle and longer numbers
 * widen it; if a tab shrinks, the count keeps its distance from the left edge and the dot from the
 * right.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 'auto',
    paddingHorizontal: 2 * CONTENT_SPACING,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BORDER,
    backgroundColor: COLOR_WHITE,
  },
  tab: { width: 54, flexShrink: 1, height: 54, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 14,
    right: 13,
    width: 9,
    height: 9,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_RED,
  },
  count: {
    position: 'absolute',
    top: 7,
    left: 28,
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 4,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_RED,
  },
  number: { color: COLOR_WHITE, fontSize: 11, lineHeight: 16 },
});
