import { cloudUrl } from '#/settings';
import { fetchJson } from './fetchJson';
import { secret } from './secret';

const USER = 'cloudUser';
/** The last proof of identity that went with a document: it serves until the service no longer takes it. */
let proof: string | null = null;

/** A refused call is answered, but with nothing in it. */
const call = <Reply>(path: string, body: object, identity?: string) =>
  fetchJson<Partial<Reply>>(`${cloudUrl}/${path}`, {
    body,
    headers: identity ? { Authorization: `Bearer ${identity}` } : {},
  });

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

/** Documents that other users of the app can follow. */
export const cloudDocuments = {
  /** Puts fields into a document of the user's own and leaves its others as they are. What can't be sent is dropped. */
  async merge(collection: string, id: string, fields: object) {
    const write = async () => {
      proof ??= await cloudIdentity.token();
      return proof && call<{ written: true }>(`documents/${collection}/${encodeURIComponent(id)}`, fields, proof);
    };
    const reply = await write();
    if (!reply || reply.written) return;
    proof = null;
    await write();
  },
};
