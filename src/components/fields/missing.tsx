import { createContext, use, useEffect, type Dispatch, type SetStateAction } from 'react';
import { useTexts } from '#/i18n/texts';
import { FieldError } from './FieldFrame';

/** How often somebody has tried to go on from the page though something is in the way. */
export const TriesToGoOn = createContext(0);

/** A zero is an answer. */
export const isAnswered = (answer: unknown) =>
  answer !== null && answer !== undefined && answer !== false && String(answer).trim() !== '';

/** What a field says once somebody has tried to go on without its answer. */
export function useMissing(required: boolean | undefined, answer: unknown) {
  const { t } = useTexts();
  const tries = use(TriesToGoOn);
  return required && tries > 0 && !isAnswered(answer) ? t({ en: 'Required', bn: 'এটি প্রয়োজন' }) : null;
}

/** Says it for what isn't a field, such as a recording. */
export const Missing = ({ answer }: { answer: unknown }) => <FieldError text={useMissing(true, answer)} />;

interface WrongField {
  label: string;
}

/** Takes the fields whose text can't be what they ask for: nobody goes on from their page meanwhile. */
export const WrongFields = createContext<Dispatch<SetStateAction<WrongField[]>>>(() => {});

export function useWrong(label: string, isWrong: boolean) {
  const tell = use(WrongFields);
  useEffect(() => {
    if (!isWrong) return;
    const field = { label };
    tell((fields) => [...fields, field]);
    return () => tell((fields) => fields.filter((one) => one !== field));
  }, [tell, label, isWrong]);
}
