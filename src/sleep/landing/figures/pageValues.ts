// What a detail page says in large type.

import type { DateTime } from 'luxon';

import { DEFAULT_HAS_OMIT_FEATURE_STATUS, type FeatureStatusValue } from '#biometrics/data';
import type { NumberLockupFormatProps } from '#ui/numbers';

import type { SleepSummarySchema } from '../../data/summary';
import type { SleepDetailBiometric } from './detailBiometrics';

export type SleepValueSection = FeatureStatusValue<{
  size: 'huge' | 'medium';
  valueUnitPairs: NumberLockupFormatProps['valueUnitPairs'];
  values?: number[];
  tagText?: string;
}>;

/** Gets the summaries of the period and of the week around it. */
export type SleepValueSectionExtractor = (
  biometric: SleepDetailBiometric,
  granularity: 'D' | 'W' | 'M' | 'Y',
  summary: SleepSummarySchema | null,
  weekSummary: SleepSummarySchema | null,
  referenceTime: DateTime,
) => SleepValueSection;

export type SleepPageValue = FeatureStatusValue<{
  value: number | null;
  valueAccessibilityLabel: string;
  lockupProps: NumberLockupFormatProps;
  size: 'huge';
  /** A stage's share of the night. */
  parenthesLockupProps?: NumberLockupFormatProps;
  parenthesAccessibilityLabel?: string;
}>;

/** Not built yet: no figure applies. */
export function createDayValueExtractor(_fallback: SleepValueSection): SleepValueSectionExtractor {
  return () => DEFAULT_HAS_OMIT_FEATURE_STATUS;
}

/** Not built yet: no figure applies. */
export const sleepTemperatureDetailsExtractor: SleepValueSectionExtractor = () =>
  DEFAULT_HAS_OMIT_FEATURE_STATUS;

/** Not built yet: no figure applies. */
export function extractDetailsPageValueFeature(
  _summary: SleepSummarySchema | null,
  _weekSummary: SleepSummarySchema | null,
  _biometric: SleepDetailBiometric,
  _referenceTime: DateTime,
): SleepPageValue {
  return DEFAULT_HAS_OMIT_FEATURE_STATUS;
}
