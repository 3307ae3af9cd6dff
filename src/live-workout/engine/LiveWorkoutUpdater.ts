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

/** Holds the phone's only live workout, and copies it to the health data service. */
export interface LiveWorkoutUpdater {
  /**
   * The live workout. After its end it stays until the next start. Screens follow it with
   * `useLiveWorkoutSession`.
   */
  readonly session: LiveWorkoutSession | null;
  /** The service's record after the last update that succeeded. */
  readonly latestSessionSummary: StoredSession | null;
  readonly didLastUpdateFail: boolean;

  /** Returns without waiting. */
  setUpAndStartSession: (workout: NewLiveWorkout) => LiveWorkoutOperationResult;
  // The optional id and number are only checked if they are given.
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
  /** Resolves once the workout is safely stored. The last update continues. */
  stopSession: (
    endTime: LiveWorkoutTime,
    sessionID?: string,
    sequenceNumber?: string,
    finalSummaryCallback?: FinalSummaryCallback,
  ) => Promise<LiveWorkoutOperationResult>;

  /** Returns a function that removes the listener. */
  addListener: (listener: LiveWorkoutUpdateListener) => () => void;

  /** Adopts what has happened to the workout on the band. Never rejects. */
  rebase: () => Promise<void>;
}
