/** A screen reads none of what it is opened with. */
export type AnyParams = object | undefined;
