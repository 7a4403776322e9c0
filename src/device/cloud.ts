import { cloudUrl } from '#/api/settings';
import { secret } from './secret';

const USER = 'cloudUser';
/** The last proof of identity that went with a document: it serves until the service no longer takes it. */
let proof: string | null = null;

const send = (path: string, body: object, headers: Record<string, string> = {}) =>
  fetch(`${cloudUrl}/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });

async function call<Reply>(path: string, body: object): Promise<Reply | undefined> {
  try {
    const answer = await send(path, body);
    return answer.ok ? await answer.json() : undefined;
  } catch {
    return undefined;
  }
}

/** Who the user is to the cloud service that keeps the shared documents. */
export const cloudIdentity = {
  async signIn(customToken: string) {
    const user = await call<{ refreshToken: string }>('sign-in', { customToken });
    if (user) await secret.set(USER, user.refreshToken);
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

/** Documents that other users of the app can follow. */
export const cloudDocuments = {
  /** Puts fields into one of the user's own documents and leaves its other fields alone. What can't be sent is lost. */
  async merge(collection: string, id: string, fields: object) {
    const write = async () => {
      proof ??= await cloudIdentity.token();
      if (!proof) return true;
      const address = `documents/${collection}/${encodeURIComponent(id)}`;
      return (await send(address, fields, { Authorization: `Bearer ${proof}` })).ok;
    };
    try {
      if (await write()) return;
      proof = null;
      await write();
    } catch {
      // Without a network there is nothing to do: the next position will be sent again.
    }
  },
};
