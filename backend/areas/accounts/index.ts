import { randomInt, randomUUID } from 'node:crypto';
import { nationalPhone } from '#/records/phone';
import { maySharePosition } from '#/records/roles';
import { allow, inWordsOf, Refusal, type Answers } from '../../answers';
import { profileOf } from '../../belongs';
import { HOUR } from '../../sample/days';
import { newUser } from '../../sample/users';
import { versionOf } from '../../versions';
import type { World } from '../../world';
import { remind } from '../sharing/matches';
import { contentOf } from './profiles';

/** A code can be guessed only so often, and ends in so many milliseconds. */
const TRIES = 5;
const GOOD_FOR = 5 * 60 * 1000;
/** A new code lets nobody guess for ever: so many wrong ones are taken from a number before it has to wait for an hour. */
const MOST_MISTAKES = 25;
const tooManyMistakes = {
  en: 'Too many wrong codes. Please try again in an hour.',
  bn: 'অনেকবার ভুল কোড দেওয়া হয়েছে। এক ঘণ্টা পর আবার চেষ্টা করুন।',
};

export const accounts = {
  SEND_VERIFICATION_CODE({ phone }, { world }) {
    const to = nationalPhone(phone);
    const last = world.codes[to];
    const mistakesBefore = last && Date.now() - last.sentAt < HOUR ? last.mistakesBefore + last.mistakes : 0;
    if (mistakesBefore >= MOST_MISTAKES) {
      // Nobody is signed in, but it is known whose number that is.
      const text = inWordsOf(world.users[to], tooManyMistakes);
      throw new Refusal({ en: text, bn: text });
    }
    const code = String(randomInt(10000, 100000));
    world.codes[to] = { code, sentAt: Date.now(), mistakes: 0, mistakesBefore };
    console.log(`Sign-in code for ${phone}: ${code}`);
    return {};
  },

  COMPLETE_SIGN_IN(sent, { world }) {
    const phone = nationalPhone(sent.phone);
    const sentCode = world.codes[phone];
    const isOpen = !!sentCode && sentCode.mistakes < TRIES && Date.now() - sentCode.sentAt < GOOD_FOR;
    if (!isOpen || sentCode.code !== sent.code) {
      if (isOpen) sentCode.mistakes++;
      throw new Refusal('Incorrect code', isOpen ? {} : { Status: 'Code_Ended' });
    }
    delete world.codes[phone];
    world.users[phone] ??= newUser(phone, Object.keys(world.users).length + 1);
    const CloudToken = randomUUID();
    world.cloudTokens[CloudToken] = phone;
    return { AuthToken: newSession(world, phone), CloudToken };
  },

  GET_USER_PROFILE: (_sent, caller) => ({ ...profileOf(caller), Version: versionOf(contentOf(caller.user)) }),

  GET_APP_INFO: (_sent, { world: { appInfo }, origin }) => ({
    ...appInfo,
    HighlghtedServices:
      appInfo.HighlghtedServices?.map((service) => ({
        ...service,
        HighlightServiceImageUrl: `${origin}/store/images/${service.HighlightServiceImageUrl}`,
        EnglishImageUrl: `${origin}/store/images/${service.EnglishImageUrl}`,
      })) ?? null,
  }),

  UPDATE_LOCATION_SHARE_STATUS({ isSharingLocation }, caller) {
    allow(maySharePosition(profileOf(caller)));
    caller.user.IsSharingLocation = isSharingLocation;
    return {};
  },

  SAVE_FIREBASE_TOKEN({ firebaseToken }, { world, phone }) {
    if (world.pushTokens[firebaseToken] !== phone) remind(phone, firebaseToken, world);
    world.pushTokens[firebaseToken] = phone;
    return {};
  },
} satisfies Answers;

function newSession(world: World, phone: string) {
  const token = randomUUID();
  world.sessions[token] = phone;
  return token;
}

interface RenewalRequest {
  phone?: string;
  authtoken?: string | null;
  fireBaseToken?: string | null;
}

/**
 * A new session in place of one that ended. A phone number alone proves nothing: the request brings the token that was
 * once issued to that phone, or an identity token of the cloud service.
 */
export function renewSession({ phone = '', authtoken, fireBaseToken }: RenewalRequest, world: World) {
  const claimed = nationalPhone(phone);
  const proofs = [world.sessions[authtoken ?? ''], world.cloudTokens[fireBaseToken ?? '']];
  const proven = !!world.users[claimed] && proofs.includes(claimed);
  return proven ? { Success: true, AuthToken: newSession(world, claimed) } : { Success: false };
}
