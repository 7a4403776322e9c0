/*
 * Draws a question in a centred overlay: a title, an optional message and further content, over a
 * row of two buttons. The dialog keeps no state, so neither button hides it by itself; the owner
 * does that by changing `visibility` in its handlers. While `isLoading` is set, the left button is
 * disabled and the right one shows the progress.
 */
import { ScrollView, View } from 'react-native';
import { NegativeButton, NeutralButton, PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { Overlay, type OverlayProps } from './Overlay';

interface Props extends OverlayProps {
  title: string;
  message?: string;
  /** The way out: "Cancel", which only closes the dialog, unless it is given. */
  leftButtonText?: string;
  /**
   * Without it the left button calls `onRequestClose`; with it, only that button changes, and the
   * overlay still calls `onRequestClose`.
   */
  pressLeftButton?: () => void;
  rightButtonText: string;
  pressRightButton: () => void;
  isLoading?: boolean;
  /** What the right button does can't be undone. */
  isDestructive?: boolean;
}

/** A question with two answers; a press beside it counts as none of them. */
export function AlertDialog({ title, message, isLoading, isDestructive, children, ...props }: Props) {
  const { t } = useTexts();
  // The defaults replace undefined only, so an empty `leftButtonText` would stay empty.
  const { leftButtonText = t('alert:cancel'), pressLeftButton = props.onRequestClose } = props;
  // The capital letter matters: JSX takes a lower-case name for a built-in element, not for this
  // variable.
  const Confirm = isDestructive ? NegativeButton : PositiveButton;
  return (
    <Overlay place="centre" light={!isLoading} visibility={props.visibility} onRequestClose={props.onRequestClose}>
      <ScrollView
        role="alertdialog"
        aria-label={title}
        keyboardShouldPersistTaps="handled"
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}
      >
        <Heading style={sharedStyles.centeredText}>{title}</Heading>
        {message && <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>{message}</Text>}
        {children}
        <View style={{ flexDirection: 'row', gap: CONTENT_SPACING, marginTop: CONTENT_SPACING }}>
          <NeutralButton text={leftButtonText} disabled={isLoading} onPress={pressLeftButton} />
          <Confirm text={props.rightButtonText} isLoading={isLoading} onPress={props.pressRightButton} />
        </View>
      </ScrollView>
    </Overlay>
  );
}
