/**
 * What a message is about, and so which page it opens. The list of notifications and the push messages number that apart:
 * 1, 4 and 10 mean one thing here and another there.
 */

/** About wanted parts and bids, in both. Of bids on a whole list its buyer is told by either of two. */
export const biddingTypes = { part: 13, bid: 14, listBid: 18, otherListBid: 19 } as const;

/** Of entries in the list. Some open the same page. */
export const notificationTypes = {
  /** Nothing but the page that the entry names. */
  named: 0,
  vehicles: 1,
  profile: 2,
  service: 3,
  order: 4,
  approval: 5,
  menu: 6,
  otherMenu: 7,
  /** A job card waits for the reader. */
  jobCard: 8,
  healthProfile: 9,
  otherOrder: 10,
  ...biddingTypes,
} as const;

/** Of push messages, which carry them as text. */
export const pushTypes = {
  /** A vehicle's history; without a vehicle, the log of the garage's gate. */
  vehicle: 1,
  /** A filmed moment of a trip. */
  clip: 4,
  healthProfile: 9,
  wallet: 10,
  ...biddingTypes,
} as const;
