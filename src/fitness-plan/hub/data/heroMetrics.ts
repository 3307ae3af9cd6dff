import type { DateTime } from 'luxon';

import { fetchMostRecentScans, type getVbcScans, type VbcScan } from '#body-scan';
import { deduplicateAsync, momentFromDateTime } from '#fitness-plan/base';
import type { PlanStringKey } from '#fitness-plan/strings';
import { loadSessionDataResults, type SessionDataResult } from '#movement';
import {
  createNumberLockupFormatPropsHeartRate,
  createNumberLockupFormatPropsPercentage,
  createNumberLockupFormatPropsScore,
  createNumberLockupFormatPropsWeight,
  type NumberLockupFormatProps,
} from '#ui/numbers';
import { kilogramsToPounds } from '#ui/strings';

export const HERO_METRIC_TITLES = {
  body_fat: 'body_fat_display_name',
  weight: 'weight_display_name',
  movement: 'movement_display_name',
  resting_heart_rate: 'resting_heart_rate_display_name',
  muscle_mass: 'muscle_mass_display_name',
} satisfies Record<string, PlanStringKey>;

export type HeroMetricId = keyof typeof HERO_METRIC_TITLES;

type Format = (value?: number) => NumberLockupFormatProps;

/** The format of each figure. A missing value shows as "--". */
export const HERO_METRIC_FORMATS: Readonly<Record<HeroMetricId, Format>> = {
  body_fat: (percentage) => createNumberLockupFormatPropsPercentage(percentage, 1),
  weight: (kilograms) =>
    createNumberLockupFormatPropsWeight(kilograms && kilogramsToPounds(kilograms), 'imperial'),
  movement: createNumberLockupFormatPropsScore,
  resting_heart_rate: createNumberLockupFormatPropsHeartRate,
  muscle_mass: (percentage) => createNumberLockupFormatPropsPercentage(percentage, 1),
};

/** The newest value of a figure. */
export interface HeroMetricData {
  value: number;
  date: DateTime;
  /** The id of the movement assessment that has the figure. */
  assessmentId?: string;
}

/**
 * A figure's state. "Success" without data means that the person has none. Older data stay while
 * new ones load, and after a failure.
 */
export interface HeroMetricResult {
  status: 'Loading' | 'Success' | 'Error';
  data?: HeroMetricData;
}

interface Measurements {
  scans: ReturnType<typeof getVbcScans>;
  /** The assessments, the newest first. */
  assessments: readonly SessionDataResult[];
}

/** How to load a figure, and how to find it in the store afterwards. */
export interface HeroMetricSource {
  metricId: Exclude<HeroMetricId, 'resting_heart_rate'>;
  loadData: () => Promise<unknown>;
  findNewest: (measurements: Measurements) => HeroMetricData | undefined;
}

/** Three figures need the scans at once, so they share a load. */
const loadScans = deduplicateAsync(fetchMostRecentScans, 'fetchMostRecentScans');

/** Finds a figure in scans and manual entries. If it's missing or 0, it wasn't measured. */
const inScans = (
  metricId: HeroMetricSource['metricId'],
  read: (scan: VbcScan) => number | undefined,
): HeroMetricSource => ({
  metricId,
  loadData: loadScans,
  findNewest({ scans }) {
    const newest = scans.filter(read).maxBy(({ scanStartTime }) => scanStartTime.toMillis());
    const value = newest && read(newest);
    return value ? { value, date: newest.scanStartTime } : undefined;
  },
});

export const bodyFatSource = inScans('body_fat', ({ vbf }) => vbf);
export const weightSource = inScans('weight', ({ weightInKg }) => weightInKg);
export const muscleMassSource = inScans(
  'muscle_mass',
  ({ circumferenceData }) => circumferenceData?.mmp,
);

export const movementSource: HeroMetricSource = {
  metricId: 'movement',
  loadData: loadSessionDataResults,
  findNewest({ assessments }) {
    for (const { id, startTime, sessionSummary } of assessments) {
      const { totalScore } = sessionSummary;
      if (totalScore !== null) {
        return { value: totalScore, date: momentFromDateTime(startTime), assessmentId: id };
      }
    }
    return undefined;
  },
};
