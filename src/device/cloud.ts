import { cloudUrl } from '#/settings';
import { fetchJson } from './fetchJson';
import { secret } from './secret';

const USER = 'cloudUser';
/** The last proof of identity that went with a document: it serves until the service no longer takes it. */
let proof: string | null = null;

/** A refused call is answered, but with nothing in it. */
const call = <Reply>(path: string, body: object) => fetchJson<Partial<Reply>>(`${cloudUrl}/${path}`, { body });

/** Who the user is to the cloud service that keeps the shared documents. */
export const cloudIdentity = {
  async signIn(customToken: string) {
    const user = await call<{ refreshToken: string }>('sign-in', { customToken });
    if (user?.refreshToken) await secret.set(USER, user.refreshToken);
  },
  /** A short-lived proof of the user's identity, or null when he is not signed in there. */
  async token() {
    const refreshToken = await secret.get(USER);
    if (!refreshToken) return null;
    return (await call<{ idToken: string }>('token', { refreshToken }))?.idToken ?? null;
  },
  async signOut() {
    proof = null;
    await secret.remove(USER);
  },
};

/** Asks for a document, or changes it, in the user's name. A refusal may mean that the last proof has run out. */
async function callDocument<Reply>(path: string, options: Parameters<typeof fetchJson>[1], field: keyof Reply) {
  const ask = async () => {
    proof ??= await cloudIdentity.token();
    // Whom the service doesn't know it refuses; for anybody else it can't be reached.
    if (!proof) return (await secret.get(USER)) ? undefined : ({} as Partial<Reply>);
    const headers = { Authorization: `Bearer ${proof}` };
    return fetchJson<Partial<Reply>>(`${cloudUrl}/documents/${path}`, { ...options, headers });
  };
  const reply = await ask();
  if (!reply || field in reply) return reply;
  proof = null;
  return ask();
}

const pathOf = (collection: string, id: string) => `${collection}/${encodeURIComponent(id)}`;

/** In milliseconds: the service answers sooner, whether anything has changed or not. */
const NEWS_LIMIT = 40_000;
const PAUSE = 3000;

/** What is known of a document: its fields, or none; `isLost` while the service can't be reached. */
export interface Followed<Fields> {
  fields: Fields | null;
  isLost: boolean;
}

/** Documents that other users of the app can follow. */
export const cloudDocuments = {
  /** Puts fields into a document of the user's own and leaves its others as they are. What can't be sent is dropped. */
  merge: (collection: string, id: string, fields: object) =>
    callDocument<{ written: true }>(pathOf(collection, id), { body: fields }, 'written'),

  /**
   * Tells what a document holds, and again after each change, until the returned function is called. Each question waits
   * at the service until there is something new, so that a lost connection mends itself.
   */
  follow<Fields extends object>(collection: string, id: string, tell: (news: Followed<Fields>) => void) {
    const end = new AbortController();
    const { signal } = end;
    let fields: Fields | null = null;
    let version = '';
    async function listen() {
      const path = `${pathOf(collection, id)}?known=${version}`;
      const reply = await callDocument<{ version: string; fields: Fields | null }>(
        path,
        { timeLimit: NEWS_LIMIT, signal },
        'version',
      );
      if (signal.aborted) return;
      if (reply) fields = reply.fields ?? null;
      version = reply?.version ?? '';
      tell({ fields, isLost: !reply });
      setTimeout(() => void listen(), version ? 0 : PAUSE);
    }
    void listen();
    return () => end.abort();
  },
};
