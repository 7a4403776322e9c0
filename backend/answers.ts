import type { EndpointName, Replied, Sent } from '#/api/endpoints';
import type { TextPair } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { gone, refusals } from './refusals';
import type { World } from './world';

/** What only the app reads, or says in its own words. */
type Signal =
  | ''
  | 'AUTH_FAILED'
  | 'Invalid Phone Number'
  | 'This schedule already exist for this resource.'
  | 'This workshop has an existing owner. Please create your own workshop.';

/** A call that the back end understands and declines. */
export class Refusal extends Error {
  constructor(
    private readonly text: keyof typeof refusals | Signal | TextPair,
    readonly details: object = typeof text === 'string' && text in gone ? { Status: 'Not_Found' } : {},
  ) {
    super(typeof text === 'string' ? text : text.en);
  }

  wordsFor(user: UserInfoRecord | undefined) {
    const { text, message: en } = this;
    return inWordsOf(
      user,
      typeof text === 'string' ? { en, bn: (refusals as Record<string, string>)[text] ?? en } : text,
    );
  }
}

/** How a refusal is told. Most replies are read by their `Data`; a few have their outcome at the top. */
export const refusalReply = (Note: string, details: object = {}) => ({
  Success: false,
  errorMessage: Note,
  Data: { Success: false, Note, ...details },
});

/** Refuses the call of a user who may not do what it asks for. */
export function allow(isAllowed: boolean): asserts isAllowed {
  if (!isAllowed) throw new Refusal('You are not allowed to do this');
}

/** A text for the user, in his language. */
export const inWordsOf = (user: UserInfoRecord | undefined, { en, bn }: TextPair) =>
  user?.CurrentLanguage === 'english' ? en : bn;

/** For a new record. None is ever given twice: what still names a deleted vehicle must not come to mean another one. */
export const nextId = (world: World) => ++world.lastId;

export interface Caller {
  world: World;
  /** The back end's own address, as the caller reached it. */
  origin: string;
  /** The signed-in user; what is told to everybody must do without him. */
  user: UserInfoRecord;
  /** The signed-in user's national phone number. */
  phone: string;
}

/** One answer for each call; what an answer takes and returns is checked against the app's own table. */
export type Answers = {
  [Name in EndpointName]?: (sent: Sent<Name>, caller: Caller) => Replied<Name> | Promise<Replied<Name>>;
};
