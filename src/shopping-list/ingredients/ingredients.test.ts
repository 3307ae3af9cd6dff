import { describe, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { convertNumberStringToNumber, decimalToFraction, readQuantity } from './amounts';
import { consolidateIngredients } from './consolidation';
import {
  createListIngredientsFromCatalogIngredients,
  createListIngredientsFromMealComponentViewV1,
} from './fromRecipes';
import { formatIngredientListItem, parseItem } from './listTexts';
import { mergeAmount } from './mergeAmount';
import { convertItemUpToLargestUnit } from './units';

const one = (name: string, quantity = 1, unit = 'COUNT') => ({ name, quantity, unit });

describe('amounts', () => {
  test.each([
    ['2', 2],
    ['1.5', 1.5],
    ['1/2', 0.5],
    ['1 1/2', 1.5],
    ['½', 0.5],
    ['1 ½', 1.5],
    ['2 large', 2],
    ['a few', 1],
    ['1/0', 1],
    ['0', 1],
    ['-3', 1],
    ['', 1],
    [undefined, 1],
  ])('a recipe’s "%s" is %d', (text, quantity) => expect(readQuantity(text)).toBe(quantity));

  test.each([
    [0.0004, '0'],
    [0.1, '⅛'],
    [1.2, '1¼'],
    [2, '2'],
    [2.9, '3'],
    // Thirds are rounded, and so are their sums.
    [2 * 0.667, '1⅓'],
    [3 * 0.667, '2'],
    [2 * 0.333, '⅔'],
  ])('%d is written "%s"', (quantity, text) => expect(decimalToFraction(quantity)).toBe(text));

  test.each(Array.from('⅛¼⅓⅜½⅝⅔¾⅞'))('%s reads back', (character) => {
    const text = `3${character}`;
    expect(decimalToFraction(convertNumberStringToNumber(text))).toBe(text);
  });
});

describe('a list’s text', () => {
  test.each([
    ['Eggs', one('Eggs')],
    // Keyboards add a blank after a suggested word.
    ['Eggs ', one('Eggs')],
    ['Eggs, 3', one('Eggs', 3)],
    ['Milk, 1½ cups', one('Milk', 1.5, 'CUP')],
    ['Milk, 2 FL OZ', one('Milk', 2, 'FLUID_OUNCE')],
    ['Salt, To taste', one('Salt', 1, 'TO_TASTE')],
    ['Onions, red, 2', one('Onions, red', 2)],
    ['Onions, red', one('Onions, red')],
    ['Eggs, 3 boxes', one('Eggs, 3 boxes')],
    ['Eggs, 3x', one('Eggs, 3x')],
    ['Eggs, 1e999', one('Eggs, 1e999')],
    ['Eggs,', one('Eggs,')],
  ])('"%s" is read', (text, ingredient) => expect(parseItem(text)).toEqual(ingredient));

  test.each([
    [one('eggs'), 'Eggs'],
    [one('eggs', 3), 'Eggs, 3'],
    [one('salt', 2, 'TO_TASTE'), 'Salt, to taste'],
    [one('flour', 3 * 0.333, 'CUP'), 'Flour, 1 cup'],
    [one('flour', 0.5, 'CUP'), 'Flour, ½ cups'],
    [one('milk', 333, 'MILLILITER'), 'Milk, 333 ml'],
    [one('milk', 486.588, 'MILLILITER'), 'Milk, 490 ml'],
    [one('feta', 28.35, 'GRAM'), 'Feta, 30 g'],
    [one('yeast', 7.5, 'GRAM'), 'Yeast, 7½ g'],
    [one('lettuce', 2, 'BIG_HEAD'), 'Lettuce, 2 big head'],
  ])('of %o is "%s"', (ingredient, text) =>
    expect(formatIngredientListItem(ingredient)).toBe(text),
  );
});

test.each([
  [one('oil', 3, 'TEASPOON'), one('oil', 1, 'TABLESPOON')],
  [one('oil', 4, 'TEASPOON'), one('oil', 4, 'TEASPOON')],
  [one('oil', 2, 'TABLESPOON'), one('oil', 2, 'TABLESPOON')],
  [one('milk', 24, 'TABLESPOON'), one('milk', 1.5, 'CUP')],
  [one('milk', 1500, 'MILLILITER'), one('milk', 1.5, 'LITER')],
  [one('flour', 500, 'GRAM'), one('flour', 500, 'GRAM')],
  // "1¼ kg" would be too much.
  [one('flour', 1200, 'GRAM'), one('flour', 1200, 'GRAM')],
  [one('beef', 24, 'OUNCE'), one('beef', 1.5, 'POUND')],
  [one('eggs', 1000), one('eggs', 1000)],
])('%o is bought as %o', (ingredient, bought) => {
  const { quantity, ...rest } = convertItemUpToLargestUnit(ingredient);
  expect({ ...rest, quantity: expect.closeTo(quantity) }).toEqual(bought);
});

describe('ingredients', () => {
  test('of a recipe are read, and one without a name leaves the others standing', () => {
    const text = { ingredientText: ' two eggs ' };
    const list = createListIngredientsFromCatalogIngredients({
      ingredientCategories: [
        {
          ingredientItems: [
            {
              ...text,
              ingredient: ' milk ',
              ingredientQuantity: '1/2',
              ingredientMeasurement: 'CUP',
            },
            { ingredientText: ' ' },
          ],
        },
        { ingredientItems: [{ ...text, ingredient: '' }] },
      ],
    });

    expect(list).toEqual([one('milk', 0.5, 'CUP'), one('two eggs')]);
    expect(simulatedPhone.log.messages()).toEqual(['Ingredient is missing name']);
  });

  test('of a menu are read from every meal that has some', () => {
    const ingredients = [
      { name: ' eggs ', quantity: 0, unit: '' },
      { name: '', quantity: 2 },
    ];
    expect(
      createListIngredientsFromMealComponentViewV1([
        {},
        { consumable: {} },
        { consumable: { ingredients } },
        { consumable: { ingredients: [{ name: 'milk', quantity: 2, unit: 'CUP' }] } },
      ]),
    ).toEqual([one('eggs'), one('milk', 2, 'CUP')]);
  });

  test('that are alike are added up where the first one stands', () => {
    expect(
      consolidateIngredients([
        one('egg', 2),
        one('salt', 1, 'TO_TASTE'),
        one('Eggs', 3),
        one('salt', 2, 'TEASPOON'),
        one('tomatoes', 2),
        one('salt', 1, 'TO_TASTE'),
        one('salt', 1, 'TABLESPOON'),
        one('tomato'),
        one('eggs', 100, 'GRAM'),
      ]),
    ).toEqual([
      one('Eggs', 5),
      one('salt', 1, 'TO_TASTE'),
      one('salt', 5, 'TEASPOON'),
      one('tomatoes', 3),
      one('eggs', 100, 'GRAM'),
    ]);
  });

  const toItem = (value: string) => ({
    id: value,
    listId: 'list',
    value,
    completed: false,
    version: 1,
    categoryValue: 'Other',
  });

  test.each([
    ['eggs 2', one('eggs', 2), ['Milk', 'Egg, 3'], 'Egg, 3', 'Eggs, 5'],
    ['egg', one('egg'), ['Eggs, 3', 'Eggs, 4'], 'Eggs, 3', 'Eggs, 4'],
    ['eggs beside a blank', one('eggs'), [' Eggs '], ' Eggs ', 'Eggs, 2'],
    ['milk in cups', one('milk', 1, 'CUP'), ['Milk', 'Milk, 1 cup'], 'Milk, 1 cup', 'Milk, 2 cups'],
    ['spoons of salt', one('salt', 2, 'TEASPOON'), ['Salt, to taste'], undefined, 'Salt, 2 tsp'],
    // "Apples" is looked up as "appl".
    ['apples', one('apples', 2), ['Apple'], undefined, 'Apples, 2'],
  ])('%s goes where it belongs', (_name, added, texts, item, value) => {
    const merged = mergeAmount(added, texts.map(toItem));
    expect([merged.item?.value, merged.value]).toEqual([item, value]);
  });
});
