/** A name for something that this phone has made, which nobody else gives. */
export const newId = () => Math.random().toString(36).slice(2);
