// Which interrupt a workout has: one at a time.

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

/** What interrupts a workout once, and not for as long as it lasts. */
export type InterruptMoment =
  | 'callConnected'
  | 'leftForeground'
  | 'tapped'
  /** The phone's back button. Where it doesn't pause, it leaves the workout. */
  | 'backPressed'
  /** `OUT_OF_FRAME_DELAY` has passed since `isOutOfFrameTimed` turned true. */
  | 'outOfFrame'
  /** There hasn't been a repetition for long. */
  | 'stoppedTraining';

interface MomentRule {
  /** It counts in the stages that this interrupts. */
  source: InterruptSource;
  sets: InterruptType;
  /** Whether it takes the place of an interrupt that has the control screen already. */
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

/** The phone's angle no longer matters once the last exercise has its outro. */
const isExerciseLeftToFilm = (experience: RExperienceState) =>
  allExercisesOf(experience).some(
    ({ exerciseStage }) => exerciseStage === 'INTRO' || exerciseStage === 'DO_EXERCISE',
  );

/** It has fallen, or was taken up, while it should film. */
export const isPhoneMoved = ({ experienceState, eventsState }: RAiwState): boolean =>
  !eventsState.leveler.isPitchValid &&
  isExerciseLeftToFilm(experienceState) &&
  isInterruptedBy(experienceState, 'pitch');

const isBannerShown = ({ callState, audioInterrupt }: RAiwState['eventsState']) =>
  callState === 'CallIncoming' || audioInterrupt === 'AudioInterruptInProgress';

/** By what lasts. A control screen stays until the person continues or leaves. */
function getLastingInterrupt(state: RAiwState): InterruptType {
  const { experienceState, eventsState } = state;
  // The leveler and the instructions take the control screen's place.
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
 * The interrupt that the workout must have now. Ask at each change of what the phone reports, of the
 * stage and of the interrupt itself, and at each moment.
 */
export function getInterrupt(state: RAiwState, moment?: InterruptMoment): InterruptType {
  const rule = moment && MOMENTS[moment];
  return rule && doesMomentInterrupt(state, rule) ? rule.sets : getLastingInterrupt(state);
}

/** Whether the phone's back button leaves the workout. */
export const doesBackLeave = (state: RAiwState): boolean =>
  !doesMomentInterrupt(state, MOMENTS.backPressed);

/** The timer runs while this is true, and begins anew whenever it turns true. */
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
  /** The phone must be put right before the next exercise is filmed. */
  | { do: 'enterLeveler' };

/**
 * What CONTINUE does, one after the other. Whoever continues while the phone rings has decided so:
 * what rings or sounds no longer interrupts.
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
  // Before the interrupt is cleared: the angle would set it again.
  if (!eventsState.leveler.isPitchValid && isLevelNeeded) {
    effects.push({ do: 'enterLeveler' });
  }
  return [...effects, { do: 'dispatch', action: clearInterrupt() }];
}
