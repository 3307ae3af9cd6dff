import { IngredientUnit } from '#nutrition/client';

import { convertNumberStringToNumber, decimalToFraction } from './amounts';
import type { ListIngredient } from './ListIngredient';

interface UnitDisplay {
  singularForm: string;
  pluralForm: string;
  /** Written in place of the singular and the plural. */
  abbreviatedForm?: string;
}

/** How amounts in a unit convert to other units. */
interface Measure {
  /** Only amounts of one kind can be added. */
  kind: 'volume' | 'weight';
  system: 'customary' | 'metric';
  /**
   * The unit's size in teaspoons or ounces, so that customary units are whole multiples of each
   * other.
   */
  size: number;
  /** People don't buy by this unit, so it's used only where a recipe does. */
  isRare?: boolean;
}

const MILLILITER = 1 / 4.92892159375;
const GRAM = 1 / 28.349523125;

/** The smaller units first. A unit that is missing here converts to itself alone. */
const MEASURES: ReadonlyMap<string, Measure> = new Map<IngredientUnit, Measure>([
  [IngredientUnit.PINCH, { kind: 'volume', system: 'customary', size: 1 / 16 }],
  [IngredientUnit.TEASPOON, { kind: 'volume', system: 'customary', size: 1 }],
  [IngredientUnit.TABLESPOON, { kind: 'volume', system: 'customary', size: 3 }],
  [IngredientUnit.FLUID_OUNCE, { kind: 'volume', system: 'customary', size: 6, isRare: true }],
  [IngredientUnit.CUP, { kind: 'volume', system: 'customary', size: 48 }],
  [IngredientUnit.PINT, { kind: 'volume', system: 'customary', size: 96, isRare: true }],
  [IngredientUnit.QUART, { kind: 'volume', system: 'customary', size: 192 }],
  [IngredientUnit.GALLON, { kind: 'volume', system: 'customary', size: 768 }],
  [IngredientUnit.MILLILITER, { kind: 'volume', system: 'metric', size: MILLILITER }],
  [IngredientUnit.LITER, { kind: 'volume', system: 'metric', size: 1000 * MILLILITER }],

  [IngredientUnit.OUNCE, { kind: 'weight', system: 'customary', size: 1 }],
  [IngredientUnit.POUND, { kind: 'weight', system: 'customary', size: 16 }],
  [IngredientUnit.GRAM, { kind: 'weight', system: 'metric', size: GRAM }],
  [IngredientUnit.KILOGRAM, { kind: 'weight', system: 'metric', size: 1000 * GRAM }],
]);

/**
 * These texts don't follow the language: the assistant shares the list, and its texts are read
 * back.
 */
const INGREDIENT_UNIT_DISPLAY: Readonly<Record<IngredientUnit, UnitDisplay>> = {
  COUNT: { singularForm: '', pluralForm: '' },
  TO_TASTE: { singularForm: 'to taste', pluralForm: 'to taste' },

  PINCH: { singularForm: 'pinch', pluralForm: 'pinches' },
  MILLILITER: { singularForm: 'milliliter', pluralForm: 'milliliters', abbreviatedForm: 'ml' },
  TEASPOON: { singularForm: 'teaspoon', pluralForm: 'teaspoons', abbreviatedForm: 'tsp' },
  TABLESPOON: { singularForm: 'tablespoon', pluralForm: 'tablespoons', abbreviatedForm: 'tbsp' },
  FLUID_OUNCE: {
    singularForm: 'fluid ounce',
    pluralForm: 'fluid ounces',
    abbreviatedForm: 'fl oz',
  },
  CUP: { singularForm: 'cup', pluralForm: 'cups' },
  PINT: { singularForm: 'pint', pluralForm: 'pints' },
  QUART: { singularForm: 'quart', pluralForm: 'quarts' },
  LITER: { singularForm: 'liter', pluralForm: 'liters', abbreviatedForm: 'L' },
  GALLON: { singularForm: 'gallon', pluralForm: 'gallons' },

  GRAM: { singularForm: 'gram', pluralForm: 'grams', abbreviatedForm: 'g' },
  OUNCE: { singularForm: 'ounce', pluralForm: 'ounces', abbreviatedForm: 'oz' },
  POUND: { singularForm: 'pound', pluralForm: 'pounds', abbreviatedForm: 'lb' },
  KILOGRAM: { singularForm: 'kilogram', pluralForm: 'kilograms', abbreviatedForm: 'kg' },

  CLOVE: { singularForm: 'clove', pluralForm: 'cloves' },
  SLICE: { singularForm: 'slice', pluralForm: 'slices' },
  BUNCH: { singularForm: 'bunch', pluralForm: 'bunches' },
  CAN: { singularForm: 'can', pluralForm: 'cans' },
  PACKAGE: { singularForm: 'package', pluralForm: 'packages' },
};

const displayByKey: ReadonlyMap<string, UnitDisplay> = new Map(
  Object.entries(INGREDIENT_UNIT_DISPLAY),
);

const keyByText: ReadonlyMap<string, string> = new Map(
  Object.entries(INGREDIENT_UNIT_DISPLAY).flatMap(([key, forms]) =>
    Object.values(forms)
      .filter((text) => text !== '')
      .map((text: string) => [text.toLowerCase(), key] as const),
  ),
);

/** The unit that a list item's text names. */
export const convertToSupportedUnit = (text: string) => keyByText.get(text.trim().toLowerCase());

export function formatIngredientUnit(unit: string, quantity = 1): string {
  const display = displayByKey.get(unit);
  if (!display) return unit.replace('_', ' ').toLowerCase();
  return display.abbreviatedForm ?? (quantity === 1 ? display.singularForm : display.pluralForm);
}

/** Whether amounts in the two units can be added. */
export function canUnitsConvert(a: string, b: string): boolean {
  const kind = MEASURES.get(a)?.kind;
  return a === b || (kind !== undefined && kind === MEASURES.get(b)?.kind);
}

const sizeOf = (unit: string) => MEASURES.get(unit)?.size ?? 1;

/** The smaller of two units that convert. */
export const getSmallerUnit = (a: string, b: string) => (sizeOf(b) < sizeOf(a) ? b : a);

export const convertItemDownToUnit = (
  ingredient: ListIngredient,
  unit: string,
): ListIngredient => ({
  ...ingredient,
  quantity: (ingredient.quantity * sizeOf(ingredient.unit)) / sizeOf(unit),
  unit,
});

const FIVE = 5;

/**
 * Milliliters and grams are measured in fives: 250 ml and a cup are "490 ml", not "486⅝ ml". Whole
 * numbers stay, and so do small amounts.
 */
export function roundAsMeasured(quantity: number, unit: string): number {
  const isFine = unit === IngredientUnit.MILLILITER || unit === IngredientUnit.GRAM;
  const whole = Math.round(quantity);
  if (!isFine || quantity < 2 * FIVE) return quantity;
  return Math.abs(quantity - whole) < 0.01 ? whole : FIVE * Math.ceil(quantity / FIVE);
}

/** Whether the item's text can express the amount. If not, it would be read back as another one. */
function isWrittenRight({ quantity }: ListIngredient): boolean {
  const written = convertNumberStringToNumber(decimalToFraction(quantity));
  return Math.abs(written - quantity) <= quantity / 100;
}

/** There are no spoons for a third of a tablespoon: that's a teaspoon. */
const canBeMeasured = ({ quantity, unit }: ListIngredient) =>
  unit !== IngredientUnit.TABLESPOON || Math.abs(2 * quantity - Math.round(2 * quantity)) < 0.01;

/** Converts to the largest unit in which people would buy it: three teaspoons are a tablespoon. */
export function convertItemUpToLargestUnit(ingredient: ListIngredient): ListIngredient {
  const present = MEASURES.get(ingredient.unit);
  if (!present) return ingredient;

  const larger = Array.from(MEASURES)
    .filter(
      ([, { kind, system, size, isRare }]) =>
        kind === present.kind && system === present.system && size > present.size && !isRare,
    )
    .map(([unit]) => convertItemDownToUnit(ingredient, unit))
    .filter((converted) => converted.quantity >= 1 && isWrittenRight(converted))
    .filter(canBeMeasured);
  return larger.at(-1) ?? ingredient;
}
