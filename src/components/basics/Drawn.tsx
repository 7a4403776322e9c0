import { Platform, View, type ViewProps } from 'react-native';

/**
 * A drawing, and what it says to those who can't see it. An iPhone reads it only as an element of its own; Android would
 * take that out of the button around it.
 */
export const Drawn = ({ label, ...view }: ViewProps & { label: string }) => (
  <View accessible={Platform.OS === 'ios' || undefined} role="img" aria-label={label} {...view} />
);
