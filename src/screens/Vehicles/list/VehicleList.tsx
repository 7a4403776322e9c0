/*
 * Shows the vehicles as cards, with a dialog for a vehicle's code and another for its deletion. A
 * card asks for either by handing its record to a state setter; that record opens the dialog and
 * fills it, and null closes it. The deletion is sent from within its own dialog, which closes
 * itself through `onClose` whatever the outcome.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { dropVehicle, isDeleted, useVehicles } from '#/api/vehicles';
import { AddButton } from '#/components/basics/AddButton';
import { sharedStyles } from '#/components/basics/styles';
import { LoadedList } from '#/components/lists/LoadedList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { DeleteQuestion } from '#/components/page/DeleteQuestion';
import { lazy } from '#/components/page/lazy';
import { Notice } from '#/components/page/Notice';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { drivesForOwner } from '#/records/roles';
import { namesAmong, vehicleName, type ChosenVehicle, type VehicleRecord } from '#/records/vehicles';
import { useUserIs } from '#/state/session';
import { MyVehicleCard } from './MyVehicleCard';

/**
 * Comes in by a dynamic import, so the QR library it needs isn't part of the list's own module.
 */
const VehicleQrCard = lazy(() => import('./VehicleQrCard'));

/** The vehicles of the user, or of the owner he drives for. */
export function VehicleList({ onAdd }: { onAdd: () => void }) {
  const { t } = useTexts();
  // Leaves the header without its add button. While such a driver serves nobody, `MyVehicles`
  // keeps the list up whatever `adding` says, so the button would change nothing.
  const isForOwner = useUserIs(drivesForOwner);
  const read = useVehicles({ fresh: false });
  const nameOf = namesAmong(read.vehicles);
  // Null also unmounts the card, so what it said about saving is gone when the next code is
  // opened.
  const [shownCode, setShownCode] = useState<VehicleRecord | null>(null);
  const [toDelete, setToDelete] = useState<VehicleRecord | null>(null);

  return (
    <View style={[sharedStyles.flex, sharedStyles.bgGray]}>
      <LoadedList
        from={read}
        rows={read.vehicles ?? []}
        keyOf={({ Id }) => Id}
        header={isForOwner ? undefined : <AddButton text={t('vehicle:addNew')} onPress={onAdd} />}
        empty={<Notice icon="car" text={t('vehicle:not_found')} />}
        initialNumToRender={3}
        maxToRenderPerBatch={2}
        style={sharedStyles.flex}
      >
        {(vehicle) => (
          <MyVehicleCard vehicle={vehicle} name={nameOf(vehicle)} onQrCode={setShownCode} onDelete={setToDelete} />
        )}
      </LoadedList>
      <BottomNavBar active="vehicles" />
      <TitledModal title={t('vehicle:qr_code')} visibility={!!shownCode} onRequestClose={() => setShownCode(null)}>
        {shownCode && <VehicleQrCard Id={shownCode.Id} />}
      </TitledModal>
      {toDelete && (
        <Deletion
          vehicle={toDelete}
          name={namesAmong(read.vehicles, makeOf)(toDelete)}
          onClose={() => setToDelete(null)}
        />
      )}
    </View>
  );
}

/** Without its year. */
const makeOf = (vehicle: ChosenVehicle) => vehicleName({ ...vehicle, ManufactureYear: null });

interface DeletionProps {
  vehicle: VehicleRecord;
  /**
   * Comes from `makeOf`, so the question names the vehicle without its year, unlike the card.
   */
  name: string;
  /**
   * Has to clear `toDelete`: the dialog has no open state of its own and stays for as long as it
   * is mounted.
   */
  onClose: () => void;
}

/**
 * A component of its own because `useSend` needs a vehicle's Id and a hook can't be called
 * conditionally; it is mounted only once there is a vehicle to delete.
 */
function Deletion({ vehicle, name, onClose }: DeletionProps) {
  const { t } = useTexts();
  const { send, isSending } = useSend(ApiEndpoints.DELETE_VEHICLE, ['vehicle', vehicle.Id], {
    follow: dropVehicle,
    isDone: isDeleted,
  });
  // Closed either way: how it went is told beneath the dialog.
  const remove = () => send({ vehicleId: vehicle.Id }, onClose, onClose);
  return (
    <DeleteQuestion
      message={t('alert:confirmation', { title: name })}
      isLoading={isSending}
      onConfirm={remove}
      onClose={onClose}
    />
  );
}
