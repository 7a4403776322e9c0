import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  COLOR_BORDER,
  COLOR_PRIMARY,
  COLOR_TEXT_BLACK,
  COLOR_TURQUOISE_100,
  COLOR_TURQUOISE_50,
} from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';

export interface BillLine {
  label: string;
  /** Without one the line is left out. */
  amount: number | null | undefined;
  /** What it comes from, shown on a press, with its name at the end. */
  parts?: { lines: BillLine[]; sum: string };
  /** It adds up what stands above it; a total ends the bill, a grand one in colour. Or it is what the reader gets of it. */
  is?: 'sum' | 'total' | 'grand total' | 'share';
}

interface Props {
  lines: BillLine[];
  /** How an amount is written. */
  write?: (amount: number) => string;
}

/** What something costs, line by line. Of the lines with parts, one at a time is open. */
export function Bill({ lines, write = (amount) => taka(amount, '৳ ') }: Props) {
  /** The open line of each group: it is still open when the group is opened again. */
  const [open, setOpen] = useState<Record<string, string | null>>({});

  const draw = (group: string, lines: BillLine[]) =>
    lines.map(({ label, amount, parts, is }) => {
      if (amount === null || amount === undefined) return null;
      if (!parts) return <Line key={label} label={label} amount={write(amount)} is={is} />;
      const isOpen = open[group] === label;
      return (
        <View key={label}>
          <Touchable
            aria-expanded={isOpen}
            onPress={() => setOpen({ ...open, [group]: isOpen ? null : label })}
            style={[styles.line, styles.group]}
          >
            <Icon name={isOpen ? 'minus-circle-outline' : 'plus-circle-outline'} size={20} color={COLOR_PRIMARY} />
            <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.flex]}>{label}</Text>
            {!isOpen && <Text style={sharedStyles.mediumSemiBoldText}>{write(amount)}</Text>}
          </Touchable>
          {isOpen && (
            <View style={styles.parts}>
              {draw(label, parts.lines)}
              <Line label={parts.sum} amount={write(amount)} is="sum" />
            </View>
          )}
        </View>
      );
    });
  return <View>{draw('', lines)}</View>;
}

function Line({ label, amount, is }: { label: string; amount: string; is: BillLine['is'] }) {
  const isLast = is === 'total' || is === 'grand total';
  const text = isLast ? sharedStyles.largeBoldText : is ? sharedStyles.mediumBoldText : sharedStyles.mediumText;
  const line = (
    <View
      style={[
        styles.line,
        is && (is === 'share' ? styles.share : styles.sum),
        isLast && styles.total,
        is === 'grand total' && styles.grand,
      ]}
    >
      <Text style={[text, sharedStyles.flex]}>{label}</Text>
      <Text style={text}>{amount}</Text>
    </View>
  );
  return isLast ? <View style={styles.end}>{line}</View> : line;
}

const rule = { borderColor: COLOR_TEXT_BLACK };

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 36 },
  // High enough for a thumb, but no further from the next line than the others.
  group: { minHeight: 44, marginVertical: -4 },
  parts: { marginLeft: 9, paddingLeft: 18, borderLeftWidth: 2, borderColor: COLOR_BORDER },
  sum: { borderTopWidth: 1, ...rule },
  share: {
    marginHorizontal: -CONTENT_SPACING,
    paddingHorizontal: CONTENT_SPACING,
    backgroundColor: COLOR_TURQUOISE_100,
  },
  // Ruled off twice, as on paper.
  total: { borderBottomWidth: 1, ...rule },
  grand: { paddingHorizontal: CONTENT_SPACING / 2, backgroundColor: COLOR_TURQUOISE_50 },
  end: { paddingBottom: 2, borderBottomWidth: 1, ...rule },
});
