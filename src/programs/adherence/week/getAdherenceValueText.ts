import { DateTime } from 'luxon';

import { createLogger, ONE_MINUTE_MS } from '#platform/utilities';
import type { OutcomeMetricUnit } from '#programs/base';
import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsDurationHMorMS,
  createNumberLockupFormatPropsEmpty,
  createNumberLockupFormatPropsTime,
} from '#ui/numbers';

const log = createLogger('LabLog-AdherenceWidget');

export const getEmptyAdherenceValue = (): string =>
  createNumberLockupFormatPropsEmpty().valueUnitPairs[0].value;

/** Writes a duration as "7h" with "40m" below. If one of them is 0, only the other shows. */
const describeDuration = (milliseconds: number) =>
  createNumberLockupFormatPropsDurationHMorMS(milliseconds)
    .valueUnitPairs.filter(({ value }, place) => place === 0 || Number(value) !== 0)
    .map(({ value, unit = '' }) => value + unit)
    .join('\n');

function describeMinuteOfDay(minute: number) {
  // Sets the time of day instead of adding minutes to midnight, which would be wrong when the
  // clocks change.
  const time = DateTime.now().startOf('day').set({ minute });
  const [pair] = createNumberLockupFormatPropsTime(time.toISO()).valueUnitPairs;
  return `${pair.value}\n${pair.unit ?? ''}`;
}

/** Describes what was measured or answered on a day, in one line or two. */
export function getAdherenceValueText(
  value: number | undefined,
  metricUnit: OutcomeMetricUnit = 'NOTAPPLICABLE',
): string {
  if (value === undefined) return getEmptyAdherenceValue();

  switch (metricUnit) {
    case 'NOTAPPLICABLE':
      return '';
    case 'DURATIONMILLISECONDS':
      return describeDuration(value);
    case 'MINUTETIME':
      return describeDuration(value * ONE_MINUTE_MS);
    case 'COUNT':
      return createNumberLockupFormatPropsCount(value).valueUnitPairs[0].value;
    case 'MINUTEOFDAY':
      return describeMinuteOfDay(value);
    default:
      log.warn(
        `Encountered unsupported adherence metric unit: ${metricUnit}. Skipping string formatting.`,
      );
      return String(value);
  }
}
