/*
 * Shows the wizard for a bike whose trouble has to be found. `useProblemSteps` supplies both steps
 * and `told`, which goes into the order as it is; the form here holds nothing but the vehicle.
 */
import { storeImage } from '#/components/basics/images';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';
import { useProblemSteps } from './useProblemSteps';

/**
 * Types are hidden one by one, so a type added to `vehicleTypes` would not be hidden here until it
 * is listed too.
 */
const { car, micro, other, suv } = vehicleTypes;

export default function BikeTroubleshooting() {
  const { t } = useTexts();
  const { id, vehicle = null, garageInfo } = useParams('TroubleshootServiceBike');
  const form = useForm<{ vehicle: ChosenVehicle | null }>({ vehicle });
  // No pictures are passed, so the details step offers a voice note only.
  const { problems, details, told } = useProblemSteps('bike');

  return (
    <ServiceWizard
      params={{ id, vehicle, garageInfo }}
      form={form}
      hides={[car, micro, other, suv]}
      intro={{
        desc: {
          en: ['Troubleshoot your bike', 'With transparency'],
          bn: ['বাইকের সমস্যায় নিন', 'স্বচ্ছ ও নির্ভরযোগ্য সমাধান'],
        },
        imgURI: storeImage('images/services/biketroubleshooting.png'),
        next: t('add_service:next'),
      }}
      steps={{ problems, details }}
      order={{ additionalServiceInformation: told }}
    />
  );
}
