import { create } from 'zustand';
import type { JobCardPartItem, JobCardServiceItem, JobCardTaskItem } from '#/records/jobCards';
import type { TimeSlot } from '#/records/orders';

/** By the rows' ids. Null takes a row off the card; of one that is on it already there is only what is new. */
type Changes<Row> = Record<string, Partial<Row> | null>;

/** What was changed on a job card and is not yet saved. */
export interface JobCardDraft {
  serviceList?: Changes<JobCardServiceItem>;
  /** The price of a changed task is shared anew, by this percentage, whoever has named it. */
  taskList?: Changes<JobCardTaskItem & { commission: number }>;
  partsPriceList?: Changes<JobCardPartItem>;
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
