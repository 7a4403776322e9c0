/*
 * Lets garages search, look at, offer, change and withdraw spare parts, and serves the catalogue
 * of parts, makers and models drawn from the same stock. The offers live in world.stock, and
 * withdrawn ones move to world.formerStock, so that job cards naming them can still show them.
 * What leaves the search or the details goes through placed, which adds the distance and the
 * pieces left. Stored counts include pieces already sold: save adds them and placed takes them off
 * again, so these two must change together.
 */
import { BengaliDigits } from '#/i18n/numbers';
import { parseStored } from '#/records/json';
import { nationalPhone } from '#/records/phone';
import {
  partCountries,
  partGrades,
  partSources,
  UNKNOWN,
  type PartsPriceRecord,
  type PartsSaveRequest,
  type PartsSearchQuery,
} from '#/records/stock';
import { withDraft } from '#/state/jobCardDrafts';
import { allow, nextId, Refusal, type Answers, type Caller } from '../answers';
import { servesCustomers, worksAt } from '../belongs';
import { partTags, partUnits } from '../sample/stock';
import { checkVersion, versionOf } from '../versions';
import { distanceTo, ownGarage } from './garages';
import { piecesSold } from './jobCards';

export const stock = {
  GET_PRODUCTS(sent, caller) {
    const { PageNum, PageSize } = sent;
    // Filters the whole stock first, because the number of pages depends on it. The costlier work
    // in placed is done for one page only.
    const found = caller.world.stock.filter((part) => mayBuy(part, caller) && isWanted(part, sent, caller));
    return {
      SPPartsPriceListResult: found
        .slice(PageNum * PageSize, (PageNum + 1) * PageSize)
        .map((part) => placed(part, caller)),
      SPPartsPriceResult: { TotalPages: Math.ceil(found.length / PageSize) },
    };
  },

  GET_PRODUCT_DETAILS({ Id, PartsPriceId }, caller) {
    const isIt = (one: PartsPriceRecord) => one.Id === Id && one.PartsPriceId === PartsPriceId;
    const { stock, formerStock } = caller.world;
    const offered = stock.find((one) => isIt(one) && mayBuy(one, caller));
    // Tries what the caller may buy now, and only then what one of his job cards names, be it
    // withdrawn or kept back by its garage. Current stock comes before former.
    const part = offered ?? [...stock, ...formerStock].find((one) => isIt(one) && isOnCardOf(caller, one));
    // A part that can't be shown gives an empty answer, not a refusal.
    if (!part) return {};
    // Customers pay the price, and needn't know what it was bought for.
    const { Price } = part;
    // For a caller who doesn't serve customers, the selling price takes the place of
    // SupplierPrice. For the others the spread of false adds nothing, and the real one stays.
    return {
      SPPartsPriceResult: { ...placed(part, caller), ...(!servesCustomers(caller) && { SupplierPrice: Price }) },
    };
  },

  GET_PARTS_TAGS: () => ({ TagListResult: partTags }),

  GET_UNITS: () => ({ PartsUnitTypeListResult: partUnits }),

  GET_PARTS_PRODUCT({ Name, ...paged }, { world }) {
    // One row for each offer, so the same part may repeat; pageOf joins the rows with the same Id.
    const rows = world.stock.map(({ PartsId: Id, PartsName: Name }) => ({ Id, Name }));
    const found = pageOf(rows, (row) => has(row.Name, Name), paged);
    return { PartListResult: found.rows, PartResult: found.count };
  },

  GET_PARTS_MANUFACTURER({ Name, PartsId, ...paged }, { world }) {
    // Without a PartsId, or with 0, the makers of all parts are listed.
    const rows = world.stock
      .filter((part) => !PartsId || part.PartsId === PartsId)
      .map(({ PartsManufacturerId: Id, PartsManufacturerName: Name }) => ({ Id, Name }));
    const found = pageOf(rows, (row) => has(row.Name, Name), paged);
    return { PartsManufacturerListResult: found.rows, PartsManufacturerResult: found.count };
  },

  GET_PARTS_MODEL({ ModelName, ModelNo, ManufacturerId, ...paged }, { world }) {
    const rows = world.stock
      .filter((part) => !ManufacturerId || part.PartsManufacturerId === ManufacturerId)
      .map((part) => ({ Id: part.PartsModelId, ModelName: part.PartsModelName, ModelNo: part.PartsModelNo }));
    // Both texts have to fit, and one that wasn't sent fits any model.
    const found = pageOf(rows, (row) => has(row.ModelName, ModelName) && has(row.ModelNo, ModelNo), paged);
    return { PartsModelListResult: found.rows, PartsModelResult: found.count };
  },

  // Both names lead to the same code, which tells a change from a new part by whether an Id was
  // sent.
  SAVE_PRODUCT: (sent, caller) => save(sent, caller),
  EDIT_PRODUCT: (sent, caller) => save(sent, caller),

  DELETE_SP_PARTS({ Id }, caller) {
    const { world } = caller;
    const part = world.stock.find((one) => one.Id === Id);
    if (!part) throw new Refusal('This part was not found');
    // A garage can withdraw only a part of its own.
    allow(part.ServiceProviderId === ownGarage(caller)?.Id);
    world.stock = world.stock.filter((one) => one !== part);
    // Kept for GET_PRODUCT_DETAILS, which still has to show the part to those who have it on a
    // card.
    world.formerStock.push(part);
    return {};
  },
} satisfies Answers;

/**
 * A missing or blank search text is found in every name.
 */
const has = (text: string, wanted = '') => text.toLowerCase().includes(wanted.trim().toLowerCase());

/** What the stock names often stands in the catalogue once. */
function pageOf<Row extends { Id: number }>(
  all: Row[],
  isFound: (row: Row) => boolean,
  { PageSize, PageNum }: { PageSize: number; PageNum: number },
) {
  // Filters, then joins by Id, then cuts the page, so that repeated rows neither fill a page nor
  // raise the count. Of rows with the same Id, the place of the first and the content of the last
  // are kept.
  const rows = [...new Map(all.filter(isFound).map((row) => [row.Id, row])).values()];
  return {
    rows: rows.slice(PageNum * PageSize, (PageNum + 1) * PageSize),
    count: { TotalPages: Math.ceil(rows.length / PageSize) },
  };
}

/** All garages search the catalogue by these, and by the tags: what is no text would stop them. */
const nameOf = (sent: unknown) => String(sent || UNKNOWN);

/** A garage changes its own parts; what others have it copies. */
function save(sent: PartsSaveRequest, caller: Caller) {
  const { world, user } = caller;
  const garage = ownGarage(caller);
  // With an Id this is the part to change. Without one it can be only a supplier's part, whose Id
  // is 0, found by its PartsPriceId and used as a pattern for the copy. If neither fits, the part
  // is new.
  const old = world.stock.find(({ Id, PartsPriceId }) =>
    sent.Id ? Id === sent.Id : !Id && PartsPriceId === sent.PartsPriceId,
  );
  // Changing needs an existing part of the caller's own garage; copying or adding needs only a
  // garage.
  allow(!!garage && (!sent.Id || old?.ServiceProviderId === garage.Id));
  const [SupplierPrice, StockCount] = [Number(sent.SupplierPrice), Number(sent.StockCount)];
  // A new part needs at least one piece, while an existing one may go down to 0. The negated
  // comparisons also refuse text that isn't a number, which has become NaN.
  if (!(SupplierPrice > 0) || !(StockCount >= (sent.Id ? 0 : 1)))
    throw new Refusal('Please enter a price and a number of pieces');
  // The country is stored under another name below, and the version belongs to the request, not to
  // the part, so both are kept out of what is copied.
  const { PartsManufacturingCountryId: PMCId, Version, ...same } = sent;
  // Comes before anything is written, and only for a change, since a new part has no earlier
  // version to compare.
  if (sent.Id && old) checkVersion(Version, old);
  const Id = sent.Id || nextId(world);
  // A changed part keeps its number, by which job cards know it. A new or copied one takes its own
  // Id, so its sales are counted apart from those of its pattern.
  const PartsPriceId = (sent.Id && old?.PartsPriceId) || Id;
  // Later entries win: the first part in stock fills the gaps, then come the old part, what was
  // sent, and last the values worked out here. The price is a fifth above what the supplier asks,
  // so 500 becomes 600. If 5 pieces are counted and 3 were sold on cards, 8 are stored.
  const saved: PartsPriceRecord = {
    ...world.stock[0]!,
    ...old,
    ...same,
    Id,
    PartsPriceId,
    PartsName: nameOf(sent.PartsName),
    PartsModelName: nameOf(sent.PartsModelName),
    PartsModelNo: nameOf(sent.PartsModelNo),
    PartsManufacturerName: nameOf(sent.PartsManufacturerName),
    Tags: [sent.Tags ?? old?.Tags ?? []].flat().map(String),
    PartsId: sent.PartsId ?? Id,
    PartsModelId: sent.PartsModelId ?? Id,
    PartsManufacturerId: sent.PartsManufacturerId ?? Id,
    PartsUnitTypeName: partUnits.find((unit) => unit.Id === sent.PartsUnitTypeId)?.Name ?? '',
    PackageSizeInUnit: Number(sent.PackageSizeInUnit),
    WarrentyInMonth: Number(sent.WarrentyInMonth),
    SupplierPrice,
    Price: Math.round(SupplierPrice * 1.2),
    // He has counted what is left.
    StockCount: StockCount + piecesSold(PartsPriceId, world),
    PMCId: PMCId ?? 0,
    PMCEnglishName: partCountries.find(({ value }) => value === PMCId)?.label.en ?? 'Others',
    GradeName: partGrades.find(({ value }) => value === sent.Grade)?.label.en ?? null,
    Condition: sent.IsReConditioned ? 'Recondition' : 'New',
    DeliveryChargeInDhaka: sent.DeliveryChargeInDhaka ? Number(sent.DeliveryChargeInDhaka) : null,
    DeliveryChargeOutSideDhaka: sent.DeliveryChargeOutSideDhaka ? Number(sent.DeliveryChargeOutSideDhaka) : null,
    IsVerified: !!old?.IsVerified,
    ServiceProviderId: garage.Id,
    SupplierName: garage.Name,
    SupplierWorkshopName: garage.Name,
    SupplierAddress: garage.Address,
    SupplierPhone: nationalPhone(user.Phone),
    SupplierLatitude: garage.Latitude,
    SupplierLongitude: garage.Longitude,
  };
  // Replaces the part with the same Id and puts it at the front. A supplier's part that served as
  // a pattern has Id 0 and so stays in stock.
  world.stock = [saved, ...world.stock.filter((part) => part.Id !== Id)];
  return { SPPartsPriceResult: { Id: saved.Id, PartsPriceId: saved.PartsPriceId } };
}

/** A garage may keep a part for itself. */
const mayBuy = ({ IsForOthers, ServiceProviderId }: PartsPriceRecord, caller: Caller) =>
  IsForOthers || worksAt(caller, ServiceProviderId);

/** Whose car it is to be put into may look at it, too, and a garage at what it has bought of others. */
function isOnCardOf(caller: Caller, { PartsPriceId, ServiceProviderId, IsForOthers }: PartsPriceRecord) {
  // A part that another garage keeps for itself doesn't count as bought, even if a card names it.
  const isBought = IsForOthers && !worksAt(caller, ServiceProviderId);
  // The phone and the garage are compared before the details are parsed, so only cards that
  // concern the caller are read.
  return caller.world.jobCards.some(
    (card) =>
      (nationalPhone(card.RequestedByPhone) === caller.phone ||
        (isBought && worksAt(caller, card.ServiceProviderId))) &&
      withDraft(parseStored(card.DetailJson) ?? {}).partsPriceList.some((one) => one.partsPriceId === PartsPriceId),
  );
}

/** In kilometres. Nothing is too far for a garage of which nobody knows yet where it stands. */
function kilometresTo({ SupplierLatitude, SupplierLongitude }: PartsPriceRecord, caller: Caller) {
  const own = ownGarage(caller);
  // No garage, or a distance that can't be told, gives 0, which is within any range.
  return (own && distanceTo(own, SupplierLatitude, SupplierLongitude)) ?? 0;
}

/**
 * Returns a copy and leaves the stock as it is. The distance is rounded only for the words: 10.4
 * kilometres reads as 10 but is still outside a range of 10.
 */
function placed(part: PartsPriceRecord, caller: Caller): PartsPriceRecord {
  const distance = Math.round(kilometresTo(part, caller));
  // With 8 stored and 3 sold, 5 are left; more sold than stored shows 0 and nothing negative.
  const left = Math.max(0, (part.StockCount ?? 0) - piecesSold(part.PartsPriceId, caller.world));
  return {
    ...part,
    Version: versionOf(part),
    StockCount: left,
    StockAvailable: left,
    DistanceKMString: `${distance} KM Away`,
    DistanceKMStringBn: `${BengaliDigits(distance)} কিলোমিটার দূরে`,
  };
}

function isWanted(part: PartsPriceRecord, sent: PartsSearchQuery, caller: Caller) {
  const isOwn = part.ServiceProviderId === ownGarage(caller)?.Id;
  // Parts from suppliers are told by their Id of 0, which is why save gives a garage's part a
  // number of its own.
  const isSupplier = part.Id === 0;
  const { any, own, garages, suppliers } = partSources;
  const isFrom = { [any]: true, [own]: isOwn, [garages]: !isOwn && !isSupplier, [suppliers]: isSupplier };
  const text = (sent.PartsName ?? '').trim().toLowerCase();
  // The three names are searched as one text, so "pump axio" finds a water pump for the Axio,
  // though each word stands in another name.
  const names = `${part.PartsName} ${part.PartsModelName} ${part.PartsModelNo}`.toLowerCase();
  const tags = (sent.Tags ?? []).map((tag) => tag.toLowerCase());
  // All conditions must hold, and a filter that is null or wasn't sent lets everything through. An
  // empty text splits into one empty word, which every name contains. One shared tag is enough,
  // and the caller's own parts are found at any distance.
  return (
    isFrom[(sent.source ?? any) as keyof typeof isFrom] &&
    text.split(/\s+/).every((word) => names.includes(word)) &&
    [null, undefined, part.IsReConditioned].includes(sent.IsReConditioned) &&
    [null, undefined, part.PMCId].includes(sent.PartsManufacturingCountryId) &&
    [null, undefined, part.Grade].includes(sent.Grade) &&
    (!tags.length || (part.Tags ?? []).some((tag) => tags.includes(tag))) &&
    (isOwn || sent.RangeKM === undefined || kilometresTo(part, caller) <= sent.RangeKM)
  );
}
