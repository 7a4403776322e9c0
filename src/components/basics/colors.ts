/** The only colours of the app. */
export const COLOR_PRIMARY = '#00c2a0';
export const COLOR_TURQUOISE = '#00c2a0';
export const COLOR_TEXT_BRAND = '#00c2a0';
/** Brand tint of disabled buttons and rows. */
export const COLOR_TURQUOISE_100 = '#b2efe5';
export const COLOR_TURQUOISE_BG = '#f2fffd';
/** Behind the pictures of offers. */
export const COLOR_TURQUOISE_50 = '#E3F4F3';
export const COLOR_BLACK = '#000000';
export const COLOR_WHITE = '#ffffff';
export const COLOR_TEXT_BLACK = '#1b262c';
export const COLOR_TEXT_SUB = '#5B5B5B';
export const COLOR_GRAY = '#707070';
export const COLOR_PLACEHOLDER = '#707070';
export const COLOR_GRAY_100 = '#F3F3F3';
export const COLOR_GRAY_200 = '#E5E5E5';
export const COLOR_BORDER = '#E5E5E5';
export const COLOR_GRAY_300 = '#DDDDDD';
export const COLOR_GRAY_400 = '#CCCCCC';
export const COLOR_RED = '#FE3824';
export const COLOR_RED_LIGHT = '#EC644B';
export const COLOR_RED_LIGHT_DISABLED = 'rgba(236, 100, 75, 0.5)';
export const COLOR_ORANGE = '#f75f00';
/** Filled stars, middle scores, what is not yet verified. */
export const COLOR_YELLOW = '#fe9801';
export const COLOR_GREEN = '#21bf73';
export const COLOR_BLUE = '#0779e4';
export const COLOR_BG_DARK = '#182952';
/** Press feedback on brand-coloured surfaces. */
export const ACCENT_COLOR = '#00cca9';
/** The home's header. */
export const COLOR_HOME = '#16B5A3';
/** Amounts and what can be done in rows of orders. */
export const COLOR_AMOUNT = '#049f84';
/** What went well, in a toast. */
export const COLOR_SUCCESS = '#158467';
/** Over the screen below a dialog or a sheet. */
export const COLOR_BACKDROP = 'rgba(38, 38, 38, 0.6)';

/** The colour of a score between 0 and 10. */
export function getStrokeColor(score: number | string) {
  const points = Number(score);
  if (points >= 5 && points < 8) return COLOR_YELLOW;
  return points >= 8 && points < 11 ? COLOR_PRIMARY : COLOR_RED;
}
