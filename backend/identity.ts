import { Hono } from 'hono';
import type { NidMatchRequest, NidMatchResult } from '#/records/drivers';
import { voters } from './sample/drivers';

export type Person = NonNullable<NidMatchResult['voter']>;

/** Stands in for the identity service: it tells whose a national ID card is, and whether its picture shows him. */
export const identity = new Hono().post('/api/Kyc/nid-person-values-image-match', async ({ req, json }) => {
  const { national_id, person_dob, person_photo } = await req.json<NidMatchRequest>();
  if (!req.header('x-api-key')) return json({ error: 'No key' }, 401);
  const voter = Object.hasOwn(voters, national_id) ? voters[national_id] : undefined;
  return json(voter && person_photo && voter.dob === person_dob ? { voter } : {});
});
