import { createContext, use, useLayoutEffect, useRef, type PropsWithChildren, type RefObject } from 'react';
import { View, type LayoutRectangle } from 'react-native';
import { CONTENT_SPACING } from '#/components/basics/styles';

export type Part = Pick<LayoutRectangle, 'y' | 'height'>;
export type Follow = (part: Part) => void;

/** Scrolls the page until a part of its content is in sight; null as long as the page itself opens. */
export const FollowContext = createContext<RefObject<Follow | null>>({ current: null });

/** Fields that a choice has opened. They may lie below what is in sight: the page follows. */
export function Opened({ children }: PropsWithChildren) {
  const page = use(FollowContext);
  const follow = useRef<Follow>(null);
  useLayoutEffect(() => void (follow.current = page.current), [page]);
  return (
    <View
      style={{ gap: 1.5 * CONTENT_SPACING }}
      onLayout={({ nativeEvent }) => {
        follow.current?.(nativeEvent.layout);
        follow.current = null;
      }}
    >
      {children}
    </View>
  );
}
