import type { TwirlFrame } from '#native';
import { applyChange, findChange, NOTHING } from '#platform/machine';

import { ImageOrientationMapping, type ExtractedFrame } from '../../common';
import { type CaptureState, type Phase, twirlCountdownSeconds } from './CaptureState';
import {
  abandon,
  all,
  cancel,
  cancelAtOnce,
  close,
  conclude,
  drop,
  enter,
  fail,
  interrupt,
  leave,
  report,
  run,
  search,
  timeOut,
} from './steps';
import type { CaptureEvent, CaptureRules } from './vocabulary';

/** Rules for events that have none in the present phase. */
const EVERYWHERE: CaptureRules = {
  attended: () => ({ set: { isAttended: true } }),
  unattended: () => ({ set: { isAttended: false } }),
  closed: abandon,
  historyEmptied: cancelAtOnce,
  exposureAdjusted: (_, { adjustment }) => ({ set: { exposureAdjustment: adjustment } }),
  frameTaken: (_, { frame }) => run({ type: 'drop', frame }),
  filmTaken: (_, { film }) =>
    all({ set: { isFilming: film.type === 'preTwirl' } }, run({ type: 'saveVideo', film })),
};

const onCamera = {
  cancelPressed: cancel,
  unattended: (state) => all({ set: { isAttended: false } }, interrupt(state)),
  cameraFailed: (state, { code }) =>
    code === 'CLOSED'
      ? all({ set: { isFilming: false } }, interrupt({ ...state, isFilming: false }))
      : fail({ ...state, isFilming: false }, 'computationFailure', code),
  computationFailed: (state, { cause }) => fail(state, 'computationFailure', cause),
} satisfies CaptureRules;

const beforeTurn = {
  ...onCamera,
  tilted: ({ ignoreAngleEvents }) =>
    ignoreAngleEvents ? NOTHING : all(enter('aligning'), run({ type: 'say', event: 'detecting' })),
  poseLimitPassed: timeOut,
} satisfies CaptureRules;

const beginTurn = () =>
  all({ set: { phase: 'extracting', hasTurnBegun: true } }, report('poseHeld'));

const isOfOneSide = (frame: TwirlFrame): frame is TwirlFrame & ExtractedFrame =>
  Object.hasOwn(ImageOrientationMapping, frame.orientation);

/** Whether there are enough pictures for a result: front, back and one side. */
const givesResult = ({ sides }: CaptureState) =>
  sides.length >= 3 && sides.includes('frontImage') && sides.includes('backImage');

/** Rules for a turn that is complete. Only a deletion of the scans ends what follows. */
const turned = {
  cancelPressed: ({ isPageGone }) =>
    isPageGone
      ? NOTHING
      : all({ set: { isPageGone: true } }, run({ type: 'leave', outcome: 'canceled' })),
  closed: () => ({ set: { isPageGone: true } }),
  historyEmptied: (state, { isDeletion }) =>
    isDeletion ? cancelAtOnce(state) : all(run({ type: 'leaveToOwner' }), leave()),
  computed: (state, { result }) => conclude({ ...state, result }),
  computationFailed: (_, { cause, isPassing }) =>
    isPassing
      ? { set: { phase: 'stalled', cause } }
      : all({ set: { phase: 'refused', cause } }, run({ type: 'noteRefusal' })),
} satisfies CaptureRules;

/** Rules for a capture whose failure has been shown already. */
const onceEnded = {
  cancelPressed: leave,
  historyEmptied: leave,
  closed: close,
  cameraFailed: () => run({ type: 'tidy' }),
  filmTaken: (_, { film }) => run({ type: 'saveVideo', film }, { type: 'tidy' }),
} satisfies CaptureRules;

const TABLE: Record<Phase, CaptureRules> = {
  initializing: {
    ...onCamera,
    started: () => all(report('started'), run({ type: 'prepare' })),
    prepared: (_, { setup }) =>
      all({ set: { phase: 'aligning', setup } }, run({ type: 'compute' })),
  },
  aligning: {
    ...onCamera,
    aligned: (state) =>
      all(
        state.hasAligned ? NOTHING : report('aligned'),
        { set: { hasAligned: true } },
        search(state),
      ),
    alignmentSkipped: (state) => all({ set: { ignoreAngleEvents: true } }, search(state)),
    levellingLimitPassed: timeOut,
  },
  detecting: {
    ...beforeTurn,
    feedbackChanged(state, { feedback }) {
      if (feedback === 'phonePlacement') return all(report('badlyPlaced'), fail(state, feedback));
      if (feedback !== 'poseFound') return { set: { isOccluded: feedback === 'cameraOcclusion' } };
      return all(
        { set: { phase: 'countdown', countdownSeconds: twirlCountdownSeconds } },
        run({ type: 'say', event: 'countdown' }),
      );
    },
    occlusionLimitPassed: (state) => all(report('occluded'), fail(state, 'cameraOcclusion')),
  },
  countdown: {
    ...beforeTurn,
    feedbackChanged: (state, { feedback }) => (feedback === 'poseFound' ? NOTHING : search(state)),
    secondPassed({ setup, exposureAdjustment }, { secondsRemaining }) {
      const isReady = exposureAdjustment || !setup?.waitsForExposure;
      return secondsRemaining === 0 && isReady
        ? beginTurn()
        : { set: { countdownSeconds: secondsRemaining } };
    },
    exposureAdjusted: ({ countdownSeconds }, { adjustment }) =>
      all(
        { set: { exposureAdjustment: adjustment } },
        countdownSeconds === 0 ? beginTurn() : NOTHING,
      ),
  },
  extracting: {
    ...onCamera,
    frameTaken({ sides }, { frame }) {
      if (!isOfOneSide(frame)) return run({ type: 'drop', frame });
      // It may be the same file again, which is still needed. The tidying deletes what is left.
      if (sides.includes(frame.orientation)) return NOTHING;
      const seen = [...sides, frame.orientation];
      return all(
        { set: { sides: seen } },
        report('frameExtracted'),
        run({ type: 'say', event: frame.orientation }, { type: 'collect', frame }),
        seen.length === 4 ? run({ type: 'command', command: 'stopTwirl' }) : NOTHING,
      );
    },
    turnLimitPassed: timeOut,
    computed: (_, { result }) => ({ set: { result } }),
    turnEnded(state) {
      if (!givesResult(state)) return fail(state, 'computationFailure');
      const { result } = state;
      return all(
        run({ type: 'note' }),
        result ? conclude(state) : enter('computing'),
        report('turnComplete'),
        run({ type: 'patchFrames' }),
      );
    },
  },
  interrupted: {
    ...onceEnded,
    attended: () => all(close(), run({ type: 'beginAnew' })),
    filmLimitPassed: () => all({ set: { isFilming: false } }, run({ type: 'tidy' })),
  },
  computing: { ...turned, resultLimitPassed: () => enter('stalled') },
  storing: {
    ...turned,
    computed: () => NOTHING,
    stored: ({ isAttended, isPageGone }) =>
      all(
        enter('success'),
        run({ type: 'tidy' }),
        isAttended && !isPageGone ? run({ type: 'leave', outcome: 'completed' }) : NOTHING,
      ),
  },
  stalled: { ...turned, started: conclude, tryAgainPressed: conclude },
  refused: {
    ...turned,
    refusalNoted(state, { refusal }) {
      if (refusal === 'final') return drop(state);
      const isNews = refusal === 'first' && state.isPageGone;
      return isNews ? run({ type: 'tellFailure', cause: state.cause }) : NOTHING;
    },
    scanAgainPressed: (state) => all(drop(state), run({ type: 'beginAnew' })),
  },
  success: {
    attended: ({ isAttended }) =>
      isAttended
        ? NOTHING
        : all({ set: { isAttended: true } }, run({ type: 'leave', outcome: 'completed' })),
    closed: () => NOTHING,
    historyEmptied: () => NOTHING,
  },
  timeout: onceEnded,
  failed: onceEnded,
  canceled: {
    ...onceEnded,
    cancelPressed: () => NOTHING,
    cameraFailed: leave,
    filmLimitPassed: leave,
    filmTaken: (_, { film }) => all(run({ type: 'saveVideo', film }), leave()),
  },
  closed: { closed: () => NOTHING, historyEmptied: () => NOTHING },
};

export const advance = (before: CaptureState, event: CaptureEvent) =>
  applyChange(before, findChange([TABLE[before.phase], EVERYWHERE], before, event));
