/*
 * Makes its children pressable and opens a titled dialog with an optional lead and a list of
 * points. It holds the open state itself, so callers pass only texts and a style.
 */
import { useState, type PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { CheckedText } from '#/components/basics/CheckedText';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts, type AppText, type TextPair } from '#/i18n/texts';
import { TitledModal } from './TitledModal';

type Props = PropsWithChildren<{
  title: TextPair;
  /** Stands over the points. */
  lead?: TextPair;
  /**
   * Each point's translated text is also its React key, so the points must differ from each other
   * in each language.
   */
  points: AppText[];
  style?: StyleProp<ViewStyle>;
}>;

/** Something short that a press explains. */
export function Explained({ title, lead, points, style, children }: Props) {
  const { t } = useTexts();
  // Set by the press and reset by the dialog's close request; the owner isn't told of either.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touchable aria-haspopup="dialog" onPress={() => setOpen(true)} style={style}>
        {children}
      </Touchable>
      <TitledModal title={t(title)} visibility={isOpen} onRequestClose={() => setOpen(false)}>
        <View style={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
          {lead && <Text style={[sharedStyles.mediumBoldText, sharedStyles.centeredText]}>{t(lead)}</Text>}
          {points.map((point) => (
            <CheckedText key={t(point)}>{t(point)}</CheckedText>
          ))}
        </View>
      </TitledModal>
    </>
  );
}
