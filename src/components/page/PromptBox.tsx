import { View, type ViewProps } from 'react-native';

/** The box of a prompt. Phones lead their screen readers to it by themselves. */
export const PromptBox = ({ title, ...view }: ViewProps & { title: string }) => (
  <View role="dialog" aria-label={title} {...view} />
);
