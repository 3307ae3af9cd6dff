import type { StoredSession } from '#biometrics/requests';

import type {
  LiveWorkoutFailure,
  LiveWorkoutOperationResult,
  LiveWorkoutSession,
  LiveWorkoutTime,
  LiveWorkoutUpdateListener,
} from './LiveWorkout';

export type NewLiveWorkout = Omit<
  Extract<LiveWorkoutSession, { type: 'localSession' }>,
  'type' | 'endTime'
>;

export type FinalSummaryCallback = (result: LiveWorkoutOperationResult) => void;

/** Holds the phone's one live workout, and mirrors it into the health data service. */
export interface LiveWorkoutUpdater {
  /** The last one stays until the next start. Screens follow it with `useLiveWorkoutSession`. */
  readonly session: LiveWorkoutSession | null;
  /** The service's record, as the last update that succeeded has left it. */
  readonly latestSessionSummary: StoredSession | null;
  readonly didLastUpdateFail: boolean;

  /** Answers at once. */
  setUpAndStartSession: (workout: NewLiveWorkout) => LiveWorkoutOperationResult;
  // What a request leaves out isn't checked.
  pauseSession: (
    pauseStartTime: LiveWorkoutTime,
    sessionID?: string,
    sequenceNumber?: string,
  ) => LiveWorkoutFailure | undefined;
  resumeSession: (
    pauseEndTime: LiveWorkoutTime,
    sessionID?: string,
    sequenceNumber?: string,
  ) => Promise<LiveWorkoutFailure | undefined>;
  /** Answers once nothing can be lost any more. The last update goes on. */
  stopSession: (
    endTime: LiveWorkoutTime,
    sessionID?: string,
    sequenceNumber?: string,
    finalSummaryCallback?: FinalSummaryCallback,
  ) => Promise<LiveWorkoutOperationResult>;

  /** Returns what removes it. */
  addListener: (listener: LiveWorkoutUpdateListener) => () => void;

  /** Takes over what the band has made of its own workout meanwhile. It never rejects. */
  rebase: () => Promise<void>;
}
