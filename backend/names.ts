import { ApiEndpoints, type EndpointName } from '#/api/endpoints';

const pathOf = (name: EndpointName) => new URL(ApiEndpoints[name].url).pathname.toLowerCase();
const names = new Map((Object.keys(ApiEndpoints) as EndpointName[]).map((name) => [pathOf(name), name]));

/** The call behind a path; its case doesn't matter. Of two that share a path it is always the later one. */
export const callAt = (path: string) => names.get(path.toLowerCase());

/** The name by which a call is known here; nothing when there is no such call. */
export const knownAs = (name: string) =>
  Object.hasOwn(ApiEndpoints, name) ? callAt(pathOf(name as EndpointName)) : undefined;
