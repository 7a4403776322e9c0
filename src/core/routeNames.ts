import type { RouteName } from '#/navigation/params';
import type { Session } from '#/state/session';
import { routes } from './routes';

const guestOnly: RouteName[] = ['Splash_Screen', 'Home_Screen', 'SignInStepOne_Screen', 'SignInStepTwo_Screen'];
const byRule: RouteName[] = [...guestOnly, 'AppIntroScreen', 'UpdateNameEmail'];
const always = (Object.keys(routes) as RouteName[]).filter((name) => !byRule.includes(name));

/** The session alone decides which routes exist, and the first of them is the first screen. */
export function routeNames({ isLoggedin, userInfo, intro }: Session): RouteName[] {
  const nameless: RouteName[] = userInfo?.Name ? [] : ['UpdateNameEmail'];
  if (isLoggedin) return [...nameless, 'Home_Screen', ...always];
  return [...(intro ? [] : (['AppIntroScreen'] as const)), ...guestOnly, ...nameless, ...always];
}
