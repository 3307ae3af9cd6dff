import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';
import type { BiometricValueSectionProps } from '#biometrics/graphs';
import type { TimeWindow } from '#platform/relative-time';

import type { SleepSummarySchema } from '../../../data/summary';
import { sleepLocalization } from '../../../strings';
import {
  extractAccessibilityLabelFromNumberLockupValueUnitPair as describePair,
  extractDetailsPageValueFeature,
  type SleepDetailBiometric,
} from '../../figures';
import type { SleepGraphEntry } from '../../graphs';

const { getString } = sleepLocalization;

interface Period {
  timeWindow: TimeWindow;
  summary: SleepSummarySchema;
  /** The week around a day, else the period itself. */
  around: SleepSummarySchema | null;
}

/** Reads a figure. Its label is what a screen reader says, in pieces. */
function readValue(
  biometric: SleepDetailBiometric,
  { valueSectionExtractor }: SleepGraphEntry,
  { timeWindow: { granularity, middleTime }, summary, around }: Period,
): [section: BiometricValueSectionProps, ...label: (string | undefined)[]] | null {
  if (valueSectionExtractor) {
    const section = valueOf(
      valueSectionExtractor(biometric, granularity, summary, around, middleTime),
    );
    return section && [section, ...section.valueUnitPairs.map(describePair)];
  }

  const week = biometric === 'sleepEfficiency' ? around : null;
  const value = valueOf(extractDetailsPageValueFeature(summary, week, biometric, middleTime));
  if (!value) return null;

  const { lockupProps, size, parenthesLockupProps } = value;
  return [
    { ...lockupProps, size, parenthesLockupProps },
    value.valueAccessibilityLabel,
    // Without a share, the parentheses don't show either.
    parenthesLockupProps?.valueUnitPairs[0].unit && value.parenthesAccessibilityLabel,
  ];
}

/** Creates the section with a figure's value. Null if the service has switched that figure off. */
export function createValueSection(
  biometric: SleepDetailBiometric,
  entry: SleepGraphEntry,
  period: Period,
): BiometricValueSectionProps | null {
  const read = readValue(biometric, entry, period);
  if (!read) return null;

  const [section, ...label] = read;
  const hasFigure = section.valueUnitPairs[0]?.value !== getString('sleep_score_no_data');
  const { aggregationLoc: shown, aggregationLocAccessibilityLabel: spoken = shown } = entry;
  if (hasFigure && spoken) label.push(getString(spoken));

  return {
    ...section,
    aggregationType: hasFigure && shown ? getString(shown) : undefined,
    valueSectionAccessibilityLabel: label.join(' ').replaceAll(/ +/g, ' ').trim(),
  };
}
