import { View } from 'react-native';
import { failureText, isRefusal } from '#/api/calls';
import { COLOR_GRAY_400 } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';

interface Props {
  text: string;
  icon?: IconName;
  /** What the user can do about it. */
  action?: string;
  onPress?: () => void;
}

/** What stands in place of content: why there is none, and what can be done. */
export function Notice({ text, icon = 'text-box-search-outline', action, onPress }: Props) {
  return (
    <View role="status" style={{ alignItems: 'center', padding: 2 * CONTENT_SPACING, gap: CONTENT_SPACING }}>
      <Icon name={icon} size={48} color={COLOR_GRAY_400} />
      <Text style={[sharedStyles.mediumText, sharedStyles.subText, sharedStyles.centeredText]}>{text}</Text>
      {action && (
        <Touchable onPress={onPress} style={[sharedStyles.borderActive, sharedStyles.rounded, { padding: 12 }]}>
          <Text style={sharedStyles.mediumBoldText}>{action}</Text>
        </Touchable>
      )}
    </View>
  );
}

/** A read that failed: why, and that it can be tried again in place. */
export function Failed({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  const { t } = useTexts();
  const icon = isRefusal(error) ? 'alert-circle-outline' : 'wifi-off';
  return <Notice icon={icon} text={failureText(error)} action={t('ui:tryAgain')} onPress={onRetry} />;
}
