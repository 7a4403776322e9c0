import { useIsMutating } from '@tanstack/react-query';
import { ask, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useNewId } from '#/api/useNewId';
import { partSources, type PartsPriceRecord, type PartsSaveRequest } from '#/records/stock';
import { isSamePart } from './partForm';

const { SAVE_PRODUCT, EDIT_PRODUCT, GET_PRODUCTS, GET_PRODUCT_DETAILS } = ApiEndpoints;

/** How a garage asks for its own stock. */
export const ownParts = (garage: number | null, page = 1) => ({
  source: partSources.own,
  ServiceProviderId: garage,
  PageSize: 10,
  PageNum: page - 1,
});

export const useIsSavingPart = () => useIsMutating({ mutationKey: ['part'] }) > 0;

/** As it stands by now: a colleague may have changed or sold some of it since the form was opened. */
export async function partNow(part: PartsPriceRecord | null | undefined) {
  if (!part?.Id) return part;
  const { Id, PartsPriceId, ServiceProviderId } = part;
  return (await readNow(GET_PRODUCT_DETAILS, { Id, PartsPriceId, ServiceProviderId })).SPPartsPriceResult ?? part;
}

/** Adds a part to the garage's stock, or changes it. What a lost answer has hidden is there already. */
export function useSavePart(garage: number | null) {
  const asNew = useNewId(
    GET_PRODUCTS,
    ownParts(garage),
    ({ SPPartsPriceListResult }) => SPPartsPriceListResult,
    isSamePart,
  );
  return (sent: PartsSaveRequest) => {
    const send = (Id = sent.Id, { PartsPriceId, Version }: Pick<PartsSaveRequest, 'PartsPriceId' | 'Version'> = sent) =>
      ask(Id ? EDIT_PRODUCT : SAVE_PRODUCT, { ...sent, Id, PartsPriceId, Version });
    return sent.Id ? send() : asNew(sent, send);
  };
}
