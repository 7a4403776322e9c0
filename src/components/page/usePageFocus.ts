/** Phones lead their screen readers to a new page by themselves. */
export const usePageFocus = (_isFocused: boolean) => {};
export const useStepFocus = (_step: string) => {};
