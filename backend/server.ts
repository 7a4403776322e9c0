import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { existsSync } from 'node:fs';
import type { Server } from 'node:http';
import type { EndpointName } from '#/api/endpoints';
import { Refusal, type Caller } from './answers';
import { answers, forGuests } from './areas';
import { renewSession } from './areas/accounts';
import { storage } from './areas/files';
import { cloud } from './cloud';
import { controls, Faults, type Call } from './controls';
import { maps } from './maps';
import { callAt } from './names';
import { PushService } from './push';
import { newWorld, type World } from './world';

/** What every call carries besides its own fields. */
interface Credentials {
  apikey?: string;
  authtoken?: string;
}

async function answer(
  name: EndpointName,
  { apikey, authtoken = '', ...sent }: Credentials,
  world: World,
  origin: string,
) {
  try {
    if (name === 'COMPLETE_SIGN_IN_NEW_APP') return renewSession({ ...sent, authtoken }, world);
    const reply = answers[name] as ((sent: object, by: Caller) => object) | undefined;
    if (!reply) throw new Refusal(`${name} is not answered yet`);
    const phone = world.sessions[authtoken] ?? '';
    const user = world.users[phone];
    if (!user && !forGuests.includes(name)) throw new Refusal('AUTH_FAILED');
    return { Data: { Success: true, ...(await reply(sent, { world, origin, phone, user: user! })) } };
  } catch (refusal) {
    if (refusal instanceof Refusal) return { Data: { Success: false, Note: refusal.message, ...refusal.details } };
    throw refusal;
  }
}

interface Options {
  /** 0: any free one. */
  port?: number;
  /** The exported app, which is served when there is one. */
  site?: string;
  world?: World;
  /** Called after each call that may have changed the world. */
  onChange?: () => void;
}

export async function startBackend({ port = 0, site = 'dist/web', world = newWorld(), onChange }: Options = {}) {
  const faults = new Faults();
  const push = new PushService(world);
  const calls: Call[] = [];
  const app = new Hono();
  app.use(cors());
  app.use(async ({ req }, next) => {
    await next();
    if (req.method === 'GET') return;
    push.deliver();
    onChange?.();
  });
  app.route('/control', controls(world, faults, calls));
  app.route('/cloud', cloud(world));
  app.route('/', maps);
  app.route('/files', storage(world, faults));
  app.use('/store/*', serveStatic({ root: 'backend' }));
  app.post('*', async (context) => {
    const name = callAt(context.req.path);
    if (!name) return context.notFound();
    const sent = await context.req.json();
    calls.push({ name, sent });
    return (
      (await faults.strike(name, context)) ??
      context.json(await answer(name, sent, world, new URL(context.req.url).origin))
    );
  });
  if (existsSync(site)) {
    app.use('*', serveStatic({ root: site }));
    app.get('*', serveStatic({ root: site, path: 'index.html' }));
  }

  return new Promise<{ url: string; world: World; close(): void }>((started) => {
    const server = serve({ fetch: app.fetch, port }, (address) =>
      started({
        url: `http://localhost:${address.port}`,
        world,
        close() {
          push.close();
          server.close();
        },
      }),
    ) as Server;
    push.listen(server);
  });
}
