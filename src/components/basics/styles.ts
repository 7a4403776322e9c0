import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import * as color from './colors';

/** The layout unit, of which distances are made. */
export const CONTENT_SPACING = 14;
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
  bgDark: background(color.COLOR_BG_DARK),
  bgWhite: background(color.COLOR_WHITE),
  bgGray: background(color.COLOR_GRAY_100),
  bgGrayLight: background('#f9f9f9'),
  bgPrimary: background(color.COLOR_PRIMARY),
  bgPLight: background(color.COLOR_TURQUOISE_100),
  bgOrange: background(color.COLOR_ORANGE),
  bgBlue: background(color.COLOR_BLUE),
  bgTorquoise: background(color.COLOR_TURQUOISE_BG),
  bgTransparent: background('rgba(0, 0, 0, .1)'),

  padding: { padding: unit },
  paddingHorizontal: { paddingHorizontal: unit },
  paddingVertical: { paddingVertical: unit },
  paddingBottom: { paddingBottom: unit },
  paddingLeft: { paddingLeft: unit },
  paddingTop: { paddingTop: unit },
  marginBottom: { marginBottom: unit },
  marginLeft: { marginLeft: unit },
  marginRight: { marginRight: unit },
  marginHorizontal: { marginHorizontal: unit },
  marginVertical: { marginVertical: unit },
  marginTop: { marginTop: unit },
  marginLeft2x: { marginLeft: 2 * unit },
  marginRight2x: { marginRight: 2 * unit },
  marginBottom2x: { marginBottom: 2 * unit },
  marginVertical2x: { marginVertical: 2 * unit },
  marginTop2x: { marginTop: 2 * unit },
  marginLeftAuto: { marginLeft: 'auto' },
  marginRightAuto: { marginRight: 'auto' },
  marginBottomAuto: { marginBottom: 'auto' },
  marginTopAuto: { marginTop: 'auto' },

  flex: { flex: 1 },
  flexWrap: { flexWrap: 'wrap' },
  flexRow: { flexDirection: 'row', alignItems: 'center' },
  flexRowSpaced: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  flexRowStart: { flexDirection: 'row', alignItems: 'flex-start' },
  flexRowCentered: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  flexRowEnd: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  flexColumnCentered: { flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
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
  card: { borderWidth: 1, borderColor: color.COLOR_BORDER, borderRadius: 10, backgroundColor: color.COLOR_WHITE },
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
  largeText: text(18, '400'),
  largeSemiBoldText: text(18, '500'),
  largeBoldText: text(18, '700'),
  textHeading: text(24, '700'),

  centeredText: { textAlign: 'center' },
  subText: { color: color.COLOR_TEXT_SUB },
  textWhite: { color: color.COLOR_WHITE },
  errorText: { fontSize: 14, color: color.COLOR_RED, marginTop: unit / 2 },
  textBrand: { color: color.COLOR_TEXT_BRAND },
  textGreen: { color: color.COLOR_GREEN },
  touchableText: { color: color.COLOR_PRIMARY },
  inputText: { fontWeight: '700' },

  border: { borderWidth: 1, borderColor: color.COLOR_GRAY_200 },
  borderActive: { borderWidth: 1, borderColor: color.COLOR_PRIMARY },
  rounded: { borderRadius: 4 },
  roundedTop: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  roundedBottom: { borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  sectionBorder: { borderBottomWidth: 6, borderBottomColor: color.COLOR_GRAY_200 },
  sectionContainer: { backgroundColor: color.COLOR_WHITE, padding: unit, borderRadius: 5 },
  pill: { paddingHorizontal: unit / 2, backgroundColor: color.COLOR_BG_DARK, borderRadius: 10 },
  pillText: { color: color.COLOR_PRIMARY },
  dropBtn: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.COLOR_GRAY_100,
    borderRadius: 6,
  },
  dropWrap: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: unit,
  },
  footer: { flexDirection: 'row', alignItems: 'center', padding: unit, marginTop: 'auto' },
  shadow: { boxShadow: '0 4px 4.65px rgba(0, 0, 0, 0.3)' },
});
