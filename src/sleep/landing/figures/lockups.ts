// How a figure is written, and how a screen reader says it.

import { createDurationInHoursAndMinutesAccessibilityLabel } from '#biometrics/graphs';
import {
  createNumberLockupFormatPropsCount as count,
  createNumberLockupFormatPropsDurationHrMinOrMin as duration,
  createNumberLockupFormatPropsEmpty,
  createNumberLockupFormatPropsFarenheit as fahrenheit,
  createNumberLockupFormatPropsFarenheitDeviation as fahrenheitDeviation,
  createNumberLockupFormatPropsLux as lux,
  createNumberLockupFormatPropsPercentage as percentage,
  createNumberLockupFormatPropsPoints as points,
  type NumberLockupFormatProps,
  type ValueUnitPair,
} from '#ui/numbers';

import type { SleepBiometricName } from '../../data/summary';
import { sleepLocalization } from '../../strings';

const { getString } = sleepLocalization;

type Format = (value: number) => NumberLockupFormatProps;

const FORMATS: Record<SleepBiometricName, Format> = {
  SleepScore: points,
  SleepDuration: duration,
  InBedDuration: duration,
  REMSleepDuration: duration,
  LightSleepDuration: duration,
  DeepSleepDuration: duration,
  UnknownSleepDuration: duration,
  SleepOnsetLatency: duration,
  WakeAfterSleepOnsetDuration: duration,
  DeepSleepPercentage: percentage,
  REMSleepPercentage: percentage,
  LightSleepPercentage: percentage,
  SleepEfficiency: percentage,
  SleepAwakenings: count,
  SkinTemperature: fahrenheitDeviation,
  AmbientLightLevel: lux,
  LightDisturbances: count,
  RoomHumidity: percentage,
  RoomTemperature: fahrenheit,
};

/** Figures without a row on the landing page. The room's readings have a section of their own. */
const WITHOUT_ROW: readonly SleepBiometricName[] = [
  'UnknownSleepDuration',
  'AmbientLightLevel',
  'LightDisturbances',
  'RoomHumidity',
  'RoomTemperature',
];

export function createSleepSummaryLockupProps(
  value: number | null | undefined,
  key: SleepBiometricName,
): NumberLockupFormatProps {
  return value == null ? createNumberLockupFormatPropsEmpty() : FORMATS[key](value);
}

/**
 * Says how a skin temperature compares with the usual one. The bare difference would read like a
 * temperature.
 */
export function compareWithUsual(deviation: number): string {
  const write = (value: number) => fahrenheitDeviation(value).valueUnitPairs[0].value;
  // Compares the rounded values, as they are shown.
  if (write(deviation) === write(0)) return getString('skin_temperature_as_usual');
  return getString(deviation > 0 ? 'skin_temperature_above_usual' : 'skin_temperature_below_usual');
}

/** Properties for the figures in the landing page's rows. */
export function createLockupPropsVerbose(
  value: number | null | undefined,
  key: SleepBiometricName,
): NumberLockupFormatProps {
  return createSleepSummaryLockupProps(WITHOUT_ROW.includes(key) ? null : value, key);
}

export function extractAccessibilityLabelFromNumberLockupValueUnitPair({
  value,
  unit = '',
}: ValueUnitPair): string {
  const isMissing = value === getString('sleep_score_no_data');
  return `${isMissing ? getString('sleep_score_no_data_accessibility_label') : value} ${unit}`;
}

/** `pair` is the first pair of value and unit. */
export function createBiometricLockupAccessibilityLabel(
  value: number | null,
  key: SleepBiometricName,
  pair: ValueUnitPair,
): string {
  if (value === null) return getString('sleep_score_no_data_accessibility_label');
  return FORMATS[key] === duration
    ? createDurationInHoursAndMinutesAccessibilityLabel(value)
    : extractAccessibilityLabelFromNumberLockupValueUnitPair(pair);
}
