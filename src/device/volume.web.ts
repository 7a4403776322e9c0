/** Browsers don't tell. */
export const isLoud = async () => true;
