/** How many times a week people should do their correctives. */
export const TIMES_PER_WEEK = 3;

/** Joins lists of days. Each day is there once, the latest first. */
export const combineAdherenceDates = (
  ...lists: readonly (readonly string[] | undefined)[]
): string[] => [...new Set(lists.flatMap((days) => days ?? []))].sort().reverse();
