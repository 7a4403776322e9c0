import { useIsMutating, useMutation } from '@tanstack/react-query';
import { ask, failureText, once, patiently } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { readAgain } from '#/api/queries';
import { useNewId } from '#/api/useNewId';
import { partSources, type PartsSaveRequest } from '#/records/stock';
import { showToast } from '#/state/toast';
import { isSamePart } from './partForm';

const { SAVE_PRODUCT, EDIT_PRODUCT, GET_PRODUCTS, GET_PRODUCT_DETAILS } = ApiEndpoints;

/** How a garage asks for its own stock. */
export const ownParts = (garage: number | null, page = 1) => ({
  source: partSources.own,
  ServiceProviderId: garage,
  PageSize: 10,
  PageNum: page - 1,
});

const SAVING = ['part'];
export const useIsSavingPart = () => useIsMutating({ mutationKey: SAVING }) > 0;

/** Adds a part to the garage's stock, or changes it. What a lost answer has hidden is there already. */
export function useSavePart(garage: number | null) {
  const asNew = useNewId(
    GET_PRODUCTS,
    ownParts(garage),
    ({ SPPartsPriceListResult }) => SPPartsPriceListResult,
    isSamePart,
  );
  return useMutation({
    mutationKey: SAVING,
    mutationFn: (sent: PartsSaveRequest) =>
      once([SAVE_PRODUCT.url, sent], async () => {
        const send = (Id = sent.Id, { PartsPriceId }: Pick<PartsSaveRequest, 'PartsPriceId'> = sent) =>
          ask(Id ? EDIT_PRODUCT : SAVE_PRODUCT, { ...sent, Id, PartsPriceId });
        const saved = await (sent.Id ? send() : asNew(sent, send));
        await patiently(readAgain(GET_PRODUCTS, GET_PRODUCT_DETAILS));
        return saved;
      }),
    onError: (error) => showToast(failureText(error)),
  });
}
