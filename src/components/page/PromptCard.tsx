import type { PropsWithChildren, ReactNode } from 'react';
import { Image, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR_BORDER, COLOR_WHITE } from '#/components/basics/colors';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { goBack } from '#/navigation';
import { PromptBox } from './PromptBox';
import { Scroller } from './Scroller';
import { OverlayTitle } from './TitledModal';

interface Props {
  title: string;
  /** The address of a picture in the image store. */
  picture: string;
  /** What it is about. */
  children: ReactNode;
  /** Side by side at the foot. */
  buttons: ReactNode;
}

/** What a prompt shows over the dimmed screen from which it rose. */
export const PromptCard = ({ title, picture, children, buttons }: Props) => (
  <PromptFrame title={title}>
    <Scroller style={styles.body} contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
      <Image source={{ uri: picture }} style={styles.picture} />
      {children}
    </Scroller>
    <View style={styles.buttons}>{buttons}</View>
  </PromptFrame>
);

/** Its frame, for content that scrolls by itself. */
export function PromptFrame({ title, children }: PropsWithChildren<{ title: string }>) {
  const { top, bottom } = useSafeAreaInsets();
  const { y } = useSafeAreaFrame();
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={y}
      // The room below is the keyboard's alone, as in an `Overlay`.
      style={[sharedStyles.flex, { justifyContent: 'center', paddingTop: top }]}
    >
      <PromptBox title={title} style={[styles.card, { marginBottom: bottom + CONTENT_SPACING }]}>
        <OverlayTitle title={title} onClose={goBack} />
        {children}
      </PromptBox>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    margin: CONTENT_SPACING,
    borderRadius: RADIUS.card,
    backgroundColor: COLOR_WHITE,
    overflow: 'hidden',
  },
  body: { flexGrow: 0 },
  picture: { width: '100%', height: 200, resizeMode: 'contain' },
  buttons: {
    flexDirection: 'row',
    gap: CONTENT_SPACING,
    padding: CONTENT_SPACING,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BORDER,
  },
});
