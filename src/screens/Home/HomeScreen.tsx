import { useFreshSession } from '#/api/refreshSession';
import { COLOR_HOME } from '#/components/basics/colors';
import { Screen } from '#/components/page/Screen';
import { Unbuilt } from '#/components/page/Unbuilt';
import { isCustomer } from '#/records/roles';
import { useAuth } from '#/state/session';
import { CustomerHome } from './CustomerHome';
import { HomeHeader } from './HomeHeader';

/** The home of whoever is signed in; a guest sees that of the customers. */
export default function HomeScreen() {
  const { userInfo } = useAuth();
  useFreshSession();
  return (
    <Screen band={COLOR_HOME}>
      {!userInfo || isCustomer(userInfo) ? (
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
