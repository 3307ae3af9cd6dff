// What a detail page says in large type.

import type { DateTime } from 'luxon';

import {
  interimExtractFeatureAttributeValueOrNull as valueOf,
  type FeatureStatusValue,
} from '#biometrics/data';
import type { NumberLockupFormatProps } from '#ui/numbers';

import type { SleepBiometricName, SleepSummarySchema } from '../../data/summary';
import { SLEEP_DETAIL_BIOMETRICS, type SleepDetailBiometric } from './detailBiometrics';
import {
  createBiometricLockupAccessibilityLabel,
  createSleepSummaryLockupProps,
  extractAccessibilityLabelFromNumberLockupValueUnitPair,
} from './lockups';
import { amountOf, NO_FIGURE, readDay } from './readSummary';

export type SleepPageValue = FeatureStatusValue<{
  /**
   * Null means that there is nothing to show although the status is `Available`. The label and the
   * lockup then hold their placeholders.
   */
  value: number | null;
  valueAccessibilityLabel: string;
  lockupProps: NumberLockupFormatProps;
  size: 'huge';
  /** A stage's share of the night, in parentheses. */
  parenthesLockupProps?: NumberLockupFormatProps;
  parenthesAccessibilityLabel?: string;
}>;

/** With its week, a day gives only its efficiency, which the week knows better. */
function extractDetailsPageBiometricValue(
  summary: SleepSummarySchema,
  weekSummary: SleepSummarySchema | null,
  key: SleepBiometricName,
  referenceTime: DateTime,
): FeatureStatusValue<number> {
  // The week counts only beside a day. For a longer period, or without a week, the summary's own
  // figure is taken.
  if (summary.type !== 'D' || weekSummary?.type !== 'W') {
    return amountOf(summary.data.biometrics[key]);
  }
  if (key !== 'SleepEfficiency') return NO_FIGURE;

  // The week is searched by the reference time and not by the day's summary, so both have to mean
  // the same day.
  const amount = readDay(weekSummary.data.graphData.SleepEfficiencyDataPoints, referenceTime);
  const value = valueOf(amount);
  // A missing figure goes back with the status it came with. A number loses its fraction: 86.7
  // becomes 86.
  return value === null ? amount : { featureStatus: 'Available', value: Math.floor(value) };
}

const SHARES_OF_THE_NIGHT: Partial<Record<SleepBiometricName, SleepBiometricName>> = {
  DeepSleepDuration: 'DeepSleepPercentage',
  REMSleepDuration: 'REMSleepPercentage',
  LightSleepDuration: 'LightSleepPercentage',
};

function createStagePercentageLockupProps(key: SleepBiometricName, summary: SleepSummarySchema) {
  const share = SHARES_OF_THE_NIGHT[key];
  // Spreading undefined adds no properties, so a figure that isn't a stage has no parentheses at
  // all.
  if (!share) return undefined;

  // A share that is missing becomes null and shows a placeholder in the parentheses, without
  // touching the stage's duration.
  const value = valueOf(amountOf(summary.data.biometrics[share]));
  const parenthesLockupProps = createSleepSummaryLockupProps(value, share);
  const [pair] = parenthesLockupProps.valueUnitPairs;
  return {
    parenthesLockupProps,
    parenthesAccessibilityLabel: extractAccessibilityLabelFromNumberLockupValueUnitPair(pair),
  };
}

/**
 * Serves numbers and null alike. Without a summary there is no share to read, so the parentheses
 * are left out.
 */
function pageValueOf(value: number | null, key: SleepBiometricName, summary?: SleepSummarySchema) {
  const lockupProps = createSleepSummaryLockupProps(value, key);
  const [pair] = lockupProps.valueUnitPairs;
  return {
    featureStatus: 'Available',
    value: {
      value,
      valueAccessibilityLabel: createBiometricLockupAccessibilityLabel(value, key, pair),
      lockupProps,
      size: 'huge',
      ...(summary && createStagePercentageLockupProps(key, summary)),
    },
  } as const;
}

/** The two lengths that can be trusted in a night without stages. */
const KNOWN_WITHOUT_STAGES: readonly SleepBiometricName[] = ['InBedDuration', 'SleepDuration'];

/** Give a day's week for `sleepEfficiency` alone: with it, every other figure is empty. */
export function extractDetailsPageValueFeature(
  summary: SleepSummarySchema | null,
  weekSummary: SleepSummarySchema | null,
  biometric: SleepDetailBiometric,
  referenceTime: DateTime,
): SleepPageValue {
  const { key } = SLEEP_DETAIL_BIOMETRICS[biometric];
  // No summary counts as an available figure without a number, so the page says "No data".
  if (!summary) return pageValueOf(null, key);

  const amount = extractDetailsPageBiometricValue(summary, weekSummary, key, referenceTime);
  // Hands on any other status before the rule about stages applies. After this line, the value can
  // still be null.
  if (amount.featureStatus !== 'Available') return amount;

  const isWithoutStages = summary.type === 'D' && summary.data.isSimplifiedSleep;
  // In a day without stages, 7 hours asleep stay as they are, while 3 awakenings become null.
  const isKnown = !isWithoutStages || KNOWN_WITHOUT_STAGES.includes(key);
  return pageValueOf(isKnown ? amount.value : null, key, summary);
}
