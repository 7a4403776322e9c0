import type { Destination } from '#/navigation';
import { routeFromOutside } from '#/navigation/outside';
import { serviceRoute } from '#/navigation/services';
import type { UserInfoRecord } from '#/records/accounts';
import { siteUrl } from '#/settings';

/**
 * Where a link of the app's own site leads. It names a service by `id`, a screen by `sn`, or both; a service that has a
 * screen of its own opens there.
 */
export function linkedRoute(link: string, user: UserInfoRecord | null): Destination | undefined {
  if (!link.startsWith(`${siteUrl}/?`)) return undefined;
  const query = new URLSearchParams(link.slice(siteUrl.length + 2));
  const id = parseInt(query.get('id') ?? '', 10) || undefined;
  const name = query.get('sn');
  const service = id ? serviceRoute('outside', { Id: id }, user) : undefined;
  if (id && service?.name !== 'ServiceDetails_Screen') return service;
  if (name) return routeFromOutside(name, { id }, user);
  // With nothing below it that leads on to the service itself.
  return id ? { name: 'ServiceListByParent_Screen', params: { id } } : undefined;
}
