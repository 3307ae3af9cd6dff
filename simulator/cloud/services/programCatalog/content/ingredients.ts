/** The kinds of ingredients that matter to diets. */
export type Kind =
  | 'dairy'
  | 'egg'
  | 'fish'
  | 'gluten'
  | 'grain'
  | 'honey'
  | 'legume'
  | 'nut'
  | 'poultry'
  | 'red meat'
  | 'shellfish'
  | 'southern'
  | 'sugar';

export interface Ingredient {
  name: string;
  /** The unit in which the ingredient is measured. */
  measure:
    | 'COUNT'
    | 'CUP'
    | 'GRAM'
    | 'MILLILITER'
    | 'SLICE'
    | 'TABLESPOON'
    | 'TEASPOON'
    | 'TO_TASTE';
  /** How many grams one unit of the ingredient weighs. */
  grams: number;
  category: string;
  /** The nutrition of one unit, in grams except for the calories. */
  figures: { calories: number; protein: number; fat: number; carbohydrates: number; fiber: number };
  kinds: readonly Kind[];
}

type Row = readonly [
  name: string,
  measure: Ingredient['measure'],
  grams: number,
  /** Calories, protein, fat, carbohydrates and fiber in 100 g. */
  figures: readonly [number, number, number, number, number],
  ...kinds: readonly Kind[],
];

const ROWS: Readonly<Record<string, readonly Row[]>> = {
  Vegetables: [
    ['spinach', 'GRAM', 1, [23, 3, 0.4, 1.4, 2.2]],
    ['kale', 'GRAM', 1, [35, 2.9, 1.5, 4.4, 4.1]],
    ['tomatoes', 'COUNT', 120, [18, 0.9, 0.2, 2.7, 1.2]],
    ['cucumber', 'COUNT', 300, [15, 0.7, 0.1, 3.1, 0.5]],
    ['bell peppers', 'COUNT', 150, [26, 1, 0.3, 4.6, 2.1]],
    ['carrots', 'COUNT', 70, [41, 0.9, 0.2, 6.8, 2.8]],
    ['onions', 'COUNT', 100, [40, 1.1, 0.1, 7.6, 1.7]],
    ['broccoli', 'GRAM', 1, [34, 2.8, 0.4, 4, 2.6]],
    ['cauliflower', 'GRAM', 1, [25, 1.9, 0.3, 3, 2]],
    ['zucchini', 'COUNT', 200, [17, 1.2, 0.3, 2.1, 1]],
    ['mushrooms', 'GRAM', 1, [22, 3.1, 0.3, 2.3, 1]],
    ['squash', 'GRAM', 1, [45, 1, 0.1, 9.7, 2]],
    ['potatoes', 'COUNT', 150, [77, 2, 0.1, 15.3, 2.2]],
    ['sweet potatoes', 'COUNT', 200, [86, 1.6, 0.1, 17.1, 3]],
    ['cabbage', 'GRAM', 1, [25, 1.3, 0.1, 3.3, 2.5]],
    ['avocados', 'COUNT', 150, [160, 2, 14.7, 1.8, 6.7], 'southern'],
  ],
  Fruit: [
    ['blueberries', 'GRAM', 1, [57, 0.7, 0.3, 12.1, 2.4]],
    ['raspberries', 'GRAM', 1, [52, 1.2, 0.7, 5.4, 6.5]],
    ['apples', 'COUNT', 180, [52, 0.3, 0.2, 11.4, 2.4]],
    ['bananas', 'COUNT', 120, [89, 1.1, 0.3, 20.2, 2.6], 'southern'],
    ['lemons', 'COUNT', 60, [29, 1.1, 0.3, 6.5, 2.8]],
  ],
  'Dairy and eggs': [
    ['eggs', 'COUNT', 55, [143, 12.6, 9.5, 0.7, 0], 'egg'],
    ['yogurt', 'GRAM', 1, [61, 8, 3.3, 4.7, 0], 'dairy'],
    ['feta', 'GRAM', 1, [264, 14, 21, 4, 0], 'dairy'],
    ['mozzarella', 'GRAM', 1, [280, 28, 17, 3, 0], 'dairy'],
    ['milk', 'MILLILITER', 1, [61, 3.2, 3.3, 4.8, 0], 'dairy'],
  ],
  'Meat and fish': [
    ['chicken breast', 'GRAM', 1, [120, 22.5, 2.6, 0, 0], 'poultry'],
    ['turkey breast', 'GRAM', 1, [114, 23.7, 1.5, 0, 0], 'poultry'],
    ['beef strips', 'GRAM', 1, [170, 21, 9, 0, 0], 'red meat'],
    ['pork fillet', 'GRAM', 1, [143, 21, 6, 0, 0], 'red meat'],
    ['lamb', 'GRAM', 1, [230, 18, 17, 0, 0], 'red meat'],
    ['salmon', 'GRAM', 1, [208, 20, 13, 0, 0], 'fish'],
    ['cod', 'GRAM', 1, [82, 18, 0.7, 0, 0], 'fish'],
    ['shrimp', 'GRAM', 1, [85, 20, 0.5, 0, 0], 'shellfish'],
  ],
  Pantry: [
    ['oats', 'CUP', 90, [379, 13.2, 6.5, 57.6, 10.1], 'grain', 'gluten'],
    ['rye bread', 'SLICE', 40, [259, 8.5, 3.3, 42.5, 5.8], 'grain', 'gluten'],
    ['pasta', 'GRAM', 1, [371, 13, 1.5, 71.5, 3.2], 'grain', 'gluten'],
    ['rice', 'GRAM', 1, [360, 6.6, 0.6, 78, 1.4], 'grain', 'southern'],
    ['quinoa', 'CUP', 170, [368, 14.1, 6.1, 57.2, 7], 'grain', 'southern'],
    ['corn tortillas', 'COUNT', 30, [218, 5.7, 2.9, 38.3, 6.3], 'grain', 'southern'],
    ['lentils', 'GRAM', 1, [352, 24.6, 1.1, 52.7, 10.7], 'legume'],
    ['chickpeas', 'GRAM', 1, [139, 7, 2.8, 16.1, 6.4], 'legume', 'southern'],
    ['black beans', 'GRAM', 1, [91, 6, 0.3, 9.7, 6.9], 'legume', 'southern'],
    ['tofu', 'GRAM', 1, [144, 17, 8.7, 0.5, 2.3], 'legume', 'southern'],
    ['almonds', 'GRAM', 1, [579, 21.2, 49.9, 9.1, 12.5], 'nut', 'southern'],
    ['walnuts', 'GRAM', 1, [654, 15.2, 65.2, 7, 6.7], 'nut'],
    ['chia seeds', 'TABLESPOON', 12, [486, 16.5, 30.7, 7.7, 34.4], 'southern'],
    ['pumpkin seeds', 'TABLESPOON', 10, [559, 30.2, 49, 4.7, 6]],
    ['coconut milk', 'MILLILITER', 1, [197, 2, 21.3, 2.8, 0], 'southern'],
    ['rapeseed oil', 'TABLESPOON', 13, [884, 0, 100, 0, 0]],
    ['olive oil', 'TABLESPOON', 13, [884, 0, 100, 0, 0]],
    ['honey', 'TABLESPOON', 20, [304, 0.3, 0, 82, 0.2], 'honey', 'sugar'],
    ['dark chocolate', 'GRAM', 1, [598, 7.8, 42.6, 35, 10.9], 'sugar', 'southern'],
    ['cinnamon', 'TEASPOON', 3, [247, 4, 1.2, 27.5, 53]],
    ['salt', 'TO_TASTE', 0, [0, 0, 0, 0, 0]],
    ['curry powder', 'TEASPOON', 2, [325, 14.3, 14, 2.6, 53.2]],
    ['soy sauce', 'TABLESPOON', 16, [53, 8.1, 0.6, 4.1, 0.8], 'legume', 'gluten', 'southern'],
  ],
};

const ingredients = new Map<string, Ingredient>(
  Object.entries(ROWS).flatMap(([category, rows]) =>
    rows.map(([name, measure, grams, figures, ...kinds]) => {
      const [calories, protein, fat, carbohydrates, fiber] = figures;
      const inMeasure = (in100g: number) => (in100g * grams) / 100;
      return [
        name,
        {
          name,
          measure,
          grams,
          category,
          figures: {
            calories: inMeasure(calories),
            protein: inMeasure(protein),
            fat: inMeasure(fat),
            carbohydrates: inMeasure(carbohydrates),
            fiber: inMeasure(fiber),
          },
          kinds,
        },
      ] as const;
    }),
  ),
);

export function findIngredient(name: string): Ingredient {
  const found = ingredients.get(name);
  if (!found) throw new Error(`The catalog has no ingredient "${name}".`);
  return found;
}
