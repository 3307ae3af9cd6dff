import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { type ComponentProps, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { back } from '#core/navigation';
import {
  type MealComponentView,
  type MealPlanConsumable,
  mealPlannerClient,
  nutritionPreferencesClient,
} from '#nutrition/client';
import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { MAYA, startNutrition } from '../../nutrition.fixtures';
import { MealPlannerContext } from '../MealPlannerContext';
import { AddAllToShoppingListButton } from './AddAllToShoppingListButton';
import { getDurationStrings } from './item/getDurationStrings';
import { MenuItem } from './item/MenuItem';
import { calculateImageWidth } from './item/MenuItemImage';
import { MenuListContainer } from './MenuListContainer';
import { getDayOfWeek, getWeekdayIndex } from './weekdays';

const MONDAY = DateTime.local(2025, 6, 9);
const FRIDAY = DateTime.local(2025, 6, 13);
const VEGAN = [{ type: 'EATING_STYLE', value: 'VEGAN' }];
const NUT_FREE = [{ type: 'ALLERGENS', value: 'NUT_FREE' }];

const onDeleteMealComponent = vi.fn(async () => {});
const onAddToShoppingList = vi.fn(async () => {});
const onAddAllToGroceryList = vi.fn(async () => {});

/** Opens the planner with only these meals on Friday. */
async function openWeek(
  meals: readonly MealComponentView[],
  props: Partial<ComponentProps<typeof MenuListContainer>> = {},
) {
  const days = Array.from({ length: 7 }, (_, index) => MONDAY.plus({ days: index }));
  const menuSectionList = days.map((date) => ({
    date,
    data: date.hasSame(FRIDAY, 'day') ? meals : [],
  }));

  function Page() {
    const [eaten, setEaten] = useState<readonly string[]>([]);
    return (
      <MealPlannerContext
        value={{
          mealPlanComponents: meals,
          imageSrcMap: new Map(),
          adheredComponents: meals.filter(({ mealComponentId: id }) => eaten.includes(id)),
          onAdherenceTriggered: (id, isEaten) =>
            setEaten((old) => (isEaten ? [...old, id] : old.filter((one) => one !== id))),
          onDeleteMealComponent,
          onAddToShoppingList,
          onAddAllToGroceryList: meals.length > 0 ? onAddAllToGroceryList : undefined,
        }}
      >
        <MenuListContainer
          menuSectionList={menuSectionList}
          startTime={MONDAY}
          endTime={MONDAY.endOf('week')}
          filterParams={VEGAN}
          allergies={NUT_FREE}
          testID="menu"
          {...props}
        />
      </MealPlannerContext>
    );
  }
  return renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsRecipeDetailPage', 'QuickAddPage', 'NutritionRecipesBrowsePage'],
  });
}

/** Plans two meals on Friday, and answers them as the service describes them. */
async function planTwoMeals(): Promise<readonly MealComponentView[]> {
  const salad = simulatedMealPlan.describe('recipe-greek-salad');
  await mealPlannerClient.addConsumableToPlan(FRIDAY, 'LUNCH', 1, salad);
  await mealPlannerClient.addConsumableToPlan(FRIDAY, 'DINNER', 1, salad);
  const plan = await mealPlannerClient.getMealPlanSummary(FRIDAY, FRIDAY);
  return plan.mealPlanSummaries?.[0]?.mealComponentViews ?? [];
}

const ticks = () => screen.getAllByRole('checkbox').map((box) => box.getAttribute('aria-checked'));
const toasts = () => toastApi.get().toast.map(({ text }) => text);
/** Reads the visible toast and removes it, so that a later check can't find it again. */
async function takeToast() {
  // A failed request is repeated before the person is told.
  await waitFor(() => expect(toasts()).toHaveLength(1));
  const [text] = toasts();
  toastApi.pop();
  return text;
}
function pressOne(controls: readonly HTMLElement[], index: number) {
  const control = controls[index];
  if (!control) throw new Error(`There are only ${controls.length}.`);
  fireEvent.click(control);
}
const DOTS = 'More options for Greek salad';
const press = (name: string, index = 0) => pressOne(screen.getAllByRole('button', { name }), index);
const tick = (index: number) => pressOne(screen.getAllByRole('checkbox'), index);
/** Ticks a meal again, after the last press has finished. */
async function tickAgain(index: number) {
  await waitFor(() => expect(screen.queryByRole('checkbox', { busy: true })).toBeNull());
  tick(index);
}

const dayOf = (day: DateTime) =>
  expect.toSatisfy((date: unknown) => DateTime.isDateTime(date) && date.equals(day));

beforeEach(async () => {
  await startNutrition();
  vi.clearAllMocks();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('a tick is told to the service, and draws its own meal alone', async () => {
  let draws = 0;
  const [lunch, dinner] = await planTwoMeals();
  if (!lunch || !dinner) throw new Error('The service has planned nothing.');
  const counted: MealPlanConsumable = {
    ...dinner.consumable,
    get displayName() {
      draws += 1;
      return 'Dinner';
    },
  };
  const { pageNames } = await openWeek([lunch, { ...dinner, consumable: counted }]);
  expect(draws).toBeGreaterThan(0);
  draws = 0;

  tick(0);
  expect(screen.getAllByRole('checkbox')[0]?.getAttribute('aria-busy')).toBe('true');
  // A press on the spinner must not open the recipe.
  tick(0);
  expect(pageNames()).toEqual(['Page']);
  await waitFor(() => expect(ticks()).toEqual(['true', 'false']));
  const eaten = () =>
    simulatedMealPlan.mealsOf(MAYA).map(({ adherence }) => adherence?.markedAsEaten);
  expect(eaten()).toEqual([true, undefined]);
  expect(draws).toBe(0);

  simulatedPhone.network.goOffline();
  await tickAgain(0);
  expect(await takeToast()).toMatch(/^You're offline/);
  expect(ticks()).toEqual(['true', 'false']);

  simulatedPhone.network.goOnline();
  simulatedCloud.service('mealPlan').refuse(400, 1);
  await tickAgain(0);
  expect(await takeToast()).toBe("Your tick couldn't be saved. Please try again.");
  expect(eaten()).toEqual([true, undefined]);

  // Only people who are offline are told so, because otherwise the service may have received the
  // change.
  simulatedCloud.service('mealPlan').loseAnswer(3);
  await tickAgain(0);
  expect(await takeToast()).toBe("Your tick couldn't be saved. Please try again.");
});

test('the dots of a meal lead to what can be done with it, once for each deletion', async () => {
  const [lunch, dinner] = await planTwoMeals();
  if (!lunch || !dinner) throw new Error('The service has planned nothing.');
  const { pageInFront } = await openWeek([lunch, dinner]);

  press(DOTS, 1);
  press('Add to shopping list');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(onAddToShoppingList).toHaveBeenCalledExactlyOnceWith(dinner.mealComponentId);

  let fail = () => {};
  onDeleteMealComponent.mockReturnValueOnce(
    new Promise((_, reject) => (fail = () => reject(new Error('Refused')))),
  );
  for (const _ of [1, 2]) {
    press(DOTS, 1);
    press('Delete from menu');
  }
  const { mealComponentId, consumable } = dinner;
  expect(onDeleteMealComponent).toHaveBeenCalledExactlyOnceWith({
    mealComponentId,
    chosenBy: 'PERSON',
    consumable,
    date: dayOf(FRIDAY),
    mealType: 'DINNER',
    servingCount: 1,
  });
  await act(async () => fail());
  expect(toasts()).toEqual(["The meal couldn't be deleted. Please try again."]);
  press(DOTS, 1);
  press('Delete from menu');
  expect(onDeleteMealComponent).toHaveBeenCalledTimes(2);

  pressOne(screen.getAllByText(consumable?.displayName ?? ''), 0);
  expect(pageInFront()).toMatchObject({
    name: 'MyLabsRecipeDetailPage',
    params: { contentId: 'recipe-greek-salad' },
  });
});

test('a day without meals offers to plan one, unless it is over', async () => {
  const { pageInFront } = await openWeek([]);
  expect(screen.getByTestId('menu').textContent).toMatch(/^Menu0Monday/);
  expect(screen.queryByTestId('add-all-to-shopping-list-button')).toBeNull();
  expect(screen.getAllByTestId('empty-menu-item')).toHaveLength(7);
  expect(screen.getAllByTestId('empty-menu-item-plan-a-meal')).toHaveLength(3);
  expect(screen.queryByRole('button', { name: 'Add a meal on Thursday' })).toBeNull();

  press('Plan a meal');
  expect(pageInFront()).toEqual({
    name: 'NutritionRecipesBrowsePage',
    params: { preferenceFilters: VEGAN, preselectedDate: dayOf(FRIDAY) },
  });
  act(() => back());
  press('Add a meal on Sunday');
  expect(pageInFront()).toEqual({
    name: 'QuickAddPage',
    params: {
      preferenceFilters: VEGAN,
      preselectedDate: dayOf(MONDAY.plus({ days: 6 })),
      allergies: NUT_FREE,
    },
  });
});

test.each([
  ['on Monday afternoon', MONDAY.set({ hour: 15 }), 7],
  ['a week before', MONDAY.minus({ days: 5 }), 7],
  ['next week', MONDAY.plus({ days: 8 }), 7],
  ['on Wednesday', MONDAY.plus({ days: 2, hours: 9 }), 5],
])('a first menu that began %s', async (_, ftueDate, days) => {
  await openWeek([], { ftueDate });
  expect(screen.queryAllByText(/first week is a short one/)).toHaveLength(days < 7 ? 1 : 0);
  expect(screen.getAllByTestId('empty-menu-item')).toHaveLength(days);
});

test('who has meals planned reads that the next menu is a whole one', async () => {
  await nutritionPreferencesClient.setPreference({ type: 'MealTypes', value: ['LUNCH'] });
  await openWeek([], { ftueDate: FRIDAY });
  await screen.findByText(/The next menu covers all seven days/);
});

test('the whole week goes on the shopping list once, until the toast was seen', async () => {
  vi.useFakeTimers();
  render(<AddAllToShoppingListButton onAddAllToGroceryList={onAddAllToGroceryList} />);
  const button = screen.getByTestId('add-all-to-shopping-list-button');
  onAddAllToGroceryList.mockRejectedValueOnce(new Error('Refused'));
  // Both presses come in one frame.
  act(() => {
    fireEvent.click(button);
    fireEvent.click(button);
  });
  await act(() => vi.advanceTimersByTimeAsync(999));
  expect(toasts()).toEqual(["Your shopping list couldn't be changed. Please try again."]);
  fireEvent.click(button);
  expect(onAddAllToGroceryList).toHaveBeenCalledOnce();

  await act(() => vi.advanceTimersByTimeAsync(1));
  fireEvent.click(button);
  expect(onAddAllToGroceryList).toHaveBeenCalledTimes(2);
  await act(() => vi.advanceTimersByTimeAsync(1000));
});

test('a menu that is being edited only shows its meals', () => {
  const meal = { mealComponentId: 'one', consumable: { displayName: 'Soup' } };
  const props = { cardImageUrl: '', logoUrl: '', windowWidth: 390, isEaten: false };
  const unused = { onAdherenceTriggered: () => {}, onPressOverflow: () => {} };
  render(<MenuItem {...{ meal, ...props, ...unused }} isInEditMode />);
  screen.getByText('Soup');
  expect([screen.queryByRole('button'), screen.queryByRole('checkbox')]).toEqual([null, null]);
});

test.each([
  [60, 375, 72],
  [60, 500, 106],
  [60, 320, 72],
  [72, 390, 87],
  [30, 400, 53],
])('a picture %i high in a window %i wide has a width of %i', (height, windowWidth, width) => {
  expect(calculateImageWidth(height, windowWidth)).toBe(width);
});

test('cooking times and days are written as people say them', () => {
  expect([0, 45, 60, 90, 120].map((minutes) => getDurationStrings(minutes * 60_000))).toEqual([
    '0min',
    '45min',
    '1h',
    '1h 30min',
    '2h',
  ]);
  expect([getDayOfWeek(MONDAY), getDayOfWeek(FRIDAY)]).toEqual(['Monday', 'Friday']);
  expect([getWeekdayIndex('Monday'), getWeekdayIndex('Sunday')]).toEqual([1, 7]);
  expect(() => getDayOfWeek(DateTime.invalid('none'))).toThrow('Invalid Day from Date Time');
  expect(() => getWeekdayIndex('Someday')).toThrow('Invalid Weekday Name');
});
