// The changes that several rows of the table share.

import { ExerciseStatus } from '../../common/enums';
import { type Absence, type CaptureState, type FatalReason, NEW_SESSION } from './CaptureState';
import type { Change, Effect, Exit, Milestone } from './vocabulary';

export const NOTHING: Change = {};

export const run = (...effects: Effect[]): Change => ({ effects });
export const report = (milestone: Milestone) => run({ type: 'report', milestone });

/** One after the other. */
export const all = (...changes: Change[]): Change => ({
  set: changes.reduce<Change['set']>((set, change) => ({ ...set, ...change.set }), {}),
  effects: changes.flatMap((change) => change.effects ?? []),
});

const watchAngle = ({ isLevelerSkipped }: CaptureState): Change =>
  isLevelerSkipped ? NOTHING : { set: { isAngleWatched: true }, effects: [{ type: 'watchAngle' }] };

export const stopWatching = (): Change => ({
  set: { isAngleWatched: false },
  effects: [{ type: 'stopWatching' }],
});

// The session.

/** The assessment from its first exercise, in a session of its own. */
export const begin = (state: CaptureState): Change =>
  all(
    { set: { ...NEW_SESSION, status: ExerciseStatus.POSITIONING, sessionPhase: 'starting' } },
    run({ type: 'startSession', session: state.session }),
    watchAngle({ ...state, ...NEW_SESSION }),
  );

/** What is still to come of it is late from now on. */
const closeSession = ({ session, take }: CaptureState): Change => ({
  set: { ...NEW_SESSION, session: session + 1, take: take + 1 },
});

const callOff = (state: CaptureState): Change =>
  all(
    state.sessionPhase === 'none' || state.sessionPhase === 'ended'
      ? NOTHING
      : run({ type: 'cancelSession', session: state.session }),
    stopWatching(),
    run({ type: 'silence' }),
    closeSession(state),
  );

/** Nobody is filmed who doesn't see it. Once they're back, all begins anew. */
export const interrupt = (state: CaptureState): Change =>
  all(callOff(state), { set: { status: ExerciseStatus.APP_INACTIVE } });

// The ways out.

const leave = (exit: Exit): Change => ({
  set: { hasLeft: true },
  effects: [{ type: 'releaseCamera' }, { type: 'leave', exit }],
});

export const cancelAndLeave = (state: CaptureState, exit: Exit): Change =>
  all(callOff(state), leave(exit));

export const abandon = (state: CaptureState): Change =>
  all(callOff(state), { set: { hasLeft: true }, effects: [{ type: 'releaseCamera' }] });

export const failAndLeave = (state: CaptureState, reason: FatalReason, exit: Exit): Change =>
  all(
    run({ type: 'failSession', session: state.session, reason }),
    stopWatching(),
    run({ type: 'silence' }),
    closeSession(state),
    leave(exit),
  );

export const finish = (): Change =>
  all(run({ type: 'awaitResult' }), leave({ to: 'caller', status: 'completed' }));

// The exercises.

/** The exercise counts as never begun. */
const abandonTake = ({ session, take, isFilming }: CaptureState): Change =>
  all(
    isFilming ? run({ type: 'abandonTake', session, take }) : NOTHING,
    // Its guide video, too, may still tell something.
    { set: { take: take + 1, isFilming: false } },
  );

/** Begins the exercise in progress. Without a session it waits for that. */
export function exercise(state: CaptureState): Change {
  const { session, sessionPhase, take, exercisesDone: index } = state;
  return sessionPhase === 'running'
    ? {
        set: { status: ExerciseStatus.CAPTURE },
        effects: [{ type: 'prepareTake', session, take, index }],
      }
    : { set: { status: ExerciseStatus.POSE_CHECK } };
}

/** The phone has to stand level before the exercise in progress begins again. */
export function levelAgain(state: CaptureState): Change {
  const { exercisesDone, exercisesWithLevelerAutopause, hasPassedPoseCheck, sessionPhase } = state;
  return all(
    abandonTake(state),
    {
      set: {
        status: ExerciseStatus.AUTOPAUSE_POSITIONING,
        isInCaptureTwice: hasPassedPoseCheck && sessionPhase === 'running',
        exercisesWithLevelerAutopause: [
          ...new Set([...exercisesWithLevelerAutopause, exercisesDone]),
        ],
      },
    },
    run({ type: 'silence' }),
    watchAngle(state),
  );
}

/** Until the person has a network again. What they have done so far is kept. */
export const waitForNetwork = (state: CaptureState, reason: FatalReason): Change =>
  all(
    state.sessionPhase === 'running'
      ? all(abandonTake(state), stopWatching(), run({ type: 'silence' }))
      : callOff(state),
    { set: { status: ExerciseStatus.APP_INACTIVE, networkIssue: reason } },
  );

// After the last exercise.

export const end = ({ session }: CaptureState): Change => ({
  set: { sessionPhase: 'ending' },
  effects: [{ type: 'endSession', session }],
});

/** Once nothing more is to be uploaded. */
export function endIfUploaded(state: CaptureState): Change {
  const { status, sessionPhase, exercisesUploaded, exercisesLost, exercisesTotal } = state;
  const isReady = status === ExerciseStatus.END && sessionPhase === 'running';
  return isReady && exercisesUploaded.length + exercisesLost.length >= exercisesTotal
    ? end(state)
    : NOTHING;
}

// What keeps the person away.

export const noteLeft = ({ away }: CaptureState, by: Absence): Change =>
  away.includes(by) ? NOTHING : { set: { away: [...away, by] } };

export const noteReturned = ({ away }: CaptureState, by: Absence): Change =>
  away.includes(by) ? { set: { away: away.filter((each) => each !== by) } } : NOTHING;
