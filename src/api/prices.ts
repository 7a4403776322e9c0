import { hashKey, useQueries } from '@tanstack/react-query';
import type { PriceQuestion } from '#/records/prices';
import { ask } from './calls';
import { ApiEndpoints, type Endpoint } from './endpoints';
import { amountIn, partsOf, pricedBy, type Told } from './priced';

export { askedFor, priceFrom } from './priced';

/** What isn't chosen is free. Without a question the price waits: an answer that it depends on is still missing. */
export type PricePart = PriceQuestion | 'free' | false | '' | null | undefined;

export type PriceState = 'unpriced' | 'asking' | 'failed' | 'known';

interface Read {
  data?: object;
  isFetching: boolean;
}

/** What a part costs, or why that isn't known. */
export function partPrice(part: PricePart, read?: Read): number | Exclude<PriceState, 'known'> {
  if (part === 'free') return 0;
  if (!part) return 'unpriced';
  const amount = read?.data && amountIn(part, read.data);
  if (typeof amount === 'number' && !isNaN(amount)) return amount;
  return read?.isFetching ? 'asking' : 'failed';
}

/** The sum, once every part of it is known. */
export function sumUp(parts: ReturnType<typeof partPrice>[]): { is: PriceState; total: number | null } {
  const why = (['asking', 'failed', 'unpriced'] as const).find((state) => parts.includes(state));
  if (why) return { is: why, total: null };
  return { is: 'known', total: parts.reduce<number>((sum, amount) => sum + Number(amount), 0) };
}

const questionIn = (part: PricePart) => (part && part !== 'free' ? part : undefined);

const keyOf = (question: PriceQuestion) => [ApiEndpoints[pricedBy(question)!.call].url, question.sent];

/** In milliseconds: how long a price is good for when one returns to the answers that it belongs to. */
const GOOD_FOR = 60_000;

/**
 * What the answers of a form cost, part by part and in all. The question is the answers: a changed one has no price
 * until its own comes, and a price that was overtaken is dropped.
 */
export function usePrices<Name extends string>(parts: Record<Name, PricePart>) {
  const names = Object.keys(parts) as Name[];
  const asked = names.flatMap((name) => questionIn(parts[name]) ?? []);
  // One answer may hold several amounts.
  const calls = new Map(asked.map((question) => [hashKey(keyOf(question)), question]));
  const reads = useQueries({
    queries: [...calls.values()].map((question) => ({
      queryKey: keyOf(question),
      queryFn: () => ask(ApiEndpoints[pricedBy(question)!.call] as Endpoint, question.sent),
      staleTime: Infinity,
      gcTime: GOOD_FOR,
    })),
  });
  const hashes = [...calls.keys()];
  const readOf = (name: Name) => {
    const question = questionIn(parts[name]);
    return question && reads[hashes.indexOf(hashKey(keyOf(question)))];
  };
  const prices = names.map((name) => partPrice(parts[name], readOf(name)));
  const sum = sumUp(prices);
  return {
    ...sum,
    /** What was asked, once all of it is answered: whoever hands the price on hands on this. */
    asked: sum.is === 'known' ? asked : undefined,
    /** What the order says of the answers. */
    told: Object.assign(
      {},
      ...names.map((name) => {
        const [question, data] = [questionIn(parts[name]), readOf(name)?.data];
        return question && data && pricedBy(question)!.tells?.(data, sum.total);
      }),
    ) as Told,
    /** What each part costs; null until that is known. */
    each: Object.fromEntries(
      names.map((name, index) => [name, typeof prices[index] === 'number' ? prices[index] : null]),
    ) as Record<Name, number | null>,
    /** Asks again for what failed. */
    retry: () => names.forEach((name, index) => prices[index] === 'failed' && readOf(name)?.refetch()),
  };
}

/** What was asked for an order, as the parts of its price stand now. */
export function useAskedPrice(service: number | undefined, asked: PriceQuestion[] | undefined) {
  const { is, each, told, retry } = usePrices({ ...asked } as Record<string, PricePart>);
  const amounts = Object.values<number | null>(each);
  const isKnown = !!service && !!asked && is === 'known';
  return { is, retry, told, parts: isKnown ? partsOf(service, asked, amounts as number[]) : {} };
}
