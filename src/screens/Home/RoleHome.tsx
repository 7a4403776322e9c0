/*
 * Builds the home from the user's roles: tiles for his work, a slider for drivers and fuel
 * stations, and the service groups for everyone. Two effects run beside it, one sending driver
 * data once per mount, the other asking a garage to fill in its page. That question waits until
 * this screen has the focus and is put at most once per mount.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useVehiclesAtHome } from '#/api/vehicles';
import { imageRegistry, storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { UserInfoRecord } from '#/records/accounts';
import { isDriver, isFuelAttendant, mayManageGarage, worksForGarage } from '#/records/roles';
import { getSession, useAuth, useUserIs } from '#/state/session';
import { HighlightSlider } from './HighlightSlider';
import { HomeHeader } from './HomeHeader';
import { HomePage } from './HomePage';
import { HomeTile } from './HomeTile';
import { SearchButton } from './SearchButton';
import { Section } from './Section';
import { sendDriverData } from './sendDriverData';
import ServiceGroups from './ServiceGroups';

/** The garage's own page was never filled in, and he may do it. */
const lacksProfile = (user: UserInfoRecord | null) =>
  mayManageGarage(user) && user?.ServiceProviderAdditionalInformation?.AdvancedProfileUpdated === null;

/** The home of drivers, garages and fuel stations: what they work with, and the services. */
export default function RoleHome() {
  const { t } = useTexts();
  const { userInfo } = useAuth();
  // The names follow the order of the predicates in the array, so both must be changed together.
  // The roles are tested separately, and more than one may hold.
  const [drives, refuels, repairs] = [isDriver, isFuelAttendant, worksForGarage].map((is) => is(userInfo));
  const isAtHome = useIsFocused();
  // A ref, because remembering the question must not render the page again.
  const isAsked = useRef(false);
  useEffect(() => void sendDriverData(), []);
  // The home may begin under the page that a message has opened.
  useEffect(() => {
    // The session is read here instead of userInfo, so that only a change of focus starts this
    // effect. lacksProfile wants exactly null: a user without the garage's record gives undefined
    // and is not asked.
    if (!isAtHome || isAsked.current || !lacksProfile(getSession().userInfo)) return;
    // When the app starts, the navigator is ready only after its first screen.
    const opening = setTimeout(() => {
      // Marked only when the timer fires. If the focus goes before that, the cleanup cancels the
      // timer and the next visit asks after all.
      isAsked.current = true;
      navigate('garageProfilePrompt');
    });
    return () => clearTimeout(opening);
  }, [isAtHome]);
  // With both roles refuels wins the choice of sales report. A mere fuel attendant gets that
  // report, the entry tile and the slider; a driver gets vehicles and drivers in place of the
  // entry tile.
  return (
    <>
      <HomeHeader />
      <HomePage>
        <View style={{ gap: CONTENT_SPACING, padding: CONTENT_SPACING, paddingBottom: 0 }}>
          {(repairs || refuels) && (
            <Line>
              <HomeTile
                picture="chart-line"
                label={t('vezizIdid:salseReport')}
                text={t('vezizIdid:salseDes')}
                onPress={() => navigate(refuels ? 'VezizIdidSalesReport' : 'SPSalesReport')}
              />
            </Line>
          )}
          {repairs && (
            <Line>
              <VehicleTile />
              <HomeTile
                picture={{ uri: storeImage('images/home_screen/parts.png') }}
                label={t('garage:parts_search_title')}
                onPress={() => navigate('productSearch')}
              />
            </Line>
          )}
          {drives ? (
            <Line>
              <VehicleTile />
              <HomeTile
                picture={imageRegistry.home_screen.drivers}
                label={t('driver:title')}
                onPress={() => navigate('DriverAdd', { driver: userInfo })}
              />
            </Line>
          ) : (
            <Line>
              <HomeTile
                picture={imageRegistry.home_screen.entry_exit}
                label={t('menu:entryExit')}
                strong
                onPress={() => navigate('VehicleEntryExit')}
              />
            </Line>
          )}
        </View>
        {(drives || refuels) && <HighlightSlider />}
        <Section title={t('garageProfile:service_list')} right={<SearchButton />}>
          <View style={sharedStyles.paddingHorizontal}>
            <ServiceGroups />
          </View>
        </Section>
      </HomePage>
      <BottomNavBar active="home" />
    </>
  );
}

const Line = ({ children }: PropsWithChildren) => (
  <View style={{ flexDirection: 'row', gap: CONTENT_SPACING }}>{children}</View>
);

/**
 * The vehicles are read in here, so a home without this tile does not ask for them.
 */
function VehicleTile() {
  const { t } = useTexts();
  // A driver sees the chevron even without vehicles, others then see a plus; the press leads to
  // the same page either way.
  const drives = useUserIs(isDriver);
  const { vehicles, isLoading } = useVehiclesAtHome();
  return (
    <HomeTile
      picture={imageRegistry.home_screen.vehicles}
      label={t('vehicle:nav_title')}
      icon={vehicles?.length || drives ? 'chevron-right' : 'plus'}
      disabled={isLoading}
      onPress={() => navigate('Update_VehicleInfo')}
    />
  );
}
