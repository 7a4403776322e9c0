/*
 * Offers the free health check and sends the customer on by what he has: with a vehicle to the
 * order, without one to the vehicle form. HealthCheckOffer opens this prompt, and a refusal here
 * is what stops it from doing so again.
 */
import { Image, View } from 'react-native';
import { useVehicles } from '#/api/vehicles';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { PromptCard } from '#/components/page/PromptCard';
import { storage } from '#/device/storage';
import { useTexts } from '#/i18n/texts';
import { goBack, navigate } from '#/navigation';
import { serviceIds } from '#/records/services';

const FREE_HEALTH_CHECK = { id: serviceIds.healthCheck, isFreeOrder: true };

/** Invites a customer to enter his vehicle and have it checked for free. */
export default function HealthCheckupPrompt() {
  const { t } = useTexts();
  // While the list is being read it stands in as empty, which would look like a customer without a
  // vehicle. So the start button shows as loading until the read is over.
  const { vehicles = [], isLoading } = useVehicles();

  const proceed = () => {
    // The prompt goes before the next screen comes, so that going back from there doesn't lead to
    // it.
    goBack();
    if (vehicles.length) navigate('HealthCheckService', FREE_HEALTH_CHECK);
    else navigate('Update_VehicleInfo');
  };
  const refuse = () => {
    // HealthCheckOffer compares the stored value with the text 'true' under this same key, so both
    // places must change together. Closing doesn't wait for the write.
    void storage.set('hideHealthPrompt', 'true');
    goBack();
  };

  return (
    <PromptCard
      title={t('service:health_checkup')}
      picture={storeImage('images/home_screen/health_check.png')}
      buttons={
        <>
          <NeutralButton text={t({ en: 'Not needed', bn: 'আগ্রহী নই' })} onPress={refuse} />
          <PositiveButton text={t('vezizIdid:start')} showNextIcon isLoading={isLoading} onPress={proceed} />
        </>
      }
    >
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING }]}>
        <Image source={{ uri: storeImage('images/icons/servicepack.png') }} style={{ width: 35, height: 35 }} />
        <View style={sharedStyles.flex}>
          <Text style={sharedStyles.mediumText}>
            {t({ en: 'Update your vehicle info', bn: 'গাড়ির তথ্য এন্ট্রি করে' })}
          </Text>
          <Text style={sharedStyles.mediumBoldText}>
            {t({ en: 'Get a free health checkup!', bn: 'ফ্রি হেলথ চেকআপ নিন' })}
          </Text>
        </View>
      </View>
    </PromptCard>
  );
}
