/** A browser has no place of its own for secrets: here they lie beside the other texts. */
export { storage as secret } from './storage';
