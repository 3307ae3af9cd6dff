import { missingData } from '../tables/missingData';
import { platformLocalization } from '../tables/platformLocalization';
import { kilogramsToPounds } from './conversions';
import { isUnitType, type UnitTypeEnum } from './UnitTypeEnum';

const { getString } = platformLocalization;

/**
 * Formats a weight. `value` has to be in pounds or kilograms. Pounds are shown as given, so round
 * them first.
 */
export function formatWeight(value: number, unitType: UnitTypeEnum): string {
  if (!isUnitType(unitType)) return '';
  if (!Number.isFinite(value)) return missingData.shown;
  return unitType === 'imperial'
    ? getString('lbs_value', { value })
    : getString('kg_value', { value: value.toFixed(1) });
}

/** Formats a weight with its unit written out, for the screen reader. */
export function formatWeightVerbose(value: number, unitType: UnitTypeEnum): string {
  if (!isUnitType(unitType)) return '';
  if (!Number.isFinite(value)) return missingData.spoken;
  return unitType === 'imperial'
    ? getString('lbs_value_verbose', { value })
    : getString('kg_value_verbose', { value: value.toFixed(1) });
}

export function formatKilogramsForWeight(kilograms: number, unitType: UnitTypeEnum): string {
  const value = unitType === 'imperial' ? Math.round(kilogramsToPounds(kilograms)) : kilograms;
  return formatWeight(value, unitType);
}
