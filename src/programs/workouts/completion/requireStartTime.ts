import type { DateTime } from 'luxon';

import { createLogger } from '#platform/utilities';
import type { WorkoutDetailPage } from '#programs/base';

interface Kind {
  logTag: string;
  /** As it stands in a sentence. */
  inWords: string;
  name: string;
}

/** Without it, nothing can be recorded: the service tells sessions apart by their start. */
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
