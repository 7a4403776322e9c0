import { biddingTypes } from '#/records/messageTypes';
import type { Destination } from '.';
import { anId } from './outside';

/** Where a message about wanted parts and bids leads, pushed or in the list. */
export function biddingRoute(type: unknown, about: unknown): Destination | undefined {
  const Id = anId(about);
  if (!Id) return undefined;
  switch (Number(type)) {
    case biddingTypes.part:
      return { name: 'productSourcingDetails', params: { Id } };
    case biddingTypes.bid:
      return { name: 'BidDetails', params: { Id } };
    case biddingTypes.listBid:
    case biddingTypes.otherListBid:
      return { name: 'reqPartsListBidding', params: { Id } };
  }
}
