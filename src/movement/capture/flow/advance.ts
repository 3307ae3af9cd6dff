import { applyChange, findChange, NOTHING } from '#platform/machine';

import { ExerciseStatus } from '../../base/enums';
import { type Absence, type CaptureState, isLastExercise } from './CaptureState';
import {
  abandon,
  all,
  begin,
  cancelAndLeave,
  endIfUploaded,
  exercise,
  failAndLeave,
  finish,
  goOnUnseen,
  interrupt,
  leaveSending,
  levelAgain,
  noteLeft,
  noteReturned,
  report,
  run,
  stopWatching,
  suspendAndLeave,
  waitForNetwork,
} from './steps';
import type { CaptureChange, CaptureEvent, CaptureRules } from './vocabulary';

/** The person can't be filmed any longer. */
const goAway = (state: CaptureState, by: Absence) => all(interrupt(state), noteLeft(state, by));

const cancel = (state: CaptureState) =>
  all(report('canceled'), cancelAndLeave(state, { to: 'caller', status: 'canceled' }));

/** The person has answered a call while they are away already, or after the last exercise. */
const talk = (state: CaptureState) => all(report('callConnected'), noteLeft(state, 'call'));

/** A call is over, or something else that lay over the application. */
const endNotice = ({ isRinging }: CaptureState) =>
  all(report(isRinging ? 'callEnded' : 'notificationEnded'), { set: { isRinging: false } });

/** Rules for events that have none in the present step. */
const EVERYWHERE: CaptureRules = {
  left: (state, { by }) => all(report('left'), goAway(state, by)),
  returned: (state, { by }) => noteReturned(state, by),
  cancelPressed: cancel,
  backToSetupPressed: (state) =>
    all(report('backToSetup'), cancelAndLeave(state, { to: 'setup', serverErrorModal: false })),
  closed: abandon,
  personChanged: cancel,

  callIncoming: () => all(report('callIncoming'), { set: { isRinging: true } }),
  callConnected: (state) => all(report('callConnected'), goAway(state, 'call')),
  notificationEnded: (state) => all(endNotice(state), levelAgain(state)),

  tilted: ({ isTilted }) => (isTilted ? NOTHING : { set: { isTilted: true } }),
  levelled: ({ isTilted }) => (isTilted ? { set: { isTilted: false } } : NOTHING),

  sessionStarted(state, { exercisesTotal }) {
    const started = { sessionPhase: 'running', exercisesTotal } as const;
    return exercisesTotal > 0
      ? { set: started }
      : failAndLeave(state, 'missing_next_exercise', { to: 'caller', status: 'error' });
  },
  uploadsMoved: ({ uploadSteps }) => ({ set: { uploadSteps: uploadSteps + 1 } }),
  exerciseUploaded(state, { session, index }) {
    if (state.exercisesUploaded.includes(index)) return NOTHING;
    const exercisesUploaded = [...state.exercisesUploaded, index];
    return all(
      { set: { exercisesUploaded } },
      run({ type: 'checkSession', session }),
      endIfUploaded({ ...state, exercisesUploaded }),
    );
  },
  exerciseLost(state, { index }) {
    if (state.exercisesLost.includes(index)) return NOTHING;
    const exercisesLost = [...state.exercisesLost, index];
    return all({ set: { exercisesLost } }, endIfUploaded({ ...state, exercisesLost }));
  },
  assessmentRejected: (state) =>
    all(report('rejected'), failAndLeave(state, 'error', { to: 'setup', serverErrorModal: true })),
  failed: (state, { reason, cause }) =>
    cause === 'unreachable'
      ? waitForNetwork(state, reason)
      : all(
          cause === 'fullPhone' ? run({ type: 'showFullPhoneToast' }) : NOTHING,
          failAndLeave(state, reason, { to: 'caller', status: 'error' }),
        ),

  networkChanged: (state, { isOnline }) =>
    isOnline === state.isOnline
      ? NOTHING
      : all({ set: { isOnline } }, isOnline ? endIfUploaded(state) : NOTHING),
};

const idled = (state: CaptureState) =>
  all(report('idled'), cancelAndLeave(state, { to: 'timeout' }));

const checkPose = ({ session }: CaptureState): CaptureChange => ({
  set: {
    status: ExerciseStatus.POSE_CHECK,
    hasPassedPoseCheck: false,
    hasShownHelp: false,
  },
  effects: [{ type: 'watchPerson', session }],
});

const levelling = (goOn: (state: CaptureState) => CaptureChange): CaptureRules => ({
  aligned: (state) =>
    state.isTilted && state.isAngleWatched
      ? { set: { levelling: state.levelling + 1 } }
      : goOn(state),
  alignmentSkipped: () =>
    all(report('alignmentSkipped'), {
      set: { isLevelerSkipped: true, isAngleWatched: false },
      effects: [{ type: 'skipLeveler' }],
    }),
  helpShown: () => report('helped'),
  idled,
});

const topple = (state: CaptureState): CaptureChange =>
  all({ set: { isTilted: true } }, state.isAngleWatched ? levelAgain(state) : NOTHING);

const TABLE: Partial<Record<ExerciseStatus, CaptureRules>> = {
  [ExerciseStatus.UNINITIALIZED]: {
    opened: (state) => all(report('opened'), begin(state)),
  },

  [ExerciseStatus.POSITIONING]: levelling(checkPose),

  [ExerciseStatus.AUTOPAUSE_POSITIONING]: {
    ...levelling((state) => (state.hasPassedPoseCheck ? exercise(state) : checkPose(state))),
    notificationEnded: endNotice,
  },

  [ExerciseStatus.POSE_CHECK]: {
    tilted: ({ isAngleWatched }) => ({
      set: isAngleWatched
        ? { isTilted: true, status: ExerciseStatus.POSITIONING }
        : { isTilted: true },
    }),
    helpShown: ({ session, hasShownHelp }) =>
      hasShownHelp
        ? NOTHING
        : all(
            report('helped'),
            { set: { hasShownHelp: true } },
            run({ type: 'uploadPose', session, outcome: 'TIMEOUT' }),
          ),
    idled,
    poseVerified: (state) =>
      state.hasPassedPoseCheck
        ? NOTHING
        : all(
            { set: { hasPassedPoseCheck: true } },
            state.hasShownHelp
              ? NOTHING
              : run({ type: 'uploadPose', session: state.session, outcome: 'SUCCESS' }),
            run({ type: 'ignorePerson' }),
            exercise(state),
          ),
    sessionStarted(state, event) {
      const started = EVERYWHERE.sessionStarted?.(state, event) ?? NOTHING;
      return state.hasPassedPoseCheck && started.set?.sessionPhase === 'running'
        ? all(started, exercise({ ...state, ...started.set }))
        : started;
    },
  },

  [ExerciseStatus.CAPTURE]: {
    tilted: topple,
    introductionEnded: (_, { introductionsSeen }) => ({ set: { introductionsSeen } }),
    captureStartPassed: ({ isFilming, exercisesDone }, { session, take }) =>
      isFilming
        ? NOTHING
        : {
            set: { isFilming: true },
            effects: [{ type: 'startTake', session, take, index: exercisesDone }],
          },
    captureEndPassed: (state) =>
      isLastExercise(state) && state.isAngleWatched ? stopWatching() : NOTHING,
    guideEnded: (state, { session, take }) =>
      state.isFilming
        ? {
            set: { status: ExerciseStatus.SUCCESS },
            effects: [{ type: 'stopTake', session, take }],
          }
        : failAndLeave(state, 'missing_exercise_info', { to: 'caller', status: 'error' }),
  },

  [ExerciseStatus.SUCCESS]: {
    tilted: topple,
    recordingStopped(state, { session, take }) {
      const committed = {
        take: take + 1,
        exercisesDone: state.exercisesDone + 1,
        isFilming: false,
        isInCaptureTwice: false,
        introductionsSeen: 0,
      };
      return all(
        { set: committed, effects: [{ type: 'commitTake', session, take }] },
        isLastExercise(state)
          ? all(
              stopWatching(),
              { set: { status: ExerciseStatus.END } },
              run({ type: 'releaseCamera' }),
              run({ type: 'keepSession', exercises: state.exercisesTotal }),
            )
          : exercise({ ...state, ...committed }),
      );
    },
  },

  // The state after the last exercise. Only a deletion by the person, or the service, ends this
  // without a result.
  [ExerciseStatus.END]: {
    personChanged: suspendAndLeave,
    left: (state, { by }) => all(run({ type: 'silence' }), noteLeft(state, by)),
    callConnected: talk,
    notificationEnded: (state) => all(endNotice(state), noteReturned(state, 'call')),
    cancelPressed(state) {
      if (state.sessionPhase === 'ended') return finish(state);
      return state.isPageGone ? NOTHING : leaveSending();
    },
    deletePressed: (state) => (state.sessionPhase === 'running' ? cancel(state) : NOTHING),
    closed(state) {
      if (state.isPageGone) return NOTHING;
      return state.sessionPhase === 'ended' ? finish({ ...state, isPageGone: true }) : goOnUnseen();
    },
    resumed: (_, { filmed }) => all(goOnUnseen(), run({ type: 'resumeSession', filmed })),
    sessionStarted: (state, { exercisesTotal }) => {
      const started = { sessionPhase: 'running', exercisesTotal } as const;
      return all({ set: started }, endIfUploaded({ ...state, ...started }));
    },
    uploadsStalled: (state) => (state.sessionPhase === 'running' ? leaveSending() : NOTHING),
    sessionEnded: (state) =>
      state.isPageGone ? finish(state) : { set: { sessionPhase: 'ended' } },
    assessmentRejected: (state, event) =>
      state.sessionPhase === 'ended'
        ? NOTHING
        : (EVERYWHERE.assessmentRejected?.(state, event) ?? NOTHING),
    farewellShown: (state) => (state.sessionPhase === 'ended' ? finish(state) : NOTHING),
    // If the service wasn't reached, it's told again once the network is back.
    failed: (state, event) =>
      event.cause === 'unreachable'
        ? { set: { sessionPhase: 'running' } }
        : (EVERYWHERE.failed?.(state, event) ?? NOTHING),
  },

  [ExerciseStatus.APP_INACTIVE]: {
    // An answered call brings another application to the front.
    left: (state, { by }) =>
      all(state.away.join() === 'call' ? report('left') : NOTHING, noteLeft(state, by)),
    returned: (state, { by }) => comeBack(all(noteReturned(state, by)), state),
    callConnected: talk,
    notificationEnded: (state) =>
      comeBack(all(endNotice(state), noteReturned(state, 'call')), state),
    failed: () => NOTHING,
    tryAgainPressed(state, { isOnline }) {
      // The network may be back before the person is.
      if (!state.networkIssue || state.away.length > 0) return NOTHING;
      return isOnline ? tryAgain(state) : run({ type: 'showNetworkToast' });
    },
    giveUpPressed: cancel,
  },
};

/** Repeats only the step that has failed, as filmed exercises count. */
const tryAgain = (state: CaptureState) =>
  all(report('triedAgain'), state.sessionPhase === 'running' ? levelAgain(state) : begin(state), {
    set: { networkIssue: undefined },
  });

/** Starts over when nothing else keeps the person away, unless they were looking for a network. */
function comeBack(change: CaptureChange, state: CaptureState): CaptureChange {
  const isBack = state.away.length > 0 && change.set?.away?.length === 0;
  if (!isBack) return change;
  if (state.networkIssue) return state.isOnline ? all(change, tryAgain(state)) : change;
  return all(change, report('returned'), begin(state), run({ type: 'askToLevel' }));
}

/** Events that interrupt nobody once the page is gone, as only the upload goes on then. */
const INTERRUPTIONS: readonly CaptureEvent['type'][] = [
  'callIncoming',
  'callConnected',
  'notificationEnded',
];

/** Whether the event belongs to a finished session or take, or comes after the end. */
const isLate = (state: CaptureState, event: CaptureEvent): boolean =>
  state.hasLeft ||
  (state.isPageGone && INTERRUPTIONS.includes(event.type)) ||
  ('session' in event && event.session !== state.session) ||
  ('take' in event && event.take !== undefined && event.take !== state.take);

export function advance(before: CaptureState, event: CaptureEvent) {
  if (isLate(before, event)) return applyChange(before, NOTHING);
  const rules = [TABLE[before.status] ?? {}, EVERYWHERE];
  return applyChange(before, findChange(rules, before, event));
}
