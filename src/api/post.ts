import { fetchJson } from '#/device/fetchJson';
import { apiKey } from '#/settings';

/** Posts to the own back end and returns the parsed reply, or nothing when no readable reply came. Never raises. */
export const post = <Reply>(url: string, body: object) => fetchJson<Reply>(url, { body: { apikey: apiKey, ...body } });
