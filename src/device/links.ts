import { Linking, Platform } from 'react-native';
import { androidStoreUrl, iosStoreUrl } from '#/settings';

/** The app's page in the store of this phone. */
export const downloadUrl = Platform.OS === 'ios' ? iosStoreUrl : androidStoreUrl;

/** Opens a page outside the app. A device that can't does nothing. */
export const openLink = (url: string) => Linking.openURL(url).catch(() => {});
