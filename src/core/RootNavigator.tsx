import {
  NavigationContainer,
  useIsFocused,
  type LinkingOptions,
  type NavigationAction,
} from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Fragment, Suspense, useEffect, useLayoutEffect, useRef, useState, type PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useShallow } from 'zustand/react/shallow';
import { COLOR_HOME, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Later } from '#/components/basics/Later';
import { Loader } from '#/components/basics/Loader';
import { FontName } from '#/components/basics/styles';
import { GuestGate, withAccount } from '#/components/page/GuestGate';
import { HeaderBackButton, HeaderLogo } from '#/components/page/HeaderButtons';
import type { Route } from '#/components/page/route';
import { TapGuard } from '#/components/page/TapGuard';
import { useTurn } from '#/components/page/taps';
import { usePageFocus } from '#/components/page/usePageFocus';
import { useTexts } from '#/i18n/texts';
import { navigate, navigationRef, reset, visitId } from '#/navigation';
import type { RouteName, RouteParams } from '#/navigation/params';
import { effectiveRole } from '#/records/roles';
import { useIsCorrected, useServed } from '#/state/served';
import { getSession, inRole, SessionView, useAuth, type Session } from '#/state/session';
import { showToast } from '#/state/toast';
import { Crashed, CrashGuard } from './CrashGuard';
import { routeNames } from './routeNames';
import { routes } from './routes';

const Stack = createNativeStackNavigator<RouteParams>();

/** The browser's Back follows the stack. Its address shows only a route's name: parameters hold tokens and functions. */
const linking: LinkingOptions<RouteParams> = {
  prefixes: [],
  getPathFromState: (state) => `/${state.routes[state.index ?? state.routes.length - 1]?.name}`,
  getStateFromPath: () => undefined,
};

const presentations: Record<'still' | NonNullable<Route<unknown>['shown']>, NativeStackNavigationOptions> = {
  still: { animation: 'none' },
  animated: {},
  slide: { animation: 'slide_from_right' },
  // Pages without a gesture. Over an iPhone's own modals each further page would be a card that can be swiped away.
  modal: { animation: 'slide_from_bottom', gestureEnabled: false },
  stillModal: { animation: 'none', gestureEnabled: false },
  prompt: { presentation: 'transparentModal', animation: 'none', contentStyle: { backgroundColor: 'rgba(0,0,0,0.4)' } },
  darkPrompt: {
    presentation: 'transparentModal',
    animation: 'none',
    contentStyle: { backgroundColor: 'rgba(0,0,0,0.7)' },
  },
};

/** What stands at the left of a header. Each is always the same function: the navigator draws a page anew whose options change. */
const lefts = { logo: () => <HeaderLogo />, back: () => <HeaderBackButton />, none: () => null };
const homeHeader = { backgroundColor: COLOR_HOME };

/** A caller may hand over the title, such as the name of the garage that it opens. */
const titleFrom = (params: object | undefined) =>
  params && 'title' in params && typeof params.title === 'string' ? params.title : undefined;

const titleOf = (title: Route<never>['title'], params: object = {}) =>
  typeof title === 'function' ? title(params as never) : title;
const noTitle = { en: '', bn: '' };

/** A route that isn't there for a guest may be there for a user. */
function askToSignIn(action: NavigationAction) {
  if (action.type === 'NAVIGATE' && !getSession().isLoggedin) withAccount(() => navigationRef.dispatch(action));
}

interface PageProps extends PropsWithChildren {
  name: RouteName;
}

/**
 * What was answered in one role means something else in another: the pages of the bottom bar start over, and any other
 * where somebody else signs in. Whoever gets another role while he uses it ends there what he does. Guests are customers
 * to be.
 */
function InRole({ name, children }: PageProps) {
  const [view] = useState(() => (name === 'Home_Screen' || routes[name].back === false ? isLive : inRole()));
  const role = useAuth((session) => {
    const { userInfo } = view(session);
    return userInfo ? effectiveRole(userInfo) : 'customer';
  });
  return (
    <SessionView value={view}>
      <Fragment key={role}>{children}</Fragment>
    </SessionView>
  );
}
const isLive = (session: Session) => session;

/**
 * What was answered for one customer says nothing of another: the page starts over. Until one is named, it is his, and
 * so it is under a corrected number.
 */
function ForCustomer({ children }: PropsWithChildren) {
  const customer = useServed();
  const isCorrected = useIsCorrected();
  const [served, serve] = useState({ customer, turn: 0 });
  if (customer !== served.customer) serve({ customer, turn: served.turn + (served.customer && !isCorrected ? 1 : 0) });
  return <Fragment key={served.turn}>{children}</Fragment>;
}

const openNames = () =>
  navigationRef.isReady() ? (navigationRef.getState()?.routes ?? []).map(({ name }) => name) : [];

/** Whose session has expired signs in over what he has open, and goes on there only then. */
function stayAtSignIn() {
  const isThere = navigationRef.getRootState()?.routes.some(({ name }) => name === 'SignInStepOne_Screen');
  if (getSession().ended === 'expired' && !isThere) navigate('SignInStepOne_Screen');
}

/** Stands beside a screen, and so is there as soon as the screen itself is. */
function Shown({ onShown }: Props) {
  useEffect(onShown, [onShown]);
  const isFocused = useIsFocused();
  useTurn(isFocused);
  usePageFocus(isFocused);
  return null;
}

interface Props {
  /** Called when the first screen is there, and again for later ones. */
  onShown: () => void;
}

export function RootNavigator({ onShown }: Props) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const ended = useAuth((session) => session.ended);
  // The navigator is drawn anew only when its routes change, not whenever the user's record is read.
  const names = useAuth(useShallow((session) => routeNames(session, openNames())));

  useEffect(() => {
    if (ended === 'signed-out') reset({ name: 'AppIntroScreen' });
    if (ended === 'expired') {
      stayAtSignIn();
      showToast(t('alert:notLoggedin'));
    }
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each end, not again in another language
  }, [ended]);

  const phone = useAuth(({ userInfo }) => userInfo?.Phone);
  const before = useRef(phone);
  useLayoutEffect(() => {
    // Whoever signs in where another one's session has expired sees nothing that was open.
    if (phone && before.current && phone !== before.current) reset({ name: 'Home_Screen' });
    before.current = phone;
  }, [phone]);

  return (
    <NavigationContainer
      ref={navigationRef}
      linking={Platform.OS === 'web' ? linking : undefined}
      documentTitle={{ formatter: (options) => (options?.title ? `${options.title} – Torvana` : 'Torvana') }}
      onUnhandledAction={askToSignIn}
      onStateChange={stayAtSignIn}
    >
      <TapGuard>
        <Stack.Navigator
          screenLayout={({ navigation, route, children }) => (
            <CrashGuard instead={(tryAgain) => <Crashed onRetry={tryAgain} />}>
              <Suspense fallback={<Loader />}>
                <InRole name={route.name}>
                  <ForCustomer>
                    <Later isDue={!navigation.canGoBack()}>{children}</Later>
                  </ForCustomer>
                </InRole>
                <GuestGate />
                <Shown onShown={onShown} />
              </Suspense>
            </CrashGuard>
          )}
          screenOptions={{
            headerStyle: { backgroundColor: COLOR_PRIMARY },
            headerTintColor: COLOR_WHITE,
            headerTitleStyle: { fontFamily: FontName, fontWeight: '500' },
            headerShadowVisible: false,
            headerBackVisible: false,
            // Else iPhones lay glass behind the logo and the icons.
            headerLeftBackgroundVisible: false,
            headerRightBackgroundVisible: false,
            // Pages end above the phone's own bar at the foot of the screen. Prompts cover all of it.
            contentStyle: { backgroundColor: COLOR_WHITE, paddingBottom: bottom },
          }}
        >
          {names.map((name) => {
            const { screen, title, header = true, back = true, logo, shown = 'still', params } = routes[name];
            return (
              <Stack.Screen
                key={name}
                name={name}
                component={screen}
                initialParams={params as undefined}
                getId={({ params: given }) => visitId(name, given)}
                options={({ navigation, route }) => ({
                  ...presentations[shown],
                  title: titleFrom(route.params) || t(titleOf(title, route.params) ?? noTitle),
                  headerShown: header,
                  headerLeft: lefts[logo ? 'logo' : back && navigation.canGoBack() ? 'back' : 'none'],
                  ...(logo && { headerStyle: homeHeader }),
                })}
              />
            );
          })}
        </Stack.Navigator>
      </TapGuard>
    </NavigationContainer>
  );
}
