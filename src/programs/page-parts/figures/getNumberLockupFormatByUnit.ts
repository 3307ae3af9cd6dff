import { ONE_MINUTE_MS } from '#platform/utilities';
import { KILOMETERS_PER_MILE, type UnitSystem } from '#programs/data';
import {
  createNumberLockupFormatPropsDistance,
  createNumberLockupFormatPropsDurationHrMinOrMin,
  createNumberLockupFormatPropsEmpty,
  createNumberLockupFormatPropsHeartRate,
  createNumberLockupFormatPropsPace,
  createNumberLockupFormatPropsPercentage,
  createNumberLockupFormatPropsPoints,
  createNumberLockupFormatPropsSpeed,
  createNumberLockupFormatPropsWeight,
  formatFigure,
  type NumberLockupFormatProps,
} from '#ui/numbers';

/**
 * Gives the time for a mile if the unit is "/mi", as the formatter needs it. It's rounded here, as
 * the formatter would cut it off.
 */
const toPace = (millisecondsPerKilometer: number, unitSystem: UnitSystem) =>
  Math.round(millisecondsPerKilometer * (unitSystem === 'imperial' ? KILOMETERS_PER_MILE : 1));

/** Formats a result's value by its display unit. */
export function getNumberLockupFormatByUnit(
  value: number | undefined,
  unit: string,
  unitSystem: UnitSystem,
): NumberLockupFormatProps {
  const minutesAsMilliseconds = value === undefined ? undefined : value * ONE_MINUTE_MS;

  switch (unit) {
    case '%':
      return createNumberLockupFormatPropsPercentage(value);
    case 'kg':
    case 'lb':
      return createNumberLockupFormatPropsWeight(value, unitSystem);
    case 'km':
    case 'mi':
      return createNumberLockupFormatPropsDistance(value, unitSystem);
    case 'min':
      return createNumberLockupFormatPropsDurationHrMinOrMin(minutesAsMilliseconds);
    case 'pts':
      return createNumberLockupFormatPropsPoints(value);
    case 'km/h':
    case 'm/h':
      return createNumberLockupFormatPropsSpeed(value, unitSystem);
    case 'min/km':
      return createNumberLockupFormatPropsPace(
        minutesAsMilliseconds && toPace(minutesAsMilliseconds, unitSystem),
        unitSystem,
      );
    case 'bpm':
      return createNumberLockupFormatPropsHeartRate(value);
    default:
      if (value === undefined) return createNumberLockupFormatPropsEmpty();
      return { prefixUnit: false, valueUnitPairs: [{ value: formatFigure(value), unit }] };
  }
}
