/*
 * Shows how a job card stands and lets the user take its next step. A choice in the select field
 * goes to choose, which sends it at once for a card that isn't saved yet, and otherwise opens a
 * dialog for a note. Confirming there calls move, which sends the step with the note and leaves
 * through finish if it succeeded. The steps on offer and the request itself come from the card
 * that is passed in.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NegativeButton, NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_TURQUOISE_BG } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { SelectField } from '#/components/choices/SelectField';
import { TextField } from '#/components/fields/TextField';
import { TitledModal } from '#/components/page/TitledModal';
import { useFinish } from '#/components/page/useFinish';
import { useTexts, type TextPair } from '#/i18n/texts';
import { cardMoves, cardStates, type CardState } from '#/records/jobCardRights';
import { showToast } from '#/state/toast';
import { cardSaved, type JobCard } from './useJobCard';

/** What the garage notes when it begins without an answer, and how the others read it. */
const unanswered: TextPair = {
  en: 'Started job because no feedback received',
  bn: 'কোন ফিডব্যাক না পাওয়ায় কাজ শুরু করে দিয়েছি',
};
const forOthers: TextPair = {
  en: 'Technician started job because no feedback received',
  bn: 'কোন ফিডব্যাক না পাওয়ায় টেকনিশিয়ান কাজ শুরু করে দিয়েছে',
};

const cancelled: TextPair = { en: 'Job card cancelled', bn: 'জব কার্ড বাতিল হয়েছে' };
const forGood: TextPair = {
  en: 'The customer will be told at once. A cancelled job card can’t be reopened.',
  bn: 'কাস্টমারকে সাথে সাথে জানানো হবে। বাতিল করা জব কার্ড আবার চালু করা যায় না।',
};

/**
 * Finds the ready-made note by comparing it with both wordings exactly, so it is known in
 * whichever language it was written. Outside the garage "Started job because no feedback received"
 * is read as "Technician started job because no feedback received", in the language of the note
 * and not of the reader. A note that was changed by even one letter is shown as it stands.
 */
const noteFor = (note: string, isGarage: boolean) => {
  const language = (['en', 'bn'] as const).find((one) => unanswered[one] === note);
  return language && !isGarage ? forOthers[language] : note;
};

/** How the card stands, and whoever's turn it is says how it goes on. */
export function CardStatus({ card }: { card: JobCard }) {
  const { t } = useTexts();
  const finish = useFinish();
  const { card: saved, moves, timeLeft, isGarage, isSaving } = card;
  /** The step that is to be confirmed, on which card, and what he has read there. It stays while its dialog closes. */
  const [next, setNext] = useState({ state: null as CardState | null, id: 0, seen: {} });
  // Kept apart from the chosen step, so that closing the dialog doesn't empty the title and text
  // that are still in sight.
  const [isAsking, setAsking] = useState(false);
  const [note, setNote] = useState('');

  function choose(state: CardState) {
    // A quotation begins with that wish alone, and is written here.
    if (!saved)
      return void card
        .move({ state, note: '', seen: {} })
        .then((isDone) => isDone && showToast(t(cardSaved), 'success'));
    // What he wrote himself is still there after a step that failed.
    const isOwn = note !== unanswered.en && note !== unanswered.bn;
    // The user's own text comes first. Otherwise beginning without an answer gets the ready-made
    // note in the present language, and any other step starts empty. So a ready-made note left by
    // a step that was given up doesn't slip into the next one, such as a cancellation.
    setNote((isOwn && note) || (state === cardStates.startedUnanswered ? t(unanswered) : ''));
    // What was seen is taken now, as the dialog opens, and not when it is confirmed. The Id is
    // kept with it because the dialog shows only while it equals that of the card on the screen:
    // should another card take its place, the step can't be confirmed for that one.
    setNext({ state, id: saved.Id, seen: card.seenBefore(state) });
    setAsking(true);
  }
  // Closes the dialog before the request goes out. When the step fails, finish isn't called, so
  // the user stays here and the note is still in the state for another try.
  async function move(state: CardState) {
    setAsking(false);
    if (await card.move({ state, note: note.trim(), seen: next.seen }))
      finish({ message: t(state === cardStates.cancelled ? cancelled : cardSaved) });
  }

  // With no saved card and no step to take there is nothing to show. This has to stay below the
  // hooks, which React needs to be called in the same order at every render.
  if (!saved && !moves.length) return null;
  const { state } = next;
  const isCancelling = state === cardStates.cancelled;
  // Until a step has been chosen the state is null, and confirming does nothing.
  const confirm = () => state && move(state);
  // The waiting time takes the place of the select field only for the garage, and only while it
  // has no step of its own. In all other cases the field is shown, disabled when there are no
  // moves. Nothing is ever marked as selected in it, since it offers steps and not the present
  // status.
  return (
    <>
      {isGarage && timeLeft && !moves.length ? (
        <View role="timer" style={styles.waiting}>
          <Text style={sharedStyles.figureText}>{timeLeft}</Text>
          <Text>{t({ en: 'Waiting for customer response', bn: 'গাড়ির মালিকের জন্যে অপেক্ষা করছি' })}</Text>
        </View>
      ) : (
        <SelectField
          title={t('ui:status')}
          label={t('orders:updateStatus')}
          shown={saved ? t({ en: saved.JobStatusName, bn: saved.JobStatusBnName }) : ''}
          data={moves.map((state) => ({ value: state, label: t(cardMoves[state]) }))}
          selected={null}
          onChange={choose}
          disabled={!moves.length}
          isLoading={isSaving}
        />
      )}
      {!!saved?.Note && (
        <Text style={[sharedStyles.mediumText, sharedStyles.subText]}>“{noteFor(saved.Note, isGarage)}”</Text>
      )}
      <TitledModal
        title={t(
          isCancelling
            ? { en: 'Cancel this job card?', bn: 'জব কার্ডটি বাতিল করবেন?' }
            : { en: 'Add Note', bn: 'নোট অ্যাড করুন' },
        )}
        visibility={isAsking && next.id === saved?.Id}
        onRequestClose={() => setAsking(false)}
        footer={
          isCancelling ? (
            <>
              <NeutralButton text={t('add_service:back')} onPress={() => setAsking(false)} />
              <NegativeButton text={t(cardMoves[state])} onPress={confirm} />
            </>
          ) : (
            <PositiveButton text={t('ui:ok')} onPress={confirm} />
          )
        }
      >
        <View style={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
          {state && <Text style={sharedStyles.mediumBoldText}>{t(isCancelling ? forGood : cardMoves[state])}</Text>}
          <TextField
            hideLabel
            multiline
            autoFocus={!isCancelling}
            label={t('jobCard:note')}
            placeholder={t('jobCard:note')}
            value={note}
            onChangeText={setNote}
            style={{ minHeight: 150, textAlignVertical: 'top' }}
          />
        </View>
      </TitledModal>
    </>
  );
}

const styles = StyleSheet.create({
  waiting: {
    alignItems: 'center',
    padding: CONTENT_SPACING,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_TURQUOISE_BG,
  },
});
