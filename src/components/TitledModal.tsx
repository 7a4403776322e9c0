/*
 * Puts a title bar and scrolling content into an Overlay, either centred or at the bottom. The two
 * exported variants differ only in the place they hand to Titled, which keeps the title parts for
 * itself and passes the rest on to Overlay. Visibility stays with the caller: the close button
 * merely calls onRequestClose, the same handler that Overlay uses.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTexts } from '#/i18n/texts';
import { COLOR_BORDER, COLOR_GRAY_100 } from './colors';
import { Icon } from './Icon';
import { Overlay, type OverlayProps } from './Overlay';
import { CONTENT_SPACING, sharedStyles } from './styles';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props extends OverlayProps {
  title: string;
  /** A short note at the right of the title. */
  titleRight?: string;
  /** A press beside the box closes it, too. */
  light?: boolean;
  /**
   * Gives the caller the inner ScrollView, for example to scroll it from outside.
   */
  modalScrollRef?: Ref<ScrollView>;
}

/** Secondary content in a box over the middle of the screen, with a close button. */
export const TitledModal = (props: Props) => <Titled place="centre" {...props} />;

/** The same, rising from the foot of the screen. */
export const TitledBottomSheet = (props: Props) => <Titled place="bottom" {...props} />;

/**
 * The title stands outside the ScrollView, so it stays in sight while the content moves. Without
 * flexGrow 0 the ScrollView would try to fill the height available; this way a short content makes
 * a low box, and a long one scrolls.
 */
function Titled({ title, titleRight, modalScrollRef, children, ...overlay }: Props & { place: 'centre' | 'bottom' }) {
  return (
    <Overlay {...overlay}>
      <OverlayTitle title={title} titleRight={titleRight} onClose={overlay.onRequestClose} />
      <ScrollView ref={modalScrollRef} keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
        {children}
      </ScrollView>
    </Overlay>
  );
}

interface TitleProps {
  title: string;
  /**
   * Wider than the string of the modals, but it is rendered inside a Text, so it has to be
   * something that can stand there.
   */
  titleRight?: ReactNode;
  onClose: () => void;
}

export function OverlayTitle({ title, titleRight, onClose }: TitleProps) {
  const { t } = useTexts();
  return (
    <View style={styles.title}>
      <Text role="heading" style={[sharedStyles.largeBoldText, sharedStyles.flex]}>
        {title}
      </Text>
      {titleRight && <Text style={[sharedStyles.smallBoldText, sharedStyles.subText]}>{titleRight}</Text>}
      <Touchable aria-label={t({ en: 'Close', bn: 'বন্ধ করুন' })} onPress={onClose} style={styles.close}>
        <View style={styles.disc}>
          <Icon name="close" size={20} />
        </View>
      </Touchable>
    </View>
  );
}

/**
 * The disc is a circle because its radius is half its size: 20 for the icon plus 5 on either side
 * makes 30, and the radius is 15. The pressable area around it is larger, 48 by 48. The row has no
 * right padding, as that area already leaves 9 beside the disc.
 */
const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CONTENT_SPACING / 2,
    paddingLeft: CONTENT_SPACING,
    paddingVertical: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BORDER,
  },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  disc: { padding: 5, borderRadius: 15, backgroundColor: COLOR_GRAY_100 },
});
