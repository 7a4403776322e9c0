/** A number from 0 to 1 that is always the same for the same place. */
export const chance = (...seed: number[]) =>
  Math.abs((Math.sin(seed.reduce((sum, n) => sum * 7.31 + n, 1)) * 43758.5) % 1);
