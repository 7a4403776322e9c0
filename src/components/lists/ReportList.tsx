import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { COLOR_BORDER } from '#/components/basics/colors';
import { FittingText } from '#/components/basics/FittingText';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts, type AppText } from '#/i18n/texts';
import { LoadedList } from './LoadedList';

interface Column<Row> {
  name: AppText;
  cell: (row: Row) => ReactNode;
  /** Figures have a least width: those that need more room get it, in a line of their own if need be. */
  style: TextStyle;
}

/** A column of words takes the room that the figures leave. */
export const words: TextStyle = { flexGrow: 1, flexShrink: 1, flexBasis: 60 };

interface Props<Row> extends Omit<ComponentProps<typeof LoadedList<Row>>, 'children'> {
  columns: Column<Row>[];
  /** Opens what is known of a row. */
  onPress?: (row: Row) => void;
}

/** What was done or sold, a row each, under the names of the columns. */
export function ReportList<Row>({ columns, onPress, header, ...list }: Props<Row>) {
  const { t } = useTexts();
  return (
    <LoadedList
      {...list}
      gap={0}
      header={
        <>
          {header}
          <View style={styles.row}>
            {columns.map(({ name, style }, index) => (
              <Text key={index} style={[sharedStyles.defaultBoldText, styles.cell, style]}>
                {t(name)}
              </Text>
            ))}
          </View>
        </>
      }
    >
      {(row) => {
        const cells = columns.map(({ cell, style }, index) => (
          <Text key={index} style={[styles.cell, style]}>
            {cell(row)}
          </Text>
        ));
        if (!onPress) return <View style={styles.row}>{cells}</View>;
        return (
          <Touchable aria-haspopup="dialog" onPress={() => onPress(row)} style={styles.row}>
            {cells}
          </Touchable>
        );
      }}
    </LoadedList>
  );
}

/** What a report comes to: figures side by side. */
export function ReportTotals({ totals }: { totals: { label: AppText; value: string | number }[] }) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
      {totals.map(({ label, value }, index) => (
        <View key={index} style={[sharedStyles.card, sharedStyles.padding, sharedStyles.flex]}>
          <Text style={sharedStyles.subText}>{t(label)}</Text>
          <FittingText style={sharedStyles.textHeading}>{value}</FittingText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flexShrink: 0 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    minHeight: 44,
    paddingVertical: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
});
