import { biddingTypes } from '#/records/messageTypes';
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
    case biddingTypes.part:
      return { name: 'productSourcingDetails', params: { Id } };
    case biddingTypes.bid:
      return { name: 'BidDetails', params: { Id } };
    case biddingTypes.listBid:
      return { name: 'reqPartsListBidding', params: { Id } };
    case biddingTypes.listDecision:
      return { name: 'reqPartsList', params: { Id } };
  }
}
