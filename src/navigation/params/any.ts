/** The parameters of a screen that isn't built yet. */
export type AnyParams = object | undefined;
