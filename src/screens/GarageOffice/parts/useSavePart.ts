import { useIsMutating } from '@tanstack/react-query';
import { ask, failureText } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { persistently } from '#/api/queries';
import { useNewId } from '#/api/useNewId';
import { useSending } from '#/api/useSend';
import { useTexts } from '#/i18n/texts';
import { partSources, type PartsSaveRequest } from '#/records/stock';
import { isSamePart } from './partForm';

const { SAVE_PRODUCT, EDIT_PRODUCT, GET_PRODUCTS } = ApiEndpoints;

/** How a garage asks for its own stock. */
export const ownParts = (garage: number | null, page = 1) => ({
  source: partSources.own,
  ServiceProviderId: garage,
  PageSize: 10,
  PageNum: page - 1,
});

export const useIsSavingPart = () => useIsMutating({ mutationKey: ['part'] }) > 0;

const unsaved = {
  en: 'Unable to save. Please try again or call hotline',
  bn: 'সেভ হয়নি। আবার চেস্টা করুন, অথবা কল সেন্টারে কথা বলুন',
};

/** Adds a part to the garage's stock, or changes it. What a lost answer has hidden is there already. */
export function useSavePart(garage: number | null, part: number | null = null) {
  const { t } = useTexts();
  const asNew = useNewId(
    GET_PRODUCTS,
    ownParts(garage),
    ({ SPPartsPriceListResult }) => SPPartsPriceListResult,
    isSamePart,
  );
  return useSending(
    ['part', part],
    persistently((sent: PartsSaveRequest) => {
      const send = (Id = sent.Id, { PartsPriceId }: Pick<PartsSaveRequest, 'PartsPriceId'> = sent) =>
        ask(Id ? EDIT_PRODUCT : SAVE_PRODUCT, { ...sent, Id, PartsPriceId });
      return sent.Id ? send() : asNew(sent, send);
    }),
    (error) => failureText(error, t(unsaved)),
  );
}
