import type { PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Touchable } from '#/components/basics/Touchable';

interface Props extends PropsWithChildren {
  title: string;
  onTitle?: () => void;
  /** A button at the end of the heading's line; false keeps its room. */
  right?: ReactNode;
}

/** A part of the home under its heading, which may lead somewhere itself. */
export function Section({ title, onTitle, right, children }: Props) {
  const heading = <Heading>{title}</Heading>;
  return (
    <View style={right === undefined && { gap: CONTENT_SPACING / 2 }}>
      <View
        style={[sharedStyles.flexRowSpaced, { paddingLeft: CONTENT_SPACING }, right === false && { minHeight: 48 }]}
      >
        {onTitle ? (
          <Touchable onPress={onTitle} style={{ flex: 1, minHeight: 48, justifyContent: 'center' }}>
            {heading}
          </Touchable>
        ) : (
          heading
        )}
        {right}
      </View>
      {children}
    </View>
  );
}
