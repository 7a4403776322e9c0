/** On phones whatever can be pressed answers to the space bar of a keyboard. */
export const spaceKey = {};
