import { DateTime } from 'luxon';
import * as v from 'valibot';

import { ExerciseGroupType, MeasurmentType, type Exercise } from '#movement/for-workouts';
import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';

// Records as the services send them, and as the phone keeps them.

/** A score that isn't valid counts as missing. */
const Score = v.fallback(v.nullish(v.pipe(v.number(), v.minValue(0), v.maxValue(100)), null), null);

export const arrayOf = <Value>(item: v.GenericSchema<unknown, Value>) =>
  v.pipe(v.array(item), v.readonly());

const listOf = <Value>(what: string, item: v.GenericSchema<unknown, Value>) =>
  v.fallback(v.nullish(v.pipe(readableItemsOf(what, item), v.readonly()), []), []);

const Recommended = v.object({
  id: v.string(),
  title: v.string(),
  type: v.fallback(v.enum(ExerciseGroupType), ExerciseGroupType.CORRECTIVE),
  exerciseIds: arrayOf(v.string()),
});

/** If the whole record is missing, all of its scores are unknown. */
function Scores<const Entries extends Record<string, typeof Score>>(entries: Entries) {
  const scores = v.object(entries);
  return v.fallback(scores, v.parse(scores, {}));
}

/**
 * Turns times into one form, in which texts sort by time. Times without an offset are in the
 * phone's zone.
 */
const Time = v.pipe(
  v.string(),
  v.rawTransform(({ dataset, addIssue, NEVER }) => {
    const time = DateTime.fromISO(dataset.value).toUTC().toISO();
    if (time) return time;
    addIssue({ message: 'It is no time.' });
    return NEVER;
  }),
);

const SessionSummary = v.object({
  /** The total score. 0 means that the person didn't move. */
  totalScore: Score,
  fitnessMetricsScores: Scores({ mobility: Score, stability: Score, posture: Score }),
  bodyRegionsScores: Scores({
    upperStability: Score,
    hipsStability: Score,
    trunkStability: Score,
    lowerStability: Score,
    upperMobility: Score,
    hipsMobility: Score,
    lowerMobility: Score,
  }),
  recommendedSets: listOf('recommended sets', Recommended),
  recommendedWorkoutSets: listOf(
    'recommended workouts',
    v.object({ exerciseIds: arrayOf(v.string()) }),
  ),
});

const storedSession = {
  id: v.pipe(v.string(), v.nonEmpty()),
  /** This is sent back unchanged when the session is deleted. */
  version: v.optional(v.unknown()),
  startTime: Time,
  /** The day where the person was: "2026-05-07". */
  dayString: v.pipe(v.string(), v.isoDate()),
};

export const Assessment = v.object({ ...storedSession, sessionSummary: SessionSummary });

export const Corrective = v.object({ ...storedSession, creationType: v.string() });

/** A film. Its addresses are looked up later, and expire. */
const Video = v.object({
  id: ifReadable(v.string()),
  videoDurationSeconds: ifReadable(v.number()),
} satisfies FieldsOf<Omit<Exercise['captureVideo'], 'videoUrl' | 'lastFrameImageUrl'>>);

const Measurement = v.object({
  type: v.enum(MeasurmentType),
  typeData: v.object({
    countdownStartMilliSecs: v.number(),
    durationMilliSecs: v.number(),
    repetitionsCount: ifReadable(v.number()),
    repetitionsTimeStampsMilliSecs: ifReadable(v.array(v.number())),
  } satisfies FieldsOf<Exercise['measurement']['typeData']>),
} satisfies FieldsOf<Exercise['measurement']>);

const UNMEASURED: v.InferOutput<typeof Measurement> = {
  type: MeasurmentType.TIME_BASED,
  typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 0 },
};

/** An exercise that is only played. */
export const CatalogExercise = v.object({
  catalogId: ifReadable(v.string()),
  title: v.string(),
  type: v.fallback(v.string(), ''),
  subtype: v.fallback(v.string(), ''),
  measurement: v.fallback(Measurement, UNMEASURED),
  captureVideo: Video,
  instructionVideos: listOf('instructions', Video),
} satisfies FieldsOf<Exercise>);

/** An exercise during which the person is filmed, with the duration. */
export const FilmedExercise = v.object({ ...CatalogExercise.entries, measurement: Measurement });

/** A set with its exercises, which come from the catalog. Only the phone uses this form. */
export const FullSet = v.object({
  ...Recommended.entries,
  exercises: arrayOf<Exercise>(CatalogExercise),
});
