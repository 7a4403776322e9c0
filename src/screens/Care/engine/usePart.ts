import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom, type PricePart } from '#/api/prices';
import { modelName, NOT_SURE, wornParts, type WornPart } from '#/records/parts';
import type { VehicleType } from '#/records/vehicles';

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

const liter = { Id: 1, Name: 'Liter' };

/** What a part can be chosen from, what the choice costs, and how an order says it. */
export function usePart(part: WornPart, choice: PartChoice, fit: Fit | null | 'any') {
  const { partsId, name } = wornParts[part];
  const hasBrands = fit !== 'any';
  const isCounted = part === 'oil' || part === 'plugs';

  const units = useRead(ApiEndpoints.GET_PARTS_WISE_UNIT_TYPE, { partsId }, { when: isCounted });
  const brands = useRead(ApiEndpoints.GET_PARTS_WISE_MANUFACTURE, { partsId }, { when: hasBrands });
  const all = useRead(ApiEndpoints.GET_PARTS_WISE_MODEL, { partsId }, { when: !hasBrands });
  const fitting = useRead(
    ApiEndpoints.GET_PARTS_BRAND_VEHICLE_WISE_MODEL,
    { partsId, partsBrandId: choice.brand, vehicleId: null, ...(typeof fit === 'object' && fit) },
    { when: hasBrands && !!fit && !!choice.brand },
  );
  const models = hasBrands ? fitting : all;
  const offered = models.data && [NOT_SURE, ...(models.data.list ?? [])];

  const unit = units.data?.list?.[0] ?? (part === 'oil' ? liter : undefined);
  const { amount } = choice;
  const brandList = brands.data?.list;
  // A brand that is no longer sold can't be ordered, nor a model that doesn't fit the vehicle.
  const brand = !brandList || brandList.some(({ Id }) => Id === choice.brand) ? choice.brand : null;
  const isOffered = !offered || offered.some(({ Id }) => Id === choice.model);
  const model = isOffered ? choice.model : null;
  const isWhole = model !== null && (!hasBrands || !!brand) && (!isCounted || amount !== null);

  const question = {
    partsId,
    partsModelId: model ?? 0,
    ...(hasBrands ? { partsManufacturerId: brand } : { partsUnitTypeId: null, packageSizeInUnit: null }),
    ...(isCounted && { partsUnitTypeId: unit?.Id ?? null, packageSizeInUnit: amount }),
  };
  const brandName = brandList?.find(({ Id }) => Id === brand)?.Name;
  const record = offered?.find(({ Id }) => Id === model);
  return {
    choice: { brand, model, amount },
    hasBrands,
    isCounted,
    unit,
    brands,
    models,
    offered: offered ?? [],
    /** Nothing of it was chosen. */
    isLeftOut: brand === null && model === null && amount === null,
    isWhole,
    /** It is chosen, but the lists that name it haven't come: the garage would read numbers. */
    isNameless: isWhole && (!record || (hasBrands && !brandName)),
    /** Of so many changes. */
    price: (times = 1): PricePart =>
      isWhole && priceFrom(ApiEndpoints.GET_PARTS_PRICE, question, ({ price }) => price * times),
    /** By the names that the order has for it; null where nothing was chosen. */
    answers: {
      ...(hasBrands && { [`${name}_Manufacturer`]: brandName ?? brand }),
      [`${name}_Model`]: (record && modelName(record)) || model,
      ...(isCounted && { [`${name}_Amount`]: amount, [`${name}_Unit Type`]: unit?.Name ?? null }),
    } as Record<string, string | number | null>,
  };
}

export type Part = ReturnType<typeof usePart>;

/** What flushing the engine costs, with so many litres, so many times, and the unit that an order names. */
export function useFlushing(liters: number | null, times = 1) {
  const { partsId } = wornParts.flushing;
  const units = useRead(ApiEndpoints.GET_PARTS_WISE_UNIT_TYPE, { partsId });
  const question = { partsId, packageSizeInUnit: liters };
  const price: PricePart = liters
    ? priceFrom(ApiEndpoints.GET_PARTS_PRICE, question, ({ price }) => price * times)
    : 'free';
  return { price, unit: (units.data?.list?.[0] ?? liter).Name };
}
