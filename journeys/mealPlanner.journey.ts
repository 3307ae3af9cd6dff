import {
  leavePage,
  openMenu,
  preferMeals,
  readMenu,
  readShoppingList,
} from './steps/nutrition.mts';
import { press } from './steps/press.mts';
import { pressInSheet } from './steps/programs.mts';
import { setOnline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const CLOSED = { paired: true, closed: true };

/** Chooses an action for one of the menu's meals. What follows the menu has such buttons, too. */
async function chooseAction(visit: Visit, index: number, action: string) {
  const menu = visit.app.getByTestId('menu');
  await menu.getByRole('button', { name: 'More options' }).nth(index).click();
  await pressInSheet(visit, action);
  await visit.app.getByRole('dialog').waitFor({ state: 'hidden' });
}

journey("The week's meals are ticked, deleted and put back", CLOSED, async (visit) => {
  const { app, screenshot } = visit;
  const ticks = app.getByRole('checkbox');
  const offline = app.getByText(/^You're offline/);
  await preferMeals(visit, { EatingStyle: 'VEGAN', MealTypes: ['LUNCH', 'DINNER'] });
  await openMenu(visit);
  await screenshot('the week');
  const planned = await readMenu(visit);
  expect(planned).toHaveLength(6);

  await ticks.first().click();
  await expect.poll(() => ticks.first().isChecked()).toBe(true);
  await leavePage(visit);
  await ticks.first().waitFor({ state: 'detached' });
  await openMenu(visit);
  await expect.poll(() => ticks.first().isChecked()).toBe(true);
  await screenshot('still ticked');

  await chooseAction(visit, 0, 'Delete from menu');
  await expect.poll(() => ticks.count()).toBe(5);
  await chooseAction(visit, 0, 'Delete from menu');
  await expect.poll(() => ticks.count()).toBe(4);
  await screenshot('two are deleted');
  await press(visit, 'Undo');
  await expect.poll(() => ticks.count()).toBe(5);
  await expect.poll(() => ticks.first().isChecked()).toBe(true);
  const left = ['2025-06-13 LUNCH eaten', ...planned.slice(2)];
  expect(await readMenu(visit)).toEqual(left);
  await screenshot('the first is back');

  await setOnline(visit, false);
  await ticks.nth(1).click();
  await offline.waitFor();
  await screenshot('no tick without a network');
  await offline.waitFor({ state: 'hidden' });
  await chooseAction(visit, 1, 'Delete from menu');
  await offline.waitFor();
  expect(await ticks.count()).toBe(5);
  expect(await ticks.nth(1).isChecked()).toBe(false);
  expect(await readMenu(visit)).toEqual(left);
});

/** Plans the first recipe of a page, for the day that the page was opened for. */
async function planFirstRecipe(visit: Visit, ...meals: string[]) {
  await visit.app
    .getByRole('button', { name: / recipe$/ })
    .first()
    .click();
  const sheet = visit.app.getByRole('dialog');
  for (const meal of meals) await sheet.getByRole('checkbox', { name: meal }).click();
  await pressInSheet(visit, 'Add to menu');
}

const loseAnswers = ({ simulate }: Visit) =>
  simulate(({ simulatedCloud }) => simulatedCloud.service('mealPlan').loseAnswer());

/** The service recovers only now, as the number of tries depends on the requests before them. */
async function seeLostAnswer({ app, simulate }: Visit) {
  await app.getByText(/^No answer came/).waitFor();
  await simulate(({ simulatedCloud }) => simulatedCloud.service('mealPlan').recover());
}

journey('A recipe is planned once for each meal, whatever is lost', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await preferMeals(visit, { EatingStyle: 'VEGAN', DietaryConsiderations: ['NUT_FREE'] });
  await openMenu(visit);
  await press(visit, 'Go to next week');
  await press(visit, 'Add a meal on Thursday');
  await planFirstRecipe(visit, 'Breakfast');
  await expect.poll(() => readMenu(visit)).toEqual(['2025-06-19 BREAKFAST']);
  await screenshot('from the day');
  await press(visit, 'Back');
  await app.getByTestId('menu').getByText('Breakfast').waitFor();

  await app.getByRole('button', { name: 'Plan a meal' }).last().click();
  await loseAnswers(visit);
  await planFirstRecipe(visit, 'Lunch', 'Dinner');
  await seeLostAnswer(visit);
  await screenshot('both answers are lost');
  await pressInSheet(visit, 'Add to menu');
  await app.getByText('Added to your menu').waitFor();
  expect(await readMenu(visit)).toEqual([
    '2025-06-19 BREAKFAST',
    '2025-06-22 DINNER',
    '2025-06-22 LUNCH',
  ]);
  await press(visit, 'Back');
  await expect.poll(() => app.getByRole('checkbox').count()).toBe(3);
  await screenshot('all three');

  await openPage('MyLabsRecipeDetailPage', { contentId: 'recipe-greek-salad' });
  await press(visit, 'Add to menu');
  await app.getByRole('dialog').getByRole('checkbox', { name: 'Snack' }).click();
  await loseAnswers(visit);
  await pressInSheet(visit, 'Add to menu');
  await seeLostAnswer(visit);
  await pressInSheet(visit, 'Add to menu');
  await app.getByRole('dialog').waitFor({ state: 'hidden' });
  await screenshot('from its own page');
  expect(await readMenu(visit)).toHaveLength(4);
});

const findEggs = async (visit: Visit) =>
  (await readShoppingList(visit)).filter((item) => /egg/i.test(item));

journey('Recipes go on the shopping list, and their eggs add up', CLOSED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await preferMeals(visit, {
    EatingStyle: 'VEGETARIAN',
    FavoriteIngredients: ['EGGS'],
    MealTypes: ['BREAKFAST'],
  });
  await openMenu(visit);
  // The delay keeps each recipe on its way while the next one is added.
  await simulate(({ simulatedCloud }) => simulatedCloud.service('shoppingList').delay(500));
  for (const index of [0, 1, 2]) await chooseAction(visit, index, 'Add to shopping list');
  await screenshot('one by one');
  await expect.poll(() => findEggs(visit)).toEqual(['Eggs, 12']);

  await press(visit, 'Add all to shopping list');
  await expect.poll(() => findEggs(visit)).toEqual(['Eggs, 24']);
  await app.getByTestId('up-next').scrollIntoViewIfNeeded();
  await press(visit, 'Shopping list');
  await app.getByText('Eggs, 24').waitFor();
  await screenshot('the list');
});
