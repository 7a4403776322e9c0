import type { ResourceSearch, ResourceShareEntry } from '#/records/sharing';

/** Something that is shared, and whom to ask for it. Phones are national numbers. */
export interface Share extends ResourceShareEntry {
  ResourceProfileId: number;
  provider: string;
}

/** A search, and what has come of it. */
export interface Match {
  SearchGroupId: number;
  customer: string;
  search: ResourceSearch;
  searchedAt: string;
  /** The shares whose providers were asked; the last one is being asked, or has accepted. */
  asked: number[];
  /** Those of whom nothing came when the customer searched for the same before, the latest at the end. */
  silent?: number[];
  /** Who answers for the last one. */
  provider?: string;
  state: 'asked' | 'accepted' | 'over';
  /** Nobody was found, and the customer still looks. */
  isMissed?: boolean;
  acceptedAt?: string;
}

/** What a provider, or a customer on his own, has written down; of a weekly hire one for each day. */
export interface Trip {
  Id: number;
  /** Missing where a trip began without a search. */
  match?: number;
  startedBy: string;
  customer: string;
  startedAt: string;
  endedAt?: string;
  isPaid?: boolean;
}

/** What the hub has to tell somebody. */
interface HubCall {
  phone: string;
  method: 'notifyResource' | 'notifyCustomer';
  news: object;
}

export interface SharingWorld {
  shares: Share[];
  matches: Match[];
  trips: Trip[];
  hubCalls: HubCall[];
}

export const sharingWorld = (): SharingWorld => ({ shares: [], matches: [], trips: [], hubCalls: [] });
