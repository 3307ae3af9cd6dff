// Decides how a workout is interrupted. There is only one interrupt at a time.

import {
  aiwActionCreators,
  allExercisesOf,
  getCurrentExercise,
  isExperienceInterrupted,
  type RAiwState,
  type RExperienceState,
} from '#camera-workouts/slice';
import type { InterruptType } from '#camera-workouts/vocabulary';
import { ONE_SECOND_MS } from '#platform/utilities';

import { hasControlScreen, STAGE_RULES, type InterruptSource } from './stages';

/** Events that can interrupt a workout. They have no duration, unlike other reasons. */
export type InterruptMoment =
  | 'callConnected'
  | 'leftForeground'
  | 'tapped'
  /**
   * The person has pressed the phone's back button. If this can't pause the workout, it ends it.
   */
  | 'backPressed'
  /** `isOutOfFrameTimed` has been true for `OUT_OF_FRAME_DELAY`. */
  | 'outOfFrame'
  /** There has been no repetition for a long time. */
  | 'stoppedTraining';

interface MomentRule {
  /** The event only counts in stages that this source can interrupt. */
  source: InterruptSource;
  sets: InterruptType;
  /** Whether it also replaces an interrupt that already shows the control screen. */
  replacesAll?: true;
}

const MOMENTS: Readonly<Record<InterruptMoment, MomentRule>> = {
  callConnected: { source: 'connectedCall', sets: 'PAUSE', replacesAll: true },
  leftForeground: { source: 'background', sets: 'PAUSE', replacesAll: true },
  tapped: { source: 'tap', sets: 'PAUSE_ON_TAP' },
  backPressed: { source: 'tap', sets: 'PAUSE' },
  outOfFrame: { source: 'outOfFrame', sets: 'PERSON_OUT_OF_FRAME' },
  stoppedTraining: { source: 'outOfFrame', sets: 'PAUSE' },
};

export const OUT_OF_FRAME_DELAY = 15 * ONE_SECOND_MS;

const isInterruptedBy = ({ experienceStage }: RExperienceState, source: InterruptSource) =>
  STAGE_RULES[experienceStage].interruptedBy.includes(source);

const canPause = ({ experienceStage }: RExperienceState) =>
  STAGE_RULES[experienceStage].interruptedBy.length > 0;

/** Whether an exercise still has to be recorded. If not, the phone's angle no longer matters. */
const isExerciseLeftToFilm = (experience: RExperienceState) =>
  allExercisesOf(experience).some(
    ({ exerciseStage }) => exerciseStage === 'INTRO' || exerciseStage === 'DO_EXERCISE',
  );

/** Whether the phone has fallen or was picked up while it should record. */
export const isPhoneMoved = ({ experienceState, eventsState }: RAiwState): boolean =>
  !eventsState.leveler.isPitchValid &&
  isExerciseLeftToFilm(experienceState) &&
  isInterruptedBy(experienceState, 'pitch');

const isBannerShown = ({ callState, audioInterrupt }: RAiwState['eventsState']) =>
  callState === 'CallIncoming' || audioInterrupt === 'AudioInterruptInProgress';

/**
 * The interrupt for conditions that last. A control screen stays until the person continues or
 * leaves.
 */
function getLastingInterrupt(state: RAiwState): InterruptType {
  const { experienceState, eventsState } = state;
  // The leveler and the instructions show instead of the control screen.
  if (canPause(experienceState) && hasControlScreen(experienceState)) {
    return experienceState.interruptState.interruptType;
  }

  if (isPhoneMoved(state)) return 'PAUSE';
  if (isBannerShown(eventsState) && isInterruptedBy(experienceState, 'banner')) {
    return 'BANNER_INTERRUPT';
  }
  return eventsState.network.isInternetReachable ? 'NOT_INTERRUPTED' : 'INSUFFICIENT_NETWORK';
}

const doesMomentInterrupt = ({ experienceState }: RAiwState, { source, replacesAll }: MomentRule) =>
  isInterruptedBy(experienceState, source) && (replacesAll || !hasControlScreen(experienceState));

/**
 * The interrupt that the workout should have now. Call this after each event, and whenever the
 * phone's reports, the stage or the interrupt change.
 */
export function getInterrupt(state: RAiwState, moment?: InterruptMoment): InterruptType {
  const rule = moment && MOMENTS[moment];
  return rule && doesMomentInterrupt(state, rule) ? rule.sets : getLastingInterrupt(state);
}

/** Whether the phone's back button leaves the workout. */
export const doesBackLeave = (state: RAiwState): boolean =>
  !doesMomentInterrupt(state, MOMENTS.backPressed);

/**
 * Whether to run the timer for a person who is out of the frame. It restarts each time that this
 * becomes true.
 */
export const isOutOfFrameTimed = ({ experienceState, eventsState }: RAiwState): boolean =>
  isInterruptedBy(experienceState, 'outOfFrame') &&
  !isExperienceInterrupted(experienceState.interruptState.interruptType) &&
  eventsState.ame.isPersonInFrame !== true &&
  eventsState.leveler.isPitchValid &&
  getCurrentExercise(experienceState) !== undefined &&
  experienceState.algoOrchState.exerciseOrchestrator === 'ACTIVE';

const { clearInterrupt, setAudioInterruptState, setCallState } = aiwActionCreators;

export type ResumeEffect =
  | {
      do: 'dispatch';
      action: ReturnType<
        typeof clearInterrupt | typeof setAudioInterruptState | typeof setCallState
      >;
    }
  /** The phone has to be positioned again before the next exercise is recorded. */
  | { do: 'enterLeveler' };

/**
 * The effects of the CONTINUE button, in order. If the person continues while the phone is ringing,
 * calls and other sounds no longer interrupt.
 */
export function resumeWorkout({ experienceState, eventsState }: RAiwState): ResumeEffect[] {
  const effects: ResumeEffect[] = [];
  if (eventsState.audioInterrupt === 'AudioInterruptInProgress') {
    effects.push({ do: 'dispatch', action: setAudioInterruptState('NoAudioInterrupt') });
  }
  if (eventsState.callState === 'CallIncoming') {
    effects.push({ do: 'dispatch', action: setCallState('NoCall') });
  }
  const isLevelNeeded = canPause(experienceState) && isExerciseLeftToFilm(experienceState);
  // This comes before the interrupt is cleared, as the phone's angle would otherwise set it again.
  if (!eventsState.leveler.isPitchValid && isLevelNeeded) {
    effects.push({ do: 'enterLeveler' });
  }
  return [...effects, { do: 'dispatch', action: clearInterrupt() }];
}
