import {
  createNumberLockupFormatPropsEmpty,
  type NumberLockupFormatProps,
  type ValueUnitPair,
} from '#ui/numbers';

import type { SleepBiometricName } from '../../data/summary';

/** Not built yet: every figure reads "--". */
export function createSleepSummaryLockupProps(
  _value: number | null | undefined,
  _key: SleepBiometricName,
): NumberLockupFormatProps {
  return createNumberLockupFormatPropsEmpty();
}

/** Not built yet: the landing page's variant, for the figures of its rows. */
export function createLockupPropsVerbose(
  _value: number | null | undefined,
  _key: SleepBiometricName,
): NumberLockupFormatProps {
  return createNumberLockupFormatPropsEmpty();
}

/** Not built yet: what the screen reader says for a figure, of whose lockup this is the first pair. */
export function createBiometricLockupAccessibilityLabel(
  _value: number | null,
  _key: SleepBiometricName,
  _pair: ValueUnitPair,
): string {
  return '';
}

/** Not built yet. */
export function extractAccessibilityLabelFromNumberLockupValueUnitPair(
  _pair: ValueUnitPair,
): string {
  return '';
}
