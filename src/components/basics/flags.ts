import type { ImageSourcePropType } from 'react-native';

const pictures = require.context('../../../assets/flags/images', false, /\.png$/);
const files = new Set(pictures.keys());

/** The flags of the world by country code in lower case. Only screens that offer countries load them. */
export const FlagRegistry = {
  get(code: string): ImageSourcePropType | undefined {
    const file = `./${code}.png`;
    return files.has(file) ? pictures(file) : undefined;
  },
};
