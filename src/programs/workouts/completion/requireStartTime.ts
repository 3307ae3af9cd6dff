import type { DateTime } from 'luxon';

import { createLogger } from '#platform/utilities';
import type { WorkoutDetailPage } from '#programs/base';

interface Kind {
  logTag: string;
  /** The name as part of a sentence. */
  inWords: string;
  name: string;
}

/**
 * Gives the start time, or throws. Without it nothing can be recorded, as the service tells
 * sessions apart by their start.
 */
export function requireStartTime(
  result: { startTime?: DateTime },
  { contentIdentifier: { contentId, revisionId } }: WorkoutDetailPage,
  { logTag, inWords, name }: Kind,
): void {
  if (result.startTime) return;
  createLogger(logTag).error(
    `${inWords} start time is required to create a session (${JSON.stringify(result)})`,
  );
  throw new Error(
    `${name} completed with no workoutStartTime for contentId=${contentId} version=${revisionId}`,
  );
}
