import { apiKey } from './settings';

const TIME_LIMIT = 30_000;

/** Posts to the own back end and returns the parsed reply, or nothing when no readable reply came. Never raises. */
export async function post<Reply>(url: string, body: object): Promise<Reply | undefined> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), TIME_LIMIT);
  try {
    const answer = await fetch(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ apikey: apiKey, ...body }),
      signal: limit.signal,
    });
    return await answer.json();
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
