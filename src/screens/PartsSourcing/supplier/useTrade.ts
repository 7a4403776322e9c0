import { useMutation, useMutationState } from '@tanstack/react-query';
import { ask, changeAnswer, failureText, useRead } from '#/api/calls';
import type { Endpoint, Sent } from '#/api/endpoints';
import { persistently } from '#/api/queries';
import { useTexts } from '#/i18n/texts';
import { asker, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

type Kind = 'VehicleTypeId' | 'PartsTypeId';
type Row<Name extends Kind> = Record<Name, number> & { IsDeleted: boolean };
type OfSupplier = Sent<'GET_MANY_SUPPLIER_WISE_PARTS_TYPE'>;

/**
 * What a supplier deals in. A press shows at once and is saved by itself, the latest last; what can't be saved is turned
 * back, with a word.
 */
export function useTrade<Name extends Kind>(
  name: Name,
  list: Endpoint<OfSupplier, { list?: Row<Name>[] | null }>,
  save: Endpoint<OfSupplier & Row<Name>>,
) {
  const { t } = useTexts();
  const supplier = { SupplierId: useAuth(({ userInfo }) => userInfo?.PartsSupplierCode?.replace('S-', '') ?? '') };
  const read = useRead(list, supplier);
  const send = persistently((row: Row<Name>) => ask(save, { ...supplier, ...row }));
  const { mutate } = useMutation({
    mutationKey: [save.url],
    scope: { id: save.url },
    mutationFn: send,
    onMutate: asker,
    onError: (error, _row, isHere) => isHere?.() && showToast(failureText(error)),
    onSuccess(_data, row, isHere) {
      if (!isHere()) return;
      changeAnswer(list, supplier, (known) => ({ list: [...(known.list ?? []), row] }));
      showToast(t({ en: 'Updated Successfully', bn: 'আপডেট হয়েছে' }), 'success');
    },
  });
  const underWay = useMutationState({
    filters: { mutationKey: [save.url], status: 'pending' },
    select: ({ state }) => state.variables as Row<Name>,
  });
  const latest = new Map([...(read.data?.list ?? []), ...underWay].map((row) => [row[name], !row.IsDeleted]));
  return {
    read,
    chosen: [...latest.keys()].filter((id) => latest.get(id)),
    choose: (id: number, isChosen: boolean) => mutate({ [name]: id, IsDeleted: !isChosen } as Row<Name>),
  };
}
