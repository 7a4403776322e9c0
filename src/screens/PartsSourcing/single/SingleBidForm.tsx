/*
 * Lets a supplier bid on one part in a form of two steps, with the buyer's wishes as its intro.
 * Price, picture and delivery day come first, then warranty, kind of part and voice note. The
 * answers stay as typed until submit turns them into numbers and hands the bid to placeBid. isBid
 * is given to useBid as the way to tell from the server's records whether a bid has arrived.
 */
import { readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useUpload } from '#/api/upload';
import { PartKind } from '#/components/choices/PartKind';
import { NumberField } from '#/components/fields/NumberField';
import { ImageUploader } from '#/components/media/ImageUploader';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { StepForm } from '#/components/wizard/StepForm';
import { typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { NewPartsBid, PartsRequisition } from '#/records/bidding';
import { useDayLeft } from '#/state/clock';
import { useForm } from '#/state/form';
import { useSettings } from '#/state/session';
import { DeliveryDay, deliveryLabel } from '../DeliveryDay';
import { spokenNote } from '../spokenNote';
import { isPrice, PriceField, priceLabel } from '../supplier/PriceField';
import { useBid } from '../supplier/useBid';
import { AskedPart } from './AskedPart';

const { CREATE_PARTS_BIDDING, GET_ONE_PARTS_BIDDING, GET_ONE_PARTS_REQUISITION } = ApiEndpoints;

/** Whether the supplier's bid on a part is the one that was sent. */
async function isBid({ RequisitionId, BiddingPrice }: NewPartsBid) {
  // The part is read anew, because the one on the page dates from before the bid and has no
  // MyBidId yet.
  const { single: part } = await readNow(GET_ONE_PARTS_REQUISITION, { Id: RequisitionId });
  if (!part?.MyBidId) return false;
  const { single: own } = await readNow(GET_ONE_PARTS_BIDDING, { Id: part.MyBidId });
  // The price alone identifies the bid: if 1500 was sent and the supplier's bid on record says
  // 1400, it is another one.
  return own?.BiddingPrice === BiddingPrice;
}

/** A part that is wanted, and the way to bid on it alone. */
export function SingleBidForm({ part }: { part: PartsRequisition }) {
  const { t } = useTexts();
  // While the settings hold no commission, the bid is sent with 0.
  const { TorvanaCommissionForPartsBidding: TorvanaCommission = 0 } = useSettings();
  // The price starts at the buyer's estimate, so 1200 becomes '1200', while 0 or none leaves the
  // field empty. Both numbers are kept as text, so that a half-typed value survives until it is
  // sent.
  const { answers, answer } = useForm({
    price: part.EstimatedPrice ? String(part.EstimatedPrice) : '',
    supplied: null as string | null,
    months: '6',
    condition: null as number | null,
    country: null as number | null,
    grade: null as number | null,
  });
  // The field, the required check and the bid all use this result and not answers.supplied, so the
  // day that is shown is the day that is sent.
  const supplied = useDayLeft(answers.supplied);
  const picture = useUpload('bidImg');
  const note = useVoiceNote(spokenNote);
  // The part's Id is in the key, which keeps a bid on this part apart from a bid on another one.
  const { placeBid, deed } = useBid(
    ['part', part.Id],
    CREATE_PARTS_BIDDING,
    ({ BiddingPrice }) => Number(BiddingPrice),
    isBid,
  );

  // An emptied warranty is sent as null, not as a number and not as the 6 that the placeholder
  // shows. A picture or voice note without an address becomes undefined.
  const submit = () =>
    placeBid({
      RequisitionId: part.Id,
      BiddingPrice: typedNumber(answers.price, true),
      EstimatedSupplyDate: supplied,
      VoiceMessage: note.url ?? undefined,
      Image: picture.downloadUrl ?? undefined,
      TorvanaCommission,
      Warranty: answers.months ? typedNumber(answers.months, true) : null,
      Condition: answers.condition,
      Country: answers.country,
      Grade: answers.grade,
    });

  // The required price is false unless isPrice accepts it, so a text that is no price counts as
  // missing even though the field is filled. Each upload is listed with the step that holds its
  // field.
  return (
    <StepForm
      title={null}
      intro={{ body: <AskedPart part={part} />, next: t('garage:bid') }}
      steps={{
        price: {
          required: { [t(priceLabel)]: isPrice(answers.price) && answers.price, [t(deliveryLabel)]: supplied },
          files: [picture],
          body: (
            <>
              <ImageUploader
                label={t('garage:image_panel_title')}
                value={picture.downloadUrl}
                upload={picture}
                picWidth={720}
                picHeight={720}
                style={{ height: undefined, aspectRatio: 1 }}
              />
              <PriceField value={answers.price} onChange={(price) => answer({ price })} />
              <DeliveryDay required value={supplied} onChange={(supplied) => answer({ supplied })} />
            </>
          ),
        },
        offer: {
          files: [note],
          body: (
            <>
              <NumberField
                whole
                label={t('garage:warranty_month')}
                placeholder="6"
                value={answers.months}
                onChangeText={(months) => answer({ months })}
              />
              <PartKind answers={answers} answer={answer} />
              <VoiceNoteRecorder note={note} />
            </>
          ),
        },
      }}
      submitText={t({ en: 'Submit Bid', bn: 'বিড সাবমিট করুন' })}
      onSubmit={submit}
      deed={deed}
    />
  );
}
