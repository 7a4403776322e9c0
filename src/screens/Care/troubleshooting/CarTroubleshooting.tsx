import { View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { GarageMultiSelect } from '#/components/choices/GarageMultiSelect';
import { usePictures } from '#/components/media/usePictures';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { unlimitedGcb } from '#/records/cashback';
import type { ChosenGarage } from '#/records/garages';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { useProblemSteps } from './useProblemSteps';

interface Answers {
  vehicle: ChosenVehicle | null;
  garages: ChosenGarage[];
}

export default function CarTroubleshooting() {
  const { t } = useTexts();
  const { id, vehicle = null, garageInfo, DiscountedFixedPrice = 0 } = useParams('TroubleshootService');
  const form = useForm<Answers>({ vehicle, garages: [] });
  const { garages } = form.answers;
  const photos = usePictures('Troubleshoot_Service');
  const { problems, details, told } = useProblemSteps('car', vehicle ? undefined : photos);
  const askGarages = {
    body: (goOn: () => void) => (
      <GarageMultiSelect chosen={garages} onChange={(garages) => form.answer({ garages })} onSkip={goOn} />
    ),
  };

  return (
    <ServiceWizard
      params={{ id, vehicle, DiscountedFixedPrice }}
      form={form}
      hides={[vehicleTypes.bike]}
      intro={{
        desc: {
          en: ['Repair at a low cost', 'By selecting the best quotation'],
          bn: ['রিপেয়ার করুন কম খরচে,', 'সেরা কোটেশন বেছে নিয়ে'],
        },
        imgURI: storeImage('images/other/troubleshoot.png'),
        more: (
          <View style={[sharedStyles.flexRowCentered, { gap: CONTENT_SPACING / 2 }]}>
            <Icon name="shield-check" color={COLOR_PRIMARY} />
            <Text style={sharedStyles.mediumBoldText}>{t({ en: 'With warranty', bn: 'ওয়ারেন্টি সহ' })}</Text>
          </View>
        ),
        next: t('add_service:next'),
      }}
      steps={vehicle ? { problems, garages: askGarages, details } : { garages: askGarages, problems, details }}
      order={({ GeneralCashBackJson }) => ({
        additionalServiceInformation: {
          ...told,
          IMAGE_URL: photos.images.map(({ imageLink }) => imageLink).join(',') || null,
        },
        preSetteledCustomerPrice: garages.length > 1 ? 0 : DiscountedFixedPrice,
        garageInfo,
        // There is no price yet of which a percentage could be taken.
        gcbAmount: DiscountedFixedPrice ? 0 : unlimitedGcb(0, GeneralCashBackJson),
        providerList: garages.map(({ value }) => value),
      })}
    />
  );
}
