/*
 * Turns the catalog's content for an interactive workout into the rounds and exercises that a
 * session starts from. Unknown content enters through `parseAndLoadDefault`, which checks it
 * against the schema and then calls `load`. Typed content, such as the samples, goes straight to
 * `load`, which checks nothing and only applies the limits given to the constructor. Each exercise
 * is built at all three levels, while the workout's start level decides which one is current.
 */
import * as v from 'valibot';

import type { CatalogWorkoutSchema } from '#camera-workouts/samples';
import {
  createCatalogExercise,
  createExerciseState,
  createRoundState,
  type RCatalogExercise,
  type VideoDescription,
} from '#camera-workouts/slice';
import {
  ExerciseLevel,
  ExerciseTypeId,
  VideoType,
  WorkoutVideoType,
} from '#camera-workouts/vocabulary';

import type { LoadedWorkout } from '../LoadedWorkout';
import { parseContent } from './parseContent';

/**
 * A number isn't converted to text, so 10 and '10' stay different values.
 */
const Name = v.union([v.string(), v.number()]);
/**
 * Each field may be absent, but one that is present must have the right type. Unlisted fields are
 * accepted.
 */
const DescriptionFields = v.looseObject({
  videoType: v.optional(v.union([v.enum(VideoType), v.enum(WorkoutVideoType)])),
  exerciseTypeId: v.optional(v.enum(ExerciseTypeId)),
  instructor: v.optional(v.string()),
  angle: v.optional(v.string()),
  identifier: v.optional(Name),
  variation: v.optional(Name),
});

/** A clip's description. It keeps all fields, as it would match other clips without one of them. */
const Description = v.custom<VideoDescription>((input) => v.is(DescriptionFields, input));

const Exercise = v.object({
  exerciseTypeId: v.enum(ExerciseTypeId),
  exerciseId: v.string(),
  repetitionsRequired: v.pipe(v.number(), v.integer(), v.minValue(1)),
});

/**
 * `v.object` drops keys that aren't listed, so a field that `load` is to receive must be named
 * here. There must be at least one round, though a round may have no exercises.
 */
const CatalogContent = v.object({
  workoutProperties: v.object({
    workoutId: v.string(),
    title: v.string(),
    instructor: v.string(),
    workoutThumbnail: v.optional(v.string()),
    workoutStartLevel: v.enum(ExerciseLevel),
    workoutVideos: v.object({
      trainerIntro: v.optional(Description),
      workoutOverviewCard: v.optional(Description),
      warmup: v.optional(Description),
      warmupCompleteCard: v.optional(Description),
      cooldown: v.optional(Description),
      trainerOutro: v.optional(Description),
    }),
  }),
  rounds: v.pipe(
    v.array(
      v.object({
        roundProperties: v.object({ roundId: v.string(), outroVideo: v.optional(Description) }),
        adaptationExercises: v.array(
          v.object({ BASIC: Exercise, MEDIUM: Exercise, ADVANCED: Exercise }),
        ),
      }),
    ),
    v.minLength(1),
  ),
});

interface Limits {
  /**
   * Without a value, `slice(0, undefined)` keeps all rounds.
   */
  maxRoundsCount?: number;
  maxRepCount?: number;
}

/** Creates an interactive workout from the catalog's content. */
export class CatalogWorkoutFromJS {
  private readonly limits: Limits;

  constructor(limits: Limits = {}) {
    this.limits = limits;
  }

  /** Reads the content. Throws if it has another format. */
  static parseAndLoadDefault(content: unknown): LoadedWorkout {
    return new CatalogWorkoutFromJS().load(parseContent(CatalogContent, content));
  }

  load({ workoutProperties, rounds }: CatalogWorkoutSchema): LoadedWorkout {
    const { maxRoundsCount, maxRepCount = Infinity } = this.limits;
    // Lowers a count but doesn't raise it: with a limit of 2, 12 repetitions become 2, and 1 stays
    // 1.
    const limit = (exercise: Omit<RCatalogExercise, 'exerciseTag'>) =>
      createCatalogExercise({
        ...exercise,
        repetitionsRequired: Math.min(exercise.repetitionsRequired, maxRepCount),
      });

    // An `adaptationId` joins the round's id and the exercise's position from zero, so the second
    // exercise of round `r1` gets `r1-1`. The position is counted in the list as given, after a
    // caller's filtering.
    return {
      workoutProperties: { ...workoutProperties, fullStageVideos: {} },
      rounds: rounds
        .slice(0, maxRoundsCount)
        .map(({ roundProperties: { roundId, outroVideo }, adaptationExercises }) =>
          createRoundState({
            roundProperties: { roundId, outroDescription: outroVideo },
            exercises: adaptationExercises.map(({ BASIC, MEDIUM, ADVANCED }, index) =>
              createExerciseState({
                adaptationId: `${roundId}-${index}`,
                exerciseLevel: workoutProperties.workoutStartLevel,
                adaptationExercise: {
                  BASIC: limit(BASIC),
                  MEDIUM: limit(MEDIUM),
                  ADVANCED: limit(ADVANCED),
                },
              }),
            ),
          }),
        ),
    };
  }
}
