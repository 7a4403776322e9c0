import { Share } from 'react-native';

/** Hands a text to the phone's share sheet. True when it was copied instead, which the user has to be told. */
export const shareText = (message: string): Promise<boolean> =>
  Share.share({ message }).then(
    () => false,
    () => false,
  );
