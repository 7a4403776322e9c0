import { Linking, Platform } from 'react-native';
import { androidStoreUrl, iosStoreUrl } from '#/settings';

/** The app's page in the store of this phone. */
export const downloadUrl = Platform.OS === 'ios' ? iosStoreUrl : androidStoreUrl;

/** Opens a page outside the app. A device that can't does nothing. */
export const openLink = (url: string) => Linking.openURL(url).catch(() => {});

/** Shows the way to a place by car in the phone's own maps. */
export const openDirections = (latitude: number, longitude: number) =>
  openLink(
    Platform.OS === 'ios'
      ? `https://maps.apple.com/?daddr=${latitude},${longitude}&dirflg=d`
      : `https://www.google.com/maps/dir/?api=1&travelmode=driving&destination=${latitude},${longitude}`,
  );

let first: Promise<string | null> | undefined;

/** The link that has started the app. To be asked at once: a browser's own address soon is that of the first page. */
export const startLink = () => (first ??= Linking.getInitialURL());

/**
 * Hands over every link that opens the app, also the one that started it. Android may end the page and keep the code: the
 * next page has a first link of its own.
 */
export function onAppLink(open: (link: string) => void) {
  void startLink().then((link) => link && open(link));
  const links = Linking.addEventListener('url', ({ url }) => open(url));
  return () => {
    first = undefined;
    links.remove();
  };
}
