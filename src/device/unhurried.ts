/** Phones draw the further rows of a list in time. */
export {};
