/*
 * Answers the calls by which buyers ask for parts and suppliers bid on them. The world keeps bids
 * in two stores, partBids for one part and listBids for a whole list, and the helpers below the
 * table tie them to their list by Id. A handler that works on one list or bid looks it up first,
 * which refuses when there is none, then checks who is asking, and only then changes something and
 * tells the other side. Opening a bid has an effect as well: once the buyer reads it, it counts as
 * seen.
 */
import {
  requisitionVehicleTypes,
  type BidFeedQuery,
  type PartsBid,
  type PartsBidBatch,
  type PartsRequisition,
  type PartsRequisitionBatch,
} from '#/records/bidding';
import { allow, nextId, Refusal, type Answers, type Caller } from '../../answers';
import { period } from '../../period';
import { partsCategories, partsTypes } from '../../sample/bidding';
import type { World } from '../../world';
import type { ListBid, PartBid, PartsList } from '../../worlds/bidding';
import { nameIn, partOf, priceOf } from './entries';
import { tellBidder, tellBuyer, tellSuppliers } from './news';
import { bidderOf, codeOf, dealsIn, shopOf } from './suppliers';

export const bidding = {
  // Without a category, or with 0, all types are given.
  GET_MANY_PARTS_TYPE: ({ PartsTypeCategoryId: category }) => ({
    list: partsTypes.filter(({ PartsTypeCategory }) => !category || PartsTypeCategory === category),
  }),
  GET_MANY_PARTS_TYPE_CATEGORY: () => ({ list: partsCategories }),

  CREATE_PARTS_REQUISITION_BATCH({ BatchName, VehicleType, Requisitions }, caller) {
    const { world, phone } = caller;
    const vehicle = requisitionVehicleTypes.find(({ value }) => value === VehicleType);
    // Checked before an Id is drawn or anything is kept. A name of nothing but blanks is refused
    // like an empty one.
    if (!vehicle || !Requisitions.length || Requisitions.some(({ Name }) => !Name.trim()))
      throw new Refusal('Please choose a vehicle and name each part');
    const list: PartsList = {
      Id: nextId(world),
      BatchName: nameIn(BatchName),
      CreatedOn: new Date().toISOString(),
      buyer: phone,
      parts: Requisitions.map((asked) => ({
        part: { ...partOf(asked, world), VehicleType, VehicleTypeName: vehicle.label.en },
        category: asked.PartsTypeCategory,
        type: asked.PartsType,
      })),
    };
    // The newest goes first, and buyers and suppliers get their lists in this order.
    world.partsLists.unshift(list);
    tellSuppliers(list, caller);
    return {};
  },

  GET_MANY_PARTS_REQUISITION_BATCH: (_sent, { world, phone }) => ({
    list: world.partsLists
      .filter(({ buyer }) => buyer === phone)
      .map((list) => {
        // Bids on single parts and on the whole list both count for the two marks.
        const bids = onAny(list, world);
        return {
          ...rowOf(list),
          HasAcceptedBid: bids.some(({ bid }) => bid.Accepted),
          HasUnseenBids: bids.some(({ isSeen }) => !isSeen),
        };
      }),
  }),

  GET_MANY_PARTS_REQUISITION: ({ PartsRequisitionBatchId }, caller) => ({
    list: ownList(PartsRequisitionBatchId, caller).parts.map(({ part }) => part),
  }),

  GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING(query, caller) {
    const { world } = caller;
    const bidder = bidderOf(caller);
    return {
      list: world.partsLists
        .filter((list) => !isOwn(list, caller) && isWanted(list, query, caller))
        .map((list) => ({ ...rowOf(list), HasMyAcceptedBid: hasWon(bidder, onAny(list, world)) })),
    };
  },

  /** Whatever the feed shows, a list comes whole: a bid on some of its parts would look like one on all. */
  GET_MANY_PARTS_REQUISITION_FOR_BIDDING({ PartsRequisitionBatchId }, caller) {
    const { world } = caller;
    const list = findList(PartsRequisitionBatchId, world);
    const bidder = bidderOf(caller);
    // A bid on one part of a longer list is left out here, and shows as the MyBidId of that part
    // instead.
    const bids = onWhole(list, world);
    return {
      list: list.parts.map(({ part }) => ({
        ...withOwnBid(part, caller),
        HasMyBid: !!bidOf(bidder, bids),
        HasMyAcceptedBid: hasWon(bidder, bids),
      })),
    };
  },

  GET_ONE_PARTS_REQUISITION({ Id }, caller) {
    const { list, part } = findPart(Id, caller.world);
    // The buyer gets the part as it is kept; anybody else gets it with the Id of his own bid, or
    // null.
    return { single: list.buyer === caller.phone ? part : withOwnBid(part, caller) };
  },

  CREATE_PARTS_BIDDING(sent, caller) {
    const { world } = caller;
    const bidder = bidderOf(caller);
    const { list, part } = findPart(sent.RequisitionId, world);
    // On a list of one part, a bid on the part and one on the list are the same, so either rules
    // out a second. On a longer list only an earlier bid on this very part does, and a supplier
    // may bid on the whole as well.
    allowBid(bidder, list.parts.length === 1 ? onWhole(list, world) : onPart(part, world), list, caller);
    return keepPartBid({ bidder, isSeen: false, bid: priceOf(sent, part, caller) }, list, caller);
  },

  CREATE_PARTS_BIDDING_BATCH({ RequisitionBatchId, Bids }, caller) {
    const { world } = caller;
    const bidder = bidderOf(caller);
    const list = findList(RequisitionBatchId, world);
    allowBid(bidder, onWhole(list, world), list, caller);
    // All prices are checked before a bid is kept, so a missing or invalid one leaves none behind.
    // They are matched by the part's Id: their order doesn't matter, and of two for the same part
    // the first counts.
    const prices = list.parts.map(({ part }) => {
      const sent = Bids.find(({ RequisitionId }) => RequisitionId === part.Id);
      if (!sent) throw new Refusal({ en: `The price is missing: ${part.Name}`, bn: `মূল্য দেওয়া হয়নি: ${part.Name}` });
      return priceOf(sent, part, caller);
    });
    // Kept as a bid on the part, without a total; asOnList adds that when it is read as a bid on
    // the list.
    if (list.parts.length === 1) return keepPartBid({ bidder, isSeen: false, bid: prices[0]! }, list, caller);
    // The total adds up the prices as they are kept, after priceOf has cut them to whole numbers:
    // 1000 and 2000.5 make 3000.
    const made: ListBid = {
      bidder,
      isSeen: false,
      prices,
      bid: {
        Id: nextId(world),
        RequisitionBatchId,
        TotalBiddingPrice: prices.reduce((sum, { BiddingPrice }) => sum + BiddingPrice, 0),
        BiddingDate: new Date().toISOString(),
        PartsSupplierName: shopOf(caller),
        Accepted: false,
      },
    };
    world.listBids.push(made);
    tellBuyer(list, made, caller);
    return {};
  },

  /** A bidder reads his own, whatever he says he is. */
  GET_MANY_PARTS_BIDDING(asked, caller) {
    const { world } = caller;
    if ('PartsBiddingBatchId' in asked) {
      const { found, list } = findListBid(asked.PartsBiddingBatchId, world);
      // Refuses anybody but the buyer and the bidder, so it has to come before the prices are
      // given out.
      read(found, list, caller);
      return { list: found.prices };
    }
    const { list, part } = findPart(asked.RequisitionId, world);
    // Listing marks nothing as seen; that is left to read and decide.
    return { list: readable(onPart(part, world), list, caller).map(({ bid }) => bid) };
  },

  GET_MANY_PARTS_BIDDING_BATCH({ RequisitionBatchId }, caller) {
    const list = findList(RequisitionBatchId, caller.world);
    const isBuyer = list.buyer === caller.phone;
    // With a single part, the handlers above keep all bids as part bids. The buyer finds those
    // under the part and not here, while a bidder does get his own here, in the shape of a bid on
    // the list.
    const bids = isBuyer ? onList(list, caller.world) : readable(onWhole(list, caller.world), list, caller);
    return { list: bids.map(({ bid }) => asOnList(bid, list)) };
  },

  GET_ONE_PARTS_BIDDING({ Id }, caller) {
    const { found, list } = findBid(Id, caller.world);
    read(found, list, caller);
    return { single: found.bid };
  },

  UPDATE_BID_SEEN({ Id }, caller) {
    const { found, list } = findBid(Id, caller.world);
    // For the buyer this sets the mark. A bidder may call it for his own bid, but nothing changes
    // then.
    read(found, list, caller);
    return {};
  },

  BID_UNSEEN_LIST: (_sent, { world, phone }) => ({
    list: world.partsLists
      .filter(({ buyer }) => buyer === phone)
      .flatMap((list) => onAny(list, world))
      .filter(({ isSeen }) => !isSeen)
      .map(({ bid }) => bid),
  }),

  APPROVE_BID({ Id, AcceptedBid }, caller) {
    // The list comes from the bid itself, so whether the caller may decide doesn't hang on another
    // Id that he sends along.
    const { found, list } = findBid(Id, caller.world);
    return decide(found, list, AcceptedBid, caller);
  },

  APPROVE_BID_BATCH({ Id, AcceptedBid }, caller) {
    const { found, list } = findListBid(Id, caller.world);
    return decide(found, list, AcceptedBid, caller);
  },
} satisfies Answers;

/** Also a bid on a whole list that has no other part: it stands on both their pages. */
function keepPartBid(made: PartBid, list: PartsList, caller: Caller) {
  caller.world.partBids.push(made);
  tellBuyer(list, made, caller);
  return {};
}

const rowOf = ({ Id, BatchName, CreatedOn }: PartsList): PartsRequisitionBatch => ({ Id, BatchName, CreatedOn });

function findList(id: number, { partsLists }: World) {
  // Ids may come as text and are compared as numbers. What is no number becomes NaN, which equals
  // nothing, and ends in the refusal.
  const list = partsLists.find(({ Id }) => Id === Number(id));
  if (!list) throw new Refusal('This request was not found');
  return list;
}

function ownList(id: number, { world, phone }: Caller) {
  const list = findList(id, world);
  allow(list.buyer === phone);
  return list;
}

function findPart(id: number, { partsLists }: World) {
  for (const list of partsLists) {
    const found = list.parts.find(({ part }) => part.Id === Number(id));
    if (found) return { list, part: found.part };
  }
  throw new Refusal('This part was not found');
}

function findBid(id: number, world: World) {
  const found = world.partBids.find(({ bid }) => bid.Id === Number(id));
  if (!found) throw new Refusal('This bid was not found');
  // A bid on a part knows only its part, so the list is found through that.
  return { found, list: findPart(found.bid.RequisitionId, world).list };
}

function findListBid(id: number, world: World) {
  const found = world.listBids.find(({ bid }) => bid.Id === Number(id));
  if (!found) throw new Refusal('This bid was not found');
  return { found, list: findList(found.bid.RequisitionBatchId, world) };
}

const onList = (list: PartsList, { listBids }: World) =>
  listBids.filter(({ bid }) => bid.RequisitionBatchId === list.Id);

const onParts = ({ parts }: PartsList, { partBids }: World) =>
  partBids.filter(({ bid }) => parts.some(({ part }) => part.Id === bid.RequisitionId));

const onAny = (list: PartsList, world: World) => [...onParts(list, world), ...onList(list, world)];

/** Who bids on the only part of a list bids on all of it. */
const onWhole = (list: PartsList, world: World) => [
  ...onList(list, world),
  ...(list.parts.length === 1 ? onParts(list, world) : []),
];

/**
 * Only a bid on a part has a BiddingPrice, which tells the two kinds apart. One of 900 comes out
 * with a TotalBiddingPrice of 900; a bid on a list goes through unchanged.
 */
const asOnList = (bid: PartsBid | PartsBidBatch, { Id }: PartsList): PartsBidBatch =>
  'BiddingPrice' in bid ? { ...bid, RequisitionBatchId: Id, TotalBiddingPrice: bid.BiddingPrice } : bid;

const hasWon = (wanted: string, bids: (PartBid | ListBid)[]) =>
  bids.some(({ bidder, bid }) => bidder === wanted && bid.Accepted);

const onPart = ({ Id }: PartsRequisition, { partBids }: World) =>
  partBids.filter(({ bid }) => bid.RequisitionId === Id);

const bidOf = <Bid extends { bidder: string }>(bidder: string, bids: Bid[]) =>
  bids.find((bid) => bid.bidder === bidder);

function withOwnBid(part: PartsRequisition, caller: Caller): PartsRequisition {
  // A copy, since the kept part is the same for all who read it and MyBidId differs from caller to
  // caller.
  return { ...part, MyBidId: bidOf(bidderOf(caller), onPart(part, caller.world))?.bid.Id ?? null };
}

/** The buyer sees all bids; whoever bids, his own. */
const readable = <Bid extends { bidder: string }>(bids: Bid[], { buyer }: PartsList, caller: Caller) =>
  buyer === caller.phone ? bids : bids.filter(({ bidder }) => bidder === bidderOf(caller));

/** The buyer has seen what he has opened. */
function read(made: PartBid | ListBid, { buyer }: PartsList, caller: Caller) {
  allow(buyer === caller.phone || made.bidder === bidderOf(caller));
  if (buyer === caller.phone) made.isSeen = true;
}

/** Several may be accepted; what stands already is told to nobody again. */
function decide(made: PartBid | ListBid, list: PartsList, isAccepted: boolean, caller: Caller) {
  allow(list.buyer === caller.phone);
  // Compared before the mark is overwritten, or no decision would ever be new. Declining a bid
  // that was not accepted tells nobody, but the bid still becomes seen.
  const isNew = made.bid.Accepted !== isAccepted;
  made.isSeen = true;
  made.bid.Accepted = isAccepted;
  if (isNew) tellBidder(made, list, caller);
  return {};
}

/** The caller has asked for it, or somebody whom he works with. */
const isOwn = ({ buyer }: PartsList, caller: Caller) => {
  const { phone, world } = caller;
  const user = world.users[buyer];
  // A buyer without a user record is matched by his phone alone.
  return buyer === phone || (!!user && codeOf({ user, world }) === bidderOf(caller));
};

/** Whoever bids is no buyer of the same, and bids once. */
function allowBid(bidder: string, bids: { bidder: string }[], list: PartsList, caller: Caller) {
  if (isOwn(list, caller)) throw new Refusal('This is your own request');
  // Bids are kept under the bidder's code and not a phone, so the bid of one person rules out
  // another by his colleagues.
  if (bidOf(bidder, bids)) throw new Refusal('You have bid on this already');
}

const isTaken = (bids: (PartBid | ListBid)[]) => bids.some(({ bid }) => bid.Accepted);

/** Lists are open until the buyer has taken a bid on all of their parts, or one on each. */
const isOpen = (list: PartsList, world: World) =>
  !isTaken(onList(list, world)) && !list.parts.every(({ part }) => isTaken(onPart(part, world)));

function isWanted(list: PartsList, query: BidFeedQuery, caller: Caller) {
  // Either kind of bid is enough for MyBid and AcceptedBid, also one on a single part.
  const bids = onAny(list, caller.world);
  const bidder = bidderOf(caller);
  const { RequisitionStartDate: first, RequisitionEndDate: last } = query;
  // A list must pass every filter that is set; one that is null or false lets it through. The two
  // dates count only while FilterByRequisitionDate is set.
  return (
    (!query.RequisitionLive || isOpen(list, caller.world)) &&
    (!query.MyBid || !!bidOf(bidder, bids)) &&
    (!query.AcceptedBid || hasWon(bidder, bids)) &&
    (!query.ShowMyParts || list.parts.some((asked) => dealsIn(asked, bidder, caller.world))) &&
    (!query.FilterByRequisitionDate || period(first, last).isWithin(list.CreatedOn))
  );
}
