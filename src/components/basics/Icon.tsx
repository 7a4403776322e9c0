import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';
import { COLOR_TEXT_BLACK } from './colors';

export type IconName = ComponentProps<typeof MaterialCommunityIcons>['name'];

interface Props {
  name: IconName;
  size?: number;
  color?: string;
}

/** A drawn sign beside a text, or in a button that has a label of its own. Screen readers pass over it. */
export function Icon({ name, size = 24, color = COLOR_TEXT_BLACK }: Props) {
  return <MaterialCommunityIcons name={name} size={size} color={color} aria-hidden />;
}
