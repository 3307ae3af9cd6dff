// What a detail page says in large type, for the figures whose graph names its own way to read them.

import type { DateTime } from 'luxon';

import type { FeatureStatusValue } from '#biometrics/data';
import type { NumberLockupFormatProps } from '#ui/numbers';

import type { SleepBiometricName, SleepSummarySchema } from '../../data/summary';
import { sleepLocalization } from '../../strings';
import { SLEEP_DETAIL_BIOMETRICS, type SleepDetailBiometric } from './detailBiometrics';
import { compareWithUsual, createSleepSummaryLockupProps } from './lockups';
import { amountOf, NO_FIGURE, readDay } from './readSummary';

const { getString } = sleepLocalization;

export type SleepValueSection = FeatureStatusValue<{
  size: 'huge' | 'medium';
  valueUnitPairs: NumberLockupFormatProps['valueUnitPairs'];
  values?: number[];
  tagText?: string;
}>;

/** Gets the summary of the period, and that of the week around it. */
export type SleepValueSectionExtractor = (
  biometric: SleepDetailBiometric,
  granularity: 'D' | 'W' | 'M' | 'Y',
  summary: SleepSummarySchema | null,
  weekSummary: SleepSummarySchema | null,
  referenceTime: DateTime,
) => SleepValueSection;

function sectionOf(value: number | null, key: SleepBiometricName): SleepValueSection {
  const { valueUnitPairs } = createSleepSummaryLockupProps(value, key);
  return { featureStatus: 'Available', value: { size: 'huge', valueUnitPairs } };
}

const EMPTY_PAGE_VALUE_FEATURE = sectionOf(null, 'SleepScore');

/** Reads a figure that the summary itself holds. A day without the figure asks its week why. */
export function createDayValueExtractor(
  fallback: SleepValueSection = EMPTY_PAGE_VALUE_FEATURE,
): SleepValueSectionExtractor {
  return (biometric, _granularity, summary, weekSummary) => {
    if (!summary) return fallback;

    const { key } = SLEEP_DETAIL_BIOMETRICS[biometric];
    const amount = amountOf(summary.data.biometrics[key]);
    if (amount.featureStatus === 'Available') return sectionOf(amount.value, key);
    if (!weekSummary) return fallback;

    const { featureStatus } = weekSummary.data.biometrics[key];
    return featureStatus === 'Available' ? EMPTY_PAGE_VALUE_FEATURE : { featureStatus };
  };
}

const COLLECTING_TEMPERATURES: SleepValueSection = {
  featureStatus: 'Available',
  value: {
    size: 'medium',
    valueUnitPairs: [{ value: getString('skin_temperature_daily_collecting_data_description') }],
    tagText: getString('skin_temperature_daily_collecting_data'),
  },
};

function readTemperature(
  summary: SleepSummarySchema,
  weekSummary: SleepSummarySchema | null,
  day: DateTime,
): FeatureStatusValue<number> {
  if (summary.type !== 'D') return amountOf(summary.data.highestSleepTemperature);
  if (weekSummary?.type !== 'W') return NO_FIGURE;
  return readDay(weekSummary.data.graphData.SkinTemperatureDataPoints, day);
}

/** Reads the skin temperature: a day's from its week, and the highest one of a week or a month. */
export const sleepTemperatureDetailsExtractor: SleepValueSectionExtractor = (
  _biometric,
  granularity,
  summary,
  weekSummary,
  referenceTime,
) => {
  if (!summary) return EMPTY_PAGE_VALUE_FEATURE;
  if (granularity === 'Y') throw new Error('Year SleepTemperature not supported');
  if (summary.type !== granularity) return EMPTY_PAGE_VALUE_FEATURE;
  if (summary.type === 'D' && summary.data.temperatureNeedsBaseline) return COLLECTING_TEMPERATURES;

  const amount = readTemperature(summary, weekSummary, referenceTime);
  if (amount.featureStatus !== 'Available') return amount;
  if (amount.value === null) return EMPTY_PAGE_VALUE_FEATURE;

  const [{ value, unit }] = createSleepSummaryLockupProps(
    amount.value,
    'SkinTemperature',
  ).valueUnitPairs;
  const pair = { value, unit: `${unit} ${compareWithUsual(amount.value)}` };
  return {
    featureStatus: 'Available',
    value: { size: 'huge', valueUnitPairs: [pair], values: [amount.value] },
  };
};
