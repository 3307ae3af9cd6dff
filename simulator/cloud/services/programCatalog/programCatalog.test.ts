import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import type { BrowsePage, FilterParam } from '#programs/base';
import {
  getActivitySessionDetailPageInternal,
  getBatchProgramComponentsMap,
  getCheckInWorkoutDetailPageMAP,
  getInteractiveWorkoutDetailPageMAP,
  getMindfulnessSingleBrowsePageMAP,
  getProgramDetailPageMAP,
  getProgramsBrowsePageMAP,
  getRecipeBrowsePageMAP,
  getRecipeDetailPageMAP,
  getRelatedLabsMAP,
  getSavedListPageMAP,
  getSleepSingleBrowsePageMAP,
  getWorkoutBrowsePageMAP,
  getWorkoutDetailPageMAP,
  saveCard,
  takeOffCard,
} from '#programs/data';
import { mediaAddresses, mediaLibrary, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { drawPicture } from '../mediaHost/findClip';

const { contents } = simulatedProgramCatalog;
const recipes = contents.filter(({ contentType }) => contentType === 'RECIPE');

const filter = (type: string, ...values: string[]): FilterParam[] =>
  values.map((value) => ({ type, value }));

const cardsOf = ({ browsePageItems: items }: BrowsePage) =>
  items.layoutType === 'List' ? items.cards : items.carousels.flatMap(({ cards }) => cards);

const idsOf = (page: BrowsePage) => cardsOf(page).map(({ contentId }) => contentId);

const findButton = ({ filterConfig }: BrowsePage, id: string) =>
  filterConfig?.filterNodes
    .flatMap(({ accordions = [], buttonList }) => [
      ...accordions.map((one) => one.buttonList),
      ...(buttonList ? [buttonList] : []),
    ])
    .flatMap(({ buttons }) => buttons)
    .find((button) => button.id === id);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test('the pages lead through all workouts, each once, and a token serves its own filters', async () => {
  const ids: string[] = [];
  let paginationToken: string | undefined;
  do {
    const page = await getWorkoutBrowsePageMAP('test', { filterParams: [], paginationToken }, 5);
    expect(page.filterConfig?.totalResults).toBe(120);
    expect(idsOf(page)).toHaveLength(20);
    ids.push(...idsOf(page));
    ({ paginationToken } = page);
  } while (paginationToken);
  expect(new Set(ids).size).toBe(120);

  ({ paginationToken } = await getWorkoutBrowsePageMAP('test', { filterParams: [] }));
  const filterParams = filter('LEVEL', 'BEGINNER');
  await expect(getWorkoutBrowsePageMAP('test', { filterParams, paginationToken })).rejects.toThrow(
    '400',
  );
});

test('who has chosen no domain gets carousels, without a card that stands in two', async () => {
  const { browsePageItems } = await getProgramsBrowsePageMAP('test', { filterParams: [] }, 5);
  const ids = idsOf({ browsePageItems });
  expect(browsePageItems.layoutType).toBe('Carousel');
  expect(new Set(ids).size).toBe(ids.length);
});

test.each([
  ['any of one type', getWorkoutBrowsePageMAP, filter('LEVEL', 'BEGINNER', 'ADVANCED'), 79],
  ['as links write it', getWorkoutBrowsePageMAP, filter('Workout type', 'Yoga'), 12],
  [
    'the camera, for who has none',
    getWorkoutBrowsePageMAP,
    filter('CONTENT_TYPE', 'AI_WORKOUT'),
    0,
  ],
  ['a topic', getSleepSingleBrowsePageMAP, filter('Topic', 'FALLING_ASLEEP_FASTER'), 5],
  ['a domain', getProgramsBrowsePageMAP, filter('Domain', 'SLEEP'), 5],
  ['what is no filter', getRecipeBrowsePageMAP, filter('NutritionSessionToken', 'a', ''), 60],
])('%s filters', async (_, load, filterParams, count) => {
  const { filterConfig } = await load('test', { filterParams });
  expect(filterConfig?.totalResults).toBe(count);
});

test('the sheet tells what is chosen, and which filters would leave nothing', async () => {
  const page = await getRecipeBrowsePageMAP('test', {
    filterParams: filter('EATING_STYLE', 'VEGAN'),
  });
  const [vegan, fish] = ['VEGAN', 'FISH'].map((id) => findButton(page, id));
  expect(vegan).toMatchObject({ selected: true, disabled: false });
  expect(fish).toMatchObject({ selected: false, disabled: true });

  const older = await getMindfulnessSingleBrowsePageMAP('test', {
    filterParams: filter('TOPIC', 'FOCUS'),
  });
  expect(older.domainsFilterWidget?.[0]?.filterSections).toContainEqual({
    type: 'TOPIC',
    values: [
      { value: 'STRESS', selected: false },
      { value: 'FOCUS', selected: true },
      { value: 'MOOD', selected: false },
    ],
  });
});

/** The categories by which the meal planner offers recipes. */
const CATEGORIES = {
  MEAL_TYPE: 'BREAKFAST DINNER LUNCH SNACK',
  COURSE_TYPE: 'BEVERAGES DESSERT MAIN_COURSE SALAD SAUCES SIDE_DISH SOUP',
  MAIN_INGREDIENT:
    'BEANS_AND_LEGUMES BEEF CHEESE CHICKEN EGGS FISH FRUIT GAME_AND_LAMB LEAFY_GREENS ' +
    'MILK_AND_DAIRY NUTS_AND_SEEDS PASTA PORK POTATO RICE_AND_GRAINS SHELLFISH SQUASH TOFU ' +
    'TOMATO TURKEY',
  ALLERGENS:
    'DAIRY_FREE EGG_FREE FISH_FREE GLUTEN_FREE HIGH_FIBER LOW_FAT LOW_SODIUM NUT_FREE ' +
    'EXCLUDES_RED_MEAT SHELLFISH_FREE SUGAR_CONSCIOUS VEGAN VEGETARIAN',
  CUISINE:
    'AFRICAN AMERICAN CAJUN_CREOLE CARIBBEAN CHINESE FRENCH INDIAN ITALIAN JAPANESE KOREAN ' +
    'MEDITERRANEAN MEXICAN MIDDLE_EASTERN NORDIC SOUTH_AMERICAN SPANISH THAI',
  TOTAL_TIME:
    'FIVE TEN FIFTEEN TWENTY TWENTY_FIVE THIRTY FORTY_FIVE ONE_HOUR GREATER_THAN_ONE_HOUR',
  PARTNER:
    'FIT_MEN_COOK HEALTHY_MOOD_SF KALEVA_IN_THE_KITCHEN LIFE_SUM PINCH_OF_YUM VERDANE_MARKET ' +
    'WEIGHT_WATCHERS',
  BADGE: 'NEW',
};

test.each(Object.entries(CATEGORIES))('each %s has recipes, and not all', async (type, values) => {
  const counts = await Promise.all(
    values.split(' ').map(async (value) => {
      const page = await getRecipeBrowsePageMAP('test', { filterParams: filter(type, value) });
      return [value, page.filterConfig?.totalResults ?? 0] as const;
    }),
  );
  expect(counts.filter(([, count]) => count === 0 || count === recipes.length)).toEqual([]);
});

test('a week of every eating style can do without any one allergen', () => {
  const valuesOf = (type: string) => [
    ...new Set(recipes.flatMap(({ traits }) => traits[type] ?? [])),
  ];
  const allergens = valuesOf('ALLERGENS').filter((one) => /_FREE|RED_MEAT/.test(one));
  expect([valuesOf('EATING_STYLE').length, allergens.length]).toEqual([8, 7]);

  const tooFew = valuesOf('EATING_STYLE').flatMap((style) =>
    allergens.filter((allergen) => {
      const fitting = recipes.filter(
        ({ traits }) =>
          traits.EATING_STYLE?.includes(style) && traits.ALLERGENS?.includes(allergen),
      );
      const countFor = (meal: string) =>
        fitting.filter(({ traits }) => traits.MEAL_TYPE?.includes(meal)).length;
      return countFor('BREAKFAST') < 7 || countFor('DINNER') < 14 || countFor('SNACK') < 3;
    }),
  );
  expect(tooFew).toEqual([]);
});

test('what is saved is saved once, for this person, until it is taken off', async () => {
  const [program] = contents;
  const contentId = program?.contentId ?? '';
  const request = {
    contentId,
    contentVersion: '3',
    contentType: 'PROGRAM',
    associationType: 'BOOKMARK',
  } as const;
  const { associationId } = await saveCard('test', request);
  expect(await saveCard('test', request)).toEqual({ associationId });
  expect(simulatedProgramCatalog.savedCardsOf('person-jonas')).toEqual([]);

  const filterParams = filter('associationType', 'BOOKMARK');
  const { cards } = await getSavedListPageMAP('test', { filterParams });
  expect(cards).toMatchObject([{ contentId, associationId }]);
  expect((await getProgramDetailPageMAP('test', contentId)).associationId).toBe(associationId);

  await takeOffCard('test', associationId);
  expect(await getSavedListPageMAP('test', { filterParams })).toEqual({ cards: [] });
});

test('contents are found by their ids, and come in that order', async () => {
  const ids = ['workout-disco-beginner', 'workout-of-nobody', 'sample-interactive'];
  const page = await getRelatedLabsMAP('test', { filterParams: filter('WorkoutId', ...ids) });
  expect(idsOf(page)).toEqual([ids[0], ids[2]]);
  simulatedProgramCatalog.withdraw('workout-disco-beginner');
  const next = await getRelatedLabsMAP('test', { filterParams: filter('WorkoutId', ...ids) });
  expect(idsOf(next)).toEqual([ids[2]]);

  const types = ['program-yoga-week', 'program-of-nobody'];
  const programs = await getBatchProgramComponentsMap('test', {
    filterParams: types.map((type) => ({ type, value: '' })),
  });
  expect(Object.keys(programs)).toEqual(['program-yoga-week']);
});

test('each content has its page, and all but one its picture', async () => {
  const pageOf = {
    PROGRAM: getProgramDetailPageMAP,
    WORKOUT: getWorkoutDetailPageMAP,
    AI_WORKOUT: getInteractiveWorkoutDetailPageMAP,
    CHECK_IN_WORKOUT: getCheckInWorkoutDetailPageMAP,
    RECIPE: getRecipeDetailPageMAP,
    SLEEP_SINGLE: getActivitySessionDetailPageInternal,
    MINDFULNESS_SINGLE: getActivitySessionDetailPageInternal,
  };
  const titles = await Promise.all(
    contents.map(async ({ contentId, contentType }) => {
      const page = await pageOf[contentType]('test', contentId);
      return page.contentTitle;
    }),
  );
  expect(titles).toEqual(contents.map(({ title }) => title));
  expect(contents.filter(({ image }) => !mediaLibrary.find(image))).toHaveLength(1);
});

test('no content looks like its neighbour in a list', () => {
  const listOf = (part: string, value?: string) =>
    contents.filter(
      ({ contentType, traits }) =>
        contentType === part && (!value || traits.LEVEL?.includes(value)),
    );
  const lists = [
    ...['PROGRAM', 'WORKOUT', 'RECIPE', 'SLEEP_SINGLE', 'MINDFULNESS_SINGLE'].map((type) =>
      listOf(type),
    ),
    ...['BEGINNER', 'INTERMEDIATE', 'ADVANCED'].map((level) => listOf('WORKOUT', level)),
  ];
  const lookOf = ({ image }: (typeof contents)[number]) =>
    drawPicture(image.replace('orvel.media.content.', ''));
  const alike = lists.flatMap((list) =>
    list.filter((content, index) => {
      const next = list[index + 1];
      return next && lookOf(next) === lookOf(content);
    }),
  );
  expect(alike.map(({ title }) => title)).toEqual([]);
});

test('a provider has a square logo with its initials', async () => {
  const { provider } = await getRecipeDetailPageMAP('test', 'recipe-red-lentil-soup');
  const address = mediaAddresses.picture('logo-green-kitchen', 1);
  expect(mediaLibrary.find(provider?.logoAsset ?? '')).toEqual({ Mediora: { location: address } });
  expect(drawPicture('logo-green-kitchen')).toContain('>GK<');
});

test('a part of a nutrient stands below it', async () => {
  const { sectionList } = await getRecipeDetailPageMAP('test', 'recipe-greek-salad');
  const names = JSON.stringify(sectionList).matchAll(/"displayName":"([^"]+)"/g);
  expect([...names].map(([, name]) => name)).toEqual([
    'Total fat',
    'Total carbohydrate',
    'Dietary fiber',
    'Protein',
  ]);
});

test('one page can fail or be odd, and the others are well', async () => {
  const { setPageTrouble } = simulatedProgramCatalog;
  const question = { filterParams: [] };
  const [first] = idsOf(await getProgramsBrowsePageMAP('test', question));
  setPageTrouble('browseRecipes', 'fails');
  setPageTrouble('browsePrograms', 'card without id');

  await expect(getRecipeBrowsePageMAP('test', question)).rejects.toThrow('500');
  expect(idsOf(await getProgramsBrowsePageMAP('test', question))).not.toContain(first);
  expect(idsOf(await getWorkoutBrowsePageMAP('test', question))).toHaveLength(20);
});
