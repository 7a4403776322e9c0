/** What the way to a route has to know of it. The table of all routes stands in `core`, above whoever opens one. */
export interface RouteRules<Params = unknown> {
  /** What a parameter is when the caller doesn't pass it. */
  params?: Partial<Params>;
  /** By what a visit is told from others; without it, by all parameters. What else is new reaches the open page. */
  visit?: string;
  /**
   * Messages, offers and links may open it: without parameters, or with those that are made here of what came along.
   * Where one is missing that it can't do without, it isn't opened.
   */
  outside?: true | ((given: Record<string, unknown>) => Params | undefined);
}

let rules: Record<string, RouteRules | undefined> = {};

export const setRouteRules = (routes: typeof rules) => void (rules = routes);
export const rulesOf = (name: string) => (Object.hasOwn(rules, name) ? rules[name] : undefined);
