/*
 * Shows an alert for a failed upload, with the ways out of it beside the words. It keeps no state:
 * status, file, retry and clear all come from the Upload it is given.
 */
import { StyleSheet, View } from 'react-native';
import type { Upload } from '#/api/upload';
import { COLOR_RED } from '#/components/basics/colors';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts } from '#/i18n/texts';

/** Says that a picture couldn't be saved, and what can be done; nothing as long as that isn't so. */
export function FailedUpload({ upload: { status, file, retry, clear } }: { upload: Upload }) {
  const { t } = useTexts();
  // Stands after useTexts, since hooks must run in the same order on each render. Below, trying
  // again is offered only with a file at hand; removing is offered either way.
  if (status !== 'failed') return null;
  return (
    <View style={sharedStyles.flexRowSpaced}>
      <Text role="alert" style={[sharedStyles.flex, { color: COLOR_RED }]}>
        {t({ en: 'Something went wrong while uploading the image', bn: 'ছবি আপলোড করা যায়নি' })}
      </Text>
      {file && (
        <Touchable onPress={retry} style={styles.way}>
          <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{t('ui:tryAgain')}</Text>
        </Touchable>
      )}
      <Touchable onPress={clear} style={styles.way}>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{t('ui:remove')}</Text>
      </Touchable>
    </View>
  );
}

/**
 * The least height gives the short words a larger area to touch.
 */
const styles = StyleSheet.create({ way: { minHeight: 44, justifyContent: 'center', paddingLeft: CONTENT_SPACING } });
