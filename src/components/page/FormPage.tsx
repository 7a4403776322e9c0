import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, type ScrollViewProps } from 'react-native';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { useUnfinished } from '#/navigation';
import { AboveKeyboard } from './AboveKeyboard';
import { Footer } from './Footer';
import { Scroller } from './Scroller';

interface Props extends PropsWithChildren, Pick<ScrollViewProps, 'refreshControl'> {
  footer?: ReactNode;
  /** What is being sent can't be changed any more. */
  isFrozen?: boolean;
}

/** Fields that scroll, over a footer with the buttons. Neither the field in use nor the footer goes under the keyboard. */
export function FormPage({ footer, isFrozen, refreshControl, children }: Props) {
  useUnfinished();
  return (
    <AboveKeyboard>
      <Scroller
        refreshControl={refreshControl}
        contentContainerStyle={[styles.content, isFrozen && { pointerEvents: 'none' }]}
      >
        {children}
      </Scroller>
      {footer && <Footer>{footer}</Footer>}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: CONTENT_SPACING, gap: 1.5 * CONTENT_SPACING },
});
