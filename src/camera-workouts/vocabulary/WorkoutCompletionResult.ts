import type { DateTime } from 'luxon';
import type { ComponentType } from 'react';

import type { WorkoutOwner } from './workoutOwner';

/** The page that has started a workout draws its results with these, in a sheet. */
export interface WorkoutResultsProps {
  /** The completed session as the programs keep it, once they do. */
  healthSession?: { instanceMetadata?: { ACTIVITY_SESSION_ID?: string } };
  contentId: string;
  /** Closes the sheet. */
  onDismiss: () => void;
}

/** What a workout hands back to the page that has started it. */
export interface WorkoutCompletionResult {
  owner: WorkoutOwner;
  startTime: DateTime;
  endTime: DateTime;
  /** Empty when no activity session was recorded. */
  instanceMetadata: { ACTIVITY_SESSION_ID?: string };
  /** Until then the service may not know the session yet. */
  whenWritten?: Promise<unknown>;
  adhered: true;
  mediaProgressMetadataMap: ReadonlyMap<string, unknown>;
  /** Of a camera workout: what to show in the results sheet. */
  resultsModal?: ComponentType<WorkoutResultsProps>;
  /** Of a video workout: whether to show that sheet. */
  showResultsModal?: boolean;
}

/** It was left before enough was done. */
export interface WorkoutCancellation {
  adhered: false;
  mediaProgressMetadataMap: ReadonlyMap<string, unknown>;
}
