import type { RouteName } from '#/navigation/params';
import type { Session } from '#/state/session';
import { routes } from './routes';

const signIn: RouteName[] = ['SignInStepOne_Screen', 'SignInStepTwo_Screen'];
const byRule: RouteName[] = [...signIn, 'Splash_Screen', 'Home_Screen', 'AppIntroScreen', 'UpdateNameEmail'];
const others = (Object.keys(routes) as RouteName[]).filter((name) => !byRule.includes(name));

/**
 * The session decides which routes exist, and the first of them is the first screen. What is open stays until the user
 * leaves it, though he has another role by then.
 */
export function routeNames({ isLoggedin, userInfo, intro, ended }: Session, open: string[] = []): RouteName[] {
  const isKept = (name: RouteName) => !!userInfo && open.includes(name);
  const allowed = others.filter((name) => (routes[name].for?.(userInfo) ?? true) || isKept(name));
  const nameless: RouteName[] = userInfo?.Name ? [] : ['UpdateNameEmail'];
  if (isLoggedin) return [...nameless, 'Home_Screen', ...allowed, ...(ended === 'expired' ? signIn : [])];
  const first: RouteName[] = intro ? ['Splash_Screen'] : ['AppIntroScreen', 'Splash_Screen'];
  return [...first, 'Home_Screen', ...signIn, ...nameless, ...allowed];
}
