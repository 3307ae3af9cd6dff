// Changes that several rows of the table share.

import { createWords, NOTHING } from '#platform/machine';

import type { SessionStatus } from '../../cloud';
import type { CaptureState, FailureReason, Phase } from './CaptureState';
import type { Effect, Milestone } from './vocabulary';

export const { run, all } = createWords<CaptureState, Effect>();

export const report = (milestone: Milestone) => run({ type: 'report', milestone });
export const enter = (phase: Phase) => ({ set: { phase } });

/** Starts the search for a person, also a second time. The camera films on. */
export function search({ setup }: CaptureState) {
  const isFullBody = setup?.detectionType === 'Full';
  return all(
    { set: { phase: 'detecting', isOccluded: false, isFilming: true } },
    report('searchStarted'),
    run(
      {
        type: 'command',
        command: isFullBody ? 'startFullBodyDetection' : 'startHeadToKneeDetection',
      },
      { type: 'say', event: 'detecting' },
    ),
  );
}

/** Ends a capture without a result: the camera goes off, and the session is told why. */
function giveUp({ hasTurnBegun }: CaptureState, status: SessionStatus) {
  return run(
    { type: 'command', command: hasTurnBegun ? 'stopTwirl' : 'stopPreTwirl' },
    { type: 'silence' },
    { type: 'giveUp', status },
  );
}

const end = (state: CaptureState, stateDetails: string) =>
  all(
    giveUp(state, { state: 'errored', stateDetails }),
    // While it films, the tidying waits for the film, which is the last file.
    state.isFilming ? NOTHING : run({ type: 'tidy' }),
  );

export const timeOut = (state: CaptureState) =>
  all(
    enter('timeout'),
    report(state.hasTurnBegun ? 'turnTimedOut' : 'poseTimedOut'),
    end(state, state.hasTurnBegun ? 'twirlTimeout' : 'aPoseTimeout'),
  );

export const fail = (state: CaptureState, failureReason: FailureReason, cause?: unknown) =>
  all({ set: { phase: 'failed', failureReason, cause } }, end(state, failureReason));

const callOff = (state: CaptureState) =>
  all(
    report(state.hasTurnBegun ? 'canceledInTurn' : 'canceledBeforeTurn'),
    giveUp(state, { state: 'cancelled', stateDetails: 'userCancelled' }),
  );

export const close = () => all(enter('closed'), run({ type: 'tidy' }));

export const leave = () => all(close(), run({ type: 'leave', outcome: 'canceled' }));

export const cancel = (state: CaptureState) =>
  all(callOff(state), state.isFilming ? enter('canceled') : leave());

/** Cancels without waiting for a film, as the phone has closed the camera. */
export const cancelAtOnce = (state: CaptureState) => all(callOff(state), leave());

/** Interrupts the capture, as nobody should be filmed without seeing it. */
export const interrupt = (state: CaptureState) =>
  all(callOff(state), enter('interrupted'), state.isFilming ? NOTHING : run({ type: 'tidy' }));

/** Works out the result, or stores it if it's there already. */
export const conclude = ({ result }: CaptureState) =>
  result
    ? all({ set: { phase: 'storing', result } }, run({ type: 'store', result }))
    : all(enter('computing'), run({ type: 'compute' }));

/** Drops a scan because the service has refused it for good, or the person wants another one. */
export const drop = (state: CaptureState) =>
  all(giveUp(state, { state: 'errored', stateDetails: 'computationFailure' }), close());

/** Ends a capture whose page has closed. */
export const abandon = (state: CaptureState) => all(callOff(state), close());
