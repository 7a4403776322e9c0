/*
 * Narrows a list of services to those with the search text in either name, after text and names
 * have both gone through the same normalisation.
 */
import { comparable } from '#/i18n/comparable';
import type { ServiceRecord } from './services';

type Named = Pick<ServiceRecord, 'ServiceName' | 'EnglishName'>;

/** The services that have the text in one of their names. */
export function findServices<Service extends Named>(services: Service[], text: string): Service[] {
  const wanted = comparable(text.trim());
  // A blank text finds everything, as the same array.
  if (!wanted) return services;
  return services.filter((service) => namesOf(service).some((name) => name.includes(wanted)));
}

const namesOf = ({ ServiceName, EnglishName }: Named) =>
  [ServiceName, EnglishName].map((name) => comparable(name ?? ''));
