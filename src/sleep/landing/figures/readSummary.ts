/*
 * Reduces a summary's figure, or a week's series, to one number with its feature status. A status
 * other than `Available` is handed back as it came, and a missing number becomes null, so callers
 * can tell the two apart.
 */
import type { DateTime } from 'luxon';

import type { FeatureStatusValue } from '#biometrics/data';
import { createRelativeDateTimeString } from '#platform/relative-time';

import type { SleepBiometric, SleepDataPoint } from '../../data/summary';

export const NO_FIGURE = { featureStatus: 'Available', value: null } as const;

export function amountOf(feature: SleepBiometric): FeatureStatusValue<number> {
  if (feature.featureStatus !== 'Available') return feature;
  return { featureStatus: 'Available', value: feature.value?.value?.value ?? null };
}

/** Reads what a week knows of one of its days. */
export function readDay(
  points: FeatureStatusValue<SleepDataPoint[]>,
  day: DateTime,
): FeatureStatusValue<number> {
  if (points.featureStatus !== 'Available') return points;

  // Points name their day as text, such as "2025-06-13", so the day is written the same way.
  const date = createRelativeDateTimeString(day, 'D');
  // If a day comes twice, its later point counts.
  const point = points.value?.findLast(({ startTime }) => startTime === date);
  return point ? { featureStatus: 'Available', value: point.value } : NO_FIGURE;
}
