import { Hono, type Context } from 'hono';
import { setTimeout as wait } from 'node:timers/promises';
import type { IncomingMessage } from 'node:http';
import type { EndpointName } from '#/api/endpoints';
import type { UserInfoRecord } from '#/records/accounts';
import { nationalPhone } from '#/records/phone';
import { refusalReply } from './answers';
import { grantRole } from './areas/accounts/profiles';
import { knownAs } from './names';
import { manyOrders } from './sample/orders';
import { newWorld, type World } from './world';

/** What can go wrong: a call by its name, every call, or the uploads. */
type Target = EndpointName | '*' | 'UPLOAD';

/** The storage refuses by status. */
const refusal = (context: Context, target: Target, Note: string) =>
  target === 'UPLOAD' ? context.text('AccessDenied', 403) : context.json(refusalReply(Note));

type Answer = () => Response | Promise<Response>;

function breakOff(context: Context) {
  // If nothing came at all, a browser would quietly send the call again.
  (context.env as { incoming: IncomingMessage }).incoming.socket.end('-');
  return new Promise<Response>(() => {});
}

const kinds = {
  offline: breakOff,
  /** What the call asks for is done, but nobody hears of it. */
  async lost(context: Context, _target: Target, answer: Answer) {
    await answer();
    return breakOff(context);
  },
  'not-json': (context: Context) => context.html('<h1>502 Bad Gateway</h1>', 502),
  refused: (context: Context, target: Target) => refusal(context, target, 'Refused'),
  'signed-out': (context: Context, target: Target) => refusal(context, target, 'AUTH_FAILED'),
  slow: async (_context: Context, _target: Target, answer: Answer) => wait(3000).then(answer),
  empty: (context: Context) => context.json({ Data: { Success: true } }),
};

export class Faults {
  private planned = new Map<Target, { kind: keyof typeof kinds; times: number }>();

  /** Without a kind the fault is over; with none for every call, all are. */
  plan(target: Target, kind?: keyof typeof kinds, times = Infinity) {
    if (kind) this.planned.set(target, { kind, times });
    else if (target === '*') this.planned.clear();
    else this.planned.delete(target);
  }

  /** The answer to a call, or what happens to it. */
  async strike(target: EndpointName | 'UPLOAD', context: Context, answer: Answer): Promise<Response> {
    const struck = this.planned.has(target) ? target : '*';
    const fault = this.planned.get(struck);
    if (!fault) return answer();
    if (--fault.times <= 0) this.planned.delete(struck);
    return kinds[fault.kind](context, target, answer);
  }
}

export interface Call {
  name: EndpointName;
  sent: object;
}

/** The handles by which tests, and people trying the app, steer the local back end. */
export function controls(world: World, faults: Faults, calls: Call[]) {
  return new Hono()
    .get('/code', (context) =>
      context.json({ code: world.codes[nationalPhone(context.req.query('phone') ?? '')]?.code }),
    )
    .get('/calls', (context) => context.json(calls))
    .get('/ledger', (context) => context.json(world.ledger))
    .delete('/calls', (context) => {
      calls.length = 0;
      return context.body(null, 204);
    })
    .post('/fault', async (context) => {
      const { endpoint, kind, times } = await context.req.json();
      const target = endpoint === '*' || endpoint === 'UPLOAD' ? endpoint : knownAs(endpoint);
      if (!target || (kind && !Object.hasOwn(kinds, kind))) return context.text('There is no such call or fault', 400);
      faults.plan(target, kind, times);
      return context.body(null, 204);
    })
    .post('/push', async (context) => {
      const { phone, ...message } = await context.req.json();
      world.pushes.push({ phone: nationalPhone(phone), message });
      return context.body(null, 204);
    })
    .post('/user', async (context) => {
      const { phone, ...fields } = await context.req.json<{ phone: string } & Partial<UserInfoRecord>>();
      const user = world.users[nationalPhone(phone)];
      if (!user) return context.notFound();
      if (fields.Role) grantRole(world, user, fields);
      else Object.assign(user, fields);
      return context.body(null, 204);
    })
    .post('/orders', async (context) => {
      const { phone, count } = await context.req.json();
      const first = world.orders.at(-1)!.RequestId + 1;
      world.orders.push(...manyOrders(first, nationalPhone(phone), Number(count)));
      return context.body(null, 204);
    })
    .post('/reset', (context) => {
      // The devices stay signed in, as they would if an office had tidied up.
      const { sessions, cloudTokens, pushTokens } = world;
      Object.assign(world, newWorld(), { sessions, cloudTokens, pushTokens });
      faults.plan('*');
      calls.length = 0;
      return context.body(null, 204);
    });
}
