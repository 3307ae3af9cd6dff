/** Each day once, the latest first. */
export const combineAdherenceDates = (
  ...lists: readonly (readonly string[] | undefined)[]
): string[] => [...new Set(lists.flatMap((days) => days ?? []))].sort().reverse();
