import { printAsync } from 'expo-print';

/** A4, with a margin all round: in points. An iPhone takes both from here. */
const paper = { width: 595, height: 842, margins: { top: 40, right: 40, bottom: 40, left: 40 } };

/** Hands a page to the phone's printing, from where it can also be saved. Over when that is closed. */
export const printHtml = (html: string) => printAsync({ html, ...paper }).catch(() => {});
