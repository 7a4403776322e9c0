/** Phones know where a covered list is. */
export const renderScroller = undefined;
