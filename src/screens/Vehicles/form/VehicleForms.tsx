import { useUpload } from '#/api/upload';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { vehicleTypes } from '#/records/vehicles';
import { useForm } from '#/state/form';
import {
  VehicleBrandStep,
  VehicleDatesStep,
  VehicleFuelStep,
  VehicleLastServiceStep,
  VehiclePhotoStep,
  VehicleRegistrationStep,
  VehicleRemarkStep,
} from './steps';
import { useSaveVehicle } from './useSaveVehicle';
import { knownAnswers } from './vehicleForm';

/** Registers a vehicle, or changes one. */
export default function VehicleForms() {
  const { t } = useTexts();
  const { vehicle, undetectedItem } = useParams('VehicleForms');
  const form = useForm(() => knownAnswers(vehicle, undetectedItem));
  const photo = useUpload('picture', 'vehicle', (ImageUrl) => form.answer({ ImageUrl }));
  const { save, isSaving } = useSaveVehicle();
  const { answers } = form;
  const type = vehicle.VehicleType;
  return (
    <StepForm
      steps={{
        brand: {
          body: <VehicleBrandStep {...form} type={type} />,
          required: {
            [t('vehicle:car_brand')]: answers.Brand,
            [t('vehicle:car_model')]: answers.Model,
            [t('vehicle:car_year')]: answers.ManufactureYear,
          },
        },
        photo: { body: <VehiclePhotoStep answers={answers} upload={photo} />, files: [photo] },
        registration: {
          body: <VehicleRegistrationStep {...form} type={type} />,
          required: { [t('vehicle:car_cc')]: answers.CC },
        },
        dates: { body: <VehicleDatesStep {...form} /> },
        lastService: { body: <VehicleLastServiceStep {...form} /> },
        fuel: type !== vehicleTypes.bike && { body: <VehicleFuelStep {...form} /> },
        remark: { body: <VehicleRemarkStep {...form} /> },
      }}
      submitText={t('vehicle:save')}
      onSubmit={() => save(answers)}
      isSubmitting={isSaving}
    />
  );
}
