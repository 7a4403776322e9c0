/** What buyers and suppliers say of a part: short, and without a phone number. */
export const spokenNote = { maxSeconds: 30, isScreened: true };
