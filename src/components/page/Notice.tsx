import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';
import { failureText, isGone, isRefusal } from '#/api/calls';
import { COLOR_GRAY, COLOR_GRAY_100, COLOR_GRAY_400, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon, type IconName } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';
import { useAnnounced } from '#/state/announce';

interface Props {
  text: string;
  icon?: IconName;
  /** What the user can do about it. */
  action?: string;
  onPress?: () => void;
  /** Beside content that is there: one line. */
  slim?: boolean;
  /** It is being done. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What stands in place of content: why there is none, and what can be done. */
export function Notice({ text, icon = 'text-box-search-outline', action, onPress, slim, isBusy, style }: Props) {
  useAnnounced(text);
  if (slim)
    return (
      <View role="status" style={[sharedStyles.row, sharedStyles.rounded, { backgroundColor: COLOR_GRAY_100 }, style]}>
        <Icon name={icon} size={20} color={COLOR_GRAY} />
        <Text style={[sharedStyles.subText, sharedStyles.flex]}>{text}</Text>
        {isBusy ? (
          <ActivityIndicator color={COLOR_PRIMARY} />
        ) : (
          action && (
            <Touchable onPress={onPress} style={{ minHeight: 44, justifyContent: 'center' }}>
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{action}</Text>
            </Touchable>
          )
        )}
      </View>
    );
  return (
    <View role="status" style={[{ alignItems: 'center', padding: 2 * CONTENT_SPACING, gap: CONTENT_SPACING }, style]}>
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

interface FailedProps extends Pick<Props, 'slim' | 'isBusy' | 'style'> {
  error: unknown;
  onRetry: () => void;
}

/** A read that failed: why, and that it can be tried again in place, unless what was to be read is gone. */
export function Failed({ error, onRetry, ...looks }: FailedProps) {
  const { t } = useTexts();
  return (
    <Notice
      {...looks}
      icon={isRefusal(error) ? 'alert-circle-outline' : 'wifi-off'}
      text={failureText(error)}
      action={isGone(error) ? undefined : t('ui:tryAgain')}
      onPress={onRetry}
    />
  );
}
