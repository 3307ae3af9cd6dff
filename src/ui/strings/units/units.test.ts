import { expect, test } from 'vitest';

import {
  formatHeight,
  formatHeightVerbose,
  formatKilogramsForWeight,
  formatMetersForHeight,
  formatWeight,
  formatWeightVerbose,
  type UnitTypeEnum,
} from '#ui/strings';

test.each([
  [180.5, 'centimeters', '180.5 cm', '180.5 centimeters'],
  [1.8, 'meters', '1.80 m', '1.80 meters'],
  [71.5, 'inches', '6 ft 0 in', '6 feet 0 inches'],
  [61, 'inches', '5 ft 1 in', '5 feet 1 inch'],
  [NaN, 'inches', '--', 'No data'],
] as const)('a height of %d %s', (value, unit, shown, spoken) => {
  expect([formatHeight(value, unit), formatHeightVerbose(value, unit)]).toEqual([shown, spoken]);
});

test.each([
  [154.5, 'imperial', '154.5 lb', '154.5 pounds'],
  [70, 'metric', '70.0 kg', '70.0 kilograms'],
  [NaN, 'metric', '--', 'No data'],
] as const)('a weight of %d, %s', (value, unit, shown, spoken) => {
  expect([formatWeight(value, unit), formatWeightVerbose(value, unit)]).toEqual([shown, spoken]);
});

test.each<[UnitTypeEnum, string, string]>([
  ['imperial', '5 ft 11 in', '154 lb'],
  ['metric', '1.80 m', '70.0 kg'],
  [JSON.parse('"nautical"'), '', ''],
])('1.8 metres and 70 kilograms, %s', (unitType, height, weight) => {
  expect(formatMetersForHeight(1.8, unitType)).toBe(height);
  expect(formatKilogramsForWeight(70, unitType)).toBe(weight);
});
