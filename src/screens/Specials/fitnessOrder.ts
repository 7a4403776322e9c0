import type { OrderScreenParams } from '#/navigation/params/services';
import type { AddressRecord } from '#/records/addresses';
import type { FitnessHelpFees } from '#/records/specials';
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

/** What the order says of the answers and the fees, as the garage reads it. The spelling is the back end's. */
export function fitnessInformation(
  answers: FitnessAnswers,
  { Detail, FeeForDriverSupport, ExtraFeeForOnlinePayment }: FitnessHelpFees,
  total: number | null,
): OrderScreenParams['additionalServiceInformation'] {
  const { FitnessFeeDetail: first, SecondYearFitnessFeeDetail: second, TaxTokenDetail: token } = Detail;
  return {
    Vehicle_Weight: answers.weight,
    Vehicle_Seat: answers.seats,
    Vehicle_CC: answers.cc,
    'Vehicle_Need Driver Support': answers.needsDriver,
    Vehicle_Id: answers.vehicle?.Id,
    'Torvana Charges_Service Charge': Detail.TorvanaServiceCharge,
    'Torvana Charges_Driver Support Charge': FeeForDriverSupport,
    Total_Fee: total,
    'Total_Extra Fee For Online Payment': ExtraFeeForOnlinePayment,
    'Income Tax_Income Tax': Detail.IncomeTax,
    'Fitness_Total  Fee': Detail.TotalFitnessFee,
    'Fitness_Principal  Fee': first?.FitnessFeePrincipal,
    'Fitness_Inspection Fee': first?.InspectionFee,
    'Fitness_Label Fee': first?.LabelFee,
    'Fitness_Late Fee': first?.FitnessLateFee,
    Fitness_Vat: first?.FitnessFeeVat,
    'Fitness_Supplimentary Fee': first?.SupplimentaryFee,
    'Fitness_Expiry Date': answers.fitnessExpiry,
    'Tax Token_Expiry Date': answers.taxTokenExpiry,
    'Tax Token_Total': Detail.TotalTaxTokenFee,
    'Tax Token_Principal': token?.TaxTokenPrincipal,
    'Tax Token_Label Fee': token?.TaxTokenLabelFee,
    'Tax Token_Late Fee': token?.TaxTokenLateFee,
    'Tax Token_Vat': token?.TaxTokenVat,
    'Second Year Fitness Fee_Total': Detail.SecondYearFitnessFee,
    'Second Year Fitness Fee_Principal': second?.FitnessFeePrincipal,
    'Second Year Fitness Fee_Vat': second?.FitnessFeeVat,
    Address_Address: answers.address?.FullAddress ?? '',
    Payment_Type: answers.paysFees ? 'Govt fee + Torvana charge' : 'Torvana service charge',
  };
}
