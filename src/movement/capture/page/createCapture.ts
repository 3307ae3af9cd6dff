import { first } from 'rxjs';

import { dispatch as tellStore, getActionCreators, getState } from '#core/store';
import { createMachine } from '#platform/machine';
import {
  FetchNetworkError,
  FetchUnknownError,
  GetAccessTokenError,
} from '#platform/signed-requests';
import { describeError, isKnownToBeOffline, RetryableError } from '#platform/utilities';
import { isFullPhone } from '#ui/strings';

import { ExerciseStatus } from '../../base/enums';
import { SessionManagerException } from '../../base/errors';
import { log } from '../../base/log';
import { braskSessionManager, isRefusal } from '../../services/sessions';
import type { FilmedAssessment } from '../../services/upload';
import { createAudioControl } from '../audio';
import {
  advance,
  type CaptureEvent,
  type CaptureState,
  type Effect,
  type FailureCause,
  INITIAL_STATE,
  timersOf,
} from '../flow';
import { type CapturePage, createEffects } from './createEffects';
import { followPhone } from './followPhone';
import { watchGuideVideo } from './guideVideo';
import { StepFailure } from './StepFailure';

/** The capture in the store. If its page closes late, it must not clear the next capture. */
let current: object | undefined;

function clearStore() {
  const actions = getActionCreators();
  tellStore(actions.setExerciseGroup(null));
  tellStore(actions.setExercisesToDo([]));
  tellStore(actions.setIsPersonInFrame(false));
}

const SERVICE_FAILURES = [
  SessionManagerException,
  FetchNetworkError,
  FetchUnknownError,
  GetAccessTokenError,
  RetryableError,
];

/** Whether the failure is temporary: no answer has come, or none that is final. */
const isPassing = ({ cause }: StepFailure) =>
  !isRefusal(cause) && SERVICE_FAILURES.some((kind) => cause instanceof kind);

async function findCause(error: StepFailure): Promise<FailureCause | undefined> {
  if (isFullPhone(error)) return 'fullPhone';
  return isPassing(error) || (await isKnownToBeOffline()) ? 'unreachable' : undefined;
}

/** Runs one capture: it keeps the state and the timer, and carries out the effects. */
export function createCapture(page: CapturePage, initial = INITIAL_STATE) {
  const audioControl = createAudioControl();
  const effects = createEffects(page, audioControl, (event) => dispatch(event));

  function failGuide(cause: string) {
    const { status, session, take } = states.value;
    if (status !== ExerciseStatus.CAPTURE) return;
    void tellFailure({ session, take }, new StepFailure('failed_play_guide_video', cause));
  }
  const guide = watchGuideVideo(
    () => !states.value.isOnline,
    () => failGuide('It stands still'),
  );

  async function tellFailure(of: { session: number; take?: number }, error: StepFailure) {
    log.error(`Exercise status is ${ExerciseStatus[states.value.status]}, ${error.message}`);
    const cause = await findCause(error);
    dispatch({ type: 'failed', ...of, reason: error.reason, cause });
  }

  const { states, dispatch } = createMachine<CaptureState, CaptureEvent, Effect>({
    initial,
    advance,
    timersOf,
    onChange(before, state) {
      if (state.status !== before.status) {
        effects.changeStatus(before.status, state.status);
      }
      const isGuided = state.status === ExerciseStatus.CAPTURE && !state.hasLeft;
      if (!isGuided) guide.stop();
      else if (before.take !== state.take || before.status !== state.status) guide.start();
    },
    perform: (effect, _, before) => effects.perform(effect, before),
    onFailure(error, effect) {
      if (error instanceof StepFailure && 'session' in effect) {
        const { session: number } = effect;
        void tellFailure(
          'take' in effect ? { session: number, take: effect.take } : { session: number },
          error,
        );
      } else {
        log.warn(`The capture's step ${effect.type} has failed: ${describeError(error)}`);
      }
    },
  });

  /** Follows the capture even without its page, as films may still be on their way. */
  function follow(): void {
    const stopFollowing = followPhone(dispatch);
    states.pipe(first(({ hasLeft }) => hasLeft)).subscribe(stopFollowing);
  }

  /** Opens the capture. Call the returned function when the page is gone. */
  function open(): () => void {
    current = states;
    // An open set of correctives would take this session's place in the store.
    const left = getState().braskDomain?.movementSessionData;
    if (left) void braskSessionManager.cancelCorrectiveSession(left.sessionId);
    clearStore();
    follow();
    dispatch({ type: 'opened' });

    return () => {
      dispatch({ type: 'closed' });
      if (current === states) clearStore();
    };
  }

  return {
    states,
    dispatch,
    open,
    follow,
    audioControl,
    /** Called when the guide video reports its position. */
    noteGuideMoves: () => states.value.status === ExerciseStatus.CAPTURE && guide.start(),
    noteGuideError: () => failGuide("It can't be played"),
  };
}

export type Capture = ReturnType<typeof createCapture>;

/** Finishes an assessment that was filmed in an earlier run. Its result shows with all others. */
export function resumeCapture(filmed: FilmedAssessment): void {
  const { dispatch, follow } = createCapture(
    { showInstructions: false, leave: () => {} },
    { ...INITIAL_STATE, status: ExerciseStatus.END, sessionPhase: 'starting', isPageGone: true },
  );
  follow();
  dispatch({ type: 'resumed', filmed });
}
