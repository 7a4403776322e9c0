import { useEffectEvent, useLayoutEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { MissingAnswers } from '#/components/fields/missing';
import { unsavedText } from '#/components/media/unsaved';
import { FormPage } from '#/components/page/FormPage';
import { withAccount } from '#/components/page/GuestGate';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { useTexts, type TextKey } from '#/i18n/texts';
import { goBack, navigate, useBackAction, useScreen } from '#/navigation';
import { getSession } from '#/state/session';
import { showToast } from '#/state/toast';
import { StepBar, type FormPrice } from './StepBar';

export interface FormStep {
  /** A function is given the way on, and the way to any step by its name, for a step that has its own. */
  body: ReactNode | ((goOn: () => void, goTo: (step: string) => void) => ReactNode);
  /** Answers that can't be left out, by the labels of their fields. */
  required?: Record<string, unknown>;
  /** What is said when one of them is missing, in place of their labels. */
  asks?: string;
  /** What the step takes in: `useUpload`, `usePictures`, `useVoiceNote`. Nobody goes on before it is saved. */
  files?: { status: string }[];
  /** Of the header, in place of the form's. */
  title?: string;
  /** What else is in the way of going on, in words for the user. */
  hold?: string | false;
  /** What the button says in place of "Next"; null where only the step itself leads on. */
  next?: string | null;
}

export interface StepFormProps {
  /** One after the other, by their names. A false one is left out: a choice, say, that the route has already made. */
  steps: Record<string, FormStep | false>;
  /** A first page that isn't counted. From the first step one comes back to it, unless it shows only `once`. */
  intro?: FormStep & { once?: boolean };
  /** Without it the header counts the steps; null leaves it as it is. */
  title?: string | null;
  price?: FormPrice;
  /** Stays in sight over every page, in place of how far the form is and what it costs. */
  head?: ReactNode;
  /** Stands over the buttons. */
  badge?: ReactNode;
  /** What the button of the last step says, in place of "Next", and does. */
  submitText?: string;
  onSubmit: () => void;
  isSubmitting?: boolean;
  /** A guest is asked to sign in before he goes on, in these words if there are any. */
  needsAccount?: boolean | TextKey;
  /** In place of the way home; null leaves only the way back. */
  onClose?: (() => void) | null;
}

/** A form in steps. Going back, however it is done, leads one step back; from the first page it leaves the form. */
export function StepForm({ steps, intro, title, price, submitText, onSubmit, isSubmitting, ...more }: StepFormProps) {
  const { head, badge, onClose, needsAccount } = more;
  const { t } = useTexts();
  const screen = useScreen();
  const [last, goTo] = useState('');
  /** The page that somebody tried to leave although something was missing. */
  const [refused, setRefused] = useState<string>();

  const pages: StepFormProps['steps'] = { ...(intro && { intro }), ...steps };
  const names = Object.keys(pages);
  const shown = names.flatMap((name) => {
    const page = pages[name];
    return page ? [{ name, ...page }] : [];
  });
  // Whoever stands on a step that drops out is taken to the one before it.
  const at = Math.max(
    0,
    shown.findLastIndex(({ name }) => names.indexOf(name) <= names.indexOf(last)),
  );
  const { name, body, required = {}, asks, files = [], hold, next = t('add_service:next') } = shown[at]!;
  const before = intro ? 1 : 0;
  const isIntro = at < before;
  const isLast = at === shown.length - 1;
  useBackAction(
    () => {
      // What is missing here is no matter on the step before.
      if (refused) showToast('');
      setRefused(undefined);
      goTo(shown[at - 1]!.name);
    },
    at > (intro?.once ? 1 : 0),
  );

  const [currStep, totalStep] = [at + 1 - before, shown.length - before];
  // The first page needs the room, unless it has a price to tell.
  const showsBar = !isIntro || (totalStep > 0 && !!price?.total);
  const count = t('dynamic_form:step', { currStep, totalStep });
  const shownTitle = shown[at]!.title ?? (title === undefined ? count : title);
  const canClose = onClose !== null;
  const close = useEffectEvent(() => (onClose ? onClose() : navigate('Home_Screen')));
  useLayoutEffect(() => {
    screen.setOptions({
      ...(shownTitle && { title: shownTitle }),
      headerRight: () => canClose && <HeaderCloseButton onPress={() => close()} />,
    });
  }, [screen, shownTitle, canClose]);

  const missing = Object.keys(required).filter((label) => isMissing(required[label]));
  const waits = unsavedText(files);
  const cost = isIntro && !isLast ? undefined : price?.is;
  const reason = missing.length
    ? (asks ?? `${t({ en: 'Please fill in', bn: 'আগে পূরণ করুন' })}: ${missing.join(', ')}`)
    : waits
      ? t(waits)
      : hold || (isLast && cost === 'unpriced' && t(noPrice));

  function goOn() {
    if (isSubmitting) return;
    showToast(reason || '');
    setRefused(reason ? name : undefined);
    if (reason) return;
    if (cost === 'failed') return price?.retry?.();
    const advance = () => (isLast ? onSubmit() : goTo(shown[at + 1]!.name));
    if (!needsAccount || getSession().isLoggedin) return advance();
    // What is ordered may cost a user something else than a guest: he sees it before he presses again.
    withAccount(isLast ? () => {} : advance, needsAccount === true ? undefined : needsAccount);
  }

  return (
    <MissingAnswers value={refused === name ? missing : []}>
      {head ?? (showsBar && <StepBar label={count} done={currStep} of={totalStep} price={price} />)}
      <FormPage
        key={name}
        isFrozen={isSubmitting}
        footer={
          next !== null && (
            <>
              {!isIntro && <NeutralButton text={t('add_service:back')} disabled={isSubmitting} onPress={goBack} />}
              <PositiveButton
                text={(isLast && submitText) || next}
                showNextIcon={!isLast || !submitText}
                lookDisabled={!!reason || cost === 'failed'}
                isLoading={isSubmitting || cost === 'asking'}
                onPress={goOn}
              />
            </>
          )
        }
      >
        {typeof body === 'function' ? body(goOn, goTo) : body}
        {badge && <View style={{ alignSelf: 'flex-end', marginTop: 'auto' }}>{badge}</View>}
      </FormPage>
    </MissingAnswers>
  );
}

const noPrice = { en: 'The price is not known yet', bn: 'দাম এখনও জানা যায়নি' };

/** A zero is an answer. */
const isMissing = (answer: unknown) =>
  answer === null || answer === undefined || answer === false || String(answer).trim() === '';
