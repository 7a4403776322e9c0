import type { VehicleType } from './vehicles';

/** What the papers of a vehicle cost, under the names that the wire uses. Amounts are in taka. */

export interface FitnessHelpQuestion {
  VehicleType: VehicleType;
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
  TotalFee: number;
  FeeForDriverSupport: number;
  ExtraFeeForOnlinePayment: number;
  Detail: {
    IncomeTax?: number | null;
    TotalFitnessFee?: number | null;
    SecondYearFitnessFee?: number | null;
    TotalTaxTokenFee?: number | null;
    TorvanaServiceCharge: number;
    FitnessFeeDetail?: {
      FitnessFeePrincipal?: number | null;
      FitnessFeeVat?: number | null;
      FitnessLateFee?: number | null;
      InspectionFee?: number | null;
      LabelFee?: number | null;
      SupplimentaryFee?: number | null;
    } | null;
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
