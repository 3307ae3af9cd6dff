/*
 * Turns the summary of a day, a week or a month into the one set of props that the landing page
 * draws from. Both translators begin with the defaults and then overwrite what their kind of
 * period has, so a section finds a field for every period, if need be with an empty value. Figures
 * lose their wrapping and unit on the way, while a status other than "Available" is handed on
 * untouched. Skin temperature is the exception among the figures: it has a source of its own in
 * both translators, which replaces the one that the general mapping gave it.
 */
import {
  interimExtractFeatureAttributeValueOrNull as valueOf,
  type FeatureStatusValue,
} from '#biometrics/data';
import { printRelativeTime } from '#platform/relative-time';

import type {
  SleepBiometric,
  SleepDaySummarySchema,
  SleepMonthSummarySchema,
  SleepWeekSummarySchema,
} from '../../data/summary';
import {
  SLEEP_AMOUNT_NAMES,
  type SleepAmountName,
  type SleepLandingDataProps,
} from './SleepLandingDataProps';

/**
 * Two kinds of "nothing" must stay apart here: "Available" with null means that there is no data,
 * and another status means that the figure itself can't be shown.
 */
type Amount = FeatureStatusValue<number>;

/**
 * One object stands for every empty figure, so it must not be changed in place.
 */
const NO_DATA = { featureStatus: 'Available', value: null } as const;

/**
 * Builds the record by asking `read` once for each listed name. A name added to SLEEP_AMOUNT_NAMES
 * therefore reaches the defaults and both translators by itself, but the summaries' `biometrics`
 * must have it too.
 */
function mapAmounts(read: (name: SleepAmountName) => Amount) {
  const amounts = Object.fromEntries(SLEEP_AMOUNT_NAMES.map((name) => [name, read(name)]));
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- `fromEntries` forgets its keys.
  return amounts as SleepLandingDataProps['amountValues'];
}

/** What the page shows while nothing is known of the period. */
export const DEFAULT_SLEEP_LANDING_DATA_VALUES: Omit<SleepLandingDataProps, 'dataAggregationType'> =
  {
    amountValues: mapAmounts(() => NO_DATA),
    temperatureNeedsBaseline: false,
    bestSleepScore: {
      featureStatus: 'Available',
      value: { value: null, sessionStartTimeIso: null },
    },
    heroGraphData: NO_DATA,
    graphData: null,
    isSimplifiedSleepSession: null,
    sleepArchitecture: null,
  };

/**
 * Unwraps a figure, for example { value: { value: { value: 84 } } } to 84. A gap at any depth
 * gives null, and a measured 0 stays 0, because `??` replaces only null and undefined.
 */
function amountOf(feature: SleepBiometric): Amount {
  if (feature.featureStatus !== 'Available') return feature;
  return { featureStatus: 'Available', value: feature.value?.value?.value ?? null };
}

/** The skin temperature as on its own page: the week has it for each day. */
function skinTemperatureOf(day: SleepDaySummarySchema, week: SleepWeekSummarySchema | null) {
  // This comes before the week is looked at: while the baseline is missing, even a point that the
  // week has for this day isn't shown.
  if (day.data.temperatureNeedsBaseline) return NO_DATA;

  // Has to print the day in the form of the points' `startTime`, such as "2025-06-13", since the
  // two are compared as texts.
  const date = printRelativeTime(day.relativeTime);
  // The week can be absent and its points can be unavailable. Both end as an empty list, and so at
  // the day's own figure.
  const points = valueOf(week?.data.graphData.SkinTemperatureDataPoints) ?? [];
  // If a date occurs more than once, the later entry of the list counts.
  const point = points.findLast(({ startTime }) => startTime === date);
  // The question is whether there is a point, not what its value is: a point with the value 0 is
  // shown as 0 and doesn't fall back to the day.
  return point
    ? ({ featureStatus: 'Available', value: point.value } as const)
    : amountOf(day.data.biometrics.SkinTemperature);
}

/**
 * A day leaves the best score and both graphs at their defaults. The week serves for the skin
 * temperature alone and may be null, for instance while it is still loading; the rest of the day
 * is shown regardless.
 */
export function translateSchemaDayToDataProps(
  day: SleepDaySummarySchema,
  week: SleepWeekSummarySchema | null,
): SleepLandingDataProps {
  const { data } = day;
  // The order matters twice: the defaults come before the day's fields, and the mapped figures
  // before SkinTemperature, since the later entry wins.
  return {
    ...DEFAULT_SLEEP_LANDING_DATA_VALUES,
    amountValues: {
      ...mapAmounts((name) => amountOf(data.biometrics[name])),
      SkinTemperature: skinTemperatureOf(day, week),
    },
    temperatureNeedsBaseline: data.temperatureNeedsBaseline,
    isSimplifiedSleepSession: data.isSimplifiedSleep,
    sleepArchitecture: data.sleepArchitecture,
    dataAggregationType: 'Single',
  };
}

/**
 * Flattens a score and the start of its night. A month without a best night is "Available" with
 * null in both fields, the same as the default, so the reader needn't tell the two apart.
 */
function bestScoreOf({ data }: SleepMonthSummarySchema): SleepLandingDataProps['bestSleepScore'] {
  const best = data.bestSleepScore;
  if (best.featureStatus !== 'Available') return best;

  // The defaults in the pattern fill in for undefined only. A `value` that is null gets past them,
  // which is why the next step still reads it with `?.`.
  const { value = null, sessionStartTimeIso = null } = best.value ?? {};
  return {
    featureStatus: 'Available',
    value: { value: value?.value ?? null, sessionStartTimeIso },
  };
}

/**
 * Weeks and months share this path and differ in the best score alone. The night's stages and the
 * mark for a simplified night stay null, as they belong to a single night.
 */
export function translateSchemaNonDayToDataProps(
  schema: SleepWeekSummarySchema | SleepMonthSummarySchema,
): SleepLandingDataProps {
  const { biometrics, heroGraphData, graphData, highestSleepTemperature } = schema.data;
  const defaults = DEFAULT_SLEEP_LANDING_DATA_VALUES;
  // The loose comparison covers null and undefined together. A highest temperature of 0 is a
  // reading and counts, which a plain truth test would miss.
  const hasHighest = valueOf(highestSleepTemperature)?.value != null;

  // Skin temperature takes the highest one where there is one. Otherwise the period's own figure
  // is used together with its status, so an unavailable figure stays unavailable. The remaining
  // figures come from `biometrics` as they are.
  return {
    ...defaults,
    amountValues: {
      ...mapAmounts((name) => amountOf(biometrics[name])),
      SkinTemperature: amountOf(hasHighest ? highestSleepTemperature : biometrics.SkinTemperature),
    },
    bestSleepScore: schema.type === 'M' ? bestScoreOf(schema) : defaults.bestSleepScore,
    heroGraphData,
    graphData,
    dataAggregationType: 'Average',
  };
}
