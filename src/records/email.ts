/**
 * Tests a whole text against one pattern, ignoring case; spaces pass only within quotes.
 */
const ADDRESS =
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;

export const validateEmail = (text: unknown) => ADDRESS.test(String(text));
