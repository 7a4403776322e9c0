/*
 * Starts the local back end: one HTTP server for the app's calls, its helper services, uploaded
 * files and, if exported, the app itself. A POST that no earlier route takes is matched to an
 * endpoint by its path, recorded, passed through the faults and handed to answer, which finds the
 * caller, checks his rights and wraps the result. After requests other than GET, push and hub
 * deliver what is due and onChange is told. All parts work on the same world object, so a change
 * by one is seen by the others.
 */
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import type { Server } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ApiEndpoints, type EndpointName } from '#/api/endpoints';
import { Refusal, refusalReply, type Caller } from './answers';
import { answers } from './areas';
import { renewSession } from './areas/accounts';
import { storage, withOwnFiles } from './areas/files';
import { checkRight } from './areas/rights';
import { assistant } from './assistant';
import { cloud } from './cloud';
import { controls, Faults, type Call } from './controls';
import { gateway } from './gateway';
import { ResourceHub } from './hub';
import { identity } from './identity';
import { maps } from './maps';
import { callAt } from './names';
import { PushService } from './push';
import { newWorld, type World } from './world';

/** The exported app, which is served when there is one. */
const SITE = 'dist/web';

/** What every call carries besides its own fields. */
interface Credentials {
  apikey?: string;
  authtoken?: string;
  /** In the address, in place of `authtoken`. */
  Token?: string;
  /** In place of `authtoken` or besides it. */
  authToken?: string;
}

const isAnswered = (name: EndpointName): name is keyof typeof answers => name in answers;

/**
 * The defaults form a chain, read from left to right: authtoken counts first, then authToken, then
 * Token. Their order in the pattern matters, since each default uses the name before it.
 */
async function answer(
  name: EndpointName,
  { apikey, Token = '', authToken = Token, authtoken = authToken, ...sent }: Credentials,
  world: World,
  origin: string,
) {
  const phone = world.sessions[authtoken] ?? '';
  const user = world.users[phone];
  try {
    // Comes before the check of rights, and needs the token put back, because the pattern above
    // has taken it out of the fields.
    if (name === 'COMPLETE_SIGN_IN_NEW_APP') return renewSession({ ...sent, authtoken }, world);
    if (!isAnswered(name)) throw new Error(`Nothing answers ${name}`);
    const caller = { world, origin, phone, user: user! };
    checkRight(name, caller);
    // Awaited inside the try, so that a Refusal from an asynchronous answer is caught here as
    // well.
    const data = await (answers[name] as (sent: object, by: Caller) => object)(
      withOwnFiles(sent, world, origin),
      caller,
    );
    // Success stands before the spread, so an answer can overrule it with its own. An answer {
    // Count: 2 } leaves as { Data: { Success: true, Count: 2 } }, or unwrapped if the endpoint is
    // flat.
    return 'isFlat' in ApiEndpoints[name] ? data : { Data: { Success: true, ...data } };
  } catch (refusal) {
    if (refusal instanceof Refusal) return refusalReply(refusal.wordsFor(user), refusal.details);
    throw refusal;
  }
}

interface Options {
  /** 0: any free one. */
  port?: number;
  /** Where uploaded files are kept; without it, only until the end. */
  folder?: string;
  /**
   * Used as it is and changed in place, not copied; the same object comes back with the result.
   */
  world?: World;
  /** Called after each call that may have changed the world. */
  onChange?: () => void;
}

export async function startBackend({ port = 0, world = newWorld(), onChange, folder }: Options = {}) {
  const files = folder ?? mkdtempSync(join(tmpdir(), 'torvana-'));
  const faults = new Faults();
  const push = new PushService(world);
  const hub = new ResourceHub(world);
  const calls: Call[] = [];
  const app = new Hono();
  app.use(cors());
  // Registered before the routes so that it wraps them: the work below waits until the handler has
  // finished.
  app.use(async ({ req }, next) => {
    await next();
    if (req.method === 'GET') return;
    push.deliver();
    hub.deliver();
    onChange?.();
  });
  app.route('/control', controls(world, faults, calls));
  app.route('/cloud', cloud(world));
  app.route('/', maps);
  app.route('/', identity);
  app.route('/', hub.routes);
  app.route('/', assistant(faults, calls));
  app.route('/', gateway(world));
  app.route('/files', storage(world, faults, files));
  app.use('/store/*', serveStatic({ root: 'backend' }));
  app.post('/app-events', (context) => context.json({}));
  app.post('*', async (context) => {
    const name = callAt(context.req.path);
    if (!name) return context.notFound();
    // A field in the body wins over one of the same name in the address. A body that isn't JSON
    // throws here, before the call is recorded.
    const sent = { ...context.req.query(), ...(await context.req.json()) };
    calls.push({ name, sent });
    return faults.strike(name, context, async () => {
      const { origin } = new URL(context.req.url);
      const reply = await answer(name, sent, world, origin);
      if (reply instanceof Response) return reply;
      // Who has uploaded a file may know this computer by another name than who looks at it.
      const text = JSON.stringify(reply).replace(/https?:\/\/[^/"\s]+(?=\/files\/)/g, origin);
      return context.body(text, 200, { 'Content-Type': 'application/json' });
    });
  });
  // Stays last, since its GET route takes any path: addresses without a file of their own get
  // index.html, and the app finds the page itself.
  if (existsSync(SITE)) {
    app.use('*', serveStatic({ root: SITE }));
    app.get('*', serveStatic({ root: SITE, path: 'index.html' }));
  }

  // Settles once: with the address when the server listens, so that port 0 has become a real one,
  // or with the error if it can't start.
  return new Promise<{ url: string; world: World; close(): void }>((started, failed) => {
    const server = serve({ fetch: app.fetch, port }, (address) =>
      started({
        url: `http://localhost:${address.port}`,
        world,
        close() {
          push.close();
          hub.close();
          server.close();
          // Only the temporary folder goes; one that the caller named is kept.
          if (!folder) rmSync(files, { recursive: true });
        },
      }),
    ) as Server;
    server.on('error', failed);
    // The app would take over its time: here a phone may be tried on any day.
    server.prependListener('request', (_request, response) => (response.sendDate = false));
    const services = new Map([
      ['/push', push.sockets],
      ['/signalr/connect', hub.sockets],
    ]);
    // Upgrades to a socket don't pass through the routes above, so the path is matched here,
    // without its query; on an unknown path the socket is closed.
    server.on('upgrade', (request, socket, head) => {
      const service = services.get(new URL(request.url ?? '', 'http://localhost').pathname);
      if (!service) return socket.destroy();
      service.handleUpgrade(request, socket, head, (opened) => service.emit('connection', opened, request));
    });
  });
}
