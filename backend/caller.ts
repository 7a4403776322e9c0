import { ApiEndpoints, type EndpointName, type Replied, type Sent } from '#/api/endpoints';
import { startBackend } from './server';

/** Calls a back end as any of its users, with his phone as the token. */
export function callsTo({ url, world }: Awaited<ReturnType<typeof startBackend>>) {
  Object.keys(world.users).forEach((phone) => (world.sessions[phone] = phone));
  return async <Name extends EndpointName>(name: Name, sent: Sent<Name>, authtoken = '') => {
    const { pathname } = new URL(ApiEndpoints[name].url);
    const reply = await fetch(url + pathname, { method: 'POST', body: JSON.stringify({ ...sent, authtoken }) });
    const { Data } = (await reply.json()) as { Data: Replied<Name> & { Success: boolean; Note?: string } };
    return Data;
  };
}

/** For tests: a back end of its own, which every user of the sample data calls in English. */
export async function startCalled() {
  const backend = await startBackend();
  Object.values(backend.world.users).forEach((user) => (user.CurrentLanguage = 'english'));
  return { ...backend, call: callsTo(backend) };
}
