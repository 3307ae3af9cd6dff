const exponentialEaseOut = (progress: number) => 1 - 2 ** (-10 * progress);
const exponentialEaseIn = (progress: number) => 2 ** (10 * progress - 10);

/**
 * Calculates a volume while it fades. People hear differences as ratios, so the volume changes more
 * slowly where it's low.
 */
export function ease(from: number, to: number, progress: number): number {
  const share = to < from ? exponentialEaseOut(progress) : exponentialEaseIn(progress);
  return from + share * (to - from);
}
