import { useWindowDimensions } from 'react-native';

/** To how many lines a text is cut, so that its place keeps its height. Who needs larger texts gets all of their words. */
export const useLines = (lines: number) => (useWindowDimensions().fontScale > 1 ? undefined : lines);
