/*
 * Sends a buyer's finished batch of parts and works out whether it arrived when that is in doubt.
 * The page calls send, which goes through press. The Ids of the buyer's lists are noted
 * beforehand, run posts the batch, and lookFor searches the lists that are not among those Ids.
 * The rest of what useOnce returns goes back as deed, with the text for an open outcome.
 */
import { ask, readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useOnce } from '#/api/useOnce';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { NewRequisitionBatch } from '#/records/bidding';
import { carries } from '#/records/carries';
import { showToast } from '#/state/toast';

const { CREATE_PARTS_REQUISITION_BATCH, GET_MANY_PARTS_REQUISITION_BATCH, GET_MANY_PARTS_REQUISITION } = ApiEndpoints;

const ownLists = async () => (await readNow(GET_MANY_PARTS_REQUISITION_BATCH, {})).list ?? [];

/** Whether one of the lists that have come since asks for the same. */
async function lookFor({ BatchName, Requisitions }: NewRequisitionBatch, known: number[]) {
  for (const { Id, ...list } of await ownLists()) {
    // The name is compared first because each list that passes costs another read. It can't decide
    // alone: batchName uses just vehicle and model, so two orders for the same car share it.
    if (known.includes(Id) || list.BatchName !== BatchName) continue;
    const { list: parts } = await readNow(GET_MANY_PARTS_REQUISITION, { PartsRequisitionBatchId: Id });
    const isWanted = ({ Name, Note, NumberOfParts, ImageLink, VoiceMessage }: (typeof Requisitions)[number]) =>
      parts?.some((part) => carries(part, { Name, Note, NumberOfParts, ImageLink, VoiceMessage }));
    if (parts?.length === Requisitions.length && Requisitions.every(isWanted)) return {};
  }
  return null;
}

/** Asks suppliers for parts, once, and says so. */
export function useRequisition() {
  const { t } = useTexts();
  const finish = useFinish();
  const { press, ...deed } = useOnce(['requisition'], {
    by: CREATE_PARTS_REQUISITION_BATCH,
    // Without these Ids, an earlier list with the same name and parts would pass for the one just
    // sent.
    before: async () => (await ownLists()).map(({ Id }) => Id),
    run: (sent: NewRequisitionBatch) => ask(CREATE_PARTS_REQUISITION_BATCH, sent),
    look: lookFor,
    purpose: { of: (sent) => sent, name: ({ BatchName }) => BatchName },
  });

  async function send(sent: NewRequisitionBatch) {
    const outcome = await press(sent);
    // Without an outcome there is neither a toast nor a finish, so the page stays as it is.
    if (!outcome) return;
    if (outcome.is === 'refused') return showToast(outcome.note || 'Something went wrong');
    finish({ message: t({ en: 'Requsition Success', bn: 'রিকুইজিশন সফল হয়েছে' }) });
  }
  return { send, deed: { ...deed, text: openRequisition } };
}

const openRequisition = {
  en: 'We don’t know yet whether your requisition has reached us. Check again before you send another one.',
  bn: 'আপনার রিকুইজিশনটি আমরা পেয়েছি কি না এখনও জানা যায়নি। নতুন রিকুইজিশন দেওয়ার আগে আবার দেখুন।',
};
