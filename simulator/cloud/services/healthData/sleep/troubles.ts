/*
 * Alters a finished sleep summary according to the trouble set for its period. `withSleepTrouble`
 * looks the trouble up by the period's time string and picks the matching change. The helpers
 * build on copies, so the summary passed in keeps its values.
 */
import { createPeriodTroubles } from '../periodTroubles';

export const sleepTroubles = [
  'no summary',
  'gated',
  'omitted',
  'switched off',
  'null points',
  'an unknown type',
  'without stages',
  'without a baseline',
] as const;

/**
 * Follows the list above, so a new trouble is added there and then needs its case in
 * `withSleepTrouble`.
 */
type SleepTrouble = (typeof sleepTroubles)[number];
type Summary = Record<string, unknown>;

/** Figures that the service may switch off, for a person or for a period. */
export const SWITCHED = [
  'sleepScore',
  'deepSleepDuration',
  'lightSleepDuration',
  'remSleepDuration',
  'unknownSleepDuration',
  'sleepOnsetLatency',
  'lightSleepPercentage',
  'remSleepPercentage',
  'deepSleepPercentage',
];

/**
 * Open at the end, so it also matches `deepSleepPercentage` and `sleepScoreDataPoints`, but not
 * `sleepDuration` or `sleepEfficiency`.
 */
const OF_STAGES = /^((deep|light|rem)Sleep|sleepScore|sleepOnsetLatency)/;
/** Fields whose status and value can be of different types. */
const FEATURES =
  /^(average(AmbientLightLevel|Humidity|Temperature)|lightDisturbances|skinTemperature(Aggregate)?)$/;

export const { set: setSleepTrouble, of: sleepTroubleOf } = createPeriodTroubles<SleepTrouble>(
  'cloud.healthData.sleepTroubles',
);

/**
 * Replaces fields that the summary already has and adds none. All of them receive the same
 * `toValue`.
 */
function change(summary: Summary, isMeant: (field: string) => boolean, toValue: unknown): Summary {
  const changed = Object.keys(summary).filter(isMeant);
  return { ...summary, ...Object.fromEntries(changed.map((field) => [field, toValue])) };
}

const withFeatures = (summary: Summary, __typename: string) =>
  change(summary, (field) => FEATURES.test(field), { __typename });

/**
 * Each point keeps its `timeString` and loses its data. `bestScoreDataPoint` has another ending
 * and stays whole.
 */
function withNullPoints(summary: Summary): Summary {
  const lists = Object.entries(summary).flatMap(([field, value]) =>
    field.endsWith('DataPoints') && Array.isArray(value)
      ? [[field, value.map((point: object) => ({ ...point, data: null }))] as const]
      : [],
  );
  return { ...summary, ...Object.fromEntries(lists) };
}

/** Leaves only the stages asleep and awake, from which the service works out no score. */
function withoutStages(summary: Summary): Summary {
  // Light, deep and REM intervals all become `Asleep` with their times unchanged, so neighbors are
  // not joined.
  const { stageIntervals } = summary;
  return {
    ...change(summary, (field) => OF_STAGES.test(field), null),
    isSimplifiedSleep: true,
    stageIntervals:
      Array.isArray(stageIntervals) &&
      stageIntervals.map((interval: { stage: string }) => ({
        ...interval,
        stage: interval.stage === 'Wake' ? 'Wake' : 'Asleep',
      })),
  };
}

export function withSleepTrouble(timeString: string, summary: Summary | null): Summary | null {
  const trouble = sleepTroubleOf(timeString);
  // Without a trouble the very same object goes back.
  if (!summary || !trouble) return summary;

  switch (trouble) {
    case 'no summary':
      return null;
    case 'gated':
      return withFeatures(summary, 'GenericGatedFeature');
    case 'omitted':
      return withFeatures(summary, 'GenericOmittedFeature');
    case 'an unknown type':
      return withFeatures(summary, 'SleepNovelty');
    case 'switched off':
      // Cutting off the suffix makes `sleepScoreDataPoints` count as `sleepScore`, so mean and
      // points become null together. The feature list names all switched figures, even those the
      // summary lacks.
      return {
        ...change(summary, (field) => SWITCHED.includes(field.replace('DataPoints', '')), null),
        sleepSummaryFeatures: Object.fromEntries(
          SWITCHED.map((field) => [field, { enabled: false }]),
        ),
      };
    case 'null points':
      return withNullPoints(summary);
    case 'without stages':
      return withoutStages(summary);
    case 'without a baseline':
      // Leaves `skinTemperature` with its type name and no deviation, even where it was null
      // before. The aggregate of longer periods is not touched.
      return {
        ...change(summary, (field) => field === 'skinTemperature', {
          __typename: 'SkinTemperature',
        }),
        temperatureNeedsBaseline: true,
      };
  }
}
