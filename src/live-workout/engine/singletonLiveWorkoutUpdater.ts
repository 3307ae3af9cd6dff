import { heldSession } from './heldSession';
import type { LiveWorkoutFailure } from './LiveWorkout';
import type { LiveWorkoutUpdater } from './LiveWorkoutUpdater';

const NOTHING_HELD: LiveWorkoutFailure = {
  type: 'Failure',
  error: { type: 'WorkoutNotExistsError' },
};

/** Not built yet: no workout ever starts. */
export const singletonLiveWorkoutUpdater: LiveWorkoutUpdater = {
  get session() {
    return heldSession.getValue();
  },
  latestSessionSummary: null,
  didLastUpdateFail: false,

  setUpAndStartSession: () => ({
    type: 'Failure',
    error: { type: 'WorkoutOperationFailedError' },
  }),
  pauseSession: () => NOTHING_HELD,
  resumeSession: () => Promise.resolve(NOTHING_HELD),
  stopSession: () => Promise.resolve(NOTHING_HELD),
  addListener: () => () => {},
  rebase: () => Promise.resolve(),
};
