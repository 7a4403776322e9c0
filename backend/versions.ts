import { createHash } from 'node:crypto';
import { Refusal } from './answers';

/** Tells an app to read the record anew, to lay its changes over that, and to save once more. */
export const readAnew = { Status: 'Outdated' };

/** Names a state of a record by all that a save could overwrite. */
export const versionOf = (content: object) =>
  createHash('sha256').update(JSON.stringify(content)).digest('base64url').slice(0, 12);

/** Declines a save over another state than the one for which it was written. Older apps don't say which that is. */
export function checkVersion(known: string | undefined, content: object) {
  if (known !== undefined && known !== versionOf(content)) throw new Refusal(changed, readAnew);
}

const changed = {
  en: 'Somebody else has changed this in the meantime. Please try again.',
  bn: 'এর মধ্যে অন্য কেউ এটি পরিবর্তন করেছেন। আবার চেষ্টা করুন।',
};
