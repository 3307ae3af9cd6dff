// What Maya eats, and where the menu service has it.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';

/** On a closed phone: how she eats, as if she had been through the first run. */
export const preferMeals = ({ simulate }: Visit, preferences: object) =>
  simulate(({ simulatedApplication, simulatedPhone }, value) => {
    simulatedPhone.storage.set(
      'onlyCopy:account.MAYA:person-maya:nutritionPreferences',
      JSON.stringify({ personId: 'person-maya', value }),
    );
    simulatedApplication.open();
  }, preferences);

/** "2025-06-13 LUNCH", with "eaten" behind it for a meal that is ticked, in their order. */
export const readMenu = ({ simulate }: Visit) =>
  simulate(({ simulatedMealPlan }) =>
    simulatedMealPlan
      .mealsOf('person-maya')
      .map(({ day, mealType, adherence }) =>
        [day, mealType, ...(adherence?.markedAsEaten ? ['eaten'] : [])].join(' '),
      )
      .toSorted(),
  );

/** What the service has on the list, the bought things in brackets. */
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

/** The way back slides away with the header. */
export async function leavePage(visit: Visit) {
  await visit.app
    .getByTestId('page-scroll-view')
    .evaluateAll((pages) => pages.forEach((page) => page.scrollTo(0, 0)));
  await press(visit, 'Back');
}
