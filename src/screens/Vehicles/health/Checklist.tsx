/*
 * Lists the items of a health check as cards that unfold. Checklist remembers which item is open,
 * ItemHeader draws the line that toggles it, and the caller decides through children what the
 * unfolded part holds.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { ScoreRing } from '#/components/basics/ScoreRing';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import type { HealthJsonItem } from '#/records/health';
import { needsService } from './answers';
import { ServiceNeeded } from './ServiceNeeded';

interface Props {
  items: HealthJsonItem[];
  /** What an opened item shows. */
  children: (item: HealthJsonItem) => ReactNode;
}

/** The items of a health check with their scores; one at a time can be opened. */
export function Checklist({ items, children }: Props) {
  // Holds the item's id, not its position or the object, so the same item stays open when the list
  // is replaced by a newer one. Opening another item closes this one; null means that all are
  // closed.
  const [opened, setOpened] = useState<HealthJsonItem['ItmId'] | null>(null);
  return items.map((item) => {
    const isOpen = item.ItmId === opened;
    return (
      <View key={item.ItmId} style={sharedStyles.card}>
        <ItemHeader item={item} isOpen={isOpen} onPress={() => setOpened(isOpen ? null : item.ItmId)} />
        {isOpen && <View style={styles.body}>{children(item)}</View>}
      </View>
    );
  });
}

function ItemHeader({ item, isOpen, onPress }: { item: HealthJsonItem; isOpen: boolean; onPress: () => void }) {
  const { t } = useTexts();
  // A missing score, or one that is no number, counts as 0, while '85' becomes 85. An item with 0
  // gets no check mark, and one that needs service shows that in place of the mark, however high
  // its score.
  const score = Number(item.Scr?.vl) || 0;
  return (
    <Touchable aria-expanded={isOpen} onPress={onPress} style={sharedStyles.row}>
      <ScoreRing score={score} />
      <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>{item.ItmNm && t(item.ItmNm)}</Text>
      {needsService(item) ? <ServiceNeeded /> : score > 0 && <Icon name="check-circle" color={COLOR_PRIMARY} />}
      <Icon name={isOpen ? 'minus' : 'plus'} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  body: { gap: CONTENT_SPACING, padding: CONTENT_SPACING, borderTopWidth: 1, borderTopColor: COLOR_BORDER },
});
