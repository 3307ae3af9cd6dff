import type { CheckInCatalogWorkout, RCheckInExercise, RChcekInTime } from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import type { CatalogWorkoutSchema } from './forms';
import { mediaOf } from './media';
import { TRAINER } from './videos';

type Level = readonly [exerciseTypeId: ExerciseTypeId, repetitionsRequired: number];

/**
 * The exercises with their levels, from easy to hard. Some change the exercise, and others only the
 * number of repetitions.
 */
const PLACES: readonly (readonly [Level, Level, Level])[] = [
  [
    ['squat_front', 3],
    ['squat_front', 5],
    ['jump_squat', 4],
  ],
  [
    ['kneeling_pushup', 4],
    ['pushup', 4],
    ['t_push_up', 4],
  ],
  [
    ['good_morning', 3],
    ['good_morning', 4],
    ['good_morning', 5],
  ],
];

const atLevel = ([exerciseTypeId, repetitionsRequired]: Level) => ({
  exerciseTypeId,
  exerciseId: `exercise-${exerciseTypeId}-${repetitionsRequired}`,
  repetitionsRequired,
});

/** A workout with two rounds of three exercises. */
export const mockCatalogWorkoutJS: CatalogWorkoutSchema = {
  workoutProperties: {
    workoutId: 'sample-interactive',
    title: 'Full body basics',
    instructor: TRAINER,
    workoutThumbnail: mediaOf('lena--workout_overview_card', 2).first,
    workoutStartLevel: 'MEDIUM',
    workoutVideos: {
      trainerIntro: { videoType: 'workout_intro', instructor: TRAINER },
      workoutOverviewCard: { videoType: 'workout_overview_card' },
      warmup: { videoType: 'warmup', instructor: TRAINER },
      warmupCompleteCard: { videoType: 'warmup_complete_card' },
      cooldown: { videoType: 'cooldown', instructor: TRAINER },
      trainerOutro: { videoType: 'workout_outro', instructor: TRAINER },
    },
  },
  rounds: ['round_1', 'round_2'].map((roundId) => ({
    roundProperties: { roundId, outroVideo: { videoType: 'round_end_card', identifier: roundId } },
    adaptationExercises: PLACES.map(([basic, medium, advanced]) => ({
      BASIC: atLevel(basic),
      MEDIUM: atLevel(medium),
      ADVANCED: atLevel(advanced),
    })),
  })),
};

const part = (startSecond: number, seconds: number): RChcekInTime => ({
  startAt: 1000 * startSecond,
  duration: 1000 * seconds,
});

/** An exercise of a check-in, with two seconds of intro, eight of exercise and one of outro. */
const exerciseFrom = (startSecond: number, exerciseTypeId: ExerciseTypeId): RCheckInExercise => ({
  exerciseId: `check-in-${exerciseTypeId}`,
  exerciseTypeId,
  intro: part(startSecond, 2),
  active: part(startSecond + 2, 8),
  outro: part(startSecond + 10, 1),
});

/**
 * A check-in with three exercises in two rounds. It trains for a whole minute, as a workout's page
 * tells no seconds.
 */
export const mockCheckInCatalog: CheckInCatalogWorkout = {
  workoutMetadata: {
    workoutMode: 'CheckIn',
    workoutVideoMediaId: mediaOf('lena--check_in', 80).clip,
    workoutGoal: 'MoveBetter',
    workoutLevel: 'Beginning',
    workoutWeek: 1,
    rounds: [
      {
        roundId: 'round_1',
        intro: part(8, 2),
        exercises: [exerciseFrom(10, 'squat_front'), exerciseFrom(44, 'pushup')],
      },
      { roundId: 'round_2', intro: part(55, 2), exercises: [exerciseFrom(57, 'good_morning')] },
    ],
    workoutVideos: [
      { videoType: 'workout_intro', timing: part(0, 3) },
      { videoType: 'warmup', timing: part(3, 5) },
      { videoType: 'rest', timing: part(21, 23) },
      { videoType: 'cooldown', timing: part(68, 8) },
      { videoType: 'workout_outro', timing: part(76, 4) },
    ],
  },
  workoutProperties: {
    workoutId: 'sample-check-in',
    title: 'Weekly check-in',
    instructor: TRAINER,
  },
};
