/*
 * Turns the fixed list of vehicle types into options, each with its label in the current language
 * and a picture found by the type's number.
 */
import type { OptionItem } from '#/components/choices/OptionList';
import { useTexts } from '#/i18n/texts';
import { requisitionVehicleTypes } from '#/records/bidding';

/**
 * The bundler needs literal paths in require, hence the table. A type without an entry gets no
 * icon, and the compiler doesn't tell.
 */
const pictures: Record<number, number> = {
  1: require('../../../assets/images/vehicle_types/car.png'),
  2: require('../../../assets/images/vehicle_types/minibus.png'),
  3: require('../../../assets/images/vehicle_types/motorbike.png'),
  4: require('../../../assets/images/vehicle_types/truck.png'),
  5: require('../../../assets/images/vehicle_types/suv.png'),
  6: require('../../../assets/images/vehicle_types/bus.png'),
  7: require('../../../assets/images/vehicle_types/veku.png'),
};

/** The kinds of vehicles for which parts are traded, to choose from. */
export function useVehicleTypes(): OptionItem<number>[] {
  const { t } = useTexts();
  return requisitionVehicleTypes.map(({ value, label }) => ({ value, label: t(label), icon: pictures[value] }));
}
