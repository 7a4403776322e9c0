import type { OrderScreenParams } from '#/navigation/params/services';
import type { AddressRecord } from '#/records/addresses';
import type { ChosenVehicle } from '#/records/vehicles';

export interface FitnessAnswers {
  vehicle: ChosenVehicle | null;
  /** As they are typed. */
  cc: string;
  seats: string;
  weight: string;
  /** "2026-05-02". */
  fitnessExpiry: string;
  taxTokenExpiry: string;
  address: Partial<AddressRecord> | null;
  needsDriver: boolean;
  /** The government's fees go through Torvana, too. */
  paysFees: boolean;
}

/** What the order says of the answers, as the garage reads them. The spelling is the back end's. */
export const fitnessInformation = (answers: FitnessAnswers): OrderScreenParams['additionalServiceInformation'] => ({
  Vehicle_Weight: answers.weight,
  Vehicle_Seat: answers.seats,
  Vehicle_CC: answers.cc,
  'Vehicle_Need Driver Support': answers.needsDriver,
  Vehicle_Id: answers.vehicle?.Id,
  'Fitness_Expiry Date': answers.fitnessExpiry,
  'Tax Token_Expiry Date': answers.taxTokenExpiry,
  Address_Address: answers.address?.FullAddress ?? '',
  Payment_Type: answers.paysFees ? 'Govt fee + Torvana charge' : 'Torvana service charge',
});
