const exponentialEaseOut = (progress: number) => 1 - 2 ** (-10 * progress);
const exponentialEaseIn = (progress: number) => 2 ** (10 * progress - 10);

/** Volumes are heard as shares of each other: most of the way lies where it's loud. */
export function ease(from: number, to: number, progress: number): number {
  const share = to < from ? exponentialEaseOut(progress) : exponentialEaseIn(progress);
  return from + share * (to - from);
}
