/** How many times a week they should exercise. */
export const TIMES_PER_WEEK = 3;

/** Each day once, the latest first. */
export const combineAdherenceDates = (
  ...lists: readonly (readonly string[] | undefined)[]
): string[] => [...new Set(lists.flatMap((days) => days ?? []))].sort().reverse();
