import { useMutation } from '@tanstack/react-query';
import { ask, failureText, once } from '#/api/calls';
import { ApiEndpoints, type Replied } from '#/api/endpoints';
import { keepVehicle } from '#/api/lists';
import { useNewId } from '#/api/useNewId';
import { useTexts } from '#/i18n/texts';
import { finish, reset, useParams, type Destination } from '#/navigation';
import type { OrderSuccessParams } from '#/navigation/params/services';
import { carries } from '#/records/carries';
import { nationalPhone } from '#/records/phone';
import { isCustomer, isStaff } from '#/records/roles';
import { serviceIds } from '#/records/services';
import {
  vehicleFormFields,
  vehicleTypes,
  type VehicleFormData,
  type VehicleRecord,
  type VehicleSavePayload,
} from '#/records/vehicles';
import { chooseVehicle, serveCustomer } from '#/state/customer';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { savePayload } from './vehicleForm';

/** Saves the vehicle for its owner, who is the user himself or the customer whom staff serve. */
export function useSaveVehicle() {
  const { t } = useTexts();
  const { userInfo, appInfo } = useAuth();
  const { vehicle, customerPhone, undetectedItem, getHelp } = useParams('VehicleForms');
  const isNew = 'isNew' in vehicle;
  const phone = userInfo?.Phone ?? '';
  const customer = isStaff(userInfo) && nationalPhone((!isNew && vehicle.CustomerPhone) || customerPhone || '');
  const owner = customer && customer !== nationalPhone(phone) ? customer : null;
  const asNew = useNewId(
    ApiEndpoints.GET_VEHICLES,
    { customerphone: owner },
    ({ Vehicles }) => Vehicles,
    (row, { VehicleType, ...sent }: VehicleSavePayload) =>
      carries(row, { VehicleType, ...Object.fromEntries(vehicleFormFields.map((field) => [field, sent[field]])) }),
  );
  const update = useMutation({
    mutationFn(answers: VehicleFormData) {
      const payload = savePayload(answers, vehicle, owner);
      const send = (Id = 0) => ask(ApiEndpoints.UPDATE_VEHICLE, { ...payload, Id });
      return once(['vehicle', payload], () => (payload.Id ? send(payload.Id) : asNew(payload, send)));
    },
  });

  async function save(answers: VehicleFormData) {
    const saving = update.mutateAsync(answers, {
      // These two are for a user who is still there.
      onSuccess({ Vehicle }) {
        if (owner) serveCustomer(owner);
        finish({
          message: t(vehicle.VehicleType === vehicleTypes.bike ? 'vehicle:bike_save_success' : 'vehicle:save_success'),
          ...nextStep(Vehicle),
        });
      },
      onError: (error) => showToast(`Something went wrong while creating new vechicle. ${failureText(error)}`),
    });
    const saved = await saving.catch(() => null);
    if (saved) await once(['settle', saved.VehicleId], () => settle(saved));
  }

  /** The vehicle is saved whether or not these succeed, so that nobody waits for them. */
  async function settle({ VehicleId, Vehicle }: Replied<'UPDATE_VEHICLE'>) {
    if (Vehicle) keepVehicle(Vehicle, owner);
    if (undetectedItem) {
      await ask(ApiEndpoints.SAVE_TRAFFIC_ACTIVITY, { ...undetectedItem, phone, VehicleId }).catch(() => {});
    }
    if (isNew) {
      await ask(ApiEndpoints.ASSIGN_DRIVER_TO_VEHICLE, { vehicleId: VehicleId, isSelfDriven: true }).catch(() => {});
    }
  }

  /** A customer's first health check of a new car is free; a user who came from the car assistant goes back to it. */
  function nextStep(saved: VehicleRecord | null | undefined): OrderSuccessParams {
    const isCheckFree =
      isCustomer(userInfo) && isNew && vehicle.VehicleType === vehicleTypes.car && appInfo?.HealthCheckPrice === 0;
    if (!isCheckFree && !getHelp) return {};
    const next: Destination = getHelp
      ? { name: 'VuveRuz' }
      : { name: 'HealthCheckService', params: { id: serviceIds.healthCheck, isFreeOrder: true, vehicle: saved } };
    return {
      btnText: t(getHelp ? 'menu:assistant' : 'vehicle:get_health_checkup'),
      handleSubmit() {
        if (isCheckFree && saved) chooseVehicle(saved);
        reset({ name: 'Home_Screen' }, next);
      },
    };
  }

  return { save, isSaving: update.isPending };
}
