/*
 * Checks the analytics helpers through the folder's index. The first test logs events and reads
 * back what has reached the simulated phone, while the others only build events and look at their
 * attributes.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  getCohortixEventFromBoolean,
  getMealPlannerAddToShoppingListTapEvent,
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  logNutritionStandardizedEventWithMetrics,
  mealPlannerMenuAndAdherenceLengthImpressionEvent,
  nutritionDomainFeedCarouselStaticCardTapEvent,
} from './index';

/**
 * This reads the phone's record at the time of the call, so polls have to call it again instead of
 * keeping its result.
 */
const events = (name: string) => simulatedPhone.analytics.events(name);

// The event is a shared constant. If the figures were written into it instead of into a copy, the
// second log would also have a length of 21.
test('figures go with one log of an event, not with the next', async () => {
  const event = mealPlannerMenuAndAdherenceLengthImpressionEvent;
  logNutritionStandardizedEventWithMetrics(event, { mealPlannerLength: 21 });
  logNutritionStandardizedEvent(event);
  logNutritionAnalyticsEvent('nutrition_hub_tab_clicked');

  // The helpers don't return a promise to wait for, so the test polls until both events have
  // arrived, in the order of their logs.
  await expect
    .poll(() => events('IMPRESSION').map(({ metrics }) => metrics))
    .toEqual([{ mealPlannerLength: 21 }, {}]);
  await expect.poll(() => events('nutrition_hub_tab_clicked')).toMatchObject([{ metrics: {} }]);
});

test('what is not known of a meal is told as an empty text', () => {
  const attributes = {
    eventId: 'meal_planner_add_to_shopping_list_tap_event',
    action: 'TAP',
    pageId: 'MealPlannerPage',
    objectType: 'BUTTON',
    objectName: 'Add to shopping list',
  };
  // An empty meal passes undefined for the recipe, the meal type and the day, and the defaults of
  // `createTapEvent` turn each into "".
  expect(getMealPlannerAddToShoppingListTapEvent({}).attributes).toEqual({
    ...attributes,
    contentId: '',
    objectLocation: '',
    slotName: '',
  });
  expect(
    getMealPlannerAddToShoppingListTapEvent({
      consumable: { id: 'soup' },
      mealType: 'LUNCH',
      canonicalDate: '2026-12-31',
    }).attributes,
  ).toEqual({
    ...attributes,
    contentId: 'soup',
    objectLocation: 'LUNCH',
    slotName: '2026-12-31',
  });
});

test("the feed's last card tells whether there were recipes, and where it leads", () => {
  const nameOf = (isEmptyState: boolean) =>
    nutritionDomainFeedCarouselStaticCardTapEvent(isEmptyState, 'MealPlanPage').attributes
      ?.objectName;
  // The kind comes from the flag and the page is appended as it is, so both end up in one name.
  expect(nameOf(true)).toBe('NutritionDomainFeedCarouselStaticCard-EmptyState-MealPlanPage');
  expect(nameOf(false)).toBe('NutritionDomainFeedCarouselStaticCard-FinalCard-MealPlanPage');
});

test('an experiment is met with one of two treatments', () => {
  const treatmentOf = (isEnabled: boolean) =>
    getCohortixEventFromBoolean('id', isEnabled).attributes?.cohortixTreatment;
  expect([treatmentOf(true), treatmentOf(false)]).toEqual(['T1', 'C']);
});
