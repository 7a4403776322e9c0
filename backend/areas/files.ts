import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { randomUUID } from 'node:crypto';
import { mkdir, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { parseStored } from '#/records/json';
import { Refusal, type Answers, type Caller } from '../answers';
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

/** A bare name, and a path of the store, lead nowhere else. */
const HERE = 'here.invalid';
/** Where addresses are read. In a page of their own protocol, "http:elsewhere" would be a bare name, too. */
const PAGE = `ws://${HERE}`;

/** What is sent under such a name is a picture or a voice, or several with commas between them, but for marks of a check. */
const isFile = (name: string) =>
  /image|pic|photo|proof|voice|nidurl|licenseurl|iconurl/i.test(name) && !/verified$/i.test(name);

/** Some records are sent as text, such as what is on a job card. */
const isRecord = (name: string, value: unknown): value is string => /json$/i.test(name) && typeof value === 'string';

/**
 * Pictures and voices lie in the store, by whatever address of it they were uploaded: nobody is led to one of somebody
 * else's own.
 */
export function withOwnFiles<Sent extends object>(sent: Sent, world: World, origin: string): Sent {
  function own(address: string) {
    // As a phone reads it: it takes some characters for others, and leaves some out.
    const { host, pathname: path = '' } = URL.parse(address, PAGE) ?? {};
    if (host === HERE) return address;
    if (!path.startsWith('/store/') && !world.files.includes(path.replace('/files/', '')))
      throw new Refusal('This file was not found');
    return origin + path;
  }
  // Phones of others take it for text: anything else would keep them from the whole page.
  const ownAll = (given: unknown) =>
    given === null || given === false ? null : String(given).split(',').map(own).join();
  return JSON.parse(JSON.stringify(sent), function (this: { AttributeName?: string }, key, value) {
    const name = key === 'AttributeValue' ? (this.AttributeName ?? '') : key;
    const record = isRecord(name, value) && parseStored<object>(value);
    if (record) return JSON.stringify(withOwnFiles(record, world, origin));
    return isFile(name) ? (Array.isArray(value) ? value.map(ownAll) : ownAll(value)) : value;
  });
}

/** Stands in for the public object storage: a signed address takes one file, and everybody can read it. */
export function storage(world: World, faults: Faults, folder: string) {
  return new Hono()
    .put('/:name', bodyLimit({ maxSize: LARGEST }), (context) =>
      faults.strike('UPLOAD', context, async () => {
        const name = context.req.param('name');
        const { signature, type } = world.uploads[name] ?? {};
        const isSigned = !!type && signature === context.req.query('signature');
        if (!isSigned || type !== context.req.header('content-type')) return context.text('AccessDenied', 403);
        const bytes = await context.req.arrayBuffer().catch(() => undefined);
        if (!bytes) return context.text('The upload broke off', 400);
        delete world.uploads[name];
        await mkdir(folder, { recursive: true });
        await writeFile(join(folder, name), Buffer.from(bytes));
        world.files.push(name);
        return context.body(null, 200);
      }),
    )
    .get(
      '/:name',
      async (context, next) => {
        if (!world.files.includes(context.req.param('name'))) return context.notFound();
        context.header('X-Content-Type-Options', 'nosniff');
        // Players on phones read a sound piece by piece, and refuse one that comes whole.
        context.header('Accept-Ranges', 'bytes');
        return next();
      },
      serveStatic({ root: folder, rewriteRequestPath: (path) => basename(path) }),
    );
}
