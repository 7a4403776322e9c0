import { create } from 'zustand';
import type { JobCardPartItem, JobCardServiceItem, JobCardTaskItem } from '#/records/jobCards';
import type { TimeSlot } from '#/records/orders';

/**
 * What was changed on a job card and is not yet saved, by `serviceId`, `serviceUUId` and `partsPriceId`. Null takes an
 * item off the card.
 */
export interface JobCardDraft {
  serviceList?: Record<number, JobCardServiceItem | null>;
  taskList?: Record<number, JobCardTaskItem | null>;
  /** What a task was called before it was changed. */
  taskNames?: Record<number, string>;
  /** Of a part that is on the card already, only what is new. */
  partsPriceList?: Record<number, Partial<JobCardPartItem> | null>;
  terms?: Partial<JobCardTerms>;
}

/** What is agreed besides the items. */
export interface JobCardTerms {
  /** Of the service, as a date text of the wire. */
  day: string | null;
  slot: TimeSlot | null;
  /** Of warranty. */
  months: number;
}

interface JobCards {
  /** By the id of the service request. */
  drafts: Record<number, JobCardDraft | undefined>;
  /** The prompt about a waiting job card may show. */
  promptVisibility: boolean;
  /** The notification that last changed that. */
  lastPrompt: number | null;
}

const initial: JobCards = { drafts: {}, promptVisibility: true, lastPrompt: null };

/** The job cards being written. They live as long as the app runs, and are changed only by the functions of `jobCardDrafts`. */
export const useJobCards = create<JobCards>()(() => initial);

export const toggleJobCardPrompt = (notificationId: number) =>
  useJobCards.setState(({ promptVisibility }) => ({ promptVisibility: !promptVisibility, lastPrompt: notificationId }));

export const resetJobCard = () => useJobCards.setState(initial);
