import { FieldFrame } from '#/components/fields/FieldFrame';
import { useTexts, type TextPair } from '#/i18n/texts';
import { requisitionCountries } from '#/records/bidding';
import { partConditions, partGrades } from '#/records/stock';
import { OptionTiles } from './OptionTiles';

/** The codes that say what kind of part it is; null leaves one open. */
interface PartKindAnswers {
  condition: number | null;
  country: number | null;
  grade: number | null;
}

interface Props {
  answers: PartKindAnswers;
  answer: (given: Partial<PartKindAnswers>) => void;
  /** They are shown, but can't be changed. */
  disabled?: boolean;
}

/** Whether a part is new, where it comes from and how good it is. */
export function PartKind({ answers, answer, disabled }: Props) {
  const { t } = useTexts();
  const tiles = (name: keyof PartKindAnswers, label: string, data: { value: number; label: TextPair }[]) => (
    <FieldFrame label={label}>
      <OptionTiles
        label={label}
        columns={3}
        data={data.map((one) => ({ value: one.value, label: t(one.label), isDisable: disabled }))}
        selected={answers[name]}
        onChange={(value) => answer({ [name]: value })}
      />
    </FieldFrame>
  );
  return (
    <>
      {tiles('condition', t('garage:condition'), partConditions)}
      {tiles('country', t('garage:manufacturing_country'), requisitionCountries)}
      {tiles('grade', t('garage:grade'), partGrades)}
    </>
  );
}
