import type { RouteName } from '#/navigation/params';
import { rulesOf } from '#/navigation/rules';
import type { LazyScreen } from './lazy';
import type { Route } from './route';

/** The screen of a route, to be shown within a page of another group. */
export const screenOf = (name: RouteName): LazyScreen => (rulesOf(name) as Route<unknown>).screen;
