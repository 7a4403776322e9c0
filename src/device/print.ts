import { printAsync } from 'expo-print';

/**
 * A4, with a margin all round: in points. An iPhone takes both from here. Android would write on paper, too, as large as
 * its user likes to read on the screen.
 */
const paper = { width: 595, height: 842, margins: { top: 40, right: 40, bottom: 40, left: 40 }, textZoom: 100 };

/** Hands a page to the phone's printing, from where it can also be saved. Over when that is closed. */
export const printHtml = (html: string) => printAsync({ html, ...paper }).catch(() => {});
