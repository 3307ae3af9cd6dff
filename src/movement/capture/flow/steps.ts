// The changes that several rows of the table share.

import { createWords, NOTHING } from '#platform/machine';

import { ExerciseStatus } from '../../base/enums';
import { type Absence, type CaptureState, type FatalReason, NEW_SESSION } from './CaptureState';
import type { CaptureChange, Effect, Exit, Milestone } from './vocabulary';

export const { run, all } = createWords<CaptureState, Effect>();

export const report = (milestone: Milestone) => run({ type: 'report', milestone });

const watchAngle = ({ isLevelerSkipped }: CaptureState): CaptureChange =>
  isLevelerSkipped ? NOTHING : { set: { isAngleWatched: true }, effects: [{ type: 'watchAngle' }] };

export const stopWatching = (): CaptureChange => ({
  set: { isAngleWatched: false },
  effects: [{ type: 'stopWatching' }],
});

// The session.

/** The assessment from its first exercise, in a session of its own. */
export const begin = (state: CaptureState): CaptureChange =>
  all(
    { set: { ...NEW_SESSION, status: ExerciseStatus.POSITIONING, sessionPhase: 'starting' } },
    run({ type: 'startSession', session: state.session }),
    watchAngle({ ...state, ...NEW_SESSION }),
  );

/** What is still to come of it is late from now on. */
const closeSession = ({ session, take }: CaptureState): CaptureChange => ({
  set: { ...NEW_SESSION, session: session + 1, take: take + 1 },
});

/** Without its page it does nothing any more: the next assessment may be under way. */
const endFilming = ({ isPageGone }: CaptureState): CaptureChange =>
  isPageGone ? NOTHING : all(stopWatching(), run({ type: 'silence' }));

const callOff = (state: CaptureState): CaptureChange =>
  all(
    state.sessionPhase === 'none' || state.sessionPhase === 'ended'
      ? NOTHING
      : run({ type: 'cancelSession', session: state.session }),
    endFilming(state),
    closeSession(state),
  );

/** Nobody is filmed who doesn't see it. Once they're back, all begins anew. */
export const interrupt = (state: CaptureState): CaptureChange =>
  all(callOff(state), { set: { status: ExerciseStatus.APP_INACTIVE } });

// The ways out.

const leave = ({ isPageGone }: CaptureState, exit: Exit): CaptureChange => ({
  set: { hasLeft: true },
  effects: isPageGone ? [] : [{ type: 'releaseCamera' }, { type: 'leave', exit }],
});

export const cancelAndLeave = (state: CaptureState, exit: Exit): CaptureChange =>
  all(callOff(state), leave(state, exit));

export const abandon = (state: CaptureState): CaptureChange =>
  all(callOff(state), { set: { hasLeft: true }, effects: [{ type: 'releaseCamera' }] });

/** All is filmed, and its owner may come back. */
export const suspendAndLeave = (state: CaptureState): CaptureChange =>
  all(
    run({ type: 'suspendSession' }),
    endFilming(state),
    closeSession(state),
    leave(state, { to: 'caller', status: 'canceled' }),
  );

export const failAndLeave = (state: CaptureState, reason: FatalReason, exit: Exit): CaptureChange =>
  all(
    run({ type: 'failSession', session: state.session, reason }),
    endFilming(state),
    closeSession(state),
    leave(state, exit),
    // Whoever has left expects a result.
    state.isPageGone ? run({ type: 'tellNoResult' }) : NOTHING,
  );

/** Without the page, the result comes and nobody is led to it. */
export const finish = (state: CaptureState): CaptureChange =>
  all(run({ type: 'awaitResult' }), leave(state, { to: 'caller', status: 'completed' }));

/** All is filmed, and goes up without the page. */
export const goOnUnseen = (): CaptureChange => ({
  set: { isPageGone: true },
  effects: [{ type: 'tellLate' }],
});

/** The same, for who is still there. */
export const leaveSending = (): CaptureChange =>
  all(
    goOnUnseen(),
    run({ type: 'showSendingToast' }),
    run({ type: 'leave', exit: { to: 'caller', status: 'canceled' } }),
  );

// The exercises.

/** The exercise counts as never begun. */
const abandonTake = ({ session, take, isFilming }: CaptureState): CaptureChange =>
  all(
    isFilming ? run({ type: 'abandonTake', session, take }) : NOTHING,
    // Its guide video, too, may still tell something.
    { set: { take: take + 1, isFilming: false } },
  );

/** Begins the exercise in progress. Without a session it waits for that. */
export function exercise(state: CaptureState): CaptureChange {
  const { session, sessionPhase, take, exercisesDone: index } = state;
  return sessionPhase === 'running'
    ? {
        set: { status: ExerciseStatus.CAPTURE },
        effects: [{ type: 'prepareTake', session, take, index }],
      }
    : { set: { status: ExerciseStatus.POSE_CHECK } };
}

/** The phone has to stand level before the exercise in progress begins again. */
export function levelAgain(state: CaptureState): CaptureChange {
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

/** Until network and service are there again. What the person has done so far is kept. */
export const waitForNetwork = (state: CaptureState, reason: FatalReason): CaptureChange =>
  all(
    state.sessionPhase === 'running'
      ? all(abandonTake(state), stopWatching(), run({ type: 'silence' }))
      : callOff(state),
    { set: { status: ExerciseStatus.APP_INACTIVE, networkIssue: reason } },
  );

// After the last exercise.

const end = ({ session }: CaptureState): CaptureChange => ({
  set: { sessionPhase: 'ending' },
  effects: [{ type: 'endSession', session }],
});

/** Once nothing more is to be uploaded. */
export function endIfUploaded(state: CaptureState): CaptureChange {
  const { status, sessionPhase, exercisesUploaded, exercisesLost, exercisesTotal } = state;
  const isReady = status === ExerciseStatus.END && sessionPhase === 'running';
  return isReady && exercisesUploaded.length + exercisesLost.length >= exercisesTotal
    ? end(state)
    : NOTHING;
}

// What keeps the person away.

export const noteLeft = ({ away }: CaptureState, by: Absence): CaptureChange =>
  away.includes(by) ? NOTHING : { set: { away: [...away, by] } };

export const noteReturned = ({ away }: CaptureState, by: Absence): CaptureChange =>
  away.includes(by) ? { set: { away: away.filter((each) => each !== by) } } : NOTHING;
