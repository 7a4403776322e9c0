import { comparable } from '#/i18n/comparable';
import type { ServiceRecord } from '#/records/services';

type Named = Pick<ServiceRecord, 'ServiceName' | 'EnglishName'>;

/** The services that have the text in one of their names. When it is all there is to the only one, nothing is left to find. */
export function findServices<Service extends Named>(services: Service[], text: string): Service[] {
  const wanted = comparable(text.trim());
  if (!wanted) return services;
  const found = services.filter((service) => namesOf(service).some((name) => name.includes(wanted)));
  const [only] = found;
  return only && found.length === 1 && namesOf(only).join(' ').trim() === wanted ? [] : found;
}

const namesOf = ({ ServiceName, EnglishName }: Named) =>
  [ServiceName, EnglishName].map((name) => comparable(name ?? ''));
