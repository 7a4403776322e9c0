/*
 * A prompt with one button that leads to the form for the garage's profile. It keeps no state and
 * reads nothing from the server.
 */
import { PositiveButton } from '#/components/basics/Button';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { PromptCard } from '#/components/page/PromptCard';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate } from '#/navigation';

/** Asks the people of a garage to complete its profile. */
export default function GarageProfilePrompt() {
  const { t } = useTexts();
  const begin = () => {
    // The prompt is left first, then the form is opened. The other way round, goBack would take
    // the user off the form again.
    goBack();
    // The id is passed as null, not left out.
    navigate('editGarageProile', { id: null });
  };
  return (
    <PromptCard
      title={t('garageProfile:title')}
      picture={storeImage('images/garage/garage_profile.png')}
      buttons={<PositiveButton text={t('garageProfile:begin')} showNextIcon onPress={begin} />}
    >
      <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.centeredText]}>
        {t({ en: 'Please update your garage profile', bn: 'আপনার গ্যারেজ এর প্রোফাইল আপডেট করুন' })}
      </Text>
    </PromptCard>
  );
}
