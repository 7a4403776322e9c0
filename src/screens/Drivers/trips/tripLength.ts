/** How long a trip took: "D: 0 H: 2 M: 3 S: 0" is "2 Hour 3 Min". What can't be read is empty. */
export function tripLength(text: string | null | undefined) {
  const words = (text ?? '').split(' ');
  const [days = NaN, hours = NaN, minutes = NaN, seconds = NaN] = [1, 3, 5, 7].map((at) =>
    parseInt(words[at] ?? '', 10),
  );
  if (words[0] !== 'D:' || ![days, hours, minutes, seconds].every((part) => part >= 0)) return '';
  if (days) return `${days} Day ${hours} Hour ${minutes} Min`;
  return hours ? `${hours} Hour ${minutes} Min` : `${minutes} Min ${seconds} Sec`;
}
