import type { PropsWithChildren } from 'react';
import { Image, Platform, StyleSheet } from 'react-native';
import { COLOR_WHITE } from '#/components/basics/colors';
import type { IconName } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { imageRegistry } from '#/components/basics/images';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';

interface Props {
  onPress?: () => void;
  /** For a light ground. */
  color?: string;
}

/** The arrow that the phone's own headers have. */
const BACK = Platform.OS === 'ios' ? 'chevron-left' : 'arrow-left';

/** The arrow at the left of a header; without an action of its own it leads one screen back. */
export function HeaderBackButton({ onPress = goBack, color }: Props) {
  const { t } = useTexts();
  return <HeaderButton icon={BACK} label={t('add_service:back')} color={color} onPress={onPress} />;
}

export function HeaderCloseButton({ onPress, color }: Props) {
  const { t } = useTexts();
  return <HeaderButton icon="close" label={t('ui:close')} color={color} onPress={onPress} />;
}

/** Opens the filters or actions of a screen. */
export function HeaderMenuButton({ onPress }: Pick<Props, 'onPress'>) {
  const { t } = useTexts();
  return <HeaderButton icon="dots-vertical" label={t({ en: 'Menu', bn: 'মেনু' })} onPress={onPress} />;
}

interface ButtonProps extends Props, PropsWithChildren {
  icon: IconName;
  label: string;
}

/** Its children lie over the icon. */
export const HeaderButton = ({ color = COLOR_WHITE, ...button }: ButtonProps) => (
  <IconButton color={color} style={styles.button} {...button} />
);

export const HeaderLogo = () => (
  <Image source={imageRegistry.navbar.top_navbar.torvana_logo} alt="Torvana" style={styles.logo} />
);

const styles = StyleSheet.create({
  // An iPhone's header has no more room.
  button: { width: 44, height: 44 },
  logo: { width: 70, height: 25, marginHorizontal: 8, resizeMode: 'contain' },
});
