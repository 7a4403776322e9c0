/*
 * Asks for one car and, on submit, sends the customer where that car's state requires: to the
 * vehicle form, to the details of the free service, or to a dialog saying it was already taken.
 * The choice and the dialog's visibility are the only state, and `goOn` alone decides the way.
 */
import { useState } from 'react';
import { useService } from '#/api/services';
import { AlertDialog } from '#/components/page/AlertDialog';
import { shortTitle } from '#/components/page/useTitle';
import { StepForm } from '#/components/wizard/StepForm';
import { VehicleStep } from '#/components/wizard/VehicleStep';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import { hasFreeCheck } from '#/records/completeness';
import { serviceName } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';

/**
 * The types passed to `hides` in the vehicle step.
 */
const { bike, micro, suv, other } = vehicleTypes;

/** The car for a free service: each has it once, and all of its data must be known. */
export default function HealthCheckup() {
  const { t } = useTexts();
  // `id` and `isFreeOrder` are handed on unchanged to the details screen; `showSelectedVehicle`
  // decides whether the step starts with the last vehicle.
  const { id, isFreeOrder, showSelectedVehicle } = useParams('HealthCheckupService');
  const { service } = useService(id);
  const [vehicle, setVehicle] = useState<ChosenVehicle | null>(null);
  const [isTaken, setTaken] = useState(false);
  const close = () => setTaken(false);

  // The order of the checks matters. A car that has had its service gets the dialog before its
  // data are looked at, so nobody fills in a form for nothing. A car that `hasFreeCheck` turns
  // down goes to the form with its record.
  function goOn() {
    // A vehicle marked `isNew` has to go through the form first; ruling it out here also lets the
    // later branches read the members of a saved record.
    if (!vehicle || 'isNew' in vehicle) navigate('Update_VehicleInfo', { vehicle });
    else if (vehicle.CallForActionServiceAssumed) setTaken(true);
    else if (hasFreeCheck(vehicle)) navigate('ServiceDetails_Screen', { id, isFreeOrder, vehicle });
    else navigate('Update_VehicleInfo', { vehicle });
  }

  return (
    <>
      <StepForm
        title={service ? shortTitle(t(serviceName(service))) : null}
        needsAccount
        steps={{
          vehicle: {
            body: (
              <VehicleStep
                value={vehicle}
                onChange={setVehicle}
                hides={[bike, micro, suv, other]}
                startsWithLast={showSelectedVehicle}
              />
            ),
            required: { [t('order_service:vehicle')]: vehicle },
          },
        }}
        onSubmit={goOn}
      />
      <AlertDialog
        visibility={isTaken}
        onRequestClose={close}
        title={t('service:health_checkup')}
        message={t({
          en: 'Already free service taken for this car',
          bn: 'এই গাড়ির জন্য আগেই ফ্রি সার্ভিসটি নেয়া হয়েছে',
        })}
        rightButtonText={t('alert:ok')}
        pressRightButton={close}
      />
    </>
  );
}
