import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps, type View } from 'react-native';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { FollowContext, type Follow, type Part } from './Opened';

/** Content with fields in it. The one in use and what a choice has opened are always in sight. */
export function Scroller({ ref, children, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null!);
  const sight = useRef({ top: 0, height: 0 });
  useImperativeHandle(ref, () => scroller.current!);

  function show({ y, height }: Part) {
    const { top, height: room } = sight.current;
    const end = y + height + CONTENT_SPACING;
    // Of what is taller than the page the beginning shows.
    if (end > top + room) scroller.current?.scrollTo({ y: Math.min(y, end - room) });
  }
  /** What a choice has opened, until somebody goes on from there. */
  const opened = useRef<Part>(null);
  const follow = useRef<Follow>(null);
  useEffect(() => {
    follow.current = (part) => {
      opened.current = part;
      show(part);
    };
    // An iPhone leaves the field where it is, though the keyboard has taken its place.
    const keyboard = Keyboard.addListener('keyboardDidShow', () =>
      TextInput.State.currentlyFocusedInput()?.measureLayout(content.current, (_x, y, _width, height) =>
        show({ y, height }),
      ),
    );
    return () => keyboard.remove();
  }, []);

  return (
    <ScrollView
      ref={scroller}
      innerViewRef={content}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => void (sight.current.top = nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => {
        sight.current.height = nativeEvent.layout.height;
        // A price that comes later takes its place from the page.
        if (opened.current) show(opened.current);
      }}
      onTouchStart={() => void (opened.current = null)}
      keyboardShouldPersistTaps="handled"
      {...props}
    >
      <FollowContext value={follow}>{children}</FollowContext>
    </ScrollView>
  );
}
