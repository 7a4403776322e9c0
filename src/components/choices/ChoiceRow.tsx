/*
 * Draws an icon and a group of radio buttons that wraps onto further lines when space runs out. It
 * keeps no choice itself: a press hands the option's value to `onChange`, and the bold, coloured
 * label moves only once the caller passes that value back as `selected`. A value that no option
 * has leaves all of them unmarked.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_GRAY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';

interface Props<Value> {
  icon: IconName;
  label: string;
  /**
   * Values double as keys, so they must differ from each other. They are compared strictly: a
   * `selected` of '1' doesn't mark an option of 1.
   */
  options: { value: Value; label: string }[];
  selected: Value;
  onChange: (value: Value) => void;
}

/** A few words side by side, of which one holds: by them a report is narrowed. */
export function ChoiceRow<Value extends string | number>({ icon, label, options, selected, onChange }: Props<Value>) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      <Icon name={icon} size={20} color={COLOR_GRAY} />
      {options.map((option) => (
        <Touchable
          key={option.value}
          role="radio"
          aria-checked={option.value === selected}
          onPress={() => onChange(option.value)}
          style={styles.option}
        >
          <Text
            style={option.value === selected ? [sharedStyles.defaultBoldText, sharedStyles.touchableText] : undefined}
          >
            {option.label}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: CONTENT_SPACING / 2,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  option: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: CONTENT_SPACING / 4 },
});
