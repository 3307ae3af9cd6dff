import type { Unit } from '#platform/health-data';

const SCREEN_UNITS = [
  'BeatsPerMinute',
  'Count',
  'Counts_Minute',
  'Distance_Meters',
  'Duration_Milliseconds',
  'Energy_Kilocalorie',
  'Mass_Grams',
  'Mass_Kilograms',
  'Meter_Second',
  'Minute_Kilometer',
  'Opaque',
  'Percentage',
  'Scalar',
] as const satisfies Unit[];

export type ScreenUnit = (typeof SCREEN_UNITS)[number];

/** Gives the service's unit as the screens name it. Null if no screen shows it. */
export function translateUnit(unit: Unit | null | undefined): ScreenUnit | null {
  return SCREEN_UNITS.find((known) => known === unit) ?? null;
}
