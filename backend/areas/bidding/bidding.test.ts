/*
 * Plays a buyer and several suppliers against one backend, from asking for parts through bidding
 * and reading to the buyer's decision. The tests build on each other: bids, notifications and
 * decisions stay in the shared world, so they must run in the order they stand in. Most of them
 * work on the list made before the first test, through helpers that send the calls as a given
 * phone.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { NewPartsRequisition } from '#/records/bidding';
import { approvals } from '#/records/staff';
import { startCalled } from '../../caller';

const [buyer, garage, nurul, karim] = ['01711000001', '01711000003', '01711000006', '01715330142'];
const all = {
  RequisitionLive: null,
  MyBid: null,
  AcceptedBid: null,
  ShowMyParts: null,
  FilterByRequisitionDate: null,
  RequisitionStartDate: null,
  RequisitionEndDate: null,
};
const said = { EstimatedSupplyDate: null, Warranty: 6, Condition: 1, Country: 1, Grade: 1, TorvanaCommission: 8 };
const part: NewPartsRequisition = {
  Name: 'Brake Pad',
  PartsModel: ' ',
  CarModel: 'Allion',
  ManufacturerId: null,
  PartsType: 10,
  NumberOfParts: '2',
  Warranty: 6,
  Condition: null,
  Grade: null,
  Country: 0,
  VoiceMessage: null,
  EstimatedPrice: '1500',
  Note: null,
  ImageLink: null,
  PaymentMode: 1,
  ExpectedDateToBeDelivered: null,
  VehicleType: 1,
  PartsTypeCategory: 1,
};

let backend: Awaited<ReturnType<typeof startCalled>>;
/**
 * A later test points list and parts at a new request. The helpers read both at each call, so they
 * follow without being changed.
 */
let list: number;
let parts: number[];

/**
 * Prices go by position to the parts of the list. An undefined one leaves its part out, which is
 * how an incomplete bid is sent.
 */
const bidOnList = (phone: string | undefined, prices: (string | undefined)[]) =>
  backend.call(
    'CREATE_PARTS_BIDDING_BATCH',
    {
      BatchName: null,
      RequisitionBatchId: list,
      Bids: prices.flatMap((BiddingPrice, index) =>
        BiddingPrice === undefined ? [] : [{ ...said, RequisitionId: parts[index]!, BiddingPrice }],
      ),
    },
    phone,
  );
/**
 * The default is worked out at each call, after the setup has filled parts.
 */
const bidOnPart = (phone: string | undefined, RequisitionId = parts[0]!) =>
  backend.call('CREATE_PARTS_BIDDING', { ...said, RequisitionId, BiddingPrice: 900 }, phone);
/**
 * Filters that are not named stay null and so let every list through. The answer is the list's
 * row, or undefined when the feed doesn't have it.
 */
const feed = async (phone: string | undefined, wanted: Partial<Record<keyof typeof all, true | null>>) => {
  const question = { ...all, ...wanted } as typeof all;
  const reply = await backend.call('GET_MANY_PARTS_REQUISTION_BATCH_FOR_BIDDING', question, phone);
  return reply.list?.find(({ Id }) => Id === list);
};
const own = async () =>
  (await backend.call('GET_MANY_PARTS_REQUISITION_BATCH', {}, buyer)).list?.find(({ Id }) => Id === list);
const bids = async (phone: string | undefined) =>
  (await backend.call('GET_MANY_PARTS_BIDDING_BATCH', { RequisitionBatchId: list }, phone)).list!;
const accept = (Id: number, AcceptedBid: boolean, phone = buyer) =>
  backend.call('APPROVE_BID_BATCH', { BatchName: null, Id, RequisitionBatchId: list, AcceptedBid }, phone);
/** What a phone has been told, the latest first. */
const told = (phone: string | undefined) =>
  (backend.world.notifications[phone!] ?? []).map(({ TypeId, ActionId, ScreenName, ScreenParameter }) =>
    ScreenName ? [ScreenName, ScreenParameter] : [TypeId, ActionId],
  );
/** The page of the whole list, for its bidders. */
const listPage = () => ['reqPartsList', JSON.stringify({ Id: list })];

beforeAll(async () => {
  backend = await startCalled();
  await backend.call(
    'CREATE_PARTS_REQUISITION_BATCH',
    { VehicleType: 1, BatchName: 'Car-Allion-Parts', Requisitions: [part, { ...part, Name: 'Tyre', PartsType: 70 }] },
    buyer,
  );
  // New lists are put at the front, so the one just made is the first.
  const made = backend.world.partsLists[0]!;
  list = made.Id;
  parts = made.parts.map((asked) => asked.part.Id);
});
afterAll(() => backend.close());

// The parts are told in the order of the list, and told() gives the latest first, so the second
// part stands above the first.
test('a new part is told to who deals in it, and to who has named nothing yet', () => {
  expect(told(nurul)).toEqual([[13, parts[0]]]);
  expect(told(karim)).toEqual([
    [13, parts[1]],
    [13, parts[0]],
  ]);
});

test('a list is bid on whole, once, and by no customer', async () => {
  // The second part has no price, so the whole bid is refused and nothing is kept; that is why the
  // next call can still succeed.
  expect(await bidOnList(nurul, ['1000', undefined])).toMatchObject({ Success: false });
  expect(await bidOnList(nurul, ['1000', '2000.5'])).toMatchObject({ Success: true });
  // The bid from the line above stands, so a second one on the same list is refused, whatever its
  // prices.
  expect(await bidOnList(nurul, ['1000', '2000'])).toMatchObject({ Success: false });
  expect(await bidOnList('01711000008', ['1', '1'])).toMatchObject({ Success: false });
  expect(await bidOnPart(buyer)).toMatchObject({ Success: false });
  // Nurul's bid is on the whole list, Karim's on the first part alone. The tests below rely on
  // having one of each kind.
  expect(await bidOnPart(karim)).toMatchObject({ Success: true });
  expect(told(buyer).slice(0, 2)).toEqual([
    [14, backend.world.partBids.at(-1)!.bid.Id],
    [18, list],
  ]);
});

test('a price within a bid on the whole list is no bid on the part', async () => {
  const asked = { PartsRequisitionBatchId: list, ...all };
  const seenBy = async (phone: string | undefined) =>
    (await backend.call('GET_MANY_PARTS_REQUISITION_FOR_BIDDING', asked, phone)).list;
  // The bid on the list marks both parts with HasMyBid, yet neither has a bid of its own to open,
  // so MyBidId is null.
  expect(await seenBy(nurul)).toMatchObject(Array(2).fill({ HasMyBid: true, MyBidId: null }));
  // The other way round: Karim's bid shows on its own part only, and since the list has two parts
  // it doesn't count as one on the whole.
  expect(await seenBy(karim)).toMatchObject([{ HasMyBid: false, MyBidId: expect.any(Number) }, { MyBidId: null }]);
});

test('bidders read their own bids only, whatever they say they are', async () => {
  // The price of 2000.5 was cut to 2000, so the total is 1000 + 2000 = 3000.
  expect(await bids(buyer)).toMatchObject([{ TotalBiddingPrice: 3000, PartsSupplierName: 'নুরুল অটো পার্টস' }]);
  expect(await bids(nurul)).toHaveLength(1);
  expect(await bids(karim)).toEqual([]);
  // Nurul claims to be no seller, but the answer goes by his phone. The only bid on this part is
  // Karim's, so he gets none while the buyer gets one.
  const single = { RequisitionId: parts[0]!, isSeller: false };
  expect((await backend.call('GET_MANY_PARTS_BIDDING', single, nurul)).list).toEqual([]);
  expect((await backend.call('GET_MANY_PARTS_BIDDING', single, buyer)).list).toHaveLength(1);
});

test('marks and feeds follow the buyer, who alone decides', async () => {
  const [bid] = await bids(buyer);
  const [single] = backend.world.partBids;
  // Listing the bids in the test before has not marked them as seen; only opening one does.
  expect(await own()).toMatchObject({ HasUnseenBids: true, HasAcceptedBid: false });
  await backend.call('GET_MANY_PARTS_BIDDING', { RequisitionBatchId: list, PartsBiddingBatchId: bid!.Id }, buyer);
  // A bidder who opens his own bid leaves it unseen. The mark goes only after the buyer has opened
  // both bids.
  await backend.call('GET_ONE_PARTS_BIDDING', { Id: single!.bid.Id }, karim);
  expect(await own()).toMatchObject({ HasUnseenBids: true });
  await backend.call('GET_ONE_PARTS_BIDDING', { Id: single!.bid.Id }, buyer);
  expect(await own()).toMatchObject({ HasUnseenBids: false });

  expect(await accept(bid!.Id, true, nurul)).toMatchObject({ Success: false });
  await accept(bid!.Id, true);
  // Accepting again changes nothing and must not be told again: right below the one message about
  // the decision stands the old one about the part.
  await accept(bid!.Id, true);
  expect(told(nurul).slice(0, 2)).toEqual([listPage(), [13, parts[0]]]);
  expect(await own()).toMatchObject({ HasAcceptedBid: true });
  expect(await feed(nurul, { AcceptedBid: true })).toMatchObject({ HasMyAcceptedBid: true });
  // An accepted bid on the whole list closes it for everybody, also for those who have bid on a
  // part.
  expect(await feed(karim, { RequisitionLive: true })).toBeUndefined();

  // Taking the decision back tells Nurul once more and opens the list again, while his bid itself
  // stays.
  await accept(bid!.Id, false);
  expect(told(nurul)[0]).toEqual(listPage());
  expect(await feed(nurul, { AcceptedBid: true })).toBeUndefined();
  expect(await feed(nurul, { MyBid: true })).toMatchObject({ HasMyAcceptedBid: false });
  expect(await feed(karim, { RequisitionLive: true })).toBeDefined();
  expect(await feed(garage, { ShowMyParts: true })).toBeUndefined();
});

test('a list is live until each of its parts is taken, from whomever', async () => {
  // Nurul's bid on the whole list was cancelled in the test before. Were it still accepted, the
  // list would be closed from the start.
  const isLive = async () => !!(await feed(nurul, { RequisitionLive: true }));
  const decide = (RequisitionId: number, AcceptedBid: boolean) => {
    const { Id } = backend.world.partBids.find(({ bid }) => bid.RequisitionId === RequisitionId)!.bid;
    return backend.call('APPROVE_BID', { Id, RequisitionId, AcceptedBid }, buyer);
  };
  await bidOnPart(karim, parts[1]!);
  // With one of two parts taken the list stays live. It closes when the second is taken too, and
  // opens again as soon as either is given back.
  await decide(parts[0]!, true);
  expect(await isLive()).toBe(true);
  await decide(parts[1]!, true);
  expect(await isLive()).toBe(false);
  expect(await feed(karim, { AcceptedBid: true })).toMatchObject({ HasMyAcceptedBid: true });
  await decide(parts[0]!, false);
  expect(await isLive()).toBe(true);
});

test('only who manages a supplier changes the rights of his people', async () => {
  const { Id } = backend.world.users['01819440261']!;
  const rights = { Id, CanManageGarage: true, isApproved: true };
  const save = (phone: string | undefined) => backend.call('UPDATE_ONE_PENDING_PARTS_SUPPLIER', rights, phone);
  expect(await save('01819440261')).toMatchObject({ Success: false });
  expect(await save(karim)).toMatchObject({ Success: false });
  // From here on he manages the garage too, which the attempt at the end of this test needs.
  expect(await save(nurul)).toMatchObject({ Success: true });
  const { employee } = await backend.call('GET_ONE_PARTS_SUPPLIER', { Id }, nurul);
  expect(employee).toMatchObject({ Phone: '01819440261', ApprovedChangeRequest: 2, CanManageGarage: true });
  // Whom he has let in can't put him out.
  const founder = { Id: backend.world.users[nurul]!.Id, CanManageGarage: false, isApproved: false };
  const dismissed = await backend.call('UPDATE_ONE_PENDING_PARTS_SUPPLIER', founder, '01819440261');
  expect(dismissed).toMatchObject({ Success: false });
});

test('a bid on the only part of a list is one on the list: once it has won, the list is no longer live', async () => {
  const { call, world } = backend;
  const requisition = { VehicleType: 1, BatchName: 'Car-Axio-Parts', Requisitions: [part] };
  await call('CREATE_PARTS_REQUISITION_BATCH', requisition, buyer);
  list = world.partsLists[0]!.Id;
  parts = world.partsLists[0]!.parts.map(({ part: { Id } }) => Id);
  await bidOnPart(nurul);
  // The bid of 900 on the part is read as a bid on the list, with its price as the total.
  expect(await bids(nurul)).toMatchObject([{ RequisitionBatchId: list, TotalBiddingPrice: 900 }]);
  expect(await bidOnList(nurul, ['950'])).toMatchObject({ Success: false });
  // Sent as a bid on the list, but kept as one on its only part, so the bid on the part below is a
  // second one and is refused.
  await bidOnList(karim, ['950']);
  expect(await bidOnPart(karim)).toMatchObject({ Success: false });
  // The message about the part leads there.
  const ownBid = async (phone: string | undefined) =>
    (await call('GET_ONE_PARTS_REQUISITION', { Id: parts[0]! }, phone)).single!.MyBidId!;
  expect(await call('GET_ONE_PARTS_BIDDING', { Id: await ownBid(karim) }, karim)).toMatchObject({
    single: { BiddingPrice: 950 },
  });
  expect(await feed(nurul, { AcceptedBid: true })).toBeUndefined();
  // The only part is taken with this, so the list closes although nobody's bid on the list as such
  // was accepted.
  await call('APPROVE_BID', { Id: await ownBid(nurul), RequisitionId: parts[0]!, AcceptedBid: true }, buyer);
  expect(await feed(nurul, { AcceptedBid: true })).toMatchObject({ HasMyAcceptedBid: true });
  expect(await feed(nurul, { RequisitionLive: true })).toBeUndefined();
});

test('what a supplier needs himself is told to others, and not to his own people, who can’t bid on it', async () => {
  const jasim = '01819440261';
  const sent = { VehicleType: 1, BatchName: '', Requisitions: [part] };
  // Set so that his hearing nothing can't be put down to a missing approval.
  backend.world.approvals[jasim] = approvals.active;
  // told() builds a new array, so what comes later can't slip into this one.
  const before = told(jasim);
  await backend.call('CREATE_PARTS_REQUISITION_BATCH', sent, nurul);
  expect(told(karim)[0]).toEqual([13, backend.world.partsLists[0]!.parts[0]!.part.Id]);
  expect(told(jasim)).toEqual(before);
});
