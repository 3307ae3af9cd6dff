import { ONE_MINUTE_MS } from '#platform/utilities';
import { kilogramsToPounds } from '#ui/strings';

export type UnitSystem = 'imperial' | 'metric';
/** Results are shown in pounds and miles to everybody. */
export const UNIT_SYSTEM: UnitSystem = 'imperial';

const GRAMS_PER_KILOGRAM = 1000;
const METERS_PER_KILOMETER = 1000;
const METERS_PER_MILE = 1609.344;
export const KILOMETERS_PER_MILE = METERS_PER_MILE / METERS_PER_KILOMETER;
const SECONDS_PER_MINUTE = 60;
const SECONDS_PER_HOUR = 3600;

interface DisplayUnit {
  unit: string;
  convert: (value: number) => number;
}

const asItIs = (unit: string): DisplayUnit => ({ unit, convert: (value) => value });
const alike = (unit: DisplayUnit) => ({ metric: unit, imperial: unit });

/** Display units by the names of the units in a program's results. */
const DISPLAY_UNITS = new Map<string, Record<UnitSystem, DisplayUnit>>([
  ['Percentage', alike(asItIs('%'))],
  ['MassKilograms', { metric: asItIs('kg'), imperial: { unit: 'lb', convert: kilogramsToPounds } }],
  [
    'MassGrams',
    {
      metric: { unit: 'kg', convert: (grams) => grams / GRAMS_PER_KILOGRAM },
      imperial: { unit: 'lb', convert: (grams) => kilogramsToPounds(grams / GRAMS_PER_KILOGRAM) },
    },
  ],
  [
    'DistanceMeters',
    {
      metric: { unit: 'km', convert: (meters) => meters / METERS_PER_KILOMETER },
      imperial: { unit: 'mi', convert: (meters) => meters / METERS_PER_MILE },
    },
  ],
  ['BeatsPerMinute', alike(asItIs('bpm'))],
  [
    'DurationMilliseconds',
    alike({ unit: 'min', convert: (milliseconds) => milliseconds / ONE_MINUTE_MS }),
  ],
  ['Count', alike(asItIs('pts'))],
  ['EnergyKiloCalorie', alike(asItIs('cal'))],
  [
    'MeterSecond',
    {
      metric: {
        unit: 'km/h',
        convert: (speed) => (speed * SECONDS_PER_HOUR) / METERS_PER_KILOMETER,
      },
      // Miles per hour.
      imperial: { unit: 'm/h', convert: (speed) => (speed * SECONDS_PER_HOUR) / METERS_PER_MILE },
    },
  ],
  ['MinuteKilometer', alike(asItIs('min/km'))],
  ['CountsMinute', alike(asItIs('counts/min'))],
]);

const SECONDS_PER_PACE = SECONDS_PER_MINUTE * KILOMETERS_PER_MILE;

/** How many decimals a unit has. Units that aren't listed have none. */
const SHOWN_DECIMALS = new Map([
  ['km', 2],
  ['mi', 2],
  ['km/h', 1],
  ['m/h', 1],
]);

/** Rounds a value as a page shows it. Times are cut off, and all else is rounded. */
export function roundAsShown(value: number, unit: string): number {
  if (unit === 'min') return Math.floor(value);
  // The pace is cut to whole seconds for a mile.
  if (unit === 'min/km') return Math.floor(value * SECONDS_PER_PACE) / SECONDS_PER_PACE;
  const shift = 10 ** (SHOWN_DECIMALS.get(unit) ?? 0);
  return Math.round(value * shift) / shift;
}

/** Converts a result's value to its display unit. An unknown unit has no name. */
export function convertToValidLocalUnit(
  value: number | undefined,
  /** The service's name of the unit, such as "MassKilograms". */
  unitName: string,
  unitSystem: UnitSystem,
  decimals = 3,
): { value?: number; unit: string } {
  const { unit, convert } = DISPLAY_UNITS.get(unitName)?.[unitSystem] ?? asItIs('');
  return value === undefined ? { unit } : { value: Number(convert(value).toFixed(decimals)), unit };
}
