import type { DateTime } from 'luxon';
import type { ComponentType } from 'react';

import type { WorkoutOwner } from './workoutOwner';

/** The props of a workout's results. The page that started the workout shows them in a sheet. */
export interface WorkoutResultsProps {
  /** The stored session from the programs. Undefined until they have it. */
  healthSession?: { instanceMetadata?: { ACTIVITY_SESSION_ID?: string } };
  contentId: string;
  /** Closes the sheet. */
  onDismiss: () => void;
}

/** The result that a workout returns to the page that started it. */
export interface WorkoutCompletionResult {
  owner: WorkoutOwner;
  startTime: DateTime;
  endTime: DateTime;
  /** The activity session's id. Empty if no session was recorded. */
  instanceMetadata: { ACTIVITY_SESSION_ID?: string };
  /** Resolves when the session was written. Before that, the service may not know it. */
  whenWritten?: Promise<unknown>;
  adhered: true;
  mediaProgressMetadataMap: ReadonlyMap<string, unknown>;
  /** The content of the results sheet. Only camera workouts have this. */
  resultsModal?: ComponentType<WorkoutResultsProps>;
  /** Whether to show the results sheet. Only video workouts have this. */
  showResultsModal?: boolean;
}

/** The result of a workout that was left before enough was done. */
export interface WorkoutCancellation {
  adhered: false;
  mediaProgressMetadataMap: ReadonlyMap<string, unknown>;
}
