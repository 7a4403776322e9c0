/*
 * Draws a row of tabs from a list and reports the value of the one pressed. It keeps no selection
 * of its own: the owner passes `selected` and changes it in answer to `onChange`. The same row is
 * returned as it is or, with `scrolls`, inside a horizontal scroller.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_PRIMARY, COLOR_TEXT_SUB } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts, type AppText } from '#/i18n/texts';

interface Props<Value> {
  /**
   * Each `value` is also the React key, so no two tabs may share one.
   */
  tabs: readonly { value: Value; label: AppText }[];
  /**
   * With undefined no tab is marked, since a tab's value is a string or a number.
   */
  selected: Value | undefined;
  onChange: (value: Value) => void;
  /** There are more than fit side by side. */
  scrolls?: boolean;
}

/** Parts of one list, of which one shows at a time. */
export function Tabs<Value extends string | number>({ tabs, selected, onChange, scrolls }: Props<Value>) {
  const { t } = useTexts();
  const row = (
    <View role="tablist" style={styles.row}>
      {tabs.map(({ value, label }) => (
        <Touchable
          key={value}
          role="tab"
          aria-selected={value === selected}
          onPress={() => onChange(value)}
          style={[styles.tab, !scrolls && sharedStyles.flex, value === selected && styles.selected]}
        >
          <Text
            style={[
              sharedStyles.mediumSemiBoldText,
              sharedStyles.centeredText,
              value !== selected && { color: COLOR_TEXT_SUB },
            ]}
          >
            {t(label)}
          </Text>
        </Touchable>
      ))}
    </View>
  );
  if (!scrolls) return row;
  // `flexGrow: 0` keeps the scroller from taking spare height, and the minimum width lets the
  // row's bottom line run the full width even when the tabs are narrower.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ minWidth: '100%' }}
    >
      {row}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minWidth: '100%', borderBottomWidth: 1, borderBottomColor: COLOR_BORDER },
  tab: {
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: 6,
    paddingHorizontal: CONTENT_SPACING,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: COLOR_PRIMARY },
});
