import { createHash, randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import { Hono, type Context } from 'hono';
import { nationalPhone } from '#/records/phone';
import { statusOf } from './areas/orders/steps';
import { ownerOfDriven } from './belongs';
import type { World } from './world';

/** In milliseconds: how long a question for news waits for them, and how often it looks. */
const PATIENCE = 20_000;
const TICK = 50;

const versionOf = (fields: object | null) =>
  createHash('sha1').update(JSON.stringify(fields)).digest('hex').slice(0, 12);

/**
 * A position is for those whom its owner has allowed to see it: whom he drives for, and the customer to whom he is on his
 * way.
 */
function mayFollow(reader: string, id: string, world: World) {
  const phone = nationalPhone(id);
  const user = world.users[phone];
  if (reader === phone) return true;
  if (!user?.IsSharingLocation) return false;
  const comesTo = (order: World['orders'][number]) =>
    order.customer === reader && order.technician === phone && statusOf(order) === 'Departed';
  return ownerOfDriven({ user, world }) === reader || world.orders.some(comesTo);
}

/** Stands in for the cloud service: it knows the users by identity tokens of its own, and keeps documents for them. */
export function cloud(world: World) {
  const exchange = (token: string) => {
    if (!Object.hasOwn(world.cloudTokens, token)) return undefined;
    const phone = world.cloudTokens[token]!;
    const next = randomUUID();
    world.cloudTokens[next] = phone;
    return next;
  };
  const callerOf = ({ req }: Context) => {
    const phone = world.cloudTokens[req.header('Authorization')?.replace('Bearer ', '') ?? ''] ?? '';
    return world.users[phone] && phone;
  };
  return new Hono()
    .post('/sign-in', async (context) => {
      const { customToken } = await context.req.json();
      const refreshToken = exchange(customToken);
      delete world.cloudTokens[customToken];
      return refreshToken ? context.json({ refreshToken }) : context.json({}, 401);
    })
    .post('/token', async (context) => {
      const idToken = exchange((await context.req.json()).refreshToken);
      return idToken ? context.json({ idToken }) : context.json({}, 401);
    })
    .get('/documents/:collection/:id', async (context) => {
      const { collection, id } = context.req.param();
      const reader = callerOf(context);
      if (!reader) return context.json({}, 401);
      const end = Date.now() + PATIENCE;
      while (mayFollow(reader, id, world)) {
        const fields = world.cloudDocuments[`${collection}/${id}`] ?? null;
        const version = versionOf(fields);
        const isNews = version !== context.req.query('known');
        if (isNews || Date.now() > end || context.req.raw.signal.aborted) return context.json({ version, fields });
        await wait(TICK);
      }
      return context.json({}, 403);
    })
    .post('/documents/:collection/:id', async (context) => {
      const { collection, id } = context.req.param();
      const writer = callerOf(context);
      if (!writer) return context.json({}, 401);
      if (world.users[writer]!.Phone !== id) return context.json({}, 403);
      const path = `${collection}/${id}`;
      world.cloudDocuments[path] = { ...world.cloudDocuments[path], ...(await context.req.json()) };
      return context.json({ written: true });
    });
}
