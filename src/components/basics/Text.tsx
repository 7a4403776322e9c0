import type { PropsWithChildren, Ref } from 'react';
import { Text as PlainText, useWindowDimensions, type TextProps } from 'react-native';
import { useAnnounced } from '#/state/announce';
import { sharedStyles } from './styles';

/**
 * Every text on a screen: in the display font, at the default size unless its style says otherwise. With the role of an
 * alert or a status it is read out by itself.
 */
export function Text({ style, ...rest }: TextProps & { ref?: Ref<PlainText> }) {
  const Kind = rest.numberOfLines ? CutText : PlainText;
  const text = <Kind style={[sharedStyles.defaultText, style]} {...rest} />;
  const isNews = rest.role === 'alert' || rest.role === 'status';
  if (!isNews) return text;
  const words = [rest.children].flat().filter((part) => typeof part === 'string' || typeof part === 'number');
  return <Announced words={words.join('').trim()}>{text}</Announced>;
}

/** So that its place keeps its height. Who needs larger texts gets all of their words. */
function CutText({ numberOfLines, ...text }: TextProps) {
  const isWhole = useWindowDimensions().fontScale > 1 && !text.adjustsFontSizeToFit;
  return <PlainText numberOfLines={isWhole ? undefined : numberOfLines} {...text} />;
}

/** Phones make nothing of those roles. */
function Announced({ words, children }: PropsWithChildren<{ words: string }>) {
  useAnnounced(words);
  return children;
}
