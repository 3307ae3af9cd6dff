/*
 * Tests the sheet and its toast as a person uses them, by pressing buttons on a rendered page and
 * then looking at the simulated service, phone and toasts. The expected dates rest on a clock that
 * stands at Friday, June 13, 2025. Service, phone and toasts are shared by all tests, so
 * beforeEach prepares them before each one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { type ComponentProps, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { MAYA, startNutrition } from '../nutrition.fixtures';
import { getMonthAbbreviation } from './day/calendarLabels';
import { AddToMealPlanModal, showAddToMealPlanToast } from './index';

const SALAD = { id: 'recipe-greek-salad', revisionId: '2' };

const service = simulatedCloud.service('mealPlan');
const onAddComplete = vi.fn();

/** Shows a recipe's page with the open sheet. */
async function openModal(props: Partial<ComponentProps<typeof AddToMealPlanModal>> = {}) {
  // The page holds isVisible itself, so onClose really hides the sheet. The mock for onAddComplete
  // doesn't, which is why the sheet stays open after a success. The props of a test come last and
  // replace the defaults.
  function Page() {
    const [isVisible, setIsVisible] = useState(true);
    const hide = () => setIsVisible(false);
    return (
      <AddToMealPlanModal
        consumable={SALAD}
        pageId="Page"
        {...{ isVisible, onAddComplete }}
        onClose={hide}
        {...props}
      />
    );
  }
  return renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsRecipeDetailPage', 'MealPlanPage'],
  });
}

/**
 * getByRole throws if no element or more than one fits, so a press also proves that the button is
 * there.
 */
const press = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }));
const chosen = (role: string) =>
  screen.getAllByRole(role, { checked: true }).map((one) => one.getAttribute('aria-label'));
const plannedMeals = () =>
  simulatedMealPlan.mealsOf(MAYA).map(({ day, mealType }) => `${day} ${mealType}`);
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const taps = () =>
  simulatedPhone.analytics
    .events('INTERACTION')
    .map(({ attributes }) => `${attributes.eventId} ${attributes.slotName}`);

beforeEach(async () => {
  await startNutrition();
  onAddComplete.mockClear();
  // The toasts live outside the rendered page, so one left by an earlier test would still be
  // counted.
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('each chosen meal is planned, and after a failure only what is missing', async () => {
  await openModal();
  expect(screen.getByRole('button', { name: 'Add to menu' }).getAttribute('aria-disabled')).toBe(
    'true',
  );
  press('radio', 'Saturday, June 14');
  press('checkbox', 'Snack');
  press('checkbox', 'Lunch');
  press('checkbox', 'Dinner');
  // The second press takes the snack out again, which leaves lunch and dinner.
  press('checkbox', 'Snack');

  // Just one of the two requests is refused. Which one isn't fixed, so the test checks the number
  // of meals still chosen and not their names.
  service.refuse(400, 1);
  press('button', 'Add to menu');
  // The sheet can't be closed until the answer is there.
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  await waitFor(() => expect(toasts()).toHaveLength(1));
  expect(toasts()[0]).toMatch(/still chosen/);
  expect(chosen('checkbox')).toHaveLength(1);
  expect(onAddComplete).not.toHaveBeenCalled();

  press('button', 'Add to menu');
  await waitFor(() => expect(onAddComplete).toHaveBeenCalledOnce());
  expect(plannedMeals().toSorted()).toEqual(['2025-06-14 DINNER', '2025-06-14 LUNCH']);
  // Both presses together asked for three meals, but only the two that were planned sent an event.
  await waitFor(() =>
    expect(taps().filter((tap) => tap.includes('individual'))).toEqual([
      'nutrition_add_to_meal_plan_individual_add_tap_event 2025-06-14',
      'nutrition_add_to_meal_plan_individual_add_tap_event 2025-06-14',
    ]),
  );
});

test('the plan gets all that it shows of the meal later, and shops for', async () => {
  await openModal();
  press('checkbox', 'Lunch');
  press('button', 'Add to menu');
  await waitFor(() => expect(onAddComplete).toHaveBeenCalledOnce());
  // The plan isn't given the tags, so they are left out of the comparison.
  const { tags: _, ...salad } = simulatedMealPlan.describe('recipe-greek-salad');
  expect(simulatedMealPlan.mealsOf(MAYA)[0]?.consumable).toEqual(salad);
});

test('offline it says so, and what was chosen is still there', async () => {
  simulatedPhone.network.goOffline();
  await openModal();
  press('checkbox', 'Lunch');
  press('button', 'Add to menu');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^You're offline/)]));
  expect(chosen('checkbox')).toEqual(['Lunch']);
});

test('a meal whose answer is lost is never said not to be planned, nor planned twice', async () => {
  await openModal();
  press('checkbox', 'Lunch');
  press('checkbox', 'Dinner');
  // The answers to five of the six attempts are lost, so one of the two meals seems to have failed.
  service.loseAnswer(5);
  press('button', 'Add to menu');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer came/)]));
  // Only the meal without an answer stays chosen.
  expect(chosen('checkbox')).toHaveLength(1);
  // The service did plan both meals, although the sheet counts one as failed.
  expect(plannedMeals()).toHaveLength(2);

  const add = screen.getByRole('button', { name: 'Add to menu' });
  // Both clicks happen before act lets React draw the busy button, so only the ref in
  // MealScheduler can stop the second.
  act(() => {
    add.click();
    add.click();
  });
  // The old error goes away with the press, before any answer is there.
  expect(toasts()).toEqual([]);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Close' })).not.toBeNull());
  expect(onAddComplete).toHaveBeenCalledOnce();
  // The second try asked again for a meal that was already planned, and it's still there just
  // once.
  expect(plannedMeals()).toHaveLength(2);
});

// The days that can be planned run from today, June 13, to Sunday, June 22. June 12 is over, June
// 23 begins the third week, and "Thursday" isn't an ISO date and gives an invalid DateTime, so all
// three fall back to today.
test.each([
  [undefined, 'Friday, June 13'],
  ['2025-06-12', 'Friday, June 13'],
  ['2025-06-15', 'Sunday, June 15'],
  // This time was written in a zone where it's already the next day.
  ['2025-06-22T00:30+12:00', 'Sunday, June 22'],
  ['2025-06-23', 'Friday, June 13'],
  ['Thursday', 'Friday, June 13'],
])('for the day "%s" it plans %s', async (day, expected) => {
  // With setZone the date keeps the offset it was written with. Otherwise Luxon would convert it
  // to the phone's zone, where half past midnight at +12:00 can still be June 21.
  await openModal({ preselectedDate: day ? DateTime.fromISO(day, { setZone: true }) : undefined });
  expect(chosen('radio')).toEqual([expected]);
});

test('the carets go to the next week and back, but never to a day that is over', async () => {
  await openModal();
  const expectWeek = (week: string, day: string) => {
    screen.getByLabelText(week);
    expect(chosen('radio')).toEqual([day]);
  };
  // This week is already shown, so the caret is disabled and the press does nothing.
  press('button', 'Go back to this week');
  expectWeek('Week of June 9', 'Friday, June 13');
  press('button', 'Go to next week');
  // The second press meets a disabled caret; otherwise the calendar would reach June 27.
  press('button', 'Go to next week');
  expectWeek('Week of June 16', 'Friday, June 20');
  press('radio', 'Monday, June 16');
  // A week before Monday, June 16 is June 9, which is over, so today is selected instead.
  press('button', 'Go back to this week');
  expectWeek('Week of June 9', 'Friday, June 13');
  press('radio', 'Thursday, June 12');
  expectWeek('Week of June 9', 'Friday, June 13');
});

test('while the sheet is open, the day may end', async () => {
  await openModal();
  // Months count from 0 here, so 5 is June: it's one minute past midnight on June 14. No day was
  // chosen, so the selection follows today once the app is active again.
  vi.setSystemTime(new Date(2025, 5, 14, 0, 1));
  act(() => simulatedPhone.appState.set('background'));
  act(() => simulatedPhone.appState.set('active'));
  expect(chosen('radio')).toEqual(['Saturday, June 14']);
});

// The widths lie on both sides of the two limits, 375 for the days and 432 for the meals.
test.each([
  [374, 32, 2],
  [375, 36, 2],
  [431, 36, 2],
  [432, 36, 1],
])('in a window %i wide a day has %i points, and meals %i rows', async (width, diameter, rows) => {
  resizeWindow({ width });
  await openModal();
  // The circle comes after the weekday's label, so it's the last child of the day.
  const circle = screen.getByRole('radio', { name: 'Friday, June 13' }).lastElementChild;
  if (!circle) throw new Error('There is no circle.');
  expect(getComputedStyle(circle).width).toBe(`${diameter}px`);
  // Buttons in one row share a parent, so the number of different parents is the number of rows.
  const meals = screen.getAllByRole('checkbox').map(({ parentElement }) => parentElement);
  expect(new Set(meals).size).toBe(rows);
});

test('a meal can be moved, and its recipe looked at', async () => {
  const { pageInFront } = await openModal({
    isRescheduling: true,
    isRecipeDetailLinkVisible: true,
  });
  screen.getByRole('button', { name: 'Reschedule' });
  press('button', 'See recipe details');
  expect(pageInFront()).toEqual({
    name: 'MyLabsRecipeDetailPage',
    params: { contentId: SALAD.id, contentVersion: SALAD.revisionId },
  });
  // Opening the recipe's page also calls onClose, which hides the sheet.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

test('the toast leads to the menu, unless the person is there', async () => {
  // The sheet stays hidden, as the page is only needed for the navigation.
  const { pageInFront } = await openModal({ isVisible: false });
  showAddToMealPlanToast('salad');
  showAddToMealPlanToast('salad', true);
  const [withLink, without] = toastApi.get().toast;
  expect(withLink?.toastID).toBe('add-to-meal-plan-salad');
  expect(without?.touchableConfiguration).toBeUndefined();
  act(() => withLink?.touchableConfiguration?.onPress());
  expect(pageInFront().name).toBe('MealPlanPage');
  // Only the toast with the link was pressed, so there is just one event.
  await waitFor(() => expect(taps()).toEqual(['quick_add_success_toast_tap_event toast']));
});

test('months are written as people do', () => {
  expect([3, 9].map(getMonthAbbreviation)).toEqual(['March', 'Sept']);
  // These are the numbers right outside the range from 1 to 12. The text with the number is found
  // in the error's name, since createCustomError was given it as such.
  for (const month of [0, 13]) {
    expect(() => getMonthAbbreviation(month)).toThrow(
      expect.objectContaining({ name: `Invalid number of month: ${month}` }),
    );
  }
});
