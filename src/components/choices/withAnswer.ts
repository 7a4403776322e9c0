import type { OptionItem } from './OptionList';

/** The choices, and with them an answer that dates from when others were offered. */
export const withAnswer = (data: OptionItem<string>[], answer: string | null | undefined) =>
  !answer || data.some(({ value }) => value === answer) ? data : [...data, { value: answer, label: answer }];
