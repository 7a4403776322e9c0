/** Whose work is meant. Only shown: the choice changes nothing. */
export const technicians = [
  { value: 1, label: { en: 'All', bn: 'সবাই' } },
  { value: 2, label: { en: 'Me', bn: 'আমি' } },
  { value: 3, label: { en: 'Other Names', bn: 'অন্যান্য' } },
];
