/*
 * Builds sample workouts and plays them by the rules, with the real reducer but without a camera
 * or a video player. `run` holds one state. Its methods ask `takeWorkoutStep` or `followFilm` for
 * effects, apply those that change the state or finish a stage, and return a description of each
 * as a diary. Other effects are only noted, so a test sees what would have been done.
 */
import {
  aiwActionCreators,
  aiwReducer,
  checkInExperienceOf,
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
  type CheckInCatalogWorkout,
  type RExperienceState,
} from '#camera-workouts/slice';
import type { ExerciseTypeId, ExperienceStage } from '#camera-workouts/vocabulary';
import type { DomainAction } from '#core/manifest';

import { followFilm } from './checkIn';
import { getNextStage } from './stages';
import { takeWorkoutStep, type WorkoutEffect, type WorkoutEvent } from './steps';

export const actions = aiwActionCreators;

/** Creates a workout with these exercises in each round, with two repetitions each. */
export const createInteractive = (...rounds: ExerciseTypeId[][]): RExperienceState =>
  createExperienceState({
    interactiveState: {
      videosInPlaylist: [],
      videosAlreadyPlayed: [],
      rounds: rounds.map((types, round) =>
        createRoundState({
          roundProperties: { roundId: `r${round}` },
          exercises: types.map((exerciseTypeId, index) => {
            // Depends on the type alone, so the same type in two rounds shares this id. The
            // `adaptationId` tells them apart: `r1-0` is the first exercise of the second round.
            const exerciseId = `${exerciseTypeId}-id`;
            const fields = { exerciseId, exerciseTypeId, repetitionsRequired: 2 };
            // All three levels share this exercise, so two repetitions are required whichever
            // level applies.
            const exercise = createCatalogExercise(fields);
            return createExerciseState({
              adaptationId: `r${round}-${index}`,
              adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise },
            });
          }),
        }),
      ),
    },
  });

/**
 * Both values are milliseconds of the film: `part(20_000, 2000)` ends at 22,000, where the first
 * exercise's intro starts. Parts may overlap, as the rest at 14,000 lies within the warm-up.
 */
const part = (startAt: number, duration: number) => ({ startAt, duration });

/**
 * A check-in with 10 s of intro, 10 s of warm-up, a round of two exercises, a round of one, and two
 * closing parts.
 */
export const CHECK_IN: CheckInCatalogWorkout = {
  workoutMetadata: {
    workoutMode: 'CheckIn',
    workoutVideoMediaId: 'film',
    workoutGoal: 'MoveBetter',
    workoutLevel: 'Beginning',
    workoutWeek: 1,
    rounds: [
      {
        roundId: 'r0',
        intro: part(20_000, 2000),
        exercises: [
          {
            exerciseId: 'a',
            exerciseTypeId: 'squat_front',
            intro: part(22_000, 3000),
            active: part(25_000, 10_000),
            outro: part(35_000, 1000),
          },
          {
            exerciseId: 'b',
            exerciseTypeId: 'pushup',
            intro: part(40_000, 5000),
            active: part(45_000, 10_000),
            outro: part(55_000, 2000),
          },
        ],
      },
      {
        roundId: 'r1',
        intro: part(60_000, 2000),
        exercises: [
          {
            exerciseId: 'c',
            exerciseTypeId: 'good_morning',
            intro: part(62_000, 3000),
            active: part(65_000, 10_000),
            outro: part(75_000, 2000),
          },
        ],
      },
    ],
    workoutVideos: [
      { videoType: 'workout_intro', timing: part(0, 10_000) },
      { videoType: 'warmup', timing: part(10_000, 10_000) },
      { videoType: 'rest', timing: part(14_000, 2000) },
      { videoType: 'transition', timing: part(36_000, 4000) },
      { videoType: 'cooldown', timing: part(80_000, 10_000) },
      { videoType: 'workout_outro', timing: part(90_000, 10_000) },
    ],
  },
  workoutProperties: { workoutId: 'check-in', title: 'Check-in', instructor: 'Ada' },
};

const describeEffect = (effect: WorkoutEffect): string => {
  if (effect.do === 'startIntro') return `startIntro ${effect.exercise.exerciseTypeId}`;
  if (effect.do !== 'dispatch') return effect.do;
  const { payload } = effect.action;
  // Keeps the action's type and the strings directly in its payload; numbers and nested objects
  // are dropped. A type `AIW_SET_X` with the payload `{ a: 'WORKOUT', b: 5 }` becomes `X WORKOUT`.
  return [effect.action.type, ...Object.values(payload ?? {}).filter((value) => value !== 0)]
    .filter((value) => typeof value === 'string')
    .join(' ')
    .replace(/^AIW_(SET_)?/, '');
};

/**
 * Runs a workout by the rules: it applies their results to the state, and notes them in a diary.
 */
export function run(experience: RExperienceState, stage: ExperienceStage = 'WORKOUT') {
  let state = aiwReducer(undefined, actions.setExperience(experience));
  const dispatch = (...changes: DomainAction[]) => {
    for (const action of changes) state = aiwReducer(state, action);
  };
  // Only sets the stage. A test that starts in WORKOUT has to take the 'entered' step itself.
  dispatch(actions.setExperienceStage(stage));

  function perform(effects: readonly WorkoutEffect[]): string[] {
    // The order matters: the next stage is derived from the state that the effects before it have
    // left.
    for (const effect of effects) {
      if (effect.do === 'dispatch') dispatch(effect.action);
      if (effect.do !== 'finishStage') continue;
      const next = getNextStage(state.experienceState);
      if (next) dispatch(actions.setExperienceStage(next));
      // Entering the workout takes its first step right away. The effects of that step are
      // applied, but their descriptions aren't returned, so they're missing from the diary.
      if (next === 'WORKOUT') perform(takeWorkoutStep(state, 'entered', 0));
    }
    return effects.map(describeEffect);
  }

  return {
    dispatch,
    // A getter, because each dispatch replaces `state`. A plain property would keep showing the
    // state from when `run` returned.
    get state() {
      return state;
    },
    take: (event: WorkoutEvent) => perform(takeWorkoutStep(state, event, 0)),
    // Takes the total and not an increment: `count(1)` and then `count(2)` make two repetitions.
    // The count is stored first, as the step judges the state. The type is 'pushup' whichever
    // exercise is current.
    count(repetitions: number) {
      dispatch(actions.setRepetitionCount(repetitions, 'id', 'pushup', 0));
      return perform(takeWorkoutStep(state, 'counted', 0));
    },
    playTo(positionMs: number) {
      const diary: string[] = [];
      // Applying effects can make more of them due at the same position, so the rules are asked
      // again until they return none. Each batch has to be performed before the next question, or
      // the same effects would come back forever.
      for (let effects; (effects = followFilm(state, positionMs, 0)).length > 0;) {
        diary.push(...perform(effects));
      }
      return diary;
    },
  };
}

/**
 * Can be passed to `run` just like the result of `createInteractive`.
 */
export const checkIn = (): RExperienceState => checkInExperienceOf(CHECK_IN);
