/*
 * Shows the current choice as a pressable field and lets it be changed in an OptionSheet. The
 * choice itself belongs to the caller and comes in through the props; the only state here is
 * whether the sheet is open. The same props feed both the field's text and the sheet, so the two
 * can't disagree about what is selected.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_GRAY, COLOR_GRAY_100, COLOR_PRIMARY, COLOR_TEXT_SUB } from './colors';
import { Footer } from './Footer';
import { PositiveButton } from './Button';
import { Icon } from './Icon';
import { isSelected, type Choice, type OptionItem, type OptionValue, type RowOptions } from './OptionList';
import { OptionSheet } from './OptionSheet';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';
import { FieldLabel } from './TextField';
import { Touchable } from './Touchable';

type Props<Value extends OptionValue> = Choice<Value> &
  RowOptions<Value> & {
    title: string;
    /** Shown while nothing is chosen. */
    label?: string;
    data: OptionItem<Value>[];
    /** The choices are still on their way. */
    isLoading?: boolean;
    disabled?: boolean;
    required?: boolean;
  };

/** A field that shows what was chosen, and opens a sheet to choose from. A single choice closes it. */
export function SelectField<Value extends OptionValue>(props: Props<Value>) {
  // The props are also kept whole, since isSelected and OptionSheet each take them as one object.
  const { title, data, isLoading, disabled, required } = props;
  const { t } = useTexts();
  const [open, setOpen] = useState(false);
  // Only hides the sheet. Nothing is confirmed or undone here, so the done button and a dismissal
  // have the same effect on the field.
  const close = () => setOpen(false);
  // Labels come in the order of data, not in the order of picking. A selected value that data
  // doesn't contain, for instance while the list is still empty, counts as not chosen.
  const chosen = data.filter(({ value }) => isSelected(props, value)).map(({ label }) => label);
  // With "A" and "B" chosen this gives "A, B". With none, join gives an empty string, which is
  // falsy, so the label is used, and without one the translated "Select".
  const shown = chosen.join(', ') || props.label || t({ en: 'Select', bn: 'সিলেক্ট করুন' });
  return (
    <View>
      <Touchable
        aria-label={`${title}: ${shown}`}
        aria-haspopup="dialog"
        aria-busy={isLoading}
        disabled={disabled || isLoading}
        onPress={() => setOpen(true)}
        style={[styles.field, chosen.length > 0 && { borderColor: COLOR_PRIMARY }]}
      >
        <View style={sharedStyles.flex}>
          <FieldLabel text={title} required={required} />
          <Text style={[sharedStyles.mediumText, !chosen.length && { color: COLOR_TEXT_SUB }]}>{shown}</Text>
        </View>
        {isLoading ? (
          <ActivityIndicator color={COLOR_PRIMARY} />
        ) : (
          !disabled && <Icon name="chevron-down" color={COLOR_GRAY} />
        )}
      </Touchable>
      <OptionSheet
        {...props}
        visibility={open}
        onRequestClose={close}
        footer={
          props.multiple && (
            <Footer>
              <PositiveButton text={t('ui:done')} onPress={close} />
            </Footer>
          )
        }
      />
    </View>
  );
}

/**
 * The transparent border reserves its width, so the field keeps its size when a choice colours it.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: CONTENT_SPACING,
    paddingVertical: CONTENT_SPACING / 2,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 6,
    backgroundColor: COLOR_GRAY_100,
  },
});
