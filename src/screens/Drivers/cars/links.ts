import type { OptionItem } from '#/components/choices/OptionList';
import { textOf } from '#/i18n/texts';
import type { DriverRecord } from '#/records/drivers';
import type { VehicleRecord } from '#/records/vehicles';
import { showToast } from '#/state/toast';

/** Stands for nobody, and for no vehicle, among the ids to choose from. */
export const NONE = 0;

/** The vehicle that a driver drives. It is the vehicle that says so. */
export const drivenBy = ({ Id }: Pick<DriverRecord, 'Id'>, vehicles: VehicleRecord[] = []) =>
  vehicles.find(({ DriverId }) => DriverId === Id);

/** A choice that says below the rest which link it would end, if there is one. */
export const withNote = (option: OptionItem<number>, note: string | false | undefined) => ({
  ...option,
  description: [option.description, note].filter(Boolean).join('\n'),
});

/** Tells that a driver was given a vehicle, or taken off it. */
export const tellLink = (isGiven: boolean) =>
  isGiven ? showToast(textOf('driver:assign_success'), 'success') : showToast(textOf('driver:remove_success'));
