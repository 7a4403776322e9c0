import { BengaliDigits } from '#/i18n/numbers';
import { partSources, type PartsPriceRecord, type PartsSearchQuery } from '#/records/stock';
import { allow, Refusal, type Answers, type Caller } from '../answers';
import { kilometres } from '../distance';
import { partTags } from '../sample/stock';
import { ownGarage } from './garages';

export const stock = {
  GET_PRODUCTS(sent, caller) {
    const { PageNum, PageSize } = sent;
    const found = caller.world.stock.filter((part) => mayBuy(part, caller) && isWanted(part, sent, caller));
    return {
      SPPartsPriceListResult: found
        .slice(PageNum * PageSize, (PageNum + 1) * PageSize)
        .map((part) => placed(part, caller)),
      SPPartsPriceResult: { TotalPages: Math.ceil(found.length / PageSize) },
    };
  },

  GET_PRODUCT_DETAILS({ Id, PartsPriceId }, caller) {
    const part = caller.world.stock.find((one) => one.Id === Id && one.PartsPriceId === PartsPriceId);
    return { SPPartsPriceResult: part && placed(part, caller) };
  },

  GET_PARTS_TAGS: () => ({ TagListResult: partTags }),

  DELETE_SP_PARTS({ Id }, caller) {
    const { world } = caller;
    const part = world.stock.find((one) => one.Id === Id);
    if (!part) throw new Refusal('This part is not known');
    allow(part.ServiceProviderId === ownGarage(caller)?.Id);
    world.stock = world.stock.filter((one) => one !== part);
    return {};
  },
} satisfies Answers;

/** A garage may keep a part for itself. */
const mayBuy = ({ IsForOthers, ServiceProviderId }: PartsPriceRecord, caller: Caller) =>
  IsForOthers || ServiceProviderId === ownGarage(caller)?.Id;

const distanceTo = ({ SupplierLatitude, SupplierLongitude }: PartsPriceRecord, caller: Caller) => {
  const own = ownGarage(caller);
  if (!own || !SupplierLatitude || !SupplierLongitude) return 0;
  return kilometres(
    { latitude: own.Latitude, longitude: own.Longitude },
    { latitude: SupplierLatitude, longitude: SupplierLongitude },
  );
};

function placed(part: PartsPriceRecord, caller: Caller): PartsPriceRecord {
  const distance = Math.round(distanceTo(part, caller));
  return {
    ...part,
    DistanceKMString: `${distance} KM Away`,
    DistanceKMStringBn: `${BengaliDigits(distance)} কিলোমিটার দূরে`,
  };
}

function isWanted(part: PartsPriceRecord, sent: PartsSearchQuery, caller: Caller) {
  const isOwn = part.ServiceProviderId === ownGarage(caller)?.Id;
  const isSupplier = part.Id === 0;
  const { any, own, garages, suppliers } = partSources;
  const isFrom = { [any]: true, [own]: isOwn, [garages]: !isOwn && !isSupplier, [suppliers]: isSupplier };
  const text = (sent.PartsName ?? '').trim().toLowerCase();
  const names = `${part.PartsName} ${part.PartsModelName} ${part.PartsModelNo}`.toLowerCase();
  const tags = (sent.Tags ?? []).map((tag) => tag.toLowerCase());
  return (
    isFrom[(sent.source ?? any) as keyof typeof isFrom] &&
    text.split(/\s+/).every((word) => names.includes(word)) &&
    [null, undefined, part.IsReConditioned].includes(sent.IsReConditioned) &&
    [null, undefined, part.PMCId].includes(sent.PartsManufacturingCountryId) &&
    [null, undefined, part.Grade].includes(sent.Grade) &&
    (!tags.length || (part.Tags ?? []).some((tag) => tags.includes(tag))) &&
    (isOwn || sent.RangeKM === undefined || distanceTo(part, caller) <= sent.RangeKM)
  );
}
