import { vehicleKey, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';

interface VehicleAnswer {
  vehicle: ChosenVehicle | null;
}

const keyOf = (vehicle: ChosenVehicle | null) => vehicle && vehicleKey(vehicle);

/** Answers that start with what is known of the vehicle, and start over with another one; what is typed stays. */
export function useVehicleForm<Answers extends VehicleAnswer>(
  vehicle: ChosenVehicle | null | undefined,
  startWith: (vehicle: ChosenVehicle | null) => Answers,
) {
  const { answers, answer } = useForm(() => startWith(vehicle ?? null));
  return {
    answers,
    answer({ vehicle, ...given }: Partial<Answers>) {
      const isAnother = vehicle !== undefined && keyOf(vehicle) !== keyOf(answers.vehicle);
      answer({ ...(isAnother && startWith(vehicle)), ...given } as Partial<Answers>);
    },
  };
}
