import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test } from 'vitest';

import { back } from '#core/navigation';
import type { EatingStyle, MealType } from '#nutrition/base';
import { mealPlannerClient, nutritionPreferencesClient } from '#nutrition/client';
import { Authentication } from '#platform/authentication';
import { startShoppingList } from '#shopping-list';
import {
  simulatedCloud,
  simulatedMealPlan,
  simulatedProgramCatalog,
  simulatedShoppingList,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { nutritionManifest } from '../../manifest';
import { MAYA, startNutrition, THEO } from '../../nutrition.fixtures';
import { getMacronutrientRatio } from './week/planSummary';

const FRIDAY = DateTime.local(2025, 6, 13);
const SALAD = simulatedMealPlan.describe('recipe-greek-salad');
const service = simulatedCloud.service('mealPlan');

async function eat(eatingStyle: EatingStyle, ...mealTypes: MealType[]) {
  await nutritionPreferencesClient.setPreference({ type: 'MealTypes', value: mealTypes });
  await nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: eatingStyle });
}

const open = () =>
  renderPages(nutritionManifest.pages, 'MealPlanPage', undefined, {
    keepsStore: true,
    beneath: ['HubPageRoute'],
    otherPages: ['MyLabsRecipeDetailPage', 'MyLabsBrowsePageWrapper'],
  });

const held = () =>
  simulatedMealPlan
    .mealsOf(MAYA)
    .map(({ day, mealType, adherence }) =>
      [day, mealType, adherence?.markedAsEaten && 'eaten'].filter(Boolean).join(' '),
    );
const press = (name: string | RegExp, index = 0) => {
  const button = screen.getAllByRole('button', { name })[index];
  if (!button) throw new Error(`There is no such button: ${String(name)}`);
  fireEvent.click(button);
};
const ticks = () =>
  screen.queryAllByRole('checkbox').map((box) => box.getAttribute('aria-checked') === 'true');
const seeTicks = (...expected: boolean[]) => waitFor(() => expect(ticks()).toEqual(expected));
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const pressToast = (index: number) =>
  act(() => toastApi.get().toast[index]?.touchableConfiguration?.onPress());
const deleteMeal = (index: number) => {
  press(/^More options for/, index);
  press('Delete from menu');
};
const upNext = () => within(screen.getByTestId('up-next'));

beforeEach(async () => {
  await startNutrition();
  // An earlier test may have left the application's network state as offline.
  simulatedPhone.network.goOffline();
  simulatedPhone.network.goOnline();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

describe('the week', () => {
  test('is planned when the page opens, and once', async () => {
    await eat('VEGAN', 'LUNCH', 'DINNER');
    await open();
    await seeTicks(...Array<boolean>(6).fill(false));
    expect(held()).toHaveLength(6);
    expect(service.writes()).toBe(1);
    screen.getByText(/first week is a short one/);
    expect(upNext().getAllByTestId(/^up-next-card/)).toHaveLength(4);

    press('Go to next week');
    await waitFor(() => expect(screen.getAllByTestId('empty-menu-item')).toHaveLength(7));
    expect(screen.queryByTestId('up-next')).toBeNull();
    press('Go back to this week');
    await seeTicks(...Array<boolean>(6).fill(false));
    expect(service.writes()).toBe(1);
  });

  test('is another one from Monday on, while the page stays open', async () => {
    await eat('VEGAN', 'LUNCH');
    await open();
    await seeTicks(false, false, false);
    press('Go to next week');
    await waitFor(() => expect(screen.getAllByTestId('empty-menu-item')).toHaveLength(7));

    simulatedPhone.clock.set('2025-06-16T07:00');
    act(() => simulatedPhone.appState.set('background'));
    act(() => simulatedPhone.appState.set('active'));
    await seeTicks(...Array<boolean>(7).fill(false));
    screen.getByText('This week');
  });

  test('that can’t be planned shows what is planned, and how to go on', async () => {
    await mealPlannerClient.addConsumableToPlan(FRIDAY, 'LUNCH', 1, SALAD);
    await eat('VEGAN', 'DINNER');
    service.refuse(400, 1);
    await open();
    await screen.findByText("Your week couldn't be planned");
    expect(ticks()).toEqual([false]);
    press('Try again');
    await seeTicks(...Array<boolean>(4).fill(false));
    expect(screen.queryByText("Your week couldn't be planned")).toBeNull();
  });

  test('that can’t be loaded says so, and stays once it is known', async () => {
    await eat('VEGAN', 'LUNCH');
    simulatedPhone.network.goOffline();
    const { unmount } = await open();
    await screen.findByText("You're offline");
    simulatedPhone.network.goOnline();
    press('Try again');
    await seeTicks(false, false, false);

    simulatedPhone.network.goOffline();
    press('Edit menu');
    await screen.findAllByRole('button', { name: /^Delete / });
    act(() => back());
    await seeTicks(false, false, false);
    unmount();
  });

  test('takes the place of the first run, once there is an eating style', async () => {
    await open();
    expect(screen.queryByTestId('meal-planner-nav-bar')).toBeNull();
    await eat('NORDIC', 'DINNER');
    act(() => simulatedPhone.appState.set('background'));
    act(() => simulatedPhone.appState.set('active'));
    await seeTicks(false, false, false);
    screen.getByTestId('meal-planner-nav-bar');
  });

  test('belongs to one person', async () => {
    await eat('VEGAN', 'LUNCH');
    await open();
    await seeTicks(false, false, false);
    await act(() => Authentication.setCurrentPersonId(THEO));
    await seeTicks();
    expect(screen.queryByTestId('menu')).toBeNull();
  });
});

describe('a meal', () => {
  beforeEach(async () => {
    await mealPlannerClient.addConsumableToPlan(FRIDAY, 'LUNCH', 3, SALAD);
    await mealPlannerClient.addConsumableToPlan(FRIDAY, 'DINNER', 1, SALAD);
    await eat('VEGETARIAN');
  });

  test('that was eaten is no longer up next, also after a return', async () => {
    const { unmount } = await open();
    await seeTicks(false, false);
    fireEvent.click(screen.getAllByRole('checkbox')[0] ?? document.body);
    await seeTicks(true, false);
    expect(upNext().getAllByTestId(/^up-next-card/)).toHaveLength(1);
    unmount();

    const { pageInFront } = await open();
    await seeTicks(true, false);
    fireEvent.click(screen.getAllByRole('checkbox')[1] ?? document.body);
    await upNext().findByText('Nothing more on the menu today');
    fireEvent.click(upNext().getByRole('link', { name: 'Browse recipes' }));
    expect(pageInFront()).toEqual({
      name: 'MyLabsBrowsePageWrapper',
      params: { recipeFilters: [{ type: 'EATING_STYLE', value: 'VEGETARIAN' }] },
    });
  });

  test('that is over is no longer up next, while the page stays open', async () => {
    await open();
    await seeTicks(false, false);
    expect(upNext().getAllByTestId(/^up-next-card/)).toHaveLength(2);
    simulatedPhone.clock.set('2025-06-13T20:00');
    act(() => simulatedPhone.appState.set('background'));
    act(() => simulatedPhone.appState.set('active'));
    expect(upNext().getAllByTestId(/^up-next-card/)).toHaveLength(1);
  });

  test('that is up next shows its recipe, to a screen reader too', async () => {
    const { pageInFront } = await open();
    await seeTicks(false, false);
    fireEvent.click(
      upNext().getAllByRole('button', { name: SALAD.displayName })[0] ?? document.body,
    );
    expect(pageInFront()).toEqual({
      name: 'MyLabsRecipeDetailPage',
      params: { contentId: SALAD.id, contentVersion: SALAD.revisionId },
    });
  });

  test('is deleted at once, and comes back as it was', async () => {
    const [lunch] = simulatedMealPlan.mealsOf(MAYA);
    await mealPlannerClient.logMealAdherence(lunch?.id ?? '', true);
    await open();
    await seeTicks(true, false);

    // Two meals are ticked at once, and neither answer may bring the other one back.
    const both = upNext().getAllByTestId(/^up-next-card/).length;
    expect(both).toBe(1);
    deleteMeal(1);
    deleteMeal(2);
    await seeTicks();
    expect(held()).toEqual([]);
    expect(toasts()).toEqual(['Deleted: Greek salad', 'Deleted: Greek salad']);

    const lunchToast = toastApi
      .get()
      .toast.findIndex(({ toastID }) => toastID === `delete-meal-component-${lunch?.id}`);
    simulatedPhone.network.goOffline();
    pressToast(lunchToast);
    await waitFor(() => expect(toasts()).toHaveLength(4));
    expect(toasts().slice(2)).toEqual([
      expect.stringMatching(/^You're offline/),
      'Deleted: Greek salad',
    ]);
    simulatedPhone.network.goOnline();
    pressToast(3);
    pressToast(3);
    await seeTicks(true);
    expect(held()).toEqual(['2025-06-13 LUNCH eaten']);
    expect(simulatedMealPlan.mealsOf(MAYA)[0]?.servingCount).toBe(3);
    await waitFor(() =>
      expect(simulatedPhone.screenReader.announcements()).toContain(
        'Back on your menu: Greek salad',
      ),
    );
  });

  test('can’t be put back by another person', async () => {
    await open();
    await seeTicks(false, false);
    deleteMeal(1);
    await waitFor(() => expect(toasts()).toEqual(['Deleted: Greek salad']));
    await act(() => Authentication.setCurrentPersonId(THEO));
    pressToast(0);
    await act(async () => {});
    expect(simulatedMealPlan.mealsOf(THEO)).toEqual([]);
    expect(toasts()).toHaveLength(1);
  });

  test('goes on the shopping list alone or with all others', async () => {
    const { pageInFront } = await open();
    await seeTicks(false, false);
    press(/^More options for/);
    press('Add to shopping list');
    await waitFor(() => expect(toasts()).toEqual(['Added to your shopping list']));
    const items = () => simulatedShoppingList.itemsOf(MAYA).map(({ value }) => value);
    await waitFor(() => expect(items().length).toBeGreaterThan(0));
    const once = items();

    press('Add all to shopping list');
    await waitFor(() => expect(toasts()).toHaveLength(2));
    await waitFor(() => expect(items()).not.toEqual(once));
    expect(items()).toHaveLength(once.length);
    pressToast(1);
    expect(pageInFront().name).toBe('GroceryListPage');
  });

  test('is on the list at once, and an older press’s failure waits behind the answer', async () => {
    startShoppingList();
    await open();
    await seeTicks(false, false);
    simulatedPhone.network.goOffline();
    fireEvent.click(screen.getAllByRole('checkbox')[0] ?? document.body);
    press('Add all to shopping list');
    await waitFor(() => expect(toasts()).toHaveLength(2));
    expect(toasts()).toEqual([
      'The meals to come are on your list',
      "Your tick couldn't be saved. Please try again.",
    ]);

    simulatedPhone.network.goOnline();
    const items = () => simulatedShoppingList.itemsOf(MAYA).map(({ value }) => value);
    await waitFor(() => expect(items()).toContain('Tomatoes, 6'));
  });

  test('that was eaten, or whose day is over, isn’t bought with the others', async () => {
    await mealPlannerClient.addConsumableToPlan(FRIDAY.minus({ days: 4 }), 'LUNCH', 1, SALAD);
    await open();
    await seeTicks(false, false, false);
    fireEvent.click(screen.getAllByRole('checkbox')[1] ?? document.body);
    await seeTicks(false, true, false);

    press('Add all to shopping list');
    await waitFor(() => expect(toasts()).toHaveLength(1));
    const items = () => simulatedShoppingList.itemsOf(MAYA).map(({ value }) => value);
    await waitFor(() => expect(items()).toContain('Tomatoes, 3'));

    fireEvent.click(screen.getAllByRole('checkbox')[2] ?? document.body);
    await seeTicks(false, true, true);
    expect(screen.queryByRole('button', { name: 'Add all to shopping list' })).toBeNull();
  });

  test('is deleted in the editor too, and the menu knows', async () => {
    const { pageNames } = await open();
    await seeTicks(false, false);
    press('Edit menu');
    await screen.findAllByRole('button', { name: /^Delete / });
    press(/^Delete /);
    await waitFor(() =>
      expect(screen.getAllByRole('button', { name: /^Delete / })).toHaveLength(1),
    );
    press(/^Delete /);
    await screen.findByText('No meals on this menu');
    act(() => back());
    expect(pageNames()).toEqual(['HubPageRoute', 'MealPlanPage']);
    await seeTicks();

    // The toast comes from a page that is closed by now.
    pressToast(0);
    await seeTicks(false);
  });
});

describe('another diet', () => {
  const isVegan = (id: string) =>
    simulatedProgramCatalog.contents
      .find(({ contentId }) => contentId === id)
      ?.traits.ALLERGENS?.includes('VEGAN') ?? false;
  const countVegan = () =>
    simulatedMealPlan.mealsOf(MAYA).filter(({ consumable }) => isVegan(consumable.id)).length;

  async function openAndBecomeVegan(prepare = async () => {}) {
    await mealPlannerClient.addConsumableToPlan(FRIDAY, 'DINNER', 1, SALAD);
    await eat('CLASSIC', 'LUNCH');
    await open();
    await seeTicks(...Array<boolean>(4).fill(false));
    await prepare();
    press(/^Allergies/);
    fireEvent.click(screen.getByRole('checkbox', { name: 'Vegan' }));
    press('Done');
    press('Change');
  }

  test('replaces what was deleted and put back, and names what the person added', async () => {
    await openAndBecomeVegan(async () => {
      const lunches = simulatedMealPlan
        .mealsOf(MAYA)
        .filter(({ mealType }) => mealType === 'LUNCH');
      const place = lunches.findIndex(({ consumable }) => !isVegan(consumable.id));
      expect(place).not.toBe(-1);
      // The dinner is between the first and the second meal.
      const dots = within(screen.getByTestId('menu')).getAllByRole('button', {
        name: /^More options for/,
      })[place && place + 1];
      fireEvent.click(dots ?? document.body);
      press('Delete from menu');
      await seeTicks(false, false, false);
      pressToast(0);
      await seeTicks(...Array<boolean>(4).fill(false));
    });

    await waitFor(() => expect(toasts().at(-1)).toMatch(/doesn't fit: Greek salad$/));
    expect(countVegan()).toBe(3);
    await waitFor(() => expect(screen.getAllByText("Doesn't fit how you eat")).toHaveLength(1));
  });

  test('that is chosen offline says that the menu is the old one, until there is another', async () => {
    await openAndBecomeVegan(async () => simulatedPhone.network.goOffline());
    // Each request is repeated before it counts as failed.
    const row = await screen.findByRole('button', { name: /^Allergies.*still the old one/ });
    await act(async () => {});
    act(() => simulatedPhone.network.goOnline());
    await waitFor(() => expect(row.textContent).not.toContain('old'));
    expect(countVegan()).toBe(3);
  });
});

test('a plan is made of whole percents, and one of unknown meals of none', () => {
  const ratio = { carbRatio: 0.404, proteinRatio: 0.196, fatRatio: 0.4 };
  const known = { nutritionalMetadata: { macronutrientRatio: ratio } };
  expect(getMacronutrientRatio({ mealPlanSummaries: [known] })).toEqual({
    carbRatio: 40,
    proteinRatio: 20,
    fatRatio: 40,
  });
  const none = { carbRatio: 0, proteinRatio: 0, fatRatio: 0 };
  for (const plan of [
    undefined,
    {},
    { mealPlanSummaries: [] },
    { mealPlanSummaries: [{}, known] },
  ]) {
    expect(getMacronutrientRatio(plan)).toEqual(none);
  }
});
