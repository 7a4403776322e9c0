import { createElement } from 'react';
import { useFreshSession } from '#/api/refreshSession';
import { COLOR_HOME } from '#/components/basics/colors';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { lazy, type LazyScreen } from '#/components/page/lazy';
import { Screen } from '#/components/page/Screen';
import { screenOf } from '#/components/page/screenOf';
import { isCustomer, isSupplier } from '#/records/roles';
import { getSession, useAuth } from '#/state/session';
import { CustomerHome } from './CustomerHome';
import { HomeHeader } from './HomeHeader';

const RoleHome = lazy(() => import('./RoleHome'));

/** The home of whoever is signed in; a guest sees that of the customers. */
function HomeScreen() {
  const { userInfo } = useAuth();
  useFreshSession();
  return (
    <Screen band={COLOR_HOME}>
      {!userInfo || isCustomer(userInfo) ? <CustomerHome /> : isSupplier(userInfo) ? <SupplierHome /> : <RoleHome />}
    </Screen>
  );
}

/** What buyers ask suppliers for. */
const feed = () => screenOf('productBidList');

const SupplierHome = () => (
  <>
    <HomeHeader />
    {createElement(feed())}
    <BottomNavBar active="home" />
  </>
);

/** A guest or a customer waits for no home but his own. */
const preload = async () => {
  const { userInfo } = getSession();
  if (userInfo && !isCustomer(userInfo)) await (isSupplier(userInfo) ? feed() : RoleHome).preload?.();
};

export default Object.assign(HomeScreen, { preload }) satisfies LazyScreen;
