import { useQuery } from '@tanstack/react-query';
import { fetchJson } from '#/device/fetchJson';
import { postRecording } from '#/device/upload';
import { parseStored } from '#/records/json';
import { aiKey } from '#/settings';
import { ApiEndpoints } from './endpoints';

/** The vendor's key goes with each call, and nowhere else. */
const headers = { Authorization: `Bearer ${aiKey}` };
/** In milliseconds: the vendor takes his time, but nobody waits for ever. */
const TIME_LIMIT = 60_000;

interface ChatReply {
  choices?: { message?: { content?: string } }[];
}

async function answerTo(question: string, instructions: string, signal: AbortSignal) {
  const messages = [
    { role: 'system', content: instructions },
    { role: 'user', content: question },
  ];
  const body = { model: 'gpt-3.5-turbo', messages };
  const reply = await fetchJson<ChatReply>(ApiEndpoints.OPEN_AI_URL.url, {
    body,
    headers,
    signal,
    timeLimit: TIME_LIMIT,
  });
  const answer = reply?.choices?.[0]?.message?.content;
  if (!answer) throw new Error('The assistant did not answer');
  return answer;
}

/** The assistant's answer. Each question has its own, and keeps it; `when` is false where it is only looked up. */
export const useAssistant = (question: string, instructions: string, { when = true } = {}) =>
  useQuery({
    queryKey: ['assistant', question],
    queryFn: ({ signal }) => answerTo(question, instructions, signal),
    enabled: when,
    staleTime: Infinity,
  });

/** What was said in a recording, in English. */
export async function transcribe(uri: string) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), TIME_LIMIT);
  const form = { headers, fields: { model: 'whisper-1', language: 'en' }, signal: limit.signal };
  const reply = await postRecording(ApiEndpoints.WHISPER_ENDPOINT.url, uri, form).finally(() => clearTimeout(timer));
  const text = parseStored<{ text?: string }>(reply)?.text;
  if (!text) throw new Error('Nothing was understood');
  return text;
}
