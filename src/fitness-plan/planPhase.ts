// Both answer no until this domain is built.

/** In the order in which they follow each other. */
export type PfpPhase = 'BETA 1' | 'BETA 2' | 'BETA 3' | 'BETA 4';

/** Whether the personalised fitness plan is on for the person. */
export function isPfpEnabled(): Promise<boolean> {
  return Promise.resolve(false);
}

/** Whether the plan has reached that phase. */
export function isPfpVersionAtLeast(_phase: PfpPhase): Promise<boolean> {
  return Promise.resolve(false);
}
