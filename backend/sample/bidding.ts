/*
 * Builds the parts market at its start: categories, kinds of parts, open lists of wanted parts and
 * one bid. Lists and parts are kept as text tables that refer to each other by id; openLists joins
 * them through partsOf, and firstBid then answers the first list. The ids of kinds follow from
 * their place in the trade table, so a change of its order changes what the other tables mean.
 */
import type { PartsBid, PartsRequisition, PartsTypeEntry } from '#/records/bidding';
import type { BiddingWorld, ListBid, PartsList } from '../worlds/bidding';
import { daysAgo } from './days';
import { rowsOf } from './table';

/** Each category of the trade with its kinds of parts. */
const trade: [string, ...string[]][] = [
  ['Brake', 'Brake Pad', 'Brake Disc', 'Brake Master Cylinder'],
  ['Engine', 'Spark Plug', 'Timing Belt', 'Water Pump', 'Radiator'],
  ['Suspension', 'Shock Absorber', 'Ball Joint', 'Link Rod'],
  ['Lights', 'Headlight', 'Tail Light', 'Fog Light'],
  ['Electric', 'Battery', 'Alternator', 'Starter Motor'],
  ['Body', 'Side Mirror', 'Bumper', 'Wiper Blade'],
  ['Tyres and wheels', 'Tyre', 'Alloy Wheel'],
];

/**
 * Ids count from 1 in the order of the trade: Brake is 1, Tyres and wheels is 7.
 */
export const partsCategories = trade.map(([TypeCategoryName], index) => ({ Id: index + 1, TypeCategoryName }));

/**
 * Category times ten plus the place within it: Spark Plug is 20, Radiator 23. More than ten names
 * in a category would run into the ids of the next.
 */
export const partsTypes: PartsTypeEntry[] = trade.flatMap(([, ...names], index) =>
  names.map((Name, at) => ({ Id: (index + 1) * 10 + at, Name, PartsTypeCategory: index + 1 })),
);

/** The shops behind the suppliers' codes. */
export const supplierShops: Record<string, string> = {
  'S-1042': 'নুরুল অটো পার্টস',
  'S-1077': 'করিম মোটর পার্টস',
};

/** The lists that are open at the start: id, buyer, vehicle type and model, and how many days ago. */
const lists = rowsOf(`
7001 | 01711000001 | 1 | Car | Toyota Allion 2015 | 2
7002 | 01819220045 | 2 | Micro | Toyota Noah 2012 | 1
7003 | 01552408817 | 3 | Motor Cycle | Yamaha FZ 2019 | 6
`);

/** Their parts: id, list, kind, pieces, expected price, condition, country, note. */
const parts = rowsOf(`
7101 | 7001 | 10 | 1 | 1500 | 1 | 1 |
7102 | 7001 | 40 | 2 | 5000 | 2 | 1 | বাম ও ডান দুটিই লাগবে
7103 | 7002 | 30 | 4 | 1600 | 1 | 1 |
7104 | 7002 | 62 | 2 | 400 | 1 | 0 |
7105 | 7002 | 22 | 1 | 2700 | 1 | 3 | যত তাড়াতাড়ি সম্ভব
7106 | 7003 | 70 | 2 | 2200 | 1 | 3 |
`);

function partsOf(list: string[]): PartsList['parts'] {
  // The cells in the order of the lists table; the skipped one is the buyer, which openLists reads
  // itself.
  const [id, , type, typeName, CarModel, days] = list;
  return parts
    .filter(([, of]) => of === id)
    .map(([Id, , kind, pieces, price, Condition, Country, Note]) => {
      // The kind must exist in partsTypes, or taking it apart throws. Kind 62, for example, is the
      // Wiper Blade in category 6.
      const { Name, PartsTypeCategory } = partsTypes.find((one) => one.Id === Number(kind))!;
      const part: PartsRequisition = {
        Id: Number(Id),
        Name,
        ImageLink: null,
        VoiceMessage: null,
        EstimatedPrice: Number(price),
        PaymentMode: 1,
        Warranty: 6,
        RequisitionDate: daysAgo(Number(days)),
        ExpectedDateToBeDelivered: daysAgo(-7),
        ExpectedDateToBeDeliveredUtc: daysAgo(-7),
        PartsTypeName: Name,
        VehicleType: Number(type),
        VehicleTypeName: typeName!,
        ManufacturerName: null,
        PartsModel: ' ',
        CarModel: CarModel!,
        Grade: 1,
        Condition: Number(Condition),
        Country: Number(Country),
        NumberOfParts: Number(pieces),
        Note: Note || null,
      };
      // The record itself names its kind only in words, so the numbers of category and kind are
      // kept beside it.
      return { part, category: PartsTypeCategory, type: Number(kind) };
    });
}

const openLists = (): PartsList[] =>
  lists.map((list) => ({
    Id: Number(list[0]),
    BatchName: `${list[3]}-${list[4]}-Parts`,
    CreatedOn: daysAgo(Number(list[5])),
    buyer: list[1]!,
    parts: partsOf(list),
  }));

/** One supplier has named his prices for the first list. */
function firstBid({ Id: RequisitionBatchId, parts: asked }: PartsList): ListBid {
  // Matched to the parts by position, so there must be one for each part of the list: 1400 for
  // part 7101 and 5200 for 7102, together the total of 6600 below.
  const prices = [1400, 5200];
  // Shared by the bid for the whole list and the bids for its parts, so that date, shop and state
  // agree.
  const said = { BiddingDate: daysAgo(1), PartsSupplierName: supplierShops['S-1077']!, Accepted: false };
  return {
    bidder: 'S-1077',
    isSeen: false,
    bid: { Id: 7201, RequisitionBatchId, TotalBiddingPrice: 6600, ...said },
    prices: asked.map(({ part }, index): PartsBid => ({
      ...said,
      Id: 7301 + index,
      RequisitionId: part.Id,
      BiddingPrice: prices[index]!,
      EstimatedSupplyDate: part.ExpectedDateToBeDeliveredUtc,
      Image: null,
      VoiceMessage: null,
      Warranty: part.Warranty,
      Condition: part.Condition,
      Country: part.Country,
      Grade: part.Grade,
      PartsTypeName: part.PartsTypeName,
      NumberOfParts: part.NumberOfParts,
    })),
  };
}

export function sampleBidding(): BiddingWorld {
  // Built once, so that the bid refers to the very lists that are returned. The first must stay
  // 7001, for which the two prices are meant.
  const partsLists = openLists();
  return {
    partsLists,
    partBids: [],
    listBids: [firstBid(partsLists[0]!)],
    supplierVehicles: { 1042: [1, 2].map((VehicleTypeId) => ({ VehicleTypeId, IsDeleted: false })) },
    supplierParts: { 1042: [10, 11, 30, 31].map((PartsTypeId) => ({ PartsTypeId, IsDeleted: false })) },
  };
}
