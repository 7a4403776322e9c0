import { useFreshSession } from '#/api/refreshSession';
import { COLOR_HOME } from '#/components/basics/colors';
import { Screen } from '#/components/page/Screen';
import { Unbuilt } from '#/components/page/Unbuilt';
import { useAuth } from '#/state/session';
import { CustomerHome } from './CustomerHome';
import { HomeHeader } from './HomeHeader';

/** The home of whoever is signed in; a guest sees that of the customers. */
export default function HomeScreen() {
  const role = useAuth(({ userInfo }) => userInfo?.Role);
  useFreshSession();
  return (
    <Screen band={COLOR_HOME}>
      {!role || role === 'customer' ? (
        <CustomerHome />
      ) : (
        <>
          <HomeHeader />
          <Unbuilt />
        </>
      )}
    </Screen>
  );
}
