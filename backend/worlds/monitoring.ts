import type { EvidenceRecord } from '#/records/monitoring';
import { sampleEvidence, sampleTrips } from '../sample/trips';

/** A recorded trip. Its road and figures are always made up in the same way from its id. */
export interface RecordedTrip {
  id: number;
  driver: number;
  start: string;
  /** How long it took; null as long as it is under way. */
  seconds: number | null;
}

export interface MonitoringWorld {
  /** The newest first. */
  recordedTrips: RecordedTrip[];
  /** The folders of the clips lie in the public store. */
  evidence: EvidenceRecord[];
}

export const monitoringWorld = (): MonitoringWorld => ({ recordedTrips: sampleTrips(), evidence: sampleEvidence() });
