// A list holds plain texts: "Eggs", "Eggs, 5", "Milk, 1½ cups", "Salt, to taste".

import { IngredientUnit } from '#nutrition/client';
import type { ListItem } from '#shopping-list/contract';

import { convertNumberStringToNumber, decimalToFraction, startsWithAmount } from './amounts';
import { createDefaultListIngredient, type ListIngredient } from './ListIngredient';
import { convertToSupportedUnit, formatIngredientUnit, roundAsMeasured } from './units';

function parseAmount(text: string): Omit<ListIngredient, 'name'> | undefined {
  if (!startsWithAmount(text)) {
    const unit = convertToSupportedUnit(text);
    return unit ? { quantity: 1, unit } : undefined;
  }
  const blank = text.indexOf(' ');
  const quantity = convertNumberStringToNumber(blank < 0 ? text : text.slice(0, blank));
  const unit = blank < 0 ? IngredientUnit.COUNT : convertToSupportedUnit(text.slice(blank + 1));
  return unit && Number.isFinite(quantity) ? { quantity, unit } : undefined;
}

/** Reads a list item's text back. There's always an ingredient: at worst one piece of all of it. */
export function parseItem(item: Pick<ListItem, 'value'> | string): ListIngredient {
  // Keyboards add a blank after a suggested word.
  const text = (typeof item === 'string' ? item : item.value).trim();
  const comma = text.lastIndexOf(',');
  const amount = comma < 0 ? undefined : parseAmount(text.slice(comma + 1).trim());
  return amount
    ? { name: text.slice(0, comma).trim(), ...amount }
    : createDefaultListIngredient(text);
}

const toSentenceCase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export function formatIngredientListItem({ name, quantity, unit }: ListIngredient): string {
  const amount = decimalToFraction(roundAsMeasured(quantity, unit));
  // The amount as it will be read back: three thirds of a cup are "1 cup".
  const written = convertNumberStringToNumber(amount);
  if (written === 1 && unit === IngredientUnit.COUNT) return toSentenceCase(name);

  const unitText = formatIngredientUnit(unit, written);
  const parts = unit === IngredientUnit.TO_TASTE ? unitText : `${amount} ${unitText}`;
  return toSentenceCase(`${name}, ${parts}`.trim());
}
