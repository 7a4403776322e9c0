import { Hono } from 'hono';
import type { Call, Faults } from './controls';

/** What it has understood, whatever was said. */
const HEARD = 'The brakes make a noise when I stop';

/** The advice for a problem by a word of it, in both languages; the last one is for all others. */
const advice: [RegExp, en: string, bn: string][] = [
  [
    /brake|ব্রেক/i,
    'Repair: The brake pads are probably worn. Have them and the discs looked at soon, and keep more distance until then.',
    'Repair: ব্রেক প্যাড সম্ভবত ক্ষয় হয়ে গেছে। দ্রুত প্যাড ও ডিস্ক পরীক্ষা করান, ততদিন সামনের গাড়ি থেকে দূরত্ব রাখুন।',
  ],
  [
    /hot|heat|গরম/i,
    'Repair: Stop and let the engine cool down. Then check the coolant; if it is low, there may be a leak.',
    'Repair: গাড়ি থামিয়ে ইঞ্জিন ঠান্ডা হতে দিন। এরপর কুল্যান্ট দেখুন; কম থাকলে লিক থাকতে পারে।',
  ],
  [
    /\b(oil|lub)|অয়েল|মবিল/i,
    'EngineOil: Change it every 5,000 km, together with the oil filter.',
    'EngineOil: প্রতি ৫,০০০ কিমি পর পর অয়েল ফিল্টার সহ ইঞ্জিন অয়েল বদলান।',
  ],
  [
    /(?:)/,
    'Repair: A mechanic should have a look at it. Note when it happens, and whether a warning light is on.',
    'Repair: একজন মেকানিককে দেখান। কখন সমস্যা হয় এবং কোনো ওয়ার্নিং লাইট জ্বলে কি না খেয়াল করুন।',
  ],
];

function adviceFor(question: string) {
  const [, en, bn] = advice.find(([problem]) => problem.test(question))!;
  return /[\u0980-\u09ff]/.test(question) ? bn : en;
}

/** Stands in for the vendor behind the car assistant, who writes down what is said and answers questions. */
export const assistant = (faults: Faults, calls: Call[]) =>
  new Hono()
    .use('/v1/*', async ({ req, text }, next) =>
      req.header('Authorization')?.startsWith('Bearer ') ? next() : text('No key', 401),
    )
    .post('/v1/audio/transcriptions', async (context) => {
      const { file, ...sent } = await context.req.parseBody();
      calls.push({ name: 'WHISPER_ENDPOINT', sent });
      return faults.strike('WHISPER_ENDPOINT', context, () =>
        context.json(file instanceof File && file.size ? { text: HEARD } : {}),
      );
    })
    .post('/v1/chat/completions', async (context) => {
      const sent = await context.req.json<{ messages: { content: string }[] }>();
      calls.push({ name: 'OPEN_AI_URL', sent });
      return faults.strike('OPEN_AI_URL', context, () =>
        context.json({ choices: [{ message: { content: adviceFor(sent.messages.at(-1)!.content) } }] }),
      );
    });
