import { latinDigits } from './numbers';

/**
 * A text as searches compare it, however it was typed: in capitals or not, in Bengali or Latin digits, and with a Bengali
 * letter such as ড় as one character or as two.
 */
export const comparable = (text: string) => latinDigits(text).normalize().toLowerCase();
