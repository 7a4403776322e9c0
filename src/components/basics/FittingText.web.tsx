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
      let size = parseFloat(getComputedStyle(text).fontSize);
      // A text's width doesn't quite follow its size.
      while (text.scrollWidth > text.clientWidth && size > 8) text.style.fontSize = `${--size}px`;
    }
    fit();
    const sizes = new ResizeObserver(fit);
    sizes.observe(text.parentElement!);
    document.fonts.addEventListener('loadingdone', fit);
    return () => {
      sizes.disconnect();
      document.fonts.removeEventListener('loadingdone', fit);
    };
  });
  return <Text ref={line} numberOfLines={1} {...props} />;
}
