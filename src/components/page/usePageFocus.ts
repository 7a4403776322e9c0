/** Phones lead their screen readers to a new page by themselves. */
export const usePageFocus = (_isFocused: boolean) => {};
