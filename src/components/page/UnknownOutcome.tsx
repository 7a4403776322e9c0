import { StyleSheet, View } from 'react-native';
import type { DeedState } from '#/api/useOnce';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts, type AppText } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { useAnnounced } from '#/state/announce';
import { AlertDialog } from './AlertDialog';

export interface ShownDeed extends DeedState {
  /** What is said, when it isn't an order that is open. */
  text?: AppText;
}

interface Props extends ShownDeed {
  /** Places the order again, which only looks for the open one. */
  onPress: () => void;
}

/**
 * As long as nobody knows whether an order got through, this stands over the form in which it was placed. If it did, but
 * the form is for another one by now, the customer decides whether he wants both.
 */
export function UnknownOutcome({ state, earlier, forgetEarlier, onPress, text = openOrder }: Props) {
  const { t } = useTexts();
  useAnnounced(state === 'unknown' && t(text));
  return (
    <>
      {state === 'unknown' && (
        <View role="status" style={[sharedStyles.bgGray, styles.box]}>
          <Text>{t(text)}</Text>
          <Touchable onPress={onPress} style={styles.button}>
            <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{t('ui:checkAgain')}</Text>
          </Touchable>
        </View>
      )}
      <AlertDialog
        visibility={!!earlier}
        title={t({ en: 'Your earlier order has reached us', bn: 'আপনার আগের অর্ডারটি আমরা পেয়েছি' })}
        message={`${earlier}\n\n${t({ en: 'Do you want another one as well?', bn: 'আরও একটি অর্ডার করতে চান?' })}`}
        leftButtonText={t({ en: 'No, that’s all', bn: 'না, এটুকুই' })}
        rightButtonText={t({ en: 'Yes, I do', bn: 'হ্যাঁ, চাই' })}
        pressLeftButton={() => navigate('Home_Screen')}
        pressRightButton={forgetEarlier}
        onRequestClose={forgetEarlier}
      />
    </>
  );
}

const openOrder = {
  en: 'We don’t know yet whether your order has reached us. Check again before you order again.',
  bn: 'আপনার অর্ডারটি আমরা পেয়েছি কি না এখনও জানা যায়নি। নতুন অর্ডার করার আগে আবার দেখুন।',
};

const styles = StyleSheet.create({
  box: { paddingHorizontal: CONTENT_SPACING, paddingTop: CONTENT_SPACING },
  button: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
});
