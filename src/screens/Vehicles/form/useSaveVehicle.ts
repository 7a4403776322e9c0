/*
 * Saves a vehicle and leads the user on. save reads the present record, lays the changes over it
 * and sends the result, either under the known Id or, for a new vehicle, through asNew. Follow-up
 * calls then run in settle without holding up the user. Last, the user either returns to the page
 * that asked for the vehicle or gets a success message, with a button if nextPage names a
 * destination.
 */
import { ask, readNow } from '#/api/calls';
import { beginWithoutDriver } from '#/api/drivers';
import { ApiEndpoints, type Replied } from '#/api/endpoints';
import { serve } from '#/api/serve';
import { useNewId } from '#/api/useNewId';
import { keepVehicle } from '#/api/vehicles';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import { backTo, leadOn, usePage, type Destination } from '#/navigation';
import type { OrderSuccessParams } from '#/navigation/params/services';
import type { VehicleFormsParams } from '#/navigation/params/vehicles';
import { carries } from '#/records/carries';
import { nationalPhone } from '#/records/phone';
import { isCustomer, ordersForOthers } from '#/records/roles';
import { serviceIds } from '#/records/services';
import {
  vehicleFormFields,
  vehicleTypes,
  type VehicleFormData,
  type VehicleRecord,
  type VehicleSavePayload,
} from '#/records/vehicles';
import { chooseVehicle, offerCustomer } from '#/state/lastChoices';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { knownAnswers, savePayload } from './vehicleForm';

/** The garage may have noted another mileage since the form was opened. */
async function vehicleNow(known: VehicleRecord) {
  // A reply without a Vehicle falls back to the record that the form was opened with.
  const { Vehicle } = await readNow(ApiEndpoints.GET_SINGLE_CUSTOMER_VEHICLE, { vehicleid: known.Id });
  return Vehicle ?? known;
}

/** Saves what was changed of a vehicle for its owner, who is the user himself or the customer whom staff serve. */
export function useSaveVehicle({ vehicle, customerPhone, undetectedItem, getHelp, returnTo }: VehicleFormsParams) {
  const { t } = useTexts();
  const { userInfo, appInfo } = useAuth();
  const page = usePage();
  const finish = useFinish();
  const isNew = 'isNew' in vehicle;
  const phone = userInfo?.Phone ?? '';
  // False for users who do not order for others. For staff, the phone on an existing vehicle goes
  // before the one passed to the page.
  const customer = ordersForOthers(userInfo) && nationalPhone((!isNew && vehicle.CustomerPhone) || customerPhone || '');
  // Both phones are compared in national form, so that staff saving a vehicle under their own
  // number count as the owner, which is null.
  const owner = customer && customer !== nationalPhone(phone) ? customer : null;
  // The last function tells whether a listed row is the vehicle that was sent, judged by its type
  // and the form's fields alone.
  const asNew = useNewId(
    ApiEndpoints.GET_VEHICLES,
    { customerphone: owner },
    ({ Vehicles }) => Vehicles,
    (row, { VehicleType, ...sent }: VehicleSavePayload) =>
      carries(row, { VehicleType, ...Object.fromEntries(vehicleFormFields.map((field) => [field, sent[field]])) }),
  );

  async function save(changes: Partial<VehicleFormData>) {
    const now = isNew ? vehicle : await vehicleNow(vehicle);
    // The changes come last and win. If the form opened at a mileage of 40000, the garage has
    // since noted 42000 and the user changed only the remark, then 42000 is sent with the new
    // remark. So changes must hold only what the user touched.
    const payload = savePayload({ ...knownAnswers(now, undetectedItem), ...changes }, now, owner);
    // Id follows the payload in the object, so the argument replaces payload.Id; 0 stands for a
    // new vehicle.
    const send = (Id = 0) => ask(ApiEndpoints.UPDATE_VEHICLE, { ...payload, Id });
    const saved = await (payload.Id ? send(payload.Id) : asNew(payload, send));
    void settle(saved);
    if (owner) offerCustomer(owner);
    const message = t(vehicle.VehicleType === vehicleTypes.bike ? 'vehicle:bike_save_success' : 'vehicle:save_success');
    // Asked only after the saving, since the user may have left the page meanwhile; going back
    // would then move him from wherever he is now.
    if (!returnTo || !page.isInFront()) {
      const next = nextPage(saved.Vehicle);
      return finish({ message, ...(next && wayTo(next, saved.Vehicle)) }, next);
    }
    if (saved.Vehicle) chooseVehicle(saved.Vehicle);
    backTo(returnTo);
    // Tests customer, not owner, so it also applies when staff serve their own number.
    if (customer) serve(customer);
    showToast(message, 'success');
  }

  /** The vehicle is saved whether or not these succeed, so that nobody waits for them. */
  async function settle({ VehicleId, Vehicle }: Replied<'UPDATE_VEHICLE'>) {
    if (Vehicle) keepVehicle(Vehicle, owner);
    if (undetectedItem) {
      // The failure is swallowed here so that a new vehicle still gets to beginWithoutDriver
      // below.
      await ask(ApiEndpoints.SAVE_TRAFFIC_ACTIVITY, { ...undetectedItem, phone, VehicleId }).catch(() => {});
    }
    if (isNew) await beginWithoutDriver(VehicleId);
  }

  /** A customer's first health check of a new car is free; a user who came from the car assistant goes back to it. */
  function nextPage(saved: VehicleRecord | null | undefined): Destination | undefined {
    if (getHelp) return { name: 'VuveRuz' };
    // The price must be exactly 0: while appInfo is not there, it is undefined and the check is
    // not offered as free.
    const isCheckFree =
      isCustomer(userInfo) && isNew && vehicle.VehicleType === vehicleTypes.car && appInfo?.HealthCheckPrice === 0;
    return isCheckFree
      ? { name: 'HealthCheckService', params: { id: serviceIds.healthCheck, isFreeOrder: true, vehicle: saved } }
      : undefined;
  }

  function wayTo(next: Destination, saved: VehicleRecord | null | undefined): OrderSuccessParams {
    return {
      btnText: t(getHelp ? 'menu:assistant' : 'vehicle:get_health_checkup'),
      // The vehicle is chosen only when the button is pressed, and not on the way to the
      // assistant.
      handleSubmit() {
        if (!getHelp && saved) chooseVehicle(saved);
        leadOn(next);
      },
    };
  }

  return save;
}
