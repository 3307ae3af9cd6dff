import {
  ACTIVITY_INTENSITY_LEVELS,
  available,
  extractQuantityValue,
  type ActivitySummarySchema,
  type IntensityLevel,
} from '#activity/data';
import {
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  interimExtractFeatureAttributeValueOrNull,
  type FeatureStatusValue,
} from '#biometrics/data';

export interface IntensityEntry {
  /** The activity points. Those for sitting are negative. */
  score: number | null;
  amount: number | null;
  unit: 'Duration_Milliseconds';
  intensity: IntensityLevel;
}

export type IntensityGraphData = Record<
  'intense' | 'moderate' | 'light' | 'sedentary',
  FeatureStatusValue<IntensityEntry>
>;

export interface IntensityGraphProps {
  timeGranularity: 'D' | 'W' | 'M';
  data: IntensityGraphData;
  nullDataCase?: boolean;
}

function entryOf(
  summary: ActivitySummarySchema | null,
  intensity: IntensityLevel,
): FeatureStatusValue<IntensityEntry> {
  const score = summary?.intensityScores[intensity];
  const duration = summary?.intensityDurations[intensity];
  if (score && score.featureStatus !== 'Available' && duration?.featureStatus !== 'Available') {
    return score;
  }

  return available<IntensityEntry>({
    score: extractQuantityValue(score),
    amount: extractQuantityValue(duration),
    unit: 'Duration_Milliseconds',
    intensity,
  });
}

export function createActivityIntensityGraphPropsFromActivitySummarySchema(
  summary: ActivitySummarySchema | null,
  suppressesNullCase: boolean,
  timeGranularity: IntensityGraphProps['timeGranularity'],
): FeatureStatusValue<IntensityGraphProps> {
  const isUnavailable = ACTIVITY_INTENSITY_LEVELS.some(
    (level) => summary?.intensityScores[level].featureStatus === 'Unavailable',
  );
  if (isUnavailable) return DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;

  const data = {
    intense: entryOf(summary, 'High'),
    moderate: entryOf(summary, 'Medium'),
    light: entryOf(summary, 'Low'),
    sedentary: entryOf(summary, 'None'),
  };
  const hasScore = Object.values(data).some(
    (entry) => typeof interimExtractFeatureAttributeValueOrNull(entry)?.score === 'number',
  );
  return available({ timeGranularity, data, nullDataCase: !hasScore && !suppressesNullCase });
}
