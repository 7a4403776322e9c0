import { skipToken, useQueries } from '@tanstack/react-query';
import { ask } from './calls';
import type { Endpoint } from './endpoints';

/** What one part of a service costs: the question to the back end, and where its answer holds the amount. */
interface PriceQuestion {
  url: string;
  ask: () => Promise<object>;
  sent: object;
  amountOf: (data: object) => number | null | undefined;
}

export const priceFrom = <Sent extends object, Data extends object>(
  endpoint: Endpoint<Sent, Data>,
  sent: Sent,
  amountOf: (data: Data) => number | null | undefined,
): PriceQuestion => ({
  url: endpoint.url,
  ask: () => ask(endpoint, sent),
  sent,
  amountOf: (data) => amountOf(data as Data),
});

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
  const amount = read?.data && part.amountOf(read.data);
  if (typeof amount === 'number' && !isNaN(amount)) return amount;
  return read?.isFetching ? 'asking' : 'failed';
}

/** The sum, once every part of it is known. */
export function sumUp(parts: ReturnType<typeof partPrice>[]): { is: PriceState; total: number | null } {
  const why = (['asking', 'failed', 'unpriced'] as const).find((state) => parts.includes(state));
  if (why) return { is: why, total: null };
  return { is: 'known', total: parts.reduce<number>((sum, amount) => sum + Number(amount), 0) };
}

/** In milliseconds: how long a price is good for when one returns to the answers that it belongs to. */
const GOOD_FOR = 60_000;

/**
 * What the answers of a form cost, part by part and in all. The question is the answers: a changed one has no price
 * until its own comes, and a price that was overtaken is dropped.
 */
export function usePrices<Name extends string>(parts: Record<Name, PricePart>) {
  const names = Object.keys(parts) as Name[];
  const reads = useQueries({
    queries: names.map((name) => {
      const part = parts[name];
      const question = part && typeof part === 'object' && part;
      return {
        queryKey: question ? [question.url, question.sent] : ['nothing to ask', name],
        queryFn: question ? question.ask : skipToken,
        staleTime: Infinity,
        gcTime: GOOD_FOR,
      };
    }),
  });
  const prices = names.map((name, index) => partPrice(parts[name], reads[index]));
  return {
    ...sumUp(prices),
    /** What each part costs; null until that is known. */
    each: Object.fromEntries(
      names.map((name, index) => [name, typeof prices[index] === 'number' ? prices[index] : null]),
    ) as Record<Name, number | null>,
    /** Asks again for what failed. */
    retry: () => reads.forEach((read, index) => prices[index] === 'failed' && read.refetch()),
  };
}
