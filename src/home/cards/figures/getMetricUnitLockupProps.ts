import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsDurationHMOrM,
  createNumberLockupFormatPropsDurationHrMinOrMin,
  createNumberLockupFormatPropsEmpty,
  createNumberLockupFormatPropsHeartRate,
  createNumberLockupFormatPropsPinnedMetric,
  createNumberLockupFormatPropsPoints,
  createNumberLockupFormatPropsTime,
  createNumberLockupFormatPropsWeight,
  isFigure,
  type NumberLockupFormatProps,
} from '#ui/numbers';

type Value = number | null | undefined;

const FORMATS = {
  /** Durations are in milliseconds. */
  DURATION: createNumberLockupFormatPropsDurationHrMinOrMin,
  HEART_RATE: createNumberLockupFormatPropsHeartRate,
  POINTS: createNumberLockupFormatPropsPoints,
  /** A moment, in milliseconds since the epoch. */
  TIME: createNumberLockupFormatPropsTime,
  COUNT: createNumberLockupFormatPropsCount,
  POUNDS: (pounds: Value) => createNumberLockupFormatPropsWeight(pounds, 'imperial'),
  NONE: createNumberLockupFormatPropsCount,
  EMPTY: createNumberLockupFormatPropsEmpty,
};

export type MetricUnit = keyof typeof FORMATS | { suffix?: string };

export interface MetricValueAndUnit {
  /** Without a value, the figure reads "--". */
  value?: Value;
  unit: MetricUnit;
}

/** Properties for writing a figure. In a tile, minutes are "m", as there is no room for more. */
export function getMetricUnitLockupProps(
  { value, unit }: MetricValueAndUnit,
  isInTile = false,
): NumberLockupFormatProps {
  // A missing duration reads "--", without a unit.
  if (unit === 'DURATION' && (isInTile || !isFigure(value))) {
    return createNumberLockupFormatPropsDurationHMOrM(value);
  }
  if (typeof unit === 'string') return FORMATS[unit](value);
  return createNumberLockupFormatPropsPinnedMetric(value, unit.suffix);
}
