import { hearTime } from './time';

interface Options {
  /** What to post; without it the address is merely read. */
  body?: object;
  headers?: Record<string, string>;
  timeLimit?: number;
  /** An answer that reports an error counts as none. */
  goodOnly?: boolean;
  /** Ends it early. */
  signal?: AbortSignal;
}

/** What an address answers, as long as it is readable and comes in time. Never raises. */
export async function fetchJson<Reply>(
  url: string,
  { body, headers, timeLimit = 30_000, goodOnly, signal }: Options = {},
) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeLimit);
  signal?.addEventListener('abort', () => limit.abort());
  if (signal?.aborted) limit.abort();
  const start = Date.now();
  try {
    // What a press has changed shows first: on a slow phone it takes a while to send something.
    await new Promise<void>((next) => setTimeout(next));
    const answer = await fetch(url, {
      method: body && 'POST',
      headers: { ...(body && { 'Content-Type': 'application/json' }), ...headers },
      body: body && JSON.stringify(body),
      signal: limit.signal,
    });
    if (goodOnly && !answer.ok) return undefined;
    const reply = (await answer.json()) as Reply;
    // What is only read may have been kept for days, and the page of a hotspot may name any time.
    // What came while the phone slept doesn't tell how late it is by now.
    if (body && Date.now() - start <= timeLimit) hearTime(answer.headers.get('date'));
    return reply;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
