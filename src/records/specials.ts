/*
 * Describes the fee and insurance calculations for a vehicle's papers and turns the fees into what
 * an order carries. One function adds up four totals from the fee detail, and the other flattens
 * the nested detail into a single level of labelled amounts. Both read the same reply and change
 * nothing in it.
 */
import type { VehicleType } from './vehicles';

/** What the papers of a vehicle cost, under the names that the wire uses. Amounts are in taka. */

export interface FitnessHelpQuestion {
  VehicleType: VehicleType;
  /**
   * A number here, whereas the insurance question also takes text.
   */
  CC: number;
  /** Besides the driver's. */
  NumberOfSeats: number;
  /** "2026-05-02". */
  FitnessExpiryDate: string;
  TaxTokenExpiryDate: string;
  /** 0 when it isn't known. */
  VehicleWeightInKg: number;
}

/** What isn't due is left out. */
export interface FitnessHelpFees {
  /**
   * The order's total isn't taken from here: `feesTold` gets it from its caller.
   */
  TotalFee: number;
  FeeForDriverSupport: number;
  ExtraFeeForOnlinePayment: number;
  Detail: {
    /**
     * Null and absent both add 0 to the government's sum: 25000 here, a null fitness total and
     * 5000 for the tax token give 30000.
     */
    IncomeTax?: number | null;
    TotalFitnessFee?: number | null;
    SecondYearFitnessFee?: number | null;
    TotalTaxTokenFee?: number | null;
    TorvanaServiceCharge: number;
    /**
     * Only shown in the order, never summed. Where it is null or absent, its labels stay in the
     * result with the value undefined.
     */
    FitnessFeeDetail?: {
      FitnessFeePrincipal?: number | null;
      FitnessFeeVat?: number | null;
      FitnessLateFee?: number | null;
      InspectionFee?: number | null;
      LabelFee?: number | null;
      SupplimentaryFee?: number | null;
    } | null;
    /**
     * Two of its names also occur in the first year's detail, so the order tells them apart by the
     * prefix of the label.
     */
    SecondYearFitnessFeeDetail?: { FitnessFeePrincipal?: number | null; FitnessFeeVat?: number | null } | null;
    TaxTokenDetail?: {
      TaxTokenPrincipal?: number | null;
      TaxTokenVat?: number | null;
      TaxTokenLabelFee?: number | null;
      TaxTokenLateFee?: number | null;
    } | null;
  };
}

export interface InsuranceQuestion {
  CC: string | number;
  /**
   * May be left out, unlike the seats of the fitness question.
   */
  NumberOfSeatsWithoutDriver?: number;
  VehicleType: VehicleType;
}

export interface InsurancePremium {
  ActLiabilities: number;
  FeePerPassenger: number;
  TotalFeeForPassenger: number;
  FeeForDriver: number;
  NetPremium: number;
  VatPercantage: number;
  TotalVatAmount: number;
  TotalPremium: number;
  ServiceDeliveryCost: number;
  TorvanaServiceCharge: number;
  GrandTotal: number;
}

/** What the state takes. */
export const governmentFee = ({
  IncomeTax,
  SecondYearFitnessFee,
  TotalFitnessFee,
  TotalTaxTokenFee,
}: FitnessHelpFees['Detail']) =>
  [IncomeTax, SecondYearFitnessFee, TotalFitnessFee, TotalTaxTokenFee].reduce<number>(
    (sum, fee) => sum + (fee ?? 0),
    0,
  );

/** What an order says of the fees, as the garage reads them. The spelling is the back end's. */
export function feesTold(
  { Detail, FeeForDriverSupport, ExtraFeeForOnlinePayment }: FitnessHelpFees,
  /** Of what is wanted. */
  total: number | null,
) {
  // Each of the three may be null or absent, so their members are read with `?.`; `Detail` itself
  // has to be there.
  const { FitnessFeeDetail: first, SecondYearFitnessFeeDetail: second, TaxTokenDetail: token } = Detail;
  return {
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
    'Tax Token_Total': Detail.TotalTaxTokenFee,
    'Tax Token_Principal': token?.TaxTokenPrincipal,
    'Tax Token_Label Fee': token?.TaxTokenLabelFee,
    'Tax Token_Late Fee': token?.TaxTokenLateFee,
    'Tax Token_Vat': token?.TaxTokenVat,
    'Second Year Fitness Fee_Total': Detail.SecondYearFitnessFee,
    'Second Year Fitness Fee_Principal': second?.FitnessFeePrincipal,
    'Second Year Fitness Fee_Vat': second?.FitnessFeeVat,
  };
}
