import type { TimeWindow } from '#platform/relative-time';

/** Not built yet: the time window's control keeps its own text. */
export function sleepTimeWindowDateDisplayOverride(_timeWindow: TimeWindow): string | undefined {
  return undefined;
}
