import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { World } from './world';

/** Stands in for the cloud service that knows the users by identity tokens of its own. */
export function cloud(world: World) {
  const exchange = (token: string) => {
    const phone = world.cloudTokens[token];
    if (!phone) return undefined;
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
    });
}
