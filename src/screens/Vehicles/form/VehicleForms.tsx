/*
 * The form for a new vehicle or a known one, as steps of StepForm. useEdit holds the answers,
 * which start from knownAnswers, and saves them through useSaveVehicle. The steps share one pair
 * of `answers` and `answer`, so what one step sets is there for the others and for saving.
 */
import { useId } from 'react';
import { failureText, isRefusal } from '#/api/calls';
import { useUpload } from '#/api/upload';
import { useEdit } from '#/api/useEdit';
import { StepForm } from '#/components/wizard/StepForm';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { vehicleTypes } from '#/records/vehicles';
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
  const params = useParams('VehicleForms');
  const { vehicle, undetectedItem } = params;
  // Another one of its kind may be on its way already.
  const ownId = useId();
  // A known vehicle is edited under its own id, a new one under an id of this screen. A refusal
  // shows its own message, other errors the text that failureText finds for them.
  const { answers, answer, save, isSaving } = useEdit(
    ['vehicle', 'isNew' in vehicle ? ownId : vehicle.Id],
    knownAnswers(vehicle, undetectedItem),
    useSaveVehicle(params),
    (error) =>
      `Something went wrong while creating new vechicle. ${isRefusal(error) ? error.message : failureText(error)}`,
  );
  const form = { answers, answer };
  // The upload lives here and not in its step, because the photo step also lists it under `files`;
  // its result becomes the ImageUrl answer.
  const photo = useUpload('vehicle', (ImageUrl) => answer({ ImageUrl }));
  const type = vehicle.VehicleType;
  // Brand, model, year and engine size are the required answers. A bike gets `false` in place of
  // the fuel step.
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
      onSubmit={save}
      isSubmitting={isSaving}
    />
  );
}
