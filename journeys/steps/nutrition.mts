// What Maya eats, and what the menu service has of it.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/**
 * Starts the closed application with her food preferences, as if she had already chosen them there.
 */
export const preferMeals = ({ simulate }: Visit, preferences: object) =>
  simulate(({ simulatedApplication, simulatedPhone }, value) => {
    simulatedPhone.storage.set(
      'onlyCopy:account.MAYA:person-maya:nutritionPreferences',
      JSON.stringify({ personId: 'person-maya', value }),
    );
    simulatedApplication.open();
  }, preferences);

/**
 * The planned meals in order, such as "2025-06-13 LUNCH", with "eaten" behind those that are
 * ticked.
 */
export const readMenu = ({ simulate }: Visit) =>
  simulate(({ simulatedMealPlan }) =>
    simulatedMealPlan
      .mealsOf('person-maya')
      .map(({ day, mealType, adherence }) =>
        [day, mealType, ...(adherence?.markedAsEaten ? ['eaten'] : [])].join(' '),
      )
      .toSorted(),
  );

/** The items of the service's list. Bought ones are in brackets. */
export const readShoppingList = ({ simulate }: Visit, person = 'maya') =>
  simulate(
    ({ simulatedShoppingList }, personId) =>
      simulatedShoppingList
        .itemsOf(personId)
        .map(({ value, completed }) => (completed ? `(${value})` : value)),
    `person-${person}`,
  );

export async function openMenu({ app, openPage }: Visit) {
  await openPage('MealPlanPage');
  await app.getByRole('heading', { name: 'Friday', exact: true }).waitFor();
}

/** Leaves the page. Its back button scrolls away with the header, so this scrolls up first. */
export async function leavePage(visit: Visit) {
  await visit.app
    .getByTestId('page-scroll-view')
    .evaluateAll((pages) => pages.forEach((page) => page.scrollTo(0, 0)));
  await press(visit, 'Back');
}
