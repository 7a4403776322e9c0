/*
 * Defines the choices of the bid feed, turns them into a query and remembers them on the device.
 * The hook reads the kept filter once, then writes each change both to its state and to storage.
 * Separately from that, feedQuery takes a whole or partial filter and gives null for whatever
 * isn't asked for, so it also works for a screen that got its filter through the route.
 */
import { useEffect, useState } from 'react';
import { storage } from '#/device/storage';
import { useTexts, type TextPair } from '#/i18n/texts';
import type { BidFeedFilter, BidFeedQuery } from '#/records/bidding';
import { parseStored } from '#/records/json';

interface Choice {
  value: number;
  label: TextPair;
}

/**
 * These numbers are also what the device keeps, so giving one a new meaning would change the
 * choice of everybody who has it stored.
 */
const [LIVE, MINE, WON] = [1, 2, 3];
const [ALL, MY_TRADE] = [1, 2];

/** What the feed shows, by the names under which the device keeps it. */
export const feedChoices = {
  selectedStatus: [
    { value: LIVE, label: { en: 'Live Bids', bn: 'লাইভ বিড' } },
    { value: MINE, label: { en: 'My Bids', bn: 'যেগুলো বিড করেছি' } },
    { value: WON, label: { en: 'Bids I Won', bn: 'যেগুলো বিড জিতেছি' } },
  ],
  selectedFilterType: [
    { value: ALL, label: { en: 'Show all parts', bn: 'সব ধরনের পার্টস' } },
    { value: MY_TRADE, label: { en: 'Show my preference', bn: 'আমার সিলেক্ট করা পার্টস' } },
  ],
} satisfies Record<string, Choice[]>;
type KeptName = keyof typeof feedChoices;

/** "05/31/2026" as the first moment of the day. */
const startOf = (day: string) => `${day.slice(6)}-${day.slice(0, 2)}-${day.slice(3, 5)} 00:00:00`;

/** Whoever was led to a list by a message has no filter. Only suppliers say what they deal in. */
export function feedQuery(
  { selectedStatus, selectedFilterType, range }: Partial<BidFeedFilter>,
  isSupplier: boolean,
): BidFeedQuery {
  const { startDate, endDate } = range ?? {};
  // Both days or none: half a range filters nothing. The text is cut by position, so "05/31/2026"
  // becomes "2026-05-31 00:00:00", and month and day need two digits each.
  const days = startDate && endDate ? { from: startOf(startDate), to: startOf(endDate) } : undefined;
  return {
    RequisitionLive: selectedStatus === LIVE || null,
    MyBid: selectedStatus === MINE || null,
    AcceptedBid: selectedStatus === WON || null,
    ShowMyParts: (isSupplier && selectedFilterType === MY_TRADE) || null,
    FilterByRequisitionDate: !!days || null,
    RequisitionStartDate: days?.from ?? null,
    RequisitionEndDate: days?.to ?? null,
  };
}

/**
 * Accepts a stored value only if it is still among the choices. A kept value of 9 matches none, so
 * the first choice is taken, which is LIVE for the status and ALL for the type.
 */
const known = (name: KeptName, stored: string | null | undefined) =>
  (feedChoices[name].find(({ value }) => value === parseStored<Choice>(stored)?.value) ?? feedChoices[name][0]!).value;

const RANGE = 'bidFeedRange';
const ALL_DATES = { startDate: null, endDate: null };

/** The filter as it was left at the last visit; missing until the device has told. */
export function useFeedFilter() {
  const { t } = useTexts();
  const [filter, setFilter] = useState<BidFeedFilter>();
  useEffect(() => {
    // The three entries are read together and set at once, so the filter goes from missing to
    // complete without a half-filled state between.
    void storage.getAll('selectedStatus', 'selectedFilterType', RANGE).then((stored) =>
      setFilter({
        selectedStatus: known('selectedStatus', stored.selectedStatus),
        selectedFilterType: known('selectedFilterType', stored.selectedFilterType),
        range: parseStored<BidFeedFilter['range']>(stored[RANGE]) ?? ALL_DATES,
      }),
    );
  }, []);
  // Before the kept filter has arrived there is nothing to merge a change into, and the state
  // stays undefined.
  const change = (changes: Partial<BidFeedFilter>) => setFilter((before) => before && { ...before, ...changes });
  return {
    filter,
    setDays(startDate: string | null, endDate: string | null) {
      const range = { startDate, endDate };
      change({ range });
      void storage.set(RANGE, JSON.stringify(range));
    },
    choose(name: KeptName, value: number) {
      change({ [name]: value });
      // The value has to be one of the choices under this name; the `!` leaves any other without a
      // label, and reading it throws.
      const label = feedChoices[name].find((choice) => choice.value === value)!.label;
      // The label is stored in the language of the moment, but reading back uses the value alone,
      // so a later change of language does no harm.
      void storage.set(name, JSON.stringify({ value, label: t(label) }));
    },
  };
}
