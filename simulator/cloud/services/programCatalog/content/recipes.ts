import { pictureIdOf } from '../../mediaMetadata/contentMedia';
import { minutes, provider, REVISION, slugOf, type Content, type Provider } from './Content';
import { findIngredient, type Ingredient, type Kind } from './ingredients';
import { RECIPES, type Method } from './recipeList';

export const SERVINGS = 2;

export interface Recipe extends Content {
  contentType: 'RECIPE';
  ingredients: { amount: number; ingredient: Ingredient }[];
  /** The nutrition of one serving. */
  figures: Ingredient['figures'];
  steps: { title: string; text: string }[];
}

/** Partners as their filter writes them. */
const PARTNERS = [
  'FIT_MEN_COOK',
  'HEALTHY_MOOD_SF',
  'KALEVA_IN_THE_KITCHEN',
  'LIFE_SUM',
  'PINCH_OF_YUM',
  'VERDANE_MARKET',
  'WEIGHT_WATCHERS',
];

/** A name in words, such as "Healthy Mood SF" or "Kaleva in the Kitchen". */
export const inWords = (name: string) =>
  name
    .split('_')
    .map((word) => {
      if (['IN', 'OF', 'THE'].includes(word)) return word.toLowerCase();
      return word.length > 2 ? word.charAt(0) + word.slice(1).toLowerCase() : word;
    })
    .join(' ');

/** The kitchens that provide recipes: two of our own, and those of the partners. */
const KITCHENS: readonly { of: Provider; partners: string[] }[] = [
  { of: provider('Green Kitchen', 'Plain food, well made'), partners: [] },
  { of: provider('The Market Table', 'What the season brings'), partners: [] },
  ...PARTNERS.map((partner) => ({
    of: provider(inWords(partner), 'One of our partners'),
    partners: [partner],
  })),
];

const MAIN_INGREDIENTS: readonly (readonly [value: string, ...names: string[]])[] = [
  ['BEANS_AND_LEGUMES', 'lentils', 'chickpeas', 'black beans'],
  ['BEEF', 'beef strips'],
  ['CHEESE', 'feta', 'mozzarella'],
  ['CHICKEN', 'chicken breast'],
  ['EGGS', 'eggs'],
  ['FISH', 'salmon', 'cod'],
  ['FRUIT', 'apples', 'bananas', 'avocados', 'blueberries', 'raspberries'],
  ['GAME_AND_LAMB', 'lamb'],
  ['LEAFY_GREENS', 'spinach', 'kale', 'cabbage'],
  ['MILK_AND_DAIRY', 'yogurt', 'milk'],
  ['NUTS_AND_SEEDS', 'almonds', 'walnuts', 'chia seeds', 'pumpkin seeds'],
  ['PASTA', 'pasta'],
  ['PORK', 'pork fillet'],
  ['POTATO', 'potatoes', 'sweet potatoes'],
  ['RICE_AND_GRAINS', 'rice', 'quinoa', 'oats', 'rye bread'],
  ['SHELLFISH', 'shrimp'],
  ['SQUASH', 'squash', 'zucchini'],
  ['TOFU', 'tofu'],
  ['TOMATO', 'tomatoes'],
  ['TURKEY', 'turkey breast'],
];

/** Total times to choose from. A recipe gets the first that is long enough. */
export const TOTAL_TIMES = [
  [5, 'FIVE'],
  [10, 'TEN'],
  [15, 'FIFTEEN'],
  [20, 'TWENTY'],
  [25, 'TWENTY_FIVE'],
  [30, 'THIRTY'],
  [45, 'FORTY_FIVE'],
  [60, 'ONE_HOUR'],
  [Infinity, 'GREATER_THAN_ONE_HOUR'],
] as const;

const METHODS: Readonly<Record<Method, readonly [title: string, text: string]>> = {
  bowl: ['Serve', 'Share it between two bowls or plates.'],
  soak: ['Wait', 'Stir everything, and leave it until it has thickened.'],
  blend: ['Blend', 'Blend everything until it is smooth.'],
  pan: ['Cook', 'Cook it in a large pan over medium heat until it is done.'],
  oven: ['Bake', 'Put it on a tray, and bake it at 200 °C (390 °F) until it browns.'],
  soup: ['Simmer', 'Cover it with water, and let it simmer until it is soft.'],
  salad: ['Toss', 'Toss everything in a large bowl.'],
  porridge: ['Boil', 'Boil the oats in water until they are soft, and stir in the rest.'],
  pasta: ['Boil', 'Boil the pasta, and warm the rest in a pan. Then stir them together.'],
};

const FLESH: Kind[] = ['red meat', 'poultry', 'fish', 'shellfish'];
const OF_ANIMALS: Kind[] = [...FLESH, 'dairy', 'egg', 'honey'];

/** What the recipe's method would leave raw. */
const findRaw = (ingredients: Recipe['ingredients'], method: Method) =>
  ingredients.find(
    ({ ingredient: { name, kinds } }) =>
      ['rice', 'quinoa'].includes(name) ||
      (method === 'bowl' && kinds.some((kind) => FLESH.includes(kind))),
  )?.ingredient.name;

/** The names whose values are true. */
const namesOf = (truths: Record<string, boolean>) =>
  Object.keys(truths).filter((name) => truths[name]);

function dietsOf(ingredients: readonly Ingredient[], figures: Ingredient['figures']) {
  const lacks = (...kinds: Kind[]) =>
    !ingredients.some((one) => one.kinds.some((kind) => kinds.includes(kind)));
  const isVegan = lacks(...OF_ANIMALS);
  const isVegetarian = lacks(...FLESH);

  return {
    EATING_STYLE: namesOf({
      KETOGENIC_FRIENDLY: figures.carbohydrates <= 16,
      MEDITERRANEAN: lacks('red meat', 'sugar'),
      PALEO_FRIENDLY: lacks('grain', 'legume', 'dairy', 'sugar'),
      NORDIC: lacks('southern'),
      VEGAN: isVegan,
      VEGETARIAN: isVegetarian,
      CLEAN_EATING: lacks('sugar'),
      CLASSIC: true,
    }),
    ALLERGENS: namesOf({
      DAIRY_FREE: lacks('dairy'),
      EGG_FREE: lacks('egg'),
      FISH_FREE: lacks('fish'),
      GLUTEN_FREE: lacks('gluten'),
      NUT_FREE: lacks('nut'),
      EXCLUDES_RED_MEAT: lacks('red meat'),
      SHELLFISH_FREE: lacks('shellfish'),
      SUGAR_CONSCIOUS: lacks('sugar'),
      HIGH_FIBER: figures.fiber >= 8,
      LOW_FAT: figures.fat <= 10,
      LOW_SODIUM: !ingredients.some(({ name }) => name === 'soy sauce' || name === 'feta'),
      VEGAN: isVegan,
      VEGETARIAN: isVegetarian,
    }),
  };
}

function sumUp(ingredients: Recipe['ingredients']): Ingredient['figures'] {
  const inServing = (name: keyof Ingredient['figures']) =>
    ingredients.reduce(
      (sum, { amount, ingredient }) => sum + amount * ingredient.figures[name],
      0,
    ) / SERVINGS;
  return {
    calories: inServing('calories'),
    protein: inServing('protein'),
    fat: inServing('fat'),
    carbohydrates: inServing('carbohydrates'),
    fiber: inServing('fiber'),
  };
}

/** Reads a list of ingredients, such as "4 eggs, 150 spinach". */
const readIngredients = (text: string) =>
  text.split(', ').map((part) => {
    const [amount = '', ...name] = part.split(' ');
    return { amount: Number(amount), ingredient: findIngredient(name.join(' ')) };
  });

export const recipes: readonly Recipe[] = RECIPES.flatMap(([meals, rows]) =>
  rows.map(([title, course, cuisine, time, method, text], place): Recipe => {
    const ingredients = readIngredients(text);
    const figures = sumUp(ingredients);
    const main = ingredients[0]?.ingredient.name ?? '';
    const [verb, how] = METHODS[method];
    const raw = findRaw(ingredients, method);
    const kitchen = KITCHENS[place % KITCHENS.length];
    return {
      contentId: `recipe-${slugOf(title)}`,
      revisionId: REVISION,
      contentType: 'RECIPE',
      domainId: 'NUTRITION',
      title,
      subTitle: [`${Math.round(figures.calories)} cal`],
      description: `Made with ${main}, and ready in ${time} minutes.`,
      image: pictureIdOf(`food-${slugOf(title)}`),
      duration: minutes(time),
      provider: kitchen?.of ?? provider('Orvel', 'Health'),
      ingredients,
      figures,
      steps: [
        {
          title: 'Prepare',
          text: `Have everything ready: ${ingredients.map(({ ingredient }) => ingredient.name).join(', ')}.${raw ? ` Cook the ${raw} first.` : ''}`,
        },
        { title: verb, text: how },
        { title: 'Season', text: 'Taste it, and season it as you like.' },
      ],
      traits: {
        MEAL_TYPE: meals,
        COURSE_TYPE: [course],
        CUISINE: [cuisine],
        PARTNER: kitchen?.partners ?? [],
        MAIN_INGREDIENT: MAIN_INGREDIENTS.flatMap(([value, ...names]) =>
          names.includes(main) ? value : [],
        ),
        TOTAL_TIME: TOTAL_TIMES.flatMap(([longest, value]) => (time <= longest ? value : [])).slice(
          0,
          1,
        ),
        ...dietsOf(
          ingredients.map(({ ingredient }) => ingredient),
          figures,
        ),
      },
    };
  }),
);
