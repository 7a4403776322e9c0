/*
 * Shows the wizard for a car whose trouble has to be found, with garages to choose from. The
 * problem steps and the garage step each bring a part of the order, and both parts are merged with
 * the links of the pictures when the wizard is rendered. Whether the page was opened with a
 * vehicle decides the order of the steps and whether pictures are asked for.
 */
import { View } from 'react-native';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { usePictures } from '#/components/media/usePictures';
import { useGaragesStep } from '#/components/wizard/garagesStep';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { useProblemSteps } from './useProblemSteps';

export default function CarTroubleshooting() {
  const { t } = useTexts();
  const { id, vehicle = null, garageInfo, DiscountedFixedPrice = 0 } = useParams('TroubleshootService');
  // The form starts with the vehicle from the params, but the steps below go by the params alone.
  // Choosing a vehicle in the wizard therefore doesn't reorder the steps on the way.
  const form = useForm<{ vehicle: ChosenVehicle | null }>({ vehicle });
  // The answers are spread in, so the garage step works with the vehicle that is chosen now, not
  // with the one that the page was opened with.
  const garages = useGaragesStep(garageInfo, { service: { Id: id ?? serviceIds.troubleshooting }, ...form.answers });
  const photos = usePictures('Troubleshoot_Service');
  // With a vehicle given, the details step gets no pictures and leaves out the uploader.
  const { problems, details, told } = useProblemSteps('car', vehicle ? undefined : photos);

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
      steps={vehicle ? { problems, garages: garages.step, details } : { garages: garages.step, problems, details }}
      order={{
        ...garages.order,
        additionalServiceInformation: {
          ...told,
          IMAGE_URL: photos.images.map(({ imageLink }) => imageLink).join(',') || null,
        },
      }}
    />
  );
}
