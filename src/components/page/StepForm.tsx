import { useLayoutEffect, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_200, COLOR_PRIMARY } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate, useBackAction, useScreen } from '#/navigation';
import { showToast } from '#/state/toast';
import { FormPage } from './FormPage';
import { HeaderCloseButton } from './HeaderButtons';

export interface FormStep {
  body: ReactNode;
  /** Answers that can't be left out, by their labels. */
  required?: Record<string, unknown>;
  /** What else is in the way of going on, in words for the user. */
  hold?: string | false;
  /** What the button says in place of "Next". */
  next?: string;
}

interface Props {
  /** One after the other. A false one is left out: a choice, say, that the route has already made. */
  steps: (FormStep | false)[];
  step: number;
  goTo: (step: number) => void;
  /** Without it the header counts the steps. */
  title?: string;
  /** What the answers cost so far, in taka. */
  price?: number | null;
  isPriceLoading?: boolean;
  /** What the button of the last step says and does. */
  submitText: string;
  onSubmit: () => void;
  isSubmitting?: boolean;
}

/** A form in steps. Going back, however it is done, leads one step back; from the first one it leaves the form. */
export function StepForm({ steps, step, goTo, title, submitText, onSubmit, isSubmitting, ...cost }: Props) {
  const { t } = useTexts();
  const shown = steps.filter((one) => one !== false);
  const at = Math.min(step, shown.length - 1);
  const { body, required = {}, hold, next = t('add_service:next') } = shown[at]!;
  const isLast = at === shown.length - 1;
  useBackAction(() => goTo(at - 1), at > 0);
  const screen = useScreen();
  const shownTitle = title ?? t('dynamic_form:step', { currStep: at + 1, totalStep: shown.length });
  useLayoutEffect(() => {
    screen.setOptions({
      title: shownTitle,
      headerRight: () => <HeaderCloseButton onPress={() => navigate('Home_Screen')} />,
    });
  }, [screen, shownTitle]);

  const missing = Object.keys(required).filter((label) => isMissing(required[label]));
  const reason = missing.length ? `${t({ en: 'Please fill in', bn: 'আগে পূরণ করুন' })}: ${missing.join(', ')}` : hold;

  function goOn() {
    showToast(reason || '');
    if (reason) return;
    if (isLast) onSubmit();
    else goTo(at + 1);
  }

  return (
    <>
      <Progress done={at + 1} of={shown.length} {...cost} />
      <FormPage
        key={at}
        footer={
          <>
            <NeutralButton text={t('add_service:back')} disabled={isSubmitting} onPress={goBack} />
            <PositiveButton
              text={isLast ? submitText : next}
              showNextIcon={!isLast}
              lookDisabled={!!reason}
              isLoading={isSubmitting || cost.isPriceLoading}
              onPress={goOn}
            />
          </>
        }
      >
        {body}
      </FormPage>
    </>
  );
}

/** A zero is no answer either: nobody orders nothing. */
const isMissing = (answer: unknown) => !answer || String(answer).trim() === '';

/** How far the form is, and what it costs. */
function Progress({
  done,
  of,
  price,
  isPriceLoading,
}: { done: number; of: number } & Pick<Props, 'price' | 'isPriceLoading'>) {
  return (
    <View style={styles.progress}>
      {Array.from({ length: of }, (_, step) => (
        <View key={step} style={[styles.mark, step < done && sharedStyles.bgPrimary]} />
      ))}
      {isPriceLoading ? (
        <ActivityIndicator color={COLOR_PRIMARY} style={styles.price} />
      ) : (
        !!price && <Text style={[sharedStyles.largeBoldText, styles.price]}>{taka(price, '৳ ')}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  progress: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    // Room for the price, so that nothing moves when it comes.
    minHeight: 40,
    paddingHorizontal: CONTENT_SPACING,
  },
  price: { marginLeft: CONTENT_SPACING },
  mark: { flex: 1, height: 4, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_200 },
});
