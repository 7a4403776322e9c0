import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import * as color from './colors';

/** The layout unit, of which distances are made. */
export const CONTENT_SPACING = 14;
/** Of the corners of fields and buttons, of cards, and of what is round. */
export const RADIUS = { control: 6, card: 10, round: 999 };
/** One family for Bengali and Latin, in the weights 400, 500 and 700. */
export const FontName = 'Hind Siliguri';

const unit = CONTENT_SPACING;
const text = (fontSize: number, fontWeight: '400' | '500' | '700'): TextStyle => ({
  fontFamily: FontName,
  fontSize,
  fontWeight,
  color: color.COLOR_TEXT_BLACK,
});
const background = (backgroundColor: string): ViewStyle => ({ backgroundColor });

/** The named styles that every screen is composed of; a later one in a list wins. */
export const sharedStyles = StyleSheet.create({
  bgWhite: background(color.COLOR_WHITE),
  bgGray: background(color.COLOR_GRAY_100),
  bgPrimary: background(color.COLOR_PRIMARY),

  padding: { padding: unit },
  paddingHorizontal: { paddingHorizontal: unit },
  marginHorizontal: { marginHorizontal: unit },
  marginVertical: { marginVertical: unit },

  flex: { flex: 1 },
  flexRow: { flexDirection: 'row', alignItems: 'center' },
  flexRowSpaced: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  flexRowCentered: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  centered: { alignItems: 'center', justifyContent: 'center' },
  /** A row that can be pressed or holds a control: high enough for a thumb. */
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: unit,
    minHeight: 56,
    paddingHorizontal: unit,
    paddingVertical: unit / 2,
  },
  /** Sets off one thing among others. */
  card: {
    borderWidth: 1,
    borderColor: color.COLOR_BORDER,
    borderRadius: RADIUS.card,
    backgroundColor: color.COLOR_WHITE,
  },
  /** What stays above a list, such as its search. What scrolls under it looks cut, not broken. */
  overList: {
    padding: unit,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color.COLOR_BORDER,
  },
  /** Over a card: the one that is chosen. */
  chosen: { borderColor: color.ACCENT_COLOR, backgroundColor: color.COLOR_TURQUOISE_BG },
  mainContainer: { flex: 1, backgroundColor: color.COLOR_WHITE },

  smallText: text(12, '400'),
  smallSemiBoldText: text(12, '500'),
  smallBoldText: text(12, '700'),
  defaultText: text(14, '400'),
  defaultSemiBoldText: text(14, '500'),
  defaultBoldText: text(14, '700'),
  mediumText: text(15, '400'),
  mediumSemiBoldText: text(15, '500'),
  mediumBoldText: text(15, '700'),
  /** What a field holds. */
  valueText: text(16, '400'),
  largeText: text(18, '400'),
  largeBoldText: text(18, '700'),
  textHeading: text(24, '700'),
  /** A number to be read from afar, such as the seconds left. */
  figureText: text(40, '700'),

  centeredText: { textAlign: 'center' },
  subText: { color: color.COLOR_TEXT_SUB },
  textWhite: { color: color.COLOR_WHITE },
  errorText: { fontSize: 14, color: color.COLOR_RED },
  textBrand: { color: color.COLOR_PRIMARY },
  touchableText: { color: color.COLOR_PRIMARY },

  border: { borderWidth: 1, borderColor: color.COLOR_BORDER },
  borderActive: { borderWidth: 1, borderColor: color.COLOR_PRIMARY },
  rounded: { borderRadius: RADIUS.control },
  pill: { paddingHorizontal: unit / 2, backgroundColor: color.COLOR_BG_DARK, borderRadius: RADIUS.round },
  pillText: { color: color.COLOR_PRIMARY },
});
