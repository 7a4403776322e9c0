import { evidenceType } from '#/records/monitoring';
import { chance } from '../chance';
import type { MonitoringWorld, RecordedTrip } from '../worlds/monitoring';
import { HOUR } from './days';

const DRIVER = 21;
const COUNT = 500;
const NEWEST = 9000;

/** The driver of the sample is on his way right now, and has been twice a day for months. */
export const sampleTrips = (): RecordedTrip[] =>
  Array.from({ length: COUNT }, (_, past) => {
    const id = NEWEST - past;
    const start = new Date(Date.now() - past * 12 * HOUR - 0.3 * HOUR).toISOString();
    return { id, driver: DRIVER, start, seconds: past ? Math.round(300 + 6000 * chance(id)) : null };
  });

/** Of the trip before. */
export function sampleEvidence(): MonitoringWorld['evidence'] {
  const { accidnet, threat, general } = evidenceType;
  return [4, general, threat, accidnet].map((EvidenceType, index) => ({
    Id: 700 - index,
    TripId: NEWEST - 1,
    EvidenceType,
    EvidenceTime: new Date(Date.now() - 12 * HOUR + (4 - index) * 60_000).toISOString(),
    VideoCount: EvidenceType === 4 ? 3 : 1,
    FolderUrl: 'videos/ride',
  }));
}
