import { apiUrl } from '#/settings';
import type { Subject } from './subject';

/** What the session adds to a call besides the token; some calls read that by another name. */
type SessionField = 'phone' | 'Phone' | 'countryCode' | 'language' | 'authtoke' | 'authToken' | 'AuthToken';

/** A call either shows something or changes it; null is what nobody changes in the app. */
export type Effect = { readonly shows: Subject | null } | { readonly changes: Subject | null };

/** One call of the back end: its address, and the types of what is sent and of what the reply's `Data` holds. */
export interface Endpoint<Sent extends object = object, Data extends object = object> {
  readonly url: string;
  readonly adds: readonly SessionField[];
  readonly shows?: Subject | null;
  readonly changes?: Subject | null;
  readonly isFlat?: never;
  /** What is sent stands in the address, with the session's token as `Token`. */
  readonly isInAddress?: boolean;
  /** Only for the compiler; there is nothing here when the app runs. */
  readonly call?: (sent: Sent) => Data;
}

export const at = <Sent extends object, Data extends object = object>(
  path: string,
  effect: Effect,
  ...adds: SessionField[]
): Endpoint<Sent, Data> => ({ url: `${apiUrl}${path}`, adds, ...effect });

/** A call whose reply has no `Data`: all of it is the answer. */
export interface FlatEndpoint<Sent extends object = object, Reply = unknown> extends Pick<
  Endpoint,
  'url' | 'adds' | 'changes' | 'isInAddress'
> {
  readonly isFlat: true;
  readonly call?: (sent: Sent) => Reply;
}

export const flat = <Sent extends object, Reply>(
  path: string,
  effect: Effect,
  ...adds: SessionField[]
): FlatEndpoint<Sent, Reply> => ({ url: `${apiUrl}${path}`, adds, ...effect, isFlat: true });

export const inAddress = <Call extends Pick<Endpoint, 'url'>>(call: Call) => ({ ...call, isInAddress: true });

/** A call that no screen makes yet. Whoever builds the first one says here what is sent and what comes back. */
export const untyped = (path: string) => ({ url: `${apiUrl}${path}` });

/** An address that must get neither the key nor the token of the back end, so it can't be asked like the others. */
export const outside = (url: string) => ({ url });
