/*
 * Builds a wizard step around a single select field, so that the screens need only describe their
 * options. The title serves both as the field's heading and as the key of the required answer.
 */
import type { ReactNode } from 'react';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import type { OptionItem, OptionValue } from '#/components/choices/OptionList';
import { SelectField } from '#/components/choices/SelectField';
import { Illustration } from '#/components/media/Illustration';
import type { FormStep } from '#/components/wizard/StepForm';

/**
 * One type parameter ties options, selection and handler together, so onChange can only deliver a
 * value of the options' type.
 */
interface Choice<Value extends OptionValue> {
  title: string;
  data: (OptionItem<Value> & { note?: string })[];
  selected: Value | null;
  onChange: (value: Value) => void;
  /** What the choice looks like: one of the store's pictures of services. */
  image?: string;
  height?: number;
  /**
   * Drawn last, below the picture and the note.
   */
  more?: ReactNode;
}

/** A step with one choice, which is shown and explained. */
export function choiceStep<Value extends OptionValue>(choice: Choice<Value>): FormStep {
  const { title, data, selected, onChange, image, height = 200, more } = choice;
  // Only the selected option's note is shown. Without a selection or a note this is undefined, and
  // the text is left out.
  const note = data.find(({ value }) => value === selected)?.note;
  return {
    required: { [title]: selected },
    body: (
      <>
        <SelectField title={title} data={data} selected={selected} onChange={onChange} required />
        {image && <Illustration source={{ uri: storeImage(`images/services/${image}.png`) }} height={height} />}
        {!!note && <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>{note}</Text>}
        {more}
      </>
    ),
  };
}
