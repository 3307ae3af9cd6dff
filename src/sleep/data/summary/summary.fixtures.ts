import { DateTime } from 'luxon';

import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { createRelativeTime } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';

import { EMPTY_DAY, EMPTY_NIGHTS, EMPTY_SLEEP_BIOMETRICS } from './schema/emptySummary.fixtures';
import { thresholdOf } from './schema/scoreThresholds';
import type {
  SleepBiometricName,
  SleepBiometrics,
  SleepDaySummaryData,
  SleepDaySummarySchema,
  SleepMonthSummaryData,
  SleepMonthSummarySchema,
  SleepWeekSummaryData,
  SleepWeekSummarySchema,
} from './schema/SleepSummarySchema';
import { available, toBiometric } from './schema/values';

/**
 * Call this before each test that loads summaries, since reading them takes the person's
 * treatments.
 */
export function resetWithTreatments(options = { paired: true }): void {
  simulatedPhone.reset(options);
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
}

type Figures = Partial<Record<SleepBiometricName, number>>;

/** Figures that aren't given have no data. The room's readings are left out. */
function biometricsWith({ SleepScore: score, ...figures }: Figures): SleepBiometrics {
  const given = Object.entries(figures).map(([name, value]) => [name, toBiometric(value)]);
  return {
    ...EMPTY_SLEEP_BIOMETRICS,
    ...Object.fromEntries(given),
    ...(score !== undefined && {
      SleepScore: available({
        value: { value: score, unit: null, threshold: thresholdOf(score) },
      }),
    }),
  };
}

const periodOf = (date: string, granularity: 'D' | 'W' | 'M') =>
  createRelativeTime(DateTime.fromISO(date), granularity);

/** The night that ended on a date: `dayWith('2025-06-13', { SleepScore: 84 })`. */
export function dayWith(
  date: string,
  figures: Figures = {},
  data: Partial<SleepDaySummaryData> = {},
): SleepDaySummarySchema {
  const biometrics = biometricsWith(figures);
  return {
    type: 'D',
    relativeTime: periodOf(date, 'D'),
    data: { ...EMPTY_DAY, hasSummaryResponseData: true, biometrics, ...data },
  };
}

/** The week that contains a date. */
export function weekWith(
  date: string,
  figures: Figures = {},
  data: Partial<SleepWeekSummaryData> = {},
): SleepWeekSummarySchema {
  const biometrics = biometricsWith(figures);
  return {
    type: 'W',
    relativeTime: periodOf(date, 'W'),
    data: { type: 'W', ...EMPTY_NIGHTS, hasSummaryResponseData: true, biometrics, ...data },
  };
}

/** The month that contains a date. */
export function monthWith(
  date: string,
  figures: Figures = {},
  data: Partial<SleepMonthSummaryData> = {},
): SleepMonthSummarySchema {
  const biometrics = biometricsWith(figures);
  return {
    type: 'M',
    relativeTime: periodOf(date, 'M'),
    data: {
      type: 'M',
      ...EMPTY_NIGHTS,
      hasSummaryResponseData: true,
      biometrics,
      bestSleepScore: { featureStatus: 'Available', value: null },
      ...data,
    },
  };
}
