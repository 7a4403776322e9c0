import { StyleSheet, View } from 'react-native';
import { openOrder, type usePlaceOrder } from '#/api/placeOrder';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { useTexts, type AppText } from '#/i18n/texts';

interface Props {
  state: ReturnType<typeof usePlaceOrder>['state'];
  /** Places the order again, which only looks for the open one. */
  onPress: () => void;
  /** What is said, when it isn't an order that is open. */
  text?: AppText;
}

/** As long as nobody knows whether an order got through, this stands over the form in which it was placed. */
export function OpenOrder({ state, onPress, text = openOrder }: Props) {
  const { t } = useTexts();
  if (state !== 'unknown') return null;
  return (
    <View role="status" style={[sharedStyles.bgGray, styles.box]}>
      <Text>{t(text)}</Text>
      <Touchable onPress={onPress} style={styles.button}>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{t('ui:checkAgain')}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: CONTENT_SPACING, paddingTop: CONTENT_SPACING },
  button: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
});
