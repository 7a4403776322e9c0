/*
 * Lets the garage move an order on in two pages of a bottom sheet: first the step, then an
 * optional photo. The steps on offer come from the server, and both the next button and the
 * sending depend on the picked one still being among them. Submitting checks the photo, then the
 * step, then whether a question must be answered, and only then sends. After a success the choice
 * and the photo are cleared, the sheet closes and the caller is told; after a failure all of it
 * stays for another try.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { useUpload } from '#/api/upload';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { ImageUploader } from '#/components/media/ImageUploader';
import { unsavedText } from '#/components/media/unsaved';
import { AlertDialog } from '#/components/page/AlertDialog';
import { Footer } from '#/components/page/Footer';
import { Loaded } from '#/components/page/Loaded';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { dropsCard } from '#/records/orderAndCard';
import { hasTaken, orderSteps, type OrderProcessHistory } from '#/records/orders';
import { hotline } from '#/settings';
import { showToast } from '#/state/toast';

const title = 'orders:updateStatus';

/**
 * Takes precedence over the text below when the order has a `Year`.
 */
const isPaidForYear = {
  en: 'The customer has paid for his whole year, so this can’t be cancelled. If the day doesn’t suit you, agree on another one with him.',
  bn: 'কাস্টমার সারা বছরের পেমেন্ট করেছেন, তাই এটি বাতিল করা যাবে না। তারিখে অসুবিধা থাকলে তাঁর সাথে অন্য তারিখ ঠিক করে নিন।',
};

/**
 * Explains why cancelling isn't among the steps, and what has to be done before it can be.
 */
const isPaid = {
  en: `What is paid can’t be cancelled. Give back what you got, then press the price and enter 0. If it was paid in the app, call ${hotline}.`,
  bn: `পেমেন্ট হয়ে গেলে বাতিল করা যায় না। যা পেয়েছেন তা ফেরত দিন, তারপর মূল্যে চাপ দিয়ে 0 লিখুন। পেমেন্ট অ্যাপে হয়ে থাকলে কল করুন: ${hotline}।`,
};

interface Props {
  reqId: number;
  order: OrderProcessHistory;
  /** Of the technician, for whoever has to ask him first. */
  phone: string | null;
  /**
   * Called only after the server has accepted the new step, not when the sheet is merely closed.
   */
  onDone: () => void;
}

/** The garage says what was done last, with a photo if it likes. */
export function StatusUpdate({ reqId, order, phone, onDone }: Props) {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  // One value for both the sheet and its page: null means closed. The footer and the content must
  // look at the same value, or the buttons wouldn't fit the page.
  const [page, setPage] = useState<'steps' | 'photo' | null>(null);
  // Only the id is kept. The step itself is looked up in the options on each render, so it can't
  // outlive a list that no longer has it.
  const [picked, pick] = useState<number | null>(null);
  // The label of the last step sent from here. It then replaces the title on the button that opens
  // the sheet.
  const [updated, setUpdated] = useState<string>();
  const [isAsking, setAsking] = useState(false);
  const photo = useUpload('status-image');
  const steps = useRead(ApiEndpoints.GET_SERVICE_STATUS_FOR_SERVICE_PROVIDER, { serviceRequestId: reqId });
  const update = useChangeOrder(ApiEndpoints.UPDATE_SERVICE_STATUS, reqId, { isMade: hasTaken });

  // Empty until the steps are read; the code below must therefore not take an empty list alone as
  // a sign that nothing can follow.
  const options = (steps.data?.list ?? []).map(({ Id, Name, Description }) => ({
    value: Id,
    label: t({ en: Name, bn: Description }),
  }));
  /** The step that was picked, if a colleague hasn't taken the order further meanwhile. */
  const next = options.find(({ value }) => value === picked);
  // Leaves the picked step and the photo alone, so opening the sheet again finds them as they
  // were.
  const close = () => setPage(null);
  // Worked out on each render from the order as it is now. If the reason for asking goes away,
  // this turns null and the line below closes the dialog; that line can't loop, since it sets the
  // very flag it tests.
  const question = next && questionBefore(next.value, reqId, order);
  // While he reads it, the customer may approve the job card that it is about.
  if (isAsking && !question) setAsking(false);
  // The list from the server decides this; there is no rule of its own here.
  const canCancel = options.some(({ value }) => value === orderSteps.cancelled);
  // A `Year` settles it at once. Otherwise the text about payment appears when cancelling isn't
  // offered, except for 'Warranty Claimed'. If cancelling is offered, the result is false and no
  // text is drawn.
  const kept = order.Year ? isPaidForYear : !canCancel && order.orderStatus !== 'Warranty Claimed' && isPaid;

  function submit() {
    // Comes first, so that a photo that isn't saved yet stops everything with a toast instead of
    // being left out silently.
    const missing = unsavedText([photo]);
    if (missing) showToast(t(missing));
    else if (!next) setPage('steps');
    else if (question) setAsking(true);
    else void send(next);
  }

  // Reached either straight from `submit` or through the yes of the dialog, which is why it closes
  // the dialog first.
  async function send(next: (typeof options)[number]) {
    setAsking(false);
    const details = { imageUrl: photo.downloadUrl, voiceUrl: null, statusNote: '' };
    // The state of the job card as this screen knows it goes along with the step; null is sent if
    // the order has none.
    const JobCardState = order.JobCardState ?? null;
    // On failure it returns before anything is cleared, so the step, the photo and the open page
    // are still there.
    if (!(await update.send({ requestid: reqId, statusid: next.value, JobCardState, ...details }))) return;
    photo.clear();
    pick(null);
    setUpdated(next.label);
    close();
    showToast(t('orders:status_updated'), 'success');
    onDone();
  }

  // Nothing follows a cancelled order.
  if (steps.data && !options.length) return null;
  // Only a list that was read and is empty removes the footer. While reading, or after a failed
  // read, it stays, and the sheet shows how the read stands. The early return has to come after
  // all the hooks above.
  return (
    <Footer>
      {!!phone && <NeutralButton icon="phone" text={t('orders:callTechnician')} onPress={() => dial(phone)} />}
      <PositiveButton text={updated ?? t(title)} icon="chevron-up" onPress={() => setPage('steps')} />
      <TitledBottomSheet
        title={t(page === 'photo' ? 'ui:optionalPicture' : title)}
        footer={
          page === 'photo' ? (
            <>
              <NeutralButton
                showPrevIcon
                text={t('add_service:back')}
                disabled={update.isSending}
                onPress={() => setPage('steps')}
              />
              <PositiveButton text={t('alert:update')} isLoading={update.isSending} onPress={submit} />
            </>
          ) : (
            <PositiveButton text={t('add_service:next')} disabled={!next} onPress={() => setPage('photo')} />
          )
        }
        visibility={!!page}
        onRequestClose={close}
      >
        <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
          {page === 'photo' ? (
            <>
              <Text style={sharedStyles.mediumBoldText}>{next?.label}</Text>
              <ImageUploader
                label={t('ui:uploadImage')}
                value={photo.downloadUrl}
                upload={photo}
                picWidth={720}
                picHeight={720}
                style={{ height: Math.min(width - 70, 300) }}
              />
            </>
          ) : (
            <Loaded from={steps}>
              {() => (
                <>
                  <OptionList data={options} selected={picked} onChange={pick} />
                  {kept && <Text style={sharedStyles.subText}>{t(kept)}</Text>}
                </>
              )}
            </Loaded>
          )}
        </View>
        <AlertDialog
          visibility={isAsking}
          onRequestClose={() => setAsking(false)}
          title={question ? t(question.title) : ''}
          message={question ? t(question.message) : ''}
          leftButtonText={t('add_service:back')}
          isDestructive
          rightButtonText={question ? t(question.yes) : ''}
          pressRightButton={() => next && send(next)}
        />
      </TitledBottomSheet>
    </Footer>
  );
}

/** What is to be known before a step that can't be taken back. */
function questionBefore(step: number, reqId: number, { JobCardState }: OrderProcessHistory) {
  // Tested first, so cancelling gets its own question whatever state the job card is in.
  if (step === orderSteps.cancelled)
    return {
      title: { en: `Cancel order #${reqId}?`, bn: `অর্ডার #${reqId} বাতিল করবেন?` },
      message: {
        en: 'The customer will be told at once. A cancelled order can’t be reopened.',
        bn: 'কাস্টমারকে সাথে সাথে জানানো হবে। বাতিল করা অর্ডার আবার চালু করা যায় না।',
      },
      yes: { en: 'Cancel order', bn: 'অর্ডার বাতিল করুন' },
    };
  // Depends on the step and the card together, so the same step may need a question for one order
  // and none for another.
  if (dropsCard(step, JobCardState))
    return {
      title: { en: 'Complete without the job card?', bn: 'জব কার্ড ছাড়াই কাজ শেষ করবেন?' },
      message: {
        en: 'The customer hasn’t approved the job card yet. It will be cancelled, and its price with it.',
        bn: 'কাস্টমার এখনও জব কার্ডটি এপ্রুভ করেননি। কার্ডটি ও তার মূল্য বাতিল হয়ে যাবে।',
      },
      yes: { en: 'Complete', bn: 'কাজ শেষ করুন' },
    };
  // Null lets `submit` send the step without asking.
  return null;
}
