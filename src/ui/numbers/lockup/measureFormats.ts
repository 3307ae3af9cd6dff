// Formats for measured values. A missing value is "--" with its unit. Formats with a unit system
// need the value in that system's unit.

import { MINUTES_IN_HOUR } from '#platform/utilities';
import { bivoLocalization, platformLocalization, type UnitTypeEnum } from '#ui/strings';

import { getDurationInHoursMinutesAndSeconds } from '../durations/splitDuration';
import {
  formatFigure,
  formatFigureShort,
  getMissingText,
  isFigure,
  type Measured,
  roundFigure,
} from '../figures';
import { getString } from '../strings';
import { lockupOf, type NumberLockupFormatProps } from './NumberLockupFormatProps';

/**
 * A temperature is scaled and then shifted, while a difference is only scaled: 0 °C reads 32.0 °F,
 * but a difference of 0.5 °C reads +0.9 °F.
 */
const FAHRENHEIT_PER_CELSIUS = 9 / 5;
const FAHRENHEIT_AT_FREEZING = 32;

/**
 * The keys have to match the unit systems, because the weight format looks its unit up by them.
 */
const WEIGHT_UNITS = {
  imperial: 'rivuze_number_lockup_unit_pounds',
  metric: 'rivuze_number_lockup_unit_kilograms',
} as const;

/**
 * Leaves the unit out when it is null or empty, since a pair's unit may be absent but not null.
 */
function single(value: string, unit?: string | null) {
  return lockupOf(unit ? { value, unit } : { value });
}

function inFahrenheit(value: string) {
  return single(value, bivoLocalization.getString('rivuze_number_lockup_unit_farenheit'));
}

/**
 * The placeholder without a unit, shared with the duration and time formats.
 */
export function createNumberLockupFormatPropsEmpty(): NumberLockupFormatProps {
  return single(getMissingText());
}

/**
 * Rounds to a whole number with grouped digits: 6482.4 reads "6,482".
 */
export function createNumberLockupFormatPropsCount(count?: Measured): NumberLockupFormatProps {
  return single(formatFigure(count));
}

/**
 * A small negative score loses its sign in rounding, so -0.2 reads "0".
 */
export const createNumberLockupFormatPropsScore = (score?: Measured): NumberLockupFormatProps =>
  createNumberLockupFormatPropsCount(score);

export function createNumberLockupFormatPropsPrecision1(value?: Measured): NumberLockupFormatProps {
  return single(formatFigure(value, 1));
}

/** A waist-to-hip ratio. */
export function createNumberLockupFormatPropsWhr(ratio?: Measured): NumberLockupFormatProps {
  // The decimals are padded, so 0.8 reads "0.80".
  return single(formatFigure(ratio, 2));
}

/**
 * The value is already in percent, not a share of 1. The decimals are fixed: 17 with one decimal
 * reads "17.0 %".
 */
export function createNumberLockupFormatPropsPercentage(
  percentage?: Measured,
  decimals = 0,
): NumberLockupFormatProps {
  const unit = platformLocalization.getString('rivuze_number_lockup_unit_percent');
  return single(formatFigure(percentage, decimals), unit);
}

export function createNumberLockupFormatPropsPoints(points?: Measured): NumberLockupFormatProps {
  // The singular depends on the rounded amount, so that the unit agrees with the figure shown: 0.6
  // reads "1 pt" and 0 reads "0 pts". A missing value takes the plural.
  const isOne = isFigure(points) && Math.abs(roundFigure(points)) === 1;
  return single(formatFigure(points), getString(isOne ? 'unit_point' : 'unit_points'));
}

export function createNumberLockupFormatPropsHeartRate(
  beatsPerMinute?: Measured,
): NumberLockupFormatProps {
  const unit = platformLocalization.getString('rivuze_number_lockup_unit_heart_rate');
  return single(formatFigure(beatsPerMinute), unit);
}

export function createNumberLockupFormatPropsLux(lux?: Measured): NumberLockupFormatProps {
  return single(formatFigure(lux), getString('unit_lux'));
}

export function createNumberLockupFormatPropsPinnedMetric(
  value: Measured,
  suffix?: string | null,
): NumberLockupFormatProps {
  // The short form doesn't pad decimals, so 1200 reads "1,200" even though one decimal is allowed.
  return single(formatFigureShort(value, 1), suffix);
}

/** The weight. 0 counts as missing. */
export function createNumberLockupFormatPropsWeight(
  weight: Measured,
  unitSystem: UnitTypeEnum,
): NumberLockupFormatProps {
  const unit = platformLocalization.getString(WEIGHT_UNITS[unitSystem]);
  // Passing undefined for 0 lets formatFigure supply the placeholder while the unit stays.
  return single(formatFigure(weight === 0 ? undefined : weight), unit);
}

export function createNumberLockupFormatPropsDistance(
  distance: Measured,
  unitSystem: UnitTypeEnum,
): NumberLockupFormatProps {
  // The unit's key is put together from the unit system, so each system needs its own distance,
  // speed and pace strings.
  return single(formatFigureShort(distance, 2), getString(`distance_${unitSystem}`));
}

export function createNumberLockupFormatPropsSpeed(
  speed: Measured,
  unitSystem: UnitTypeEnum,
): NumberLockupFormatProps {
  return single(formatFigure(speed, 1), getString(`speed_${unitSystem}`));
}

/** The pace, such as "8:05 /mi". */
export function createNumberLockupFormatPropsPace(
  millisecondsPerUnit: Measured,
  unitSystem: UnitTypeEnum,
): NumberLockupFormatProps {
  const unit = getString(`pace_${unitSystem}`);
  // An infinite pace isn't a figure either and reads "-- /km".
  if (!isFigure(millisecondsPerUnit)) return single(getMissingText(), unit);

  const { hours, minutes, seconds } = getDurationInHoursMinutesAndSeconds(millisecondsPerUnit);
  // Hours are folded into the minutes, and seconds are padded to two digits: 1 h 1 min 5 s gives 1
  // * 60 + 1 = 61 and reads "61:05".
  return single(`${hours * MINUTES_IN_HOUR + minutes}:${String(seconds).padStart(2, '0')}`, unit);
}

/**
 * The temperature in degrees Fahrenheit, from one in degrees Celsius, as the services send them.
 */
export function createNumberLockupFormatPropsFarenheit(
  celsius?: Measured,
): NumberLockupFormatProps {
  // This has to come before the arithmetic, where null would count as 0 and pass for a real 32
  // degrees.
  if (!isFigure(celsius)) return inFahrenheit(getMissingText());
  return inFahrenheit(formatFigure(celsius * FAHRENHEIT_PER_CELSIUS + FAHRENHEIT_AT_FREEZING, 1));
}

/** A temperature difference with its sign, from one in degrees Celsius. */
export function createNumberLockupFormatPropsFarenheitDeviation(
  celsius?: Measured,
): NumberLockupFormatProps {
  if (!isFigure(celsius)) return inFahrenheit(getMissingText());

  // Rounding comes before the choice of sign. A difference of 0.01 °C becomes 0.018 and then 0, so
  // it reads "0.0" and not "+0.0".
  const deviation = roundFigure(celsius * FAHRENHEIT_PER_CELSIUS, 1);
  // Only the plus is added here, because formatFigure writes the minus itself.
  return inFahrenheit(`${deviation > 0 ? '+' : ''}${formatFigure(deviation, 1)}`);
}
