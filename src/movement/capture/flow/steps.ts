// Changes that several rows of the table share.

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

// Changes of the session.

/** Starts the assessment from its first exercise, in a new session. */
export const begin = (state: CaptureState): CaptureChange =>
  all(
    { set: { ...NEW_SESSION, status: ExerciseStatus.POSITIONING, sessionPhase: 'starting' } },
    run({ type: 'startSession', session: state.session }),
    watchAngle({ ...state, ...NEW_SESSION }),
  );

/** Ends the session: its remaining events are late from now on. */
const closeSession = ({ session, take }: CaptureState): CaptureChange => ({
  set: { ...NEW_SESSION, session: session + 1, take: take + 1 },
});

/** Ends the filming. Without its page, this does nothing, as the next assessment may be running. */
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

/**
 * Interrupts the capture, as nobody should be filmed without seeing it. It starts over when the
 * person is back.
 */
export const interrupt = (state: CaptureState): CaptureChange =>
  all(callOff(state), { set: { status: ExerciseStatus.APP_INACTIVE } });

// Ways out of the capture.

const leave = ({ isPageGone }: CaptureState, exit: Exit): CaptureChange => ({
  set: { hasLeft: true },
  effects: isPageGone ? [] : [{ type: 'releaseCamera' }, { type: 'leave', exit }],
});

export const cancelAndLeave = (state: CaptureState, exit: Exit): CaptureChange =>
  all(callOff(state), leave(state, exit));

export const abandon = (state: CaptureState): CaptureChange =>
  all(callOff(state), { set: { hasLeft: true }, effects: [{ type: 'releaseCamera' }] });

/** Leaves the films of a finished assessment until their owner is back. */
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
    // A person who has left expects a result, and has to be told.
    state.isPageGone ? run({ type: 'tellNoResult' }) : NOTHING,
  );

/** Ends the assessment. Without the page, the result comes without being shown. */
export const finish = (state: CaptureState): CaptureChange =>
  all(run({ type: 'awaitResult' }), leave(state, { to: 'caller', status: 'completed' }));

/** Goes on uploading without the page, once all is filmed. */
export const goOnUnseen = (): CaptureChange => ({
  set: { isPageGone: true },
  effects: [{ type: 'tellLate' }],
});

/** Leaves the page after the last exercise, while the upload goes on. */
export const leaveSending = (): CaptureChange =>
  all(
    goOnUnseen(),
    run({ type: 'showSendingToast' }),
    run({ type: 'leave', exit: { to: 'caller', status: 'canceled' } }),
  );

// Changes of the exercises.

/** Drops a take, as if the exercise had never begun. */
const abandonTake = ({ session, take, isFilming }: CaptureState): CaptureChange =>
  all(
    isFilming ? run({ type: 'abandonTake', session, take }) : NOTHING,
    // The take gets a new number, so that late events of its guide video don't count.
    { set: { take: take + 1, isFilming: false } },
  );

/** Begins the exercise in progress. If there is no session yet, it waits for that. */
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

/** Waits until the network and the service are back. What the person has done so far is kept. */
export const waitForNetwork = (state: CaptureState, reason: FatalReason): CaptureChange =>
  all(
    state.sessionPhase === 'running'
      ? all(abandonTake(state), stopWatching(), run({ type: 'silence' }))
      : callOff(state),
    { set: { status: ExerciseStatus.APP_INACTIVE, networkIssue: reason } },
  );

// The steps after the last exercise.

const end = ({ session }: CaptureState): CaptureChange => ({
  set: { sessionPhase: 'ending' },
  effects: [{ type: 'endSession', session }],
});

/** Ends the session if nothing is left to upload. */
export function endIfUploaded(state: CaptureState): CaptureChange {
  const { status, sessionPhase, exercisesUploaded, exercisesLost, exercisesTotal } = state;
  const isReady = status === ExerciseStatus.END && sessionPhase === 'running';
  return isReady && exercisesUploaded.length + exercisesLost.length >= exercisesTotal
    ? end(state)
    : NOTHING;
}

// Changes when something keeps the person away.

export const noteLeft = ({ away }: CaptureState, by: Absence): CaptureChange =>
  away.includes(by) ? NOTHING : { set: { away: [...away, by] } };

export const noteReturned = ({ away }: CaptureState, by: Absence): CaptureChange =>
  away.includes(by) ? { set: { away: away.filter((each) => each !== by) } } : NOTHING;
