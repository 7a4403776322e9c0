import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import type { Answers, Caller } from '../answers';
import type { Faults } from '../controls';
import type { World } from '../world';

const LARGEST = 5_000_000;

export const files = {
  GET_USER_IMAGE_UPLOAD_URL_V1: (_sent, caller) => signAddress(caller, 'jpg', 'image/jpeg'),
  GET_USER_FILE_UPLOAD_URL: (_sent, caller) => signAddress(caller, 'm4a', 'application/octet-stream'),
} satisfies Answers;

/** The name is random: nobody can guess it, and nothing in it comes from the client. */
function signAddress({ world, origin }: Caller, extension: string, type: string) {
  const name = `${randomUUID()}.${extension}`;
  const signature = randomUUID();
  world.uploads[name] = { signature, type };
  const DownloadUrl = `${origin}/files/${name}`;
  return { FileName: name, DownloadUrl, UploadUrl: `${DownloadUrl}?signature=${signature}` };
}

/** Stands in for the public object storage: a signed address takes one file, and everybody can read it. */
export function storage(world: World, faults: Faults) {
  return new Hono()
    .put('/:name', bodyLimit({ maxSize: LARGEST }), async (context) => {
      const fault = await faults.strike('UPLOAD', context);
      if (fault) return fault;
      const name = context.req.param('name');
      const { signature, type } = world.uploads[name] ?? {};
      const isSigned = !!type && signature === context.req.query('signature');
      if (!isSigned || type !== context.req.header('content-type')) return context.text('AccessDenied', 403);
      const bytes = await context.req.arrayBuffer().catch(() => undefined);
      if (!bytes) return context.text('The upload broke off', 400);
      delete world.uploads[name];
      world.files[name] = { type, bytes: Buffer.from(bytes).toString('base64') };
      return context.body(null, 200);
    })
    .get('/:name', (context) => {
      const file = world.files[context.req.param('name')];
      if (!file) return context.notFound();
      const bytes = Buffer.from(file.bytes, 'base64');
      const headers = { 'Content-Type': file.type, 'X-Content-Type-Options': 'nosniff', 'Accept-Ranges': 'bytes' };
      // Players on phones read a sound piece by piece, and refuse one that comes whole.
      const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('range') ?? '') ?? [];
      if (!from) return context.body(bytes, 200, headers);
      const part = bytes.subarray(Number(from), to ? Number(to) + 1 : undefined);
      const range = `bytes ${from}-${Number(from) + part.length - 1}/${bytes.length}`;
      return context.body(part, 206, { ...headers, 'Content-Range': range });
    });
}
