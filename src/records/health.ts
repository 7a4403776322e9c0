import type { TextPair } from '#/i18n/texts';
import { serviceIds } from './services';

/** The two checks that can be ordered. */
export const healthCheckTypes = [
  { value: serviceIds.healthCheck, label: { en: 'Basic Health Check', bn: 'বেসিক হেলথ চেক' } },
  { value: serviceIds.fullHealthCheck, label: { en: 'Full Health Check', bn: 'ফুল হেলথ চেক' } },
];

/** One question of a checklist, its editor and its answer. */
export interface HealthJsonField extends TextPair {
  /** "bool", "number", or anything else for plain text. */
  tp?: string;
  /** The answer as text; a toggle's is "true" or "false". */
  vl?: string | null;
  /** The answer once more, as the back end understood it. */
  blvl?: boolean;
  nmbrvl?: number;
  /** "toggleButton", "date", "select", or anything else for a line to type in. */
  cmpnntTp?: string;
}

/** One item of a checklist. All its members but the first four are questions, and they stand in the order of asking. */
export interface HealthJsonItem {
  ItmId: number | string;
  IsVsbl?: boolean;
  ItmNm: TextPair | null;
  IsBsc?: boolean;
  Scr?: HealthJsonField;
  IsSrvcNdd?: HealthJsonField;
  InspctnDt?: HealthJsonField;
}

const noQuestions = ['ItmId', 'IsVsbl', 'ItmNm', 'IsBsc'];

export const fieldsOf = (item: HealthJsonItem) =>
  Object.entries(item).filter(([key]) => !noQuestions.includes(key)) as [string, HealthJsonField][];

/** A health profile as the list of a vehicle's profiles shows it. */
export interface HealthProfileSummary {
  Id: number;
  /** 0 to 10. */
  AverageScore: number | null;
  /** How much of the checklist was looked at. */
  DiagnosisPercent: number | null;
  CreatedDate: string;
  IsBasicProfile: boolean | null;
  IsServiceNeeded: boolean;
  ServiceProviderGarageCode: string | null;
}

export interface HealthProfileRecord {
  /** The text of a list of `HealthJsonItem`. */
  HealthJson: string;
  CreatedDate: string;
  IsBasicProfile: boolean | null;
  ServiceProviderGarageCode: string | null;
}

export interface HealthProfileSavePayload {
  ServiceProviderId: number | null;
  VehicleId: number;
  HealthJson: string;
  IsServiceNeeded: boolean;
  IsBasicProfile: boolean;
}
