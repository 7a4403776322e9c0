/*
 * Keeps the repair works of each area in one table and serves it in two ways: as bare areas, and
 * as the priced works of one area, either the intensive or the ordinary ones.
 */
import type { RepairService, RepairServiceArea } from '#/records/jobCards';

/**
 * A work without the third element counts as not intensive.
 */
type Area = RepairServiceArea & { works: [name: string, price: number, isIntensive?: boolean][] };

/**
 * The Id of a work is 100 * area + its index in the full list, so the overhaul stays 102 when
 * ordinary works are left out. New works belong at the end, or later Ids shift.
 */
const areas: Area[] = [
  {
    Id: 1,
    Name: 'ইঞ্জিন',
    EnglishName: 'Engine',
    works: [
      ['ইঞ্জিন টিউনিং', 1500],
      ['টাইমিং বেল্ট বদল', 2500],
      ['ইঞ্জিন ওভারহল', 28000, true],
    ],
  },
  {
    Id: 2,
    Name: 'ব্রেক',
    EnglishName: 'Brakes',
    works: [
      ['ব্রেক সার্ভিসিং', 1200],
      ['ব্রেক প্যাড বদল', 800],
      ['ব্রেক মাস্টার সিলিন্ডার রিপেয়ার', 3500, true],
    ],
  },
  {
    Id: 3,
    Name: 'সাসপেনশন',
    EnglishName: 'Suspension',
    works: [
      ['শক অ্যাবজর্বার বদল', 1600],
      ['স্টিয়ারিং র‍্যাক রিপেয়ার', 6000, true],
    ],
  },
  { Id: 4, Name: 'বডি', EnglishName: 'Body', works: [] },
];

/**
 * Copies three fields to leave the works out.
 */
export const repairAreas: RepairServiceArea[] = areas.map(({ Id, Name, EnglishName }) => ({ Id, Name, EnglishName }));

/** Larger vehicles cost more. */
export const repairServices = (area: number, wantsIntensive: boolean): RepairService[] =>
  (areas.find(({ Id }) => Id === area)?.works ?? []).flatMap(([ServiceName, CarPrice, isIntensive = false], index) =>
    isIntensive !== wantsIntensive
      ? []
      : [
          {
            Id: 100 * area + index,
            ServiceName,
            Description: `${ServiceName}, চেক সহ`,
            CarPrice,
            JeepPrice: CarPrice * 1.25,
            MicrobusPrice: CarPrice * 1.2,
            HybridPrice: CarPrice * 1.5,
          },
        ],
  );
