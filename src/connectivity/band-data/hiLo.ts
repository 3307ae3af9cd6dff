// The band sends a time in milliseconds as two halves. No shifts here: they work on 32 bits alone.

const HALF = 2 ** 32;

/** A low half that was read as a signed number counts as its unsigned twin. */
export function combineHiLo(hi: number, lo: number): number {
  return hi * HALF + (lo < 0 ? lo + HALF : lo);
}

export function createHiLo(value: number): { hi: number; lo: number } {
  return { hi: Math.floor(value / HALF), lo: value % HALF };
}
