import { isRefusal, type Reading } from '#/api/calls';

/** Whether a page for these rows is worth a button: there are some, or nobody could say, and there it can be tried again. */
export const mayHaveRows = ({ data, error }: Reading<{ list?: unknown[] | null }>) =>
  data ? !!data.list?.length : !!error && !isRefusal(error);
