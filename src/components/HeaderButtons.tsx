/*
 * Builds the header buttons, plus a logo image that takes no press. The back, close and menu
 * variants each choose an icon and a translated label and hand them to HeaderButton, which does
 * the drawing. None of them keeps state: a press goes straight to the handler passed in.
 */
import { Image, StyleSheet } from 'react-native';
import { goBack } from '#/core/navigation';
import { useTexts } from '#/i18n/texts';
import { COLOR_WHITE } from './colors';
import { Icon, type IconName } from './Icon';
import { imageRegistry } from './images';
import { Touchable } from './Touchable';

interface Props {
  /**
   * Only the back button has a fallback for this; the others pass on what they get, even
   * undefined.
   */
  onPress?: () => void;
  /** For a light ground. */
  color?: string;
}

/** The arrow at the left of a header; without an action of its own it leads one screen back. */
export function HeaderBackButton({ onPress = goBack, color }: Props) {
  const { t } = useTexts();
  return <HeaderButton icon="arrow-left" label={t('add_service:back')} color={color} onPress={onPress} />;
}

export function HeaderCloseButton({ onPress, color }: Props) {
  const { t } = useTexts();
  return <HeaderButton icon="close" label={t({ en: 'Close', bn: 'বন্ধ করুন' })} color={color} onPress={onPress} />;
}

/** Opens the filters or actions of a screen. */
export function HeaderMenuButton({ onPress }: Props) {
  const { t } = useTexts();
  return <HeaderButton icon="dots-vertical" label={t({ en: 'Menu', bn: 'মেনু' })} onPress={onPress} />;
}

/**
 * The icon carries no text, so the label is what a screen reader announces. A color passed as
 * undefined still ends up white, because defaults apply to undefined.
 */
export function HeaderButton({ icon, label, color = COLOR_WHITE, onPress }: Props & { icon: IconName; label: string }) {
  return (
    <Touchable aria-label={label} onPress={onPress} style={styles.button}>
      <Icon name={icon} color={color} />
    </Touchable>
  );
}

export const HeaderLogo = () => (
  <Image source={imageRegistry.navbar.top_navbar.torvana_logo} alt="Torvana" style={styles.logo} />
);

/**
 * With contain, the logo is scaled to fit 70 by 25 whole, not cropped.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  logo: { width: 70, height: 25, marginHorizontal: 8, resizeMode: 'contain' },
});
