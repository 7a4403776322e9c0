/*
 * Lets the user narrow a search for parts by source, condition, country, grade, distance and tags.
 * The filters passed in only seed a draft in useForm; each control writes into that draft, and the
 * button hands it to onApply as a whole. Tags and keywords are chosen in a TagPicker inside a
 * modal of its own, whose result goes into the same draft.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { FieldFrame } from '#/components/fields/FieldFrame';
import { NumberStepper } from '#/components/fields/NumberStepper';
import { PickField } from '#/components/fields/PickField';
import { Footer } from '#/components/page/Footer';
import { Scroller } from '#/components/page/Scroller';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts, type AppText } from '#/i18n/texts';
import { isNarrowed, partConditions, partCountries, partGrades, partSources, type PartsFilters } from '#/records/stock';
import { useForm } from '#/state/form';
import { TagPicker } from './TagPicker';

/**
 * The labels are keys or pairs of texts, not finished words. They are translated while drawing,
 * which is why the list can stand outside the component and still follow the language.
 */
const sources: { value: number; label: AppText }[] = [
  { value: partSources.any, label: 'garage:any' },
  { value: partSources.own, label: { en: 'Our garage', bn: 'আমাদের গ্যারেজ' } },
  { value: partSources.garages, label: { en: 'Other garages', bn: 'অন্য গ্যারেজ' } },
  { value: partSources.suppliers, label: { en: 'Suppliers', bn: 'সাপ্লায়ার' } },
];

/** Stands for no wish. */
const ANY = 0;

interface Props {
  filters: PartsFilters;
  /** The last question waits for its answer. */
  isLoading?: boolean;
  /**
   * Gets the complete set of filters, untouched ones included, so the caller can replace its own
   * instead of merging.
   */
  onApply: (filters: PartsFilters) => void;
}

/** What is wanted of a part besides its name. Nothing changes before that is confirmed. */
export function PartsFilter({ filters, isLoading, onApply }: Props) {
  const { t } = useTexts();
  const { answers, answer } = useForm(filters);
  const [isTagging, setTagging] = useState(false);
  const tagging = t('garage:tags');
  // Joined only to be shown in the field. In the answers, tags and keywords stay separate lists.
  const words = [...answers.tags.map(({ Name }) => Name), ...answers.keywords];
  const distance = t({ en: 'Search within the distance (Km)', bn: 'এই দূরত্বের (কিলো) ভেতর খুঁজুন' });

  // Draws a framed group of tiles with the same title for frame and tiles. Four entries go into
  // two columns as two rows of two, since three columns would leave the fourth by itself; other
  // lengths use three.
  const tiles = (
    title: string,
    data: { value: number; label: AppText }[],
    selected: number | null,
    onChange: (value: number) => void,
  ) => (
    <FieldFrame label={title}>
      <OptionTiles
        label={title}
        // None stands alone on its line.
        columns={data.length === 4 ? 2 : 3}
        data={data.map(({ value, label }) => ({ value, label: t(label) }))}
        selected={selected}
        onChange={onChange}
      />
    </FieldFrame>
  );
  // Puts the tile for ANY in front and translates between the two ways to say "no wish": null in
  // the answers is shown as 0, and a pressed 0 is stored as null. A condition of 2 passes through
  // unchanged in both directions.
  const choice = (name: 'condition' | 'country' | 'grade', title: string, data: { value: number; label: AppText }[]) =>
    tiles(title, [{ value: ANY, label: 'garage:any' }, ...data], answers[name] ?? ANY, (value) =>
      answer({ [name]: value || null }),
    );

  // The button stays disabled until isNarrowed accepts the draft. The distance can be stepped
  // between 0 and 2000.
  return (
    <>
      <Scroller style={{ flexGrow: 0 }} contentContainerStyle={[sharedStyles.padding, { gap: CONTENT_SPACING }]}>
        {tiles(`${t('garage:inventory')}?`, sources, answers.source, (source) => answer({ source }))}
        {choice('condition', t('garage:condition'), partConditions)}
        {choice('country', `${t('garage:manufacturing_country')}?`, partCountries)}
        {choice('grade', t('garage:grade'), partGrades)}
        <FieldFrame label={distance}>
          <View style={{ alignSelf: 'flex-start' }}>
            <NumberStepper
              label={distance}
              value={answers.range}
              min={0}
              max={2000}
              onChange={(range) => answer({ range })}
            />
          </View>
        </FieldFrame>
        <PickField
          title={tagging}
          value={words.join(', ')}
          placeholder={t('garage:selectTags')}
          onPress={() => setTagging(true)}
        />
      </Scroller>
      <Footer>
        <PositiveButton
          text={t({ en: 'Filter now', bn: 'ফিল্টার করুন' })}
          disabled={!isNarrowed(answers)}
          isLoading={isLoading}
          onPress={() => onApply(answers)}
        />
      </Footer>
      <TitledModal title={tagging} visibility={isTagging} onRequestClose={() => setTagging(false)}>
        <TagPicker
          onPick={(picked) => {
            // The picker returns both lists and isn't told of the earlier ones, so a new pick
            // replaces the former tags and keywords instead of adding to them.
            answer(picked);
            setTagging(false);
          }}
        />
      </TitledModal>
    </>
  );
}
