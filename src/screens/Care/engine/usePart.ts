import { failureText, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom, type PricePart } from '#/api/prices';
import { useTexts, type TextKey } from '#/i18n/texts';
import { modelName, NOT_SURE, wornParts, type WornPart } from '#/records/parts';
import type { VehicleType } from '#/records/vehicles';
import { useForm } from '#/state/form';

export interface PartChoice {
  brand: number | null;
  /** 0 leaves it to the garage. */
  model: number | null;
  /** In the unit of the part; filters are changed one by one. */
  amount: number | null;
}

export const noPart: PartChoice = { brand: null, model: null, amount: null };

/** The vehicle that the part has to fit. */
interface Fit {
  vehicleId: number | null;
  vehicleType?: VehicleType | null;
}

interface Options {
  /** Null before the vehicle is known; a part that fits `any` is chosen without its brand. */
  fit: Fit | null | 'any';
  /** How much of it there is to choose from, and how much is usual. */
  amounts?: number[];
  usual?: number;
  modelTitle?: TextKey;
}

const liter = { Id: 1, Name: 'Liter' };

/**
 * A part that is changed: what it can be chosen from, which answers it takes, what the choice costs, and how an order
 * says it. Null leaves it as it is: then it takes no answers, costs nothing and says nothing.
 */
export function usePart(part: WornPart, choice: PartChoice | null, { fit, amounts = [], usual, modelTitle }: Options) {
  const { t } = useTexts();
  const { partsId, name } = wornParts[part];
  const isOil = part === 'oil';
  const hasBrands = fit !== 'any';
  const isCounted = amounts.length > 0;

  const units = useRead(ApiEndpoints.GET_PARTS_WISE_UNIT_TYPE, { partsId }, { when: isCounted });
  const brands = useRead(ApiEndpoints.GET_PARTS_WISE_MANUFACTURE, { partsId }, { when: hasBrands });
  const all = useRead(ApiEndpoints.GET_PARTS_WISE_MODEL, { partsId }, { when: !hasBrands });
  const fitting = useRead(
    ApiEndpoints.GET_PARTS_BRAND_VEHICLE_WISE_MODEL,
    { partsId, partsBrandId: choice?.brand ?? null, vehicleId: null, ...(typeof fit === 'object' && fit) },
    { when: hasBrands && !!fit && !!choice?.brand },
  );
  const models = hasBrands ? fitting : all;
  const offered = models.data && [NOT_SURE, ...(models.data.list ?? [])];

  const unit = units.data?.list?.[0] ?? (isOil ? liter : undefined);
  // A brand that is no longer sold can't be ordered, nor a model that doesn't fit the vehicle.
  const brandList = brands.data && (brands.data.list ?? []);
  const brandRecord = brandList?.find(({ Id }) => Id === choice?.brand);
  const record = offered?.find(({ Id }) => Id === choice?.model);
  const brand = brandList && !brandRecord ? null : (choice?.brand ?? null);
  const model = offered && !record ? null : (choice?.model ?? null);
  const amount = choice?.amount ?? null;
  const isWhole = model !== null && (!hasBrands || !!brand) && (!isCounted || amount !== null);

  /** Its fields have been shown. What nobody has seen yet isn't in the price. */
  const { answers, answer } = useForm({ isSeen: false });
  const { isSeen } = answers;
  const question = {
    partsId,
    partsModelId: model ?? 0,
    ...(hasBrands ? { partsManufacturerId: brand } : { partsUnitTypeId: null, packageSizeInUnit: null }),
    ...(isCounted && { partsUnitTypeId: unit?.Id ?? null, packageSizeInUnit: amount }),
  };
  const titles = {
    brand: t('service:brand'),
    model: t(modelTitle ?? (isOil ? 'service:oil_type' : 'service:model')),
    amount: t(isOil ? 'service:amount' : 'service:number'),
  };
  const unread = (hasBrands && !brandList && brands) || (!offered && models);
  return {
    choice: choice && { brand, model, amount },
    brands,
    models,
    offered: offered ?? [],
    unit,
    amounts,
    usual: usual ?? null,
    titles,
    hasBrands,
    isSeen,
    see: () => answer({ isSeen: true }),
    required: {
      ...(choice && hasBrands && { [titles.brand]: brand }),
      ...(choice && { [titles.model]: model }),
      ...(choice && isCounted && { [titles.amount]: amount }),
    } as Record<string, number | null>,
    /** Before the lists that name what was chosen have come, the garage would read numbers. */
    hold: isWhole && unread && (unread.error && !unread.isFetching ? failureText(unread.error) : t(nameless)),
    /** Of so many changes. What is still being chosen holds its own step, not the price of the other parts. */
    price(times = 1): PricePart {
      if (!choice || !isSeen || (!isWhole && !isOil)) return 'free';
      return isWhole && priceFrom('part', question, times);
    },
    /** By the names that the order has for it; null where there is nothing to say. */
    answers: {
      ...(hasBrands && { [`${name}_Manufacturer`]: brandRecord?.Name ?? null }),
      [`${name}_Model`]: record ? modelName(record) : null,
      ...(isCounted && { [`${name}_Amount`]: amount, [`${name}_Unit Type`]: (choice && unit?.Name) ?? null }),
    } as Record<string, string | number | null>,
  };
}

export type Part = ReturnType<typeof usePart>;

const nameless = { en: 'The parts are still being loaded', bn: 'পার্টসের তালিকা এখনও আসেনি' };

const { partsId: FLUSHING, name: flushing } = wornParts.flushing;

/** What flushing the engine costs, with so many litres, so many times, and how an order says it. */
export function useFlushing(liters: number | null, times = 1, amountName = `${flushing}_Amount`) {
  const units = useRead(ApiEndpoints.GET_PARTS_WISE_UNIT_TYPE, { partsId: FLUSHING });
  const question = { partsId: FLUSHING, packageSizeInUnit: liters };
  const price: PricePart = liters ? priceFrom('part', question, times) : 'free';
  const unit = (units.data?.list?.[0] ?? liter).Name;
  return { price, answers: { [amountName]: liters, [`${flushing}_Unit Type`]: liters && unit } };
}
