import { useEffect, useEffectEvent, useLayoutEffect, useState, type ReactNode } from 'react';
import type { Reading } from '#/api/calls';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { isAnswered, TriesToGoOn, WrongFields } from '#/components/fields/missing';
import { unsavedText } from '#/components/media/unsaved';
import { FormPage } from '#/components/page/FormPage';
import { withAccount } from '#/components/page/GuestGate';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { Loaded } from '#/components/page/Loaded';
import { UnknownOutcome, type ShownDeed } from '#/components/page/UnknownOutcome';
import { useStepFocus } from '#/components/page/usePageFocus';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { useTexts } from '#/i18n/texts';
import { goBack, leave, navigate, useBackAction, useScreen } from '#/navigation';
import { useAnnounced } from '#/state/announce';
import { getSession } from '#/state/session';
import { endToast, showToast } from '#/state/toast';
import { StepBar, type FormPrice } from './StepBar';
import { useLeaveQuestion } from '#/components/page/useLeaveQuestion';
import { useSteps } from './useSteps';

export interface FormStep {
  /** A function is given the way on, and the way to any step by its name, for a step that has its own. */
  body: ReactNode | ((goOn: () => void, goTo: (step: string) => void) => ReactNode);
  /** Answers that can't be left out, by what the user is told is missing. Their own fields are `required`, too. */
  required?: Record<string, unknown>;
  /** What is said when one of them is missing, in place of their labels. */
  asks?: string;
  /** What the step takes in: `useUpload`, `usePictures`, `useVoiceNote`. Nobody goes on before it is saved. */
  files?: { status: string }[];
  /** Of the header, in place of the form's. */
  title?: string;
  /** Nothing is asked yet: its only button leads on. */
  isOpening?: boolean;
  /** The body has all of the page and doesn't scroll. */
  fills?: boolean;
  /** What else is in the way of going on, in words for the user. */
  hold?: string | false;
  /** In place of the form's. */
  badge?: ReactNode;
  /** What the button says in place of "Next"; null where only the step itself leads on, or where nothing follows. */
  next?: string | null;
}

export interface StepFormProps {
  /** One after the other, by their names. A false one is left out: a choice, say, that the route has already made. */
  steps: Record<string, FormStep | false>;
  /** A first page that isn't counted. From the first step one comes back to it, unless it shows only `once`. */
  intro?: FormStep & { once?: boolean };
  /** The step that comes first, where those before it are answered already. One can still go back to them. */
  opensAt?: string;
  /** Without it the header counts the steps; null leaves it as it is. */
  title?: string | null;
  price?: FormPrice;
  /** Stays in sight over every page, in place of how far the form is and what it costs. */
  head?: ReactNode;
  /** Stands over the buttons. */
  badge?: ReactNode;
  /** What the button that leads back says, in place of "Back". */
  backText?: string;
  /** What the button of the last step says, in place of "Next", and does. */
  submitText?: string;
  onSubmit: () => void;
  isSubmitting?: boolean;
  /** What the end can't do without, and what there may be further steps by: nobody ends the form before it is there. */
  needs?: Reading;
  /** What the form orders may have been ordered already. Until that is known, submitting only looks for it. */
  deed?: ShownDeed;
  /** A guest is asked to sign in before he goes on. */
  needsAccount?: boolean;
  /** In place of the way home; null leaves only the way back. */
  onClose?: (() => void) | null;
}

/**
 * A form in steps. Going back, however it is done, leads one step back; from the first page it leaves the form. The end
 * comes after every step that there is by then, also one that has appeared behind the user.
 */
export function StepForm({ steps, intro, opensAt, title, price, onSubmit, deed, ...more }: StepFormProps) {
  const { head, onClose, needs, needsAccount } = more;
  const { t } = useTexts();
  const isSubmitting = more.isSubmitting || deed?.state === 'busy';
  const submitText = deed?.state === 'unknown' ? t('ui:checkAgain') : more.submitText;
  const screen = useScreen();
  const { shown, at, page, passed, isBegun, ...pages } = useSteps({ ...(intro && { intro }), ...steps }, opensAt);
  const { name, body, next = t('add_service:next'), badge = more.badge } = page;
  /** The page that somebody tried to leave although something was missing. */
  const [refused, setRefused] = useState({ step: '', tries: 0 });
  const [wrong, setWrong] = useState<{ label: string }[]>([]);
  const { question, askBefore } = useLeaveQuestion();
  const before = intro ? 1 : 0;
  const isIntro = at < before;
  const isLast = at === shown.length - 1;
  /** The press only looks for what was sent, whatever is filled in by now. */
  const onlyLooks = isLast && deed?.state === 'unknown';

  const canClose = onClose !== null;
  const given = JSON.stringify(Object.values(shown[before]?.required ?? {}));
  const [givenAtFirst] = useState(given);
  const first = intro?.once ? 1 : 0;
  useBackAction(
    () => (at > first ? pages.turnTo(shown[at - 1]!.name) : askBefore(leave)),
    at > first || (canClose && isBegun && !isSubmitting),
  );
  const close = useEffectEvent(() => {
    const way = onClose ?? (() => navigate('Home_Screen'));
    // What is on its way already isn't lost.
    if (!isSubmitting && (isBegun || given !== givenAtFirst)) askBefore(way);
    else way();
  });

  const [currStep, totalStep] = [at + 1 - before, shown.length - before];
  // The first page needs the room, unless it has a price to tell.
  const showsBar = !isIntro || (totalStep > 0 && !!price?.total);
  const count = t('dynamic_form:step', { currStep, totalStep });
  const formTitle = title === undefined ? count : title;
  useStepFocus(name);
  useAnnounced(!isIntro && (page.title ? `${count}. ${page.title}` : count));
  useLayoutEffect(() => {
    screen.setOptions({
      ...(formTitle && { title: formTitle }),
      // It goes with its page.
      headerTitle: page.title,
      headerRight: () => canClose && <HeaderCloseButton onPress={() => close()} />,
    });
  }, [screen, formTitle, page.title, canClose]);

  /** What keeps somebody from going on from a page, in words; empty when nothing does. */
  function reasonOf({ required, asks, files = [], hold }: FormStep) {
    const missing = missingOf(required);
    const waits = unsavedText(files);
    // What was recorded may be what is missing.
    const isRecorded = files.some(({ status }) => status === 'unsaved' || status === 'unchecked');
    if (missing.length && !isRecorded)
      return asks ?? `${t({ en: 'Please fill in', bn: 'আগে পূরণ করুন' })}: ${missing.join(', ')}`;
    return (waits && t(waits)) || hold || '';
  }
  const unanswered = isLast && shown.slice(0, at).find((step) => !passed.includes(step.name) || reasonOf(step));
  const lacks = isLast && needs && !needs.data ? needs : undefined;
  const cost = isIntro && !isLast ? undefined : price?.is;
  const correct =
    wrong.length > 0 &&
    `${t({ en: 'Please correct', bn: 'আগে ঠিক করুন' })}: ${wrong.map(({ label }) => label).join(', ')}`;
  const reason = reasonOf(page) || correct || (isLast && !unanswered && cost === 'unpriced' ? t(noPrice) : '');

  // A message goes with its reason, and with the page.
  useEffect(() => () => void endToast(reason), [reason]);
  useWhenLeft(() => endToast(reason));
  function refuse(step: string, why: string) {
    setRefused(({ tries }) => ({ step, tries: tries + 1 }));
    showToast(why);
  }

  function goOn() {
    if (isSubmitting) return;
    if (onlyLooks) return onSubmit();
    if (reason) return refuse(name, reason);
    setRefused({ step: '', tries: 0 });
    showToast('');
    if (lacks) return void lacks.refetch();
    if (unanswered) {
      pages.goOnTo(unanswered.name);
      return refuse(unanswered.name, reasonOf(unanswered) || t(oneMore));
    }
    if (cost === 'failed') return price?.retry?.();
    const advance = () => (isLast ? onSubmit() : pages.goOnTo(shown[at + 1]!.name));
    if (!needsAccount || getSession().isLoggedin) return advance();
    // What is ordered may cost a user something else than a guest: he sees it before he presses again.
    withAccount(isLast ? () => {} : advance, 'alert:order_message');
  }

  return (
    <TriesToGoOn value={refused.step === name ? refused.tries : 0}>
      {head ?? (showsBar && <StepBar label={count} done={currStep} of={totalStep} price={price} />)}
      {deed && <UnknownOutcome {...deed} onPress={onSubmit} />}
      <FormPage
        key={name}
        isFrozen={isSubmitting}
        fills={page.fills}
        badge={badge}
        footer={
          (next !== null || at > before) && (
            <>
              {!isIntro && !page.isOpening && (
                <NeutralButton
                  showPrevIcon
                  text={more.backText ?? t('add_service:back')}
                  disabled={isSubmitting}
                  onPress={goBack}
                />
              )}
              {next !== null && (
                <PositiveButton
                  text={(isLast && submitText) || next}
                  showNextIcon={!isLast || !submitText}
                  lookDisabled={!onlyLooks && (!!reason || !!lacks || cost === 'failed')}
                  isLoading={isSubmitting || lacks?.isFetching || cost === 'asking'}
                  onPress={goOn}
                />
              )}
            </>
          )
        }
      >
        <WrongFields value={setWrong}>{typeof body === 'function' ? body(goOn, pages.goOnTo) : body}</WrongFields>
        {lacks && (
          <Loaded slim from={lacks} waiting={null}>
            {() => null}
          </Loaded>
        )}
      </FormPage>
      {question}
    </TriesToGoOn>
  );
}

const noPrice = { en: 'The price is not known yet', bn: 'মূল্য এখনও জানা যায়নি' };
const oneMore = { en: 'This step isn’t complete yet', bn: 'এই ধাপটি এখনও বাকি আছে' };

const missingOf = (required: FormStep['required'] = {}) =>
  Object.keys(required).filter((name) => !isAnswered(required[name]));
