import { textOf, type TextPair } from '#/i18n/texts';
import type { UserInfoRecord } from '#/records/accounts';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import type { Destination } from '.';
import type { ServiceRouteParams } from './params/services';
import { rulesOf } from './rules';
import { serviceRoute } from './services';

/** Makes of what came from outside what a parameter has to be; undefined if it is nothing of the kind. */
type Reader<Value> = (given: unknown) => Value | undefined;

/** Numbers come as texts, too. */
const numberOf = (given: unknown) =>
  typeof given === 'number' || (typeof given === 'string' && given) ? Number(given) : NaN;
const textFrom = (given: unknown) => (typeof given === 'string' ? given : '');
const isObject = (given: unknown): given is Record<string, unknown> =>
  typeof given === 'object' && !!given && !Array.isArray(given);

export const anId: Reader<number> = (given) => {
  const id = numberOf(given);
  return Number.isSafeInteger(id) && id > 0 ? id : undefined;
};
export const anAmount: Reader<number> = (given) => {
  const amount = numberOf(given);
  return Number.isFinite(amount) && amount >= 0 ? amount : undefined;
};
export const aNumber: Reader<number> = (given) => {
  const number = numberOf(given);
  return Number.isFinite(number) ? number : undefined;
};
export const aText: Reader<string> = (given) => textFrom(given) || undefined;
/** Of records whose fields are all optional. */
export const aList = <Row extends object>(given: unknown) =>
  Array.isArray(given) && given.every(isObject) ? (given as Row[]) : undefined;
export const aFlag: Reader<boolean> = (given) => (typeof given === 'boolean' ? given : undefined);

/** A mere text stands for both languages. */
export const aPair: Reader<TextPair> = (given) => {
  const { en, bn } = isObject(given) ? given : { en: given };
  const pair = { en: textFrom(en), bn: textFrom(bn) };
  return pair.en || pair.bn ? pair : undefined;
};
/** In the language of the app. */
export const aName: Reader<string> = (given) => {
  const pair = aPair(given);
  return pair && textOf(pair);
};
export const aVehicle: Reader<VehicleRecord> = (given) =>
  isObject(given) && anId(given.Id) && Object.values<unknown>(vehicleTypes).includes(given.VehicleType)
    ? (given as unknown as VehicleRecord)
    : undefined;

/** Which parameters a route takes from outside, and those without which it can't be opened. What doesn't fit is dropped. */
export const takes =
  <Params extends object>(readers: { [Name in keyof Params]?: Reader<Params[Name]> }, ...needed: (keyof Params)[]) =>
  (given: Record<string, unknown>) => {
    const read = Object.entries<Reader<unknown> | undefined>(readers)
      .map(([name, reader]) => [name, reader?.(given[name])] as const)
      .filter(([, value]) => value !== undefined);
    const params = Object.fromEntries(read) as Params;
    return needed.every((name) => name in params) ? params : undefined;
  };

/** A parameter that has parts of its own. */
export const aRecord =
  <Params extends object>(take: (given: Record<string, unknown>) => Params | undefined): Reader<Params> =>
  (given) =>
    isObject(given) ? take(given) : undefined;

/** By its id alone: the page reads the rest. */
export const byId = aRecord(takes<{ Id: number }>({ Id: anId }, 'Id'));

export const takesService = takes<ServiceRouteParams>({
  id: anId,
  serviceName: aName,
  vehicle: aVehicle,
  isFreeOrder: aFlag,
  DiscountPercent: anAmount,
  DiscountedFixedPrice: anAmount,
});

/** A route that is named from outside, if it may be, with what it takes of the parameters that came along. */
export function routeFromOutside(name: string, given: unknown, user: UserInfoRecord | null): Destination | undefined {
  const { outside } = rulesOf(name) ?? {};
  const params = outside && isObject(given) ? (outside === true ? {} : outside(given)) : undefined;
  if (!params) return undefined;
  const { id, ...more } = params as ServiceRouteParams;
  if (name === 'ServiceDetails_Screen' && id) return serviceRoute('outside', { Id: id }, user, more);
  return { name, params } as Destination;
}
