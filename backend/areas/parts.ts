/*
 * Answers questions about stocked spare parts: the unit, the brands, the models and the price.
 * Each answer goes through stocked, which refuses an id that isn't in stock, so the code after it
 * can rely on having a part.
 */
import { Refusal, type Answers } from '../answers';
import { stockedParts } from '../sample/parts';

function stocked(partsId: number) {
  const part = stockedParts[partsId];
  if (!part) throw new Refusal('This part was not found');
  return part;
}

export const parts = {
  GET_PARTS_WISE_UNIT_TYPE: ({ partsId }) => ({ list: [stocked(partsId).unit] }),
  GET_PARTS_WISE_MANUFACTURE: ({ partsId }) => ({ list: stocked(partsId).brands }),
  GET_PARTS_WISE_MODEL: ({ partsId }) => ({ list: modelsOf(partsId) }),
  GET_PARTS_BRAND_VEHICLE_WISE_MODEL: ({ partsId, partsBrandId }) => ({ list: modelsOf(partsId, partsBrandId) }),

  GET_PARTS_PRICE({ partsId, partsModelId, packageSizeInUnit }) {
    const { models, usual } = stocked(partsId);
    const amount = packageSizeInUnit ?? 1;
    // Negating the comparison refuses NaN as well as negative sizes. Zero passes and makes the
    // price 0.
    if (!(amount >= 0)) throw new Refusal('The price is not valid');
    const model = models.find(({ Id }) => Id === partsModelId);
    if (partsModelId && !model) throw new Refusal('This model is not available');
    // Without a model the usual price counts: at 400 and a package of 5 this gives 2000.
    return { price: (model?.price ?? usual) * amount };
  },
} satisfies Answers;

/**
 * Without a wanted brand, the models of all brands are listed.
 */
const modelsOf = (partsId: number, wanted: number | null = null) =>
  stocked(partsId)
    .models.filter(({ brand }) => !wanted || brand === wanted)
    .map(({ Id, ModelName, ModelNo }) => ({ Id, ModelName, ModelNo }));
