import { Linking } from 'react-native';

/** Opens the phone's dialler with a number in it. A device that can't call does nothing. */
export const dial = (phone: string) => Linking.openURL(`tel:${phone.replace(/[^\d+]/g, '')}`).catch(() => {});
