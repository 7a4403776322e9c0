import { Platform } from 'react-native';

/** As what the back end knows this app: a browser passes for an Android phone. */
export const appType = Platform.OS === 'ios' ? 'ios' : 'android';
