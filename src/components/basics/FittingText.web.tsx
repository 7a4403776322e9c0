import { useLayoutEffect, useRef } from 'react';
import type { Text as PlainText, TextProps } from 'react-native';
import { Text } from './Text';

/** One line that is never broken or cut. Browsers don't fit a text into its place by themselves. */
export function FittingText(props: TextProps) {
  const line = useRef<PlainText>(null);
  useLayoutEffect(() => {
    const text = line.current as unknown as HTMLElement;
    function fit() {
      text.style.fontSize = '';
      const share = text.clientWidth / text.scrollWidth;
      if (share < 1) text.style.fontSize = `${Math.floor(parseFloat(getComputedStyle(text).fontSize) * share)}px`;
    }
    fit();
    const sizes = new ResizeObserver(fit);
    sizes.observe(text.parentElement!);
    return () => sizes.disconnect();
  });
  return <Text ref={line} numberOfLines={1} {...props} />;
}
