import type { Destination } from '.';
import { anId } from './outside';

/**
 * Where a message about wanted parts and bids leads, pushed or in the list. Whoever bids for a whole list is told of the
 * buyer's decision by a type of its own, for he mustn't see what others ask.
 */
export function biddingRoute(type: unknown, about: unknown): Destination | undefined {
  const Id = anId(about);
  if (!Id) return undefined;
  switch (Number(type)) {
    case 13:
      return { name: 'productSourcingDetails', params: { Id } };
    case 14:
      return { name: 'BidDetails', params: { Id } };
    case 18:
      return { name: 'reqPartsListBidding', params: { Id } };
    case 19:
      return { name: 'reqPartsList', params: { Id } };
  }
}
