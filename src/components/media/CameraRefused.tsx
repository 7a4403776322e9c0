import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';

interface Props {
  /** What the camera is needed for. */
  text: string;
  allow: () => void;
}

/** In place of the camera's picture, as long as the user doesn't allow it. */
export function CameraRefused({ text, allow }: Props) {
  const { t } = useTexts();
  return (
    <View style={[sharedStyles.bgWhite, sharedStyles.marginHorizontal, sharedStyles.rounded]}>
      <Notice icon="camera-off-outline" text={text} action={t('ui:tryAgain')} onPress={allow} />
    </View>
  );
}
