import { IngredientUnit } from '#nutrition/client';

import type { ListIngredient } from './ListIngredient';
import { canUnitsConvert, convertItemDownToUnit, getSmallerUnit } from './units';

const isPluralOf = (plural: string, name: string) =>
  plural === `${name}s` || plural === `${name}es`;

function namesMatch(a: string, b: string): boolean {
  const [one, other] = [a.toLowerCase(), b.toLowerCase()];
  return one === other || isPluralOf(one, other) || isPluralOf(other, one);
}

export const ingredientsCanConsolidate = (a: ListIngredient, b: ListIngredient) =>
  namesMatch(a.name, b.name) && canUnitsConvert(a.unit, b.unit);

function consolidateToSmallerUnit(a: ListIngredient, b: ListIngredient): ListIngredient {
  const unit = getSmallerUnit(a.unit, b.unit);
  return {
    // The longer name is the plural.
    name: b.name.length > a.name.length ? b.name : a.name,
    quantity: convertItemDownToUnit(a, unit).quantity + convertItemDownToUnit(b, unit).quantity,
    unit,
  };
}

/** Adds up two ingredients that can be added. */
export const consolidateItems = (a: ListIngredient, b: ListIngredient) =>
  a.unit === IngredientUnit.TO_TASTE ? a : consolidateToSmallerUnit(a, b);

/** Adds up ingredients that are alike, each at the place of the first. */
export function consolidateIngredients(ingredients: readonly ListIngredient[]): ListIngredient[] {
  const consolidated: ListIngredient[] = [];
  for (const ingredient of ingredients) {
    const index = consolidated.findIndex((known) => ingredientsCanConsolidate(known, ingredient));
    const known = consolidated[index];
    if (known) consolidated[index] = consolidateItems(known, ingredient);
    else consolidated.push(ingredient);
  }
  return consolidated;
}
