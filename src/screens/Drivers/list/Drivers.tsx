import { useState } from 'react';
import { useDeleteDriver } from '#/api/drivers';
import { useDrivers } from '#/api/lists';
import { AddButton } from '#/components/basics/AddButton';
import { sharedStyles } from '#/components/basics/styles';
import { NoDrivers } from '#/components/choices/DriverOptions';
import { LoadedList } from '#/components/lists/LoadedList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { DeleteQuestion } from '#/components/page/DeleteQuestion';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { DriverRecord } from '#/records/drivers';
import { DriverCard } from './DriverCard';

const add = () => navigate('DriverAdd');

/** Who drives for the user. */
export default function Drivers() {
  const { t } = useTexts();
  const read = useDrivers();
  const { drivers = [] } = read;
  const remove = useDeleteDriver();
  const [unwanted, setUnwanted] = useState<DriverRecord | null>(null);
  const close = () => setUnwanted(null);
  return (
    <>
      <LoadedList
        from={read}
        rows={drivers}
        keyOf={({ Id }) => Id}
        header={drivers.length ? <AddButton text={t('driver_add:title')} onPress={add} /> : undefined}
        empty={<NoDrivers onAdd={add} />}
        style={sharedStyles.bgGray}
      >
        {(driver) => <DriverCard driver={driver} onDelete={setUnwanted} />}
      </LoadedList>
      <BottomNavBar active="drivers" />
      {unwanted && (
        <DeleteQuestion
          message={t('alert:confirmation_d', { title: unwanted.Name || unwanted.Phone })}
          isLoading={remove.isPending}
          onConfirm={() =>
            // Without an answer nobody knows whether he is still there.
            remove.mutate({ driverId: unwanted.Id }, { onError: () => read.refetch(), onSettled: close })
          }
          onClose={close}
        />
      )}
    </>
  );
}
