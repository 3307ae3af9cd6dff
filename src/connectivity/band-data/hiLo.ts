// The band sends a time in milliseconds as two halves. This avoids shifts, as they only work on 32
// bits.

const HALF = 2 ** 32;

/** Joins the halves of a number. The low half may have been read as a signed number. */
export function combineHiLo(hi: number, lo: number): number {
  return hi * HALF + (lo < 0 ? lo + HALF : lo);
}

export function createHiLo(value: number): { hi: number; lo: number } {
  return { hi: Math.floor(value / HALF), lo: value % HALF };
}
