import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { Icon } from '#/components/Icon';
import { COLOR_GRAY_400 } from '#/components/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/styles';
import { Text } from '#/components/Text';
import { useTexts } from '#/i18n/texts';
import type { RouteName } from './routeParams';
import { routes } from './routes';

/** Stands in for a screen that isn't built yet. */
export function Unbuilt() {
  const { t } = useTexts();
  const name = useRoute().name as RouteName;
  const { title } = routes[name];
  return (
    <View style={[sharedStyles.flex, sharedStyles.centered, { gap: CONTENT_SPACING }]}>
      <Icon name="hammer-wrench" size={48} color={COLOR_GRAY_400} />
      <Text style={sharedStyles.largeBoldText}>{title ? t(title) : name}</Text>
      <Text style={sharedStyles.subText}>{t({ en: 'Coming soon', bn: 'শীঘ্রই আসছে' })}</Text>
    </View>
  );
}
