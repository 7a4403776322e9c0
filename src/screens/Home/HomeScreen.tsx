import { COLOR_HOME } from '#/components/colors';
import { Screen } from '#/components/Screen';
import { Unbuilt } from '#/core/Unbuilt';
import { HomeHeader } from './HomeHeader';

export default function HomeScreen() {
  return (
    <Screen band={COLOR_HOME}>
      <HomeHeader />
      <Unbuilt />
    </Screen>
  );
}
