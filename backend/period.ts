import { dayText, parseDate, slashedDay } from '#/i18n/dates';

/** The days of a report, first and last included; without any it is today. */
export function period(startDate: string | null = slashedDay(), endDate: string | null = startDate) {
  const [first, last] = [startDate ?? slashedDay(), endDate ?? slashedDay()].map(dayOf);
  const isWithin = (moment: string) => {
    const day = parseDate(moment)!;
    return day >= first! && day <= last!;
  };
  return { isWithin, startDate: dayText(first!), endDate: dayText(last!) };
}

/** Written "MM/DD/YYYY", or "YYYY-MM-DD" with its midnight. */
function dayOf(text: string) {
  const [one, two, three] = text.split(/[/ -]/).map(Number) as [number, number, number];
  return text.includes('/') ? new Date(three, one - 1, two) : new Date(one, two - 1, three);
}
