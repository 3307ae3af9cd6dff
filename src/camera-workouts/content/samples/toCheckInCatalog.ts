/*
 * Tells check-ins from other workouts, and reads them. A small schema looks at the mark alone, and
 * content that has it must then satisfy the full one. Because of these two steps, a damaged
 * check-in causes an error and isn't mistaken for another kind of workout.
 */
import * as v from 'valibot';

import type { CheckInCatalogWorkout } from '#camera-workouts/slice';
import {
  CheckInGoal,
  CheckInLevel,
  ExerciseTypeId,
  VideoType,
  WorkoutVideoType,
} from '#camera-workouts/vocabulary';

import { parseContent } from './parseContent';

/**
 * Other keys are ignored here, so this matches however damaged the rest is.
 */
const CheckInMark = v.object({ workoutMetadata: v.object({ workoutMode: v.literal('CheckIn') }) });

/**
 * Zero is valid, as for a part that begins with the video. Fractions pass too.
 */
const Milliseconds = v.pipe(v.number(), v.minValue(0));
const Time = v.object({ startAt: Milliseconds, duration: Milliseconds });

/**
 * Keys that aren't listed are missing from the result.
 */
const CheckInContent = v.object({
  workoutMetadata: v.object({
    workoutMode: v.literal('CheckIn'),
    workoutVideoMediaId: v.pipe(v.string(), v.nonEmpty()),
    workoutGoal: v.enum(CheckInGoal),
    workoutLevel: v.enum(CheckInLevel),
    workoutWeek: v.number(),
    rounds: v.pipe(
      v.array(
        v.object({
          roundId: v.string(),
          intro: Time,
          exercises: v.array(
            v.object({
              exerciseId: v.string(),
              exerciseTypeId: v.enum(ExerciseTypeId),
              intro: Time,
              active: Time,
              outro: Time,
            }),
          ),
        }),
      ),
      v.minLength(1),
    ),
    workoutVideos: v.array(
      v.object({
        videoType: v.union([v.enum(VideoType), v.enum(WorkoutVideoType)]),
        timing: Time,
      }),
    ),
  }),
  workoutProperties: v.object({ workoutId: v.string(), title: v.string(), instructor: v.string() }),
});

/** Reads a check-in. Undefined for other workouts. Throws if a check-in has another format. */
export const toCheckInCatalog = (content: unknown): CheckInCatalogWorkout | undefined =>
  v.is(CheckInMark, content) ? parseContent(CheckInContent, content) : undefined;
