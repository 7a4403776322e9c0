import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { World } from './world';

/** Stands in for the cloud service: it knows the users by identity tokens of its own, and keeps documents for them. */
export function cloud(world: World) {
  const exchange = (token: string) => {
    if (!Object.hasOwn(world.cloudTokens, token)) return undefined;
    const phone = world.cloudTokens[token]!;
    const next = randomUUID();
    world.cloudTokens[next] = phone;
    return next;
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
    .post('/documents/:collection/:id', async (context) => {
      const { collection, id } = context.req.param();
      const token = context.req.header('Authorization')?.replace('Bearer ', '') ?? '';
      const user = world.users[world.cloudTokens[token] ?? ''];
      if (!user) return context.json({}, 401);
      if (user.Phone !== id) return context.json({}, 403);
      const path = `${collection}/${id}`;
      world.cloudDocuments[path] = { ...world.cloudDocuments[path], ...(await context.req.json()) };
      return context.json({ written: true });
    });
}
