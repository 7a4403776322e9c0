/** The only colours of the app, each for what is said of it. */

/** The brand: what can be pressed or is chosen, and what is to be seen first. */
export const COLOR_PRIMARY = '#00c2a0';
/** Around what is chosen. */
export const ACCENT_COLOR = '#00cca9';
/** Tints of the brand: of disabled buttons and marked days, behind pictures, behind what is chosen. */
export const COLOR_TURQUOISE_100 = '#b2efe5';
export const COLOR_TURQUOISE_50 = '#E3F4F3';
export const COLOR_TURQUOISE_BG = '#f2fffd';
/** Behind an order that is done. */
export const COLOR_DONE = '#f8fefd';
/** The home's header. */
export const COLOR_HOME = '#16B5A3';

/** Texts: the usual ones, those that say less, and what a field says before it is filled in. */
export const COLOR_TEXT_BLACK = '#1b262c';
export const COLOR_TEXT_SUB = '#5B5B5B';
export const COLOR_PLACEHOLDER = '#707070';
/** Amounts and what can be done in rows of orders. */
export const COLOR_AMOUNT = '#049f84';

export const COLOR_WHITE = '#ffffff';
export const COLOR_BLACK = '#000000';
/** Icons that only help to read. */
export const COLOR_GRAY = '#707070';
/** Lines between things and around them. */
export const COLOR_BORDER = '#E5E5E5';
/** Grounds, from the lightest: of a page, of what has no value yet, of tracks, of what is switched off. */
export const COLOR_GRAY_100 = '#F3F3F3';
export const COLOR_GRAY_200 = '#E5E5E5';
export const COLOR_GRAY_300 = '#DDDDDD';
export const COLOR_GRAY_400 = '#CCCCCC';
/** Behind a few words that stand out. */
export const COLOR_BG_DARK = '#182952';
/** Over the screen below a dialog or a sheet. */
export const COLOR_BACKDROP = 'rgba(38, 38, 38, 0.6)';
/** Over what is being sent. */
export const COLOR_VEIL = 'rgba(255, 255, 255, 0.8)';

/** What went wrong, or is still missing. */
export const COLOR_RED = '#FE3824';
/** What can't be undone. */
export const COLOR_RED_LIGHT = '#EC644B';
export const COLOR_RED_LIGHT_DISABLED = 'rgba(236, 100, 75, 0.5)';
/** Presents, and what waits for somebody. */
export const COLOR_ORANGE = '#f75f00';
/** Filled stars, middle scores, what is not yet verified. */
export const COLOR_YELLOW = '#fe9801';
/** Open, or at work. */
export const COLOR_GREEN = '#21bf73';
/** What went well, in a toast. */
export const COLOR_SUCCESS = '#158467';
/** The filter that holds. */
export const COLOR_BLUE = '#0779e4';

/** The colour of a score between 0 and 10. */
export function getStrokeColor(score: number | string) {
  const points = Number(score);
  if (points >= 5 && points < 8) return COLOR_YELLOW;
  return points >= 8 && points < 11 ? COLOR_PRIMARY : COLOR_RED;
}
