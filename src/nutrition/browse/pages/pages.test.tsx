import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { nutritionPreferencesClient } from '#nutrition/client';
import { startLabs } from '#programs/data';
import { simulatedCloud, simulatedMealPlan, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { nutritionManifest } from '../../manifest';
import { MAYA, startNutrition } from '../../nutrition.fixtures';
import { appendRecipesItemList } from './list/appendRecipesItemList';
import { BrowseFilterButton } from './list/BrowseFilterButton';

const catalog = simulatedCloud.service('programCatalog');
const { setPreference } = nutritionPreferencesClient;
const salads = [{ type: 'COURSE_TYPE', value: 'SALAD' }];

const open = (page: string, params?: object) =>
  renderPages(nutritionManifest.pages, page, params, {
    keepsStore: true,
    otherPages: ['MyLabsRecipeDetailPage', 'MyLabsBrowsePageWrapper'],
  });
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const findCards = () => screen.findAllByRole('button', { name: / recipe$/ });

/** The traits of the recipes that the page shows. */
async function shownTraits(type: string) {
  const labels = (await findCards()).map((card) => card.getAttribute('aria-label'));
  const shown = simulatedProgramCatalog.contents.filter(({ title }) =>
    labels.some((label) => label?.startsWith(title)),
  );
  expect(shown).not.toEqual([]);
  return shown.map(({ traits }) => traits[type] ?? []);
}

beforeEach(async () => {
  await startNutrition();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test.each(['NutritionRecipesBrowsePage', 'QuickAddPage', 'BrowseNodesPage'])(
  'a vegan who can’t eat nuts meets neither meat nor nuts on %s',
  async (page) => {
    await setPreference({ type: 'EatingStyle', value: 'VEGAN' });
    await setPreference({ type: 'DietaryConsiderations', value: ['NUT_FREE'] });
    await open(page, { preferenceFilters: 'nonsense', preselectedDate: null });
    for (const styles of await shownTraits('EATING_STYLE')) expect(styles).toContain('VEGAN');
    for (const allergens of await shownTraits('ALLERGENS')) expect(allergens).toContain('NUT_FREE');
  },
);

test('filters can be taken away, but no allergy', async () => {
  await setPreference({ type: 'DietaryConsiderations', value: ['NUT_FREE'] });
  await open('NutritionRecipesBrowsePage', { preferenceFilters: salads, subtitle: 'Salads' });
  screen.getByText('Salads');
  const few = (await findCards()).length;
  await screen.findByText(`${few} recipes`);
  screen.getByText('Filters (2)');

  press('Filter');
  press('Clear');
  await screen.findByText('Filters (1)');
  await waitFor(async () => expect((await findCards()).length).toBeGreaterThan(few));
  for (const allergens of await shownTraits('ALLERGENS')) expect(allergens).toContain('NUT_FREE');
});

test('without knowing what the person can’t eat, no recipe is shown', async () => {
  simulatedPhone.storage.setFailing(true);
  await open('QuickAddPage');
  await screen.findByText('Something went wrong');
  expect(catalog.requests()).toEqual([]);
  simulatedPhone.storage.setFailing(false);
  press('Try again');
  await findCards();
});

test('a press on a recipe plans it for the day in hand, else it opens the recipe', async () => {
  const { pageInFront, unmount } = await open('NutritionRecipesBrowsePage', {
    preferenceFilters: salads,
    preselectedDate: '2025-06-17',
  });
  const [first] = await findCards();
  if (!first) throw new Error('There are no salads.');
  fireEvent.click(first);
  const sheet = within(await screen.findByRole('dialog'));
  fireEvent.click(sheet.getByRole('checkbox', { name: 'Dinner' }));
  fireEvent.click(sheet.getByRole('button', { name: 'Add to menu' }));
  await waitFor(() =>
    expect(toastApi.get().toast.map(({ text }) => text)).toEqual(['Added to your menu']),
  );
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(simulatedMealPlan.mealsOf(MAYA)).toMatchObject([
    { day: '2025-06-17', mealType: 'DINNER' },
  ]);
  expect(pageInFront().name).toBe('NutritionRecipesBrowsePage');

  unmount();
  const { pageInFront: inFront } = await open('BrowseNodesPage');
  fireEvent.click((await findCards())[0] ?? document.body);
  expect(inFront().name).toBe('MyLabsRecipeDetailPage');
});

test('the day goes on to the categories and their recipes', async () => {
  const { pageInFront } = await open('QuickAddPage', { preselectedDate: '2025-06-17' });
  await screen.findByText('Meal for Tuesday');
  fireEvent.click(screen.getByRole('link', { name: 'See more' }));
  const ingredients = await screen.findByRole('button', { name: /^Main ingredient/ });
  expect(screen.queryByText('Tofu')).toBeNull();
  fireEvent.click(ingredients);
  fireEvent.click(await screen.findByRole('button', { name: 'Tofu' }));
  await waitFor(() =>
    expect(pageInFront()).toMatchObject({
      name: 'NutritionRecipesBrowsePage',
      params: { subtitle: 'Tofu', preselectedDate: { day: 17 } },
    }),
  );
  const seen = simulatedPhone.analytics.events('nutrition_quick_add_page_viewed');
  expect(seen).toHaveLength(1);
});

test('a list that couldn’t be loaded loads when the network is back', async () => {
  simulatedPhone.network.goOffline();
  await open('NutritionRecipesBrowsePage', { preferenceFilters: salads });
  await screen.findByRole('button', { name: 'Try again' });
  act(() => simulatedPhone.network.goOnline());
  await findCards();
});

test('several carousels that fail say so once', async () => {
  catalog.refuse(503);
  await open('QuickAddPage');
  await screen.findByRole('alert');
  await act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  expect(screen.getAllByRole('alert')).toHaveLength(1);
});

test.each([
  ['ab', 'bccd', 'abcd'],
  ['', 'xx', 'x'],
])('%s and %s are %s', (current, added, all) => {
  const toItems = (keys: string) => Array.from(keys, (key) => ({ key }));
  expect(appendRecipesItemList(toItems(current), toItems(added))).toEqual(toItems(all));
});

test.each([
  [0, 0, '0 recipesFilters'],
  [1, 2, '1 recipeFilters (2)'],
  [undefined, 0, 'Filters'],
])('%s results of %i filters are told', (numberOfResults, numberOfFilters, text) => {
  const { container } = render(
    <BrowseFilterButton {...{ numberOfResults, numberOfFilters }} onPress={() => {}} />,
  );
  expect(container.textContent).toBe(text);
});

test('recipes that were seen are there after a restart without a network', async () => {
  const { appState, network, storage } = simulatedPhone;
  await startLabs();
  const { unmount } = await open('NutritionRecipesBrowsePage', { preferenceFilters: salads });
  await findCards();
  unmount();
  appState.set('background');
  const stored = () => storage.get('personRecord:lab.browseRecipes') ?? '';
  await waitFor(() => expect(stored()).toContain('Greek salad'));
  appState.set('active');
  dispatch(getActionCreators().clearLabDomainState());
  network.goOffline();

  await open('NutritionRecipesBrowsePage', { preferenceFilters: salads });
  await findCards();
  expect(await screen.findAllByRole('button', { name: 'Try again' })).toHaveLength(1);
  act(() => network.goOnline());
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull());
  await findCards();
});
