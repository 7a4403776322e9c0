/*
 * Shows a fixed message with a picture and one button, which leads to RechargeAmount. It neither
 * reads the balance nor compares it: whoever navigates here has settled that. The 20 taka stand
 * only in the text, once in each language and in its own digits, so a new minimum has to be
 * written in both.
 */
import { StyleSheet } from 'react-native';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadingImage } from '#/components/media/LoadingImage';
import { FormPage } from '#/components/page/FormPage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';

/** Tells that the wallet holds too little, and leads to its recharge. */
export default function Recharge() {
  const { t } = useTexts();
  return (
    <FormPage
      footer={
        <PositiveButton showNextIcon text={t('credit:recharge_now')} onPress={() => navigate('RechargeAmount')} />
      }
    >
      <Heading style={styles.heading}>{t({ en: 'Insufficient balance', bn: 'ব্যালেন্স নেই' })}</Heading>
      <Text style={[sharedStyles.mediumBoldText, sharedStyles.centeredText]}>
        {t({
          en: 'You must have at least BDT 20 available at your credit. Please recharge before you proceed.',
          bn: 'আপনার ক্রেডিট এ অন্তত ২০ টাকা থাকতে হবে। অনুগ্রহ করে আগে রিচার্জ করে নিন।',
        })}
      </Text>
      <LoadingImage source={{ uri: storeImage('images/other/creditpoint.png') }} height={200} style={styles.picture} />
    </FormPage>
  );
}

/**
 * A margin in percent is taken from the width of the parent, not its height: 400 wide gives 80.
 * The picture's width matches the height of 200 that it is given above.
 */
const styles = StyleSheet.create({
  heading: { ...sharedStyles.textHeading, ...sharedStyles.centeredText, marginTop: '20%' },
  picture: { width: 200, alignSelf: 'center' },
});
