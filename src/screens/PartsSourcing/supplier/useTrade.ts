/*
 * Joins two sources into one list of chosen ids: the rows in the answer read for this supplier and
 * the rows still on their way to the back end. A press becomes a mutation in the shared cache; its
 * success appends the row to the cached answer, and its failure leaves that answer alone, so the
 * earlier choice shows again.
 */
import { useMutationState } from '@tanstack/react-query';
import { ask, changeAnswer, failureText, useRead } from '#/api/calls';
import type { Endpoint, Sent } from '#/api/endpoints';
import { persistently, queries } from '#/api/queries';
import { useTexts } from '#/i18n/texts';
import { asker, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

type Kind = 'VehicleTypeId' | 'PartsTypeId';
type Row<Name extends Kind> = Record<Name, number> & { IsDeleted: boolean };
type OfSupplier = Sent<'GET_MANY_SUPPLIER_WISE_PARTS_TYPE'>;

/**
 * What a supplier deals in. A press shows at once and is sent by itself, after those on the same thing; what can't be
 * saved is turned back, with a word.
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
  async function choose(id: number, isChosen: boolean) {
    const row = { [name]: id, IsDeleted: !isChosen } as Row<Name>;
    // Taken before the wait: afterwards it decides whether the result may still touch the cache
    // and show a toast.
    const isHere = asker();
    // Mutations with the same scope run one after another, so two quick presses on one id keep
    // their order.
    const press = queries.getMutationCache().build(queries, {
      mutationKey: [save.url],
      scope: { id: `${save.url} ${id}` },
      mutationFn: send,
    });
    try {
      await press.execute(row);
      if (!isHere()) return;
      changeAnswer(list, supplier, (known) => ({ list: [...(known.list ?? []), row] }));
      showToast(t({ en: 'Updated Successfully', bn: 'আপডেট হয়েছে' }), 'success');
    } catch (error) {
      if (isHere()) showToast(failureText(error));
    }
  }
  const underWay = useMutationState({
    filters: { mutationKey: [save.url], status: 'pending' },
    select: ({ state }) => state.variables as Row<Name>,
  });
  // The last row for an id wins. A read row 2 with IsDeleted false, followed by a pending 2 with
  // IsDeleted true, gives 2 → false, and 2 drops out of chosen.
  const latest = new Map([...(read.data?.list ?? []), ...underWay].map((row) => [row[name], !row.IsDeleted]));
  return {
    read,
    chosen: [...latest.keys()].filter((id) => latest.get(id)),
    choose,
  };
}
