// The steps of the stage "WORKOUT": its rounds and their exercises.

import {
  aiwActionCreators,
  catalogExerciseFromExerciseState,
  currentRepCount,
  getCurrentExercise,
  getCurrentRound,
  type RAiwState,
  type RCatalogExercise,
  type RExerciseState,
  type RRoundState,
} from '#camera-workouts/slice';
import type { ExerciseStage, RoundStage } from '#camera-workouts/vocabulary';

export type WorkoutEvent =
  /** The stage has begun, or was resumed. */
  | 'entered'
  /** All clips of the present step have ended. */
  | 'clipsEnded'
  /** A repetition was counted. */
  | 'counted'
  /** A check-in's video has passed the part in which the exercise is done. */
  | 'activePartEnded'
  /** The cues at the end of a round have ended. The state is updated already. */
  | 'cuesEnded'
  /** The person has pressed NEXT. */
  | 'skipped';

type AiwAction = ReturnType<(typeof aiwActionCreators)[keyof typeof aiwActionCreators]>;

/** The effects of an event, which must be carried out in order. */
export type WorkoutEffect =
  | { do: 'dispatch'; action: AiwAction }
  | { do: 'startIntro'; exercise: RCatalogExercise }
  | { do: 'startOutro' }
  | { do: 'finishPause' }
  | { do: 'finishStage' };

type Effects = readonly WorkoutEffect[];

interface Place {
  state: RAiwState;
  now: number;
  round: RRoundState;
}
interface ExercisePlace extends Place {
  exercise: RExerciseState;
}

const {
  roundOutroClipEnded,
  setExerciseStage,
  setFormErrors,
  setRepetitionCount,
  setRoundStage,
  setUserSkippedExercise,
} = aiwActionCreators;

const change = (action: AiwAction): WorkoutEffect => ({ do: 'dispatch', action });
const enterRoundStep = (stage: RoundStage) => change(setRoundStage(stage));
const enterStep = ({ adaptationId }: RExerciseState, stage: ExerciseStage) =>
  change(setExerciseStage(adaptationId, stage));

function beginExercise(exercise: RExerciseState, now: number): Effects {
  const catalogExercise = catalogExerciseFromExerciseState(exercise);
  const { exerciseId, exerciseTypeId } = catalogExercise;
  return [
    enterStep(exercise, 'INTRO'),
    change(setRepetitionCount(0, exerciseId, exerciseTypeId, now)),
    change(setFormErrors({})),
    { do: 'startIntro', exercise: catalogExercise },
  ];
}

/** Begins the next round. It may have no exercises. */
function beginRound(rounds: readonly RRoundState[], now: number): Effects {
  const [round, ...later] = rounds;
  if (!round) return [{ do: 'finishStage' }];
  const [exercise] = round.exercises;
  if (!exercise) return [enterRoundStep('DONE'), ...beginRound(later, now)];
  return [enterRoundStep('DO_ROUND'), ...beginExercise(exercise, now)];
}

function endRound({ state, round, now }: Place): Effects {
  const { rounds } = state.experienceState.interactiveState;
  return [enterRoundStep('DONE'), ...beginRound(rounds.slice(rounds.indexOf(round) + 1), now)];
}

const beginOutro = (exercise: RExerciseState): Effects => [
  enterStep(exercise, 'OUTRO'),
  { do: 'startOutro' },
];

function endExercise({ round, exercise, now }: ExercisePlace): Effects {
  const next = round.exercises[round.exercises.indexOf(exercise) + 1];
  const done = enterStep(exercise, 'DONE');
  return next ? [done, ...beginExercise(next, now)] : [enterRoundStep('ROUND_OUTRO'), done];
}

const skipExercise = (place: ExercisePlace): Effects => [
  change(setUserSkippedExercise(place.exercise.adaptationId)),
  ...endExercise(place),
  { do: 'finishPause' },
];

/** Whether the person has done all repetitions. In a check-in, only the video ends an exercise. */
const isCountReached = ({ state, exercise }: ExercisePlace) =>
  state.experienceState.workoutMode === 'Interactive' &&
  currentRepCount(state.eventsState) >=
    catalogExerciseFromExerciseState(exercise).repetitionsRequired;

type Rules<Here> = Readonly<Partial<Record<WorkoutEvent, (place: Here) => Effects>>>;

const EXERCISE_STEPS: Readonly<Record<ExerciseStage, Rules<ExercisePlace>>> = {
  INTRO: {
    clipsEnded: (place) => [
      enterStep(place.exercise, 'DO_EXERCISE'),
      ...(isCountReached(place) ? beginOutro(place.exercise) : []),
    ],
    skipped: skipExercise,
  },
  DO_EXERCISE: {
    counted: (place) => (isCountReached(place) ? beginOutro(place.exercise) : []),
    activePartEnded: ({ exercise }) => beginOutro(exercise),
    skipped: skipExercise,
  },
  OUTRO: { clipsEnded: endExercise },
  DONE: {},
};

const ROUND_STEPS: Readonly<Record<RoundStage, Rules<Place>>> = {
  INIT_ROUND: {
    entered: ({ state, round, now }) => {
      const { rounds } = state.experienceState.interactiveState;
      return beginRound(rounds.slice(rounds.indexOf(round)), now);
    },
  },
  // In this stage, the exercises have their own steps.
  DO_ROUND: {},
  ROUND_OUTRO: {
    clipsEnded(place) {
      const isCheckIn = place.state.experienceState.workoutMode === 'CheckIn';
      const areCuesEnded = isCheckIn || place.round.roundOutroDependencies.audioCuesEnded;
      return areCuesEnded ? endRound(place) : [change(roundOutroClipEnded())];
    },
    cuesEnded(place) {
      const { clipEnded, audioCuesEnded } = place.round.roundOutroDependencies;
      return clipEnded && audioCuesEnded ? endRound(place) : [];
    },
  },
  DONE: {},
};

/**
 * The effects of an event. An event that doesn't fit the current step has none, so that a workout
 * continues from the right step after an interrupt.
 */
export function takeWorkoutStep(state: RAiwState, event: WorkoutEvent, now: number): Effects {
  const { experienceState } = state;
  if (experienceState.experienceStage !== 'WORKOUT') return [];

  const round = getCurrentRound(experienceState);
  // There is no round left when the stage is resumed after its end, or the workout has no rounds.
  if (!round) return event === 'entered' ? [{ do: 'finishStage' }] : [];
  const exercise = getCurrentExercise(experienceState);
  const place = { state, now, round };
  return round.roundStage === 'DO_ROUND' && exercise
    ? (EXERCISE_STEPS[exercise.exerciseStage][event]?.({ ...place, exercise }) ?? [])
    : (ROUND_STEPS[round.roundStage][event]?.(place) ?? []);
}

/** The current place in a workout. All numbers begin at 0. */
export interface WorkoutMoment {
  stage: RAiwState['experienceState']['experienceStage'];
  round?: number;
  exercise?: number;
  step?: RoundStage | ExerciseStage;
  /** The number of repetitions, while the exercise is done. */
  repetition?: number;
}

/** The current place in the workout. By comparing it, late reports can be ignored. */
export function getWorkoutMoment({ experienceState, eventsState }: RAiwState): WorkoutMoment {
  const { experienceStage: stage, interactiveState } = experienceState;
  const round = getCurrentRound(experienceState);
  if (stage !== 'WORKOUT' || !round) return { stage };

  const roundIndex = interactiveState.rounds.indexOf(round);
  const exercise = getCurrentExercise(experienceState);
  if (round.roundStage !== 'DO_ROUND' || !exercise) {
    return { stage, round: roundIndex, step: round.roundStage };
  }
  return {
    stage,
    round: roundIndex,
    exercise: round.exercises.indexOf(exercise),
    step: exercise.exerciseStage,
    ...(exercise.exerciseStage === 'DO_EXERCISE' && { repetition: currentRepCount(eventsState) }),
  };
}
