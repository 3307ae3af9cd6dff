import { missingData } from '../tables/missingData';
import { platformLocalization } from '../tables/platformLocalization';
import { metersToInches } from './conversions';
import { isUnitType, type UnitTypeEnum } from './UnitTypeEnum';

export const HeightUnitPreferenceEnum = {
  centimeters: 'centimeters',
  meters: 'meters',
  inches: 'inches',
} as const;

export type HeightUnitPreferenceEnum =
  (typeof HeightUnitPreferenceEnum)[keyof typeof HeightUnitPreferenceEnum];

const INCHES_PER_FOOT = 12;

const { getString } = platformLocalization;

/** The inches are rounded first. Otherwise, 71.5 would be 5 feet and 12 inches. */
function toFeetAndInches(inches: number) {
  const whole = Math.round(inches);
  return { feet: Math.floor(whole / INCHES_PER_FOOT), inches: whole % INCHES_PER_FOOT };
}

/** Formats a height. `value` has to be in the given unit. */
export function formatHeight(value: number, unit: HeightUnitPreferenceEnum): string {
  if (!Number.isFinite(value)) return missingData.shown;
  if (unit === 'inches') return getString('feet_inches_value', toFeetAndInches(value));
  if (unit === 'centimeters') return getString('cm_value', { value });
  return getString('meters_value', { value: value.toFixed(2) });
}

/** Formats a height with its units written out, for the screen reader. */
export function formatHeightVerbose(value: number, unit: HeightUnitPreferenceEnum): string {
  if (!Number.isFinite(value)) return missingData.spoken;
  if (unit === 'inches') {
    const { feet, inches } = toFeetAndInches(value);
    return getString('feet_inches_value_verbose', { feet, count: inches });
  }
  if (unit === 'centimeters') return getString('cm_value_verbose', { value });
  return getString('meters_value_verbose', { value: value.toFixed(2) });
}

export function formatMetersForHeight(meters: number, unitType: UnitTypeEnum): string {
  if (!isUnitType(unitType)) return '';
  return unitType === 'imperial'
    ? formatHeight(metersToInches(meters), 'inches')
    : formatHeight(meters, 'meters');
}
