/*
 * Turns the answers for a week and a month into their schemas. Each parser waits for the override
 * values of its summary and passes them to parseNights, which builds what the two periods share. A
 * month adds its best score on top. The same overrides go to the figures, the graphs and the best
 * score, so a score that is hidden in one place is hidden in the others too.
 */
import { DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS, type FeatureStatusValue } from '#biometrics/data';
import type { RelativeTime } from '#platform/relative-time';

import {
  findFgsOverrideValues,
  type SleepFgsOverrideValues,
} from '../treatments/createFgsOverrideValues';
import { extractBiometrics, extractFeatureQuantityFeature } from './extractBiometrics';
import {
  extractGraphData,
  extractHeroGraphData,
  extractHighestSleepTemperature,
} from './extractGraphData';
import type { MonthAnswer, SummaryOfNights, WeekAnswer } from './queries';
import type {
  BestSleepScore,
  SleepMonthSummarySchema,
  SleepWeekSummarySchema,
} from './SleepSummarySchema';
import { available, toDataPoints } from './values';

/**
 * The result is spread into the data of both periods, so a field added here has to exist in both
 * schemas. A null summary is passed on, and each extractor returns its own empty value.
 */
function parseNights(
  summary: SummaryOfNights | null,
  relativeTime: RelativeTime,
  overrides: SleepFgsOverrideValues | null,
) {
  return {
    hasSummaryResponseData: summary !== null,
    biometrics: extractBiometrics(summary, overrides),
    heroGraphData: extractHeroGraphData(summary, relativeTime, overrides),
    graphData: extractGraphData(summary, overrides),
    highestSleepTemperature: extractHighestSleepTemperature(summary),
  };
}

export async function parseWeek(
  { sleepSummary: week }: WeekAnswer,
  relativeTime: RelativeTime,
): Promise<SleepWeekSummarySchema> {
  const overrides = await findFgsOverrideValues(week, relativeTime);
  return {
    type: 'W',
    relativeTime,
    data: { type: 'W', ...parseNights(week, relativeTime, overrides) },
  };
}

/**
 * The best score follows the availability of the score itself, so that it can't show a number
 * which the rest of the page withholds.
 */
function extractBestScore(
  month: MonthAnswer['sleepSummary'],
  overrides: SleepFgsOverrideValues | null,
): FeatureStatusValue<BestSleepScore> {
  // Just the status is of interest here, as the value is the figure for the whole month and not
  // its best night.
  const { featureStatus } = extractFeatureQuantityFeature(month, 'sleepScore', overrides);
  if (featureStatus === 'Unavailable') return DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;

  // Wrapping the single point in a list lets toDataPoints apply the same rules as for the graphs.
  // A point without an amount drops out and leaves best undefined.
  const [best] = toDataPoints(month?.bestScoreDataPoint ? [month.bestScoreDataPoint] : []);
  if (!best) return available(null);
  // Rounded down like the points of the graph, so 80.2 shows as 80 and matches the same night
  // there.
  return available({
    value: { value: Math.floor(best.value), unit: null },
    sessionStartTimeIso: best.startTime,
  });
}

export async function parseMonth(
  { sleepSummary: month }: MonthAnswer,
  relativeTime: RelativeTime,
): Promise<SleepMonthSummarySchema> {
  const overrides = await findFgsOverrideValues(month, relativeTime);
  return {
    type: 'M',
    relativeTime,
    data: {
      type: 'M',
      ...parseNights(month, relativeTime, overrides),
      bestSleepScore: extractBestScore(month, overrides),
    },
  };
}
