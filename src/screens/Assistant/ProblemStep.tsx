/*
 * Lets the customer record the problem or type it, and shows how the recording is getting on. The
 * recording itself lives in the caller's `useSpokenProblem`, whose text comes back through
 * `value`, so this step keeps no state of its own.
 */
import { Heading } from '#/components/basics/Heading';
import { Loader } from '#/components/basics/Loader';
import { FieldError } from '#/components/fields/FieldFrame';
import { TextField } from '#/components/fields/TextField';
import { MicrophoneButton } from '#/components/media/MicrophoneButton';
import { useWhenLeft } from '#/components/page/useWhenLeft';
import { useTexts } from '#/i18n/texts';
import type { SpokenProblem } from './useSpokenProblem';

interface Props {
  /**
   * Spread whole onto the microphone button; `text` and `onPress` follow the spread and so win
   * over members of the same name.
   */
  spoken: SpokenProblem;
  value: string;
  onChange: (text: string) => void;
}

export const problemTitle = { en: 'Tell us about the problem', bn: 'গাড়ির কি সমস্যা বলুন' };
export const problemLabel = { en: 'Or, please type', bn: 'অথবা, টাইপ করুন' };

/** The problem, spoken or typed. What was spoken can be mended. */
export function ProblemStep({ spoken, value, onChange }: Props) {
  const { t } = useTexts();
  // `isOn` makes a press end the recording rather than start one. `isWriting` swaps the text field
  // for a loader, so nobody types into a text about to be replaced. After a failure the field is
  // back, next to the error.
  const { isOn, isDone, isWriting, hasFailed } = spoken;
  useWhenLeft(spoken.leave);
  return (
    <>
      <Heading>{t(problemTitle)}</Heading>
      <MicrophoneButton
        {...spoken}
        text={t(isDone ? 'audio:record_again' : 'audio:record')}
        onPress={isOn ? spoken.end : spoken.start}
      />
      <FieldError
        text={
          hasFailed
            ? t({
                en: 'Your words could not be written down. Please record again, or type.',
                bn: 'আপনার কথা লেখা যায়নি। আবার রেকর্ড করুন, অথবা টাইপ করুন।',
              })
            : null
        }
      />
      {isWriting ? (
        <Loader />
      ) : (
        <TextField required label={t(problemLabel)} multiline value={value} onChangeText={onChange} />
      )}
    </>
  );
}
