import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { COLOR_BORDER, COLOR_GRAY_100 } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { Footer } from './Footer';
import { Overlay, type OverlayProps } from './Overlay';
import { Scroller } from './Scroller';
import { useLeaveQuestion } from './useLeaveQuestion';

interface FrameProps extends OverlayProps {
  place: 'centre' | 'bottom';
  title: string;
  /** A short note at the right of the title. */
  titleRight?: string;
  /** A press beside the box closes it, too. */
  light?: boolean;
  /** There are answers to lose: whoever closes it is asked first. They last longer than the box, which goes with the page. */
  isBegun?: boolean;
}

interface Props extends Omit<FrameProps, 'place'> {
  modalScrollRef?: Ref<ScrollView>;
  /** Buttons that stay in sight below what scrolls. */
  footer?: ReactNode;
  /** Which of several pages it shows: each is seen from its top. */
  page?: string;
}

/** Secondary content in a box over the middle of the screen, with a close button. */
export const TitledModal = (props: Props) => <Scrolling place="centre" {...props} />;

/** The same, rising from the foot of the screen. */
export const TitledBottomSheet = (props: Props) => <Scrolling place="bottom" {...props} />;

const Scrolling = ({ modalScrollRef, footer, page, children, ...frame }: Props & FrameProps) => (
  <TitledOverlay {...frame}>
    <Scroller key={page} ref={modalScrollRef} style={{ flexGrow: 0 }}>
      {children}
    </Scroller>
    {footer && <Footer>{footer}</Footer>}
  </TitledOverlay>
);

/** The frame of both, for content that scrolls by itself. */
export function TitledOverlay({ titleRight, isBegun, onRequestClose, children, ...overlay }: FrameProps) {
  const { question, askBefore } = useLeaveQuestion();
  const close = () => (isBegun ? askBefore(onRequestClose) : onRequestClose());
  return (
    <Overlay {...overlay} onRequestClose={close}>
      <OverlayTitle title={overlay.title} titleRight={titleRight} onClose={close} />
      {children}
      {question}
    </Overlay>
  );
}

interface TitleProps {
  title: string;
  titleRight?: ReactNode;
  onClose: () => void;
}

export function OverlayTitle({ title, titleRight, onClose }: TitleProps) {
  const { t } = useTexts();
  return (
    <View style={styles.title}>
      <Heading style={sharedStyles.flex}>{title}</Heading>
      {titleRight && <Text style={[sharedStyles.smallBoldText, sharedStyles.subText]}>{titleRight}</Text>}
      <IconButton icon="close" label={t('ui:close')} disc={COLOR_GRAY_100} onPress={onClose} />
    </View>
  );
}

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
});
