import { ApiEndpoints, type EndpointName, type Replied, type Sent } from '#/api/endpoints';
import { startBackend } from './server';

/** For tests: a back end of its own, which every user of the sample data calls in English, with his phone as the token. */
export async function startCalled() {
  const backend = await startBackend();
  Object.entries(backend.world.users).forEach(([phone, user]) => {
    backend.world.sessions[phone] = phone;
    user.CurrentLanguage = 'english';
  });

  async function call<Name extends EndpointName>(name: Name, sent: Sent<Name>, authtoken = '') {
    const { pathname } = new URL(ApiEndpoints[name].url);
    const reply = await fetch(backend.url + pathname, { method: 'POST', body: JSON.stringify({ ...sent, authtoken }) });
    const { Data } = (await reply.json()) as { Data: Replied<Name> & { Success: boolean; Note?: string } };
    return Data;
  }
  return { ...backend, call };
}
