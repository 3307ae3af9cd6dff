import * as v from 'valibot';

import { ExerciseGroupType, MeasurmentType } from '#movement/for-workouts';

import type { CorrectiveSession, FullCorrectiveSet, SessionDataResult } from './records';

// Records as the services send them, and as the phone keeps them.

/** One that makes no sense is as good as none. */
const Score = v.fallback(v.nullish(v.pipe(v.number(), v.minValue(0), v.maxValue(100)), null), null);

const listOf = <Value>(item: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.nullish(v.array(item), []), []);

const Recommended = v.object({
  id: v.string(),
  title: v.string(),
  type: v.enum(ExerciseGroupType),
  exerciseIds: v.array(v.string()),
});

const SessionSummary = v.object({
  totalScore: Score,
  fitnessMetricsScores: v.nullish(
    v.object({ mobility: Score, stability: Score, posture: Score }),
    {},
  ),
  bodyRegionsScores: v.nullish(
    v.object({
      upperStability: Score,
      hipsStability: Score,
      trunkStability: Score,
      lowerStability: Score,
      upperMobility: Score,
      hipsMobility: Score,
      lowerMobility: Score,
    }),
    {},
  ),
  recommendedSets: listOf(Recommended),
  recommendedWorkoutSets: listOf(v.object({ exerciseIds: v.array(v.string()) })),
});

const storedSession = {
  id: v.pipe(v.string(), v.nonEmpty()),
  version: v.number(),
  startTime: v.pipe(v.string(), v.isoTimestamp()),
  dayString: v.pipe(v.string(), v.isoDate()),
};

export const Assessment: v.GenericSchema<unknown, SessionDataResult> = v.object({
  ...storedSession,
  sessionSummary: SessionSummary,
});

export const Corrective: v.GenericSchema<unknown, CorrectiveSession> = v.object({
  ...storedSession,
  creationType: v.string(),
});

/** The catalog says it in two ways when it has none. */
const maybe = <Value>(schema: v.GenericSchema<unknown, Value>) =>
  v.pipe(
    v.nullish(schema),
    v.transform((value) => value ?? undefined),
  );

const Video = v.object({ id: maybe(v.string()), videoDurationSeconds: maybe(v.number()) });

export const CatalogExercise = v.object({
  catalogId: maybe(v.string()),
  title: v.string(),
  type: v.string(),
  subtype: v.string(),
  measurement: v.object({
    type: v.enum(MeasurmentType),
    typeData: v.object({
      countdownStartMilliSecs: v.number(),
      durationMilliSecs: v.number(),
      repetitionsCount: maybe(v.number()),
      repetitionsTimeStampsMilliSecs: maybe(v.array(v.number())),
    }),
  }),
  captureVideo: Video,
  instructionVideos: v.nullish(v.array(Video), []),
});

/** The phone's own: its exercises come from the catalog. */
export const FullSet: v.GenericSchema<unknown, FullCorrectiveSet> = v.object({
  ...Recommended.entries,
  exercises: v.array(CatalogExercise),
});
