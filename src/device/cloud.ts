import { cloudUrl } from '#/api/settings';
import { secret } from './secret';

const USER = 'cloudUser';

async function call<Reply>(path: string, body: object): Promise<Reply | undefined> {
  try {
    const answer = await fetch(`${cloudUrl}/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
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
  signOut: () => secret.remove(USER),
};
