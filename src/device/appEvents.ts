import { appEventsUrl } from '#/settings';
import { fetchJson } from './fetchJson';

/** Tells the advertising network what customers look at. Nobody waits for it, and it may fail. */
export const logEvent = (event: 'ViewContent', parameters: Record<string, string | number | undefined>) =>
  void fetchJson(appEventsUrl, { body: { event, ...parameters } });
