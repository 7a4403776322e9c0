/*
 * Turns two text tables, one for cars and one for bikes, into records of problems that a customer
 * can choose from, with their texts in Bengali and English.
 */
import type { ProblemOptionRecord } from '#/records/care';
import { rowsOf } from './table';

/**
 * The columns are taken by position: Id, Bengali, English. A missing text becomes an empty string.
 * Ids count within their own list: 4 is the AC of a car but the chain of a bike. The bike list
 * jumps from 6 to 11 to keep that number for the customer's own words.
 */
const problemsOf = (rows: string): ProblemOptionRecord[] =>
  rowsOf(rows).map(([id, Text = '', EnText = '']) => ({ Id: Number(id), Text, EnText }));

/** What the customer may find wrong; number 11 lets him say it in his own words. */
export const problems = {
  car: problemsOf(`
1  | স্টার্ট নেয় না | It does not start
2  | ইঞ্জিন বেশি গরম হয় | The engine overheats
3  | ব্রেক ঠিকমতো ধরে না | The brakes are weak
4  | এসি ঠান্ডা হয় না | The AC does not cool
5  | চলার সময় শব্দ করে | It makes a noise while driving
6  | স্টিয়ারিং একদিকে টানে | The steering pulls to one side
7  | তেল বা পানি লিক করে | Oil or water leaks
8  | ড্যাশবোর্ডে ওয়ার্নিং লাইট জ্বলে | A warning light is on
9  | গিয়ার বদলাতে সমস্যা | Gears are hard to change
10 | ফুয়েল বেশি খরচ হয় | It uses too much fuel
11 | অন্য সমস্যা | Another problem
`),
  bike: problemsOf(`
1  | স্টার্ট নেয় না | It does not start
2  | ইঞ্জিন বেশি গরম হয় | The engine overheats
3  | ব্রেক ঠিকমতো ধরে না | The brakes are weak
4  | চেইন শব্দ করে | The chain makes a noise
5  | ক্লাচ স্লিপ করে | The clutch slips
6  | লাইট বা হর্ন কাজ করে না | Lights or horn do not work
11 | অন্য সমস্যা | Another problem
`),
};
