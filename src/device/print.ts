import { printAsync } from 'expo-print';

/** Hands a page to the phone's printing, from where it can also be saved. Over when that is closed. */
export const printHtml = (html: string) => printAsync({ html }).catch(() => {});
