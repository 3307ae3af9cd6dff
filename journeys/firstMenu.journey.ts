import { openMenu, preferMeals, readMenu } from './steps/nutrition.mts';
import { restart } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { openTab } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import { seePassing } from './support/seePassing.mts';
import type { Visit } from './support/visitPreview.mts';

const PREFERENCES = 'onlyCopy:account.MAYA:person-maya:nutritionPreferences';

const page = ({ app }: Visit) => app.getByTestId('page-scroll-view').last();

async function answer(visit: Visit, ...options: string[]) {
  for (const name of options) {
    await visit.app.getByRole('checkbox', { name, exact: true }).click();
  }
  await press(visit, 'Next');
}

/** The names of all recipes with animal products or nuts. */
const listForbidden = ({ simulate }: Visit) =>
  simulate(({ simulatedProgramCatalog }) =>
    simulatedProgramCatalog.contents
      .filter(({ contentType }) => contentType === 'RECIPE')
      .filter(({ traits: { ALLERGENS = [] } }) =>
        ['VEGAN', 'NUT_FREE'].some((value) => !ALLERGENS.includes(value)),
      )
      .map(({ title }) => title),
  );

/**
 * Whether all planned meals that aren't eaten yet suit the eating style, according to the service.
 */
const isMenuOf = ({ simulate }: Visit, eatingStyle: string) =>
  simulate(
    ({ simulatedMealPlan, simulatedProgramCatalog: { contents } }, style) =>
      simulatedMealPlan
        .mealsOf('person-maya')
        .filter(({ adherence }) => !adherence?.markedAsEaten)
        .map((meal) => contents.find(({ contentId }) => contentId === meal.consumable.id))
        .every((recipe) => recipe?.traits.EATING_STYLE?.includes(style)),
    eatingStyle,
  );

async function chooseStyle(visit: Visit, name: RegExp) {
  const { app } = visit;
  await app.getByTestId('eating-style-button').getByRole('button').click();
  await app.getByTestId('eating-style-modal').getByRole('button', { name }).click();
  await press(visit, 'Choose this style');
  await press(visit, 'Change');
}

journey('A vegan who can’t eat nuts gets a first menu', { onboarded: true }, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
  await openTab(visit, 'Health');
  await app
    .getByRole('button', { name: /^Nutrition/ })
    .last()
    .click();
  await app.getByRole('heading', { name: 'A menu for your week' }).waitFor();
  await screenshot('the introduction');
  await press(visit, 'Introduction video');
  const isPlaying = () =>
    simulate(({ simulatedPhone }) =>
      simulatedPhone.video.players().some(({ status }) => status === 'playing'),
    );
  await expect.poll(isPlaying).toBe(true);
  await screenshot('its film');
  await press(visit, 'Close');

  await app.getByTestId('explore-recipes-section-btn').click();
  await answer(visit, 'Lunch', 'Dinner');
  await answer(visit, 'Vegan', 'No nuts');
  await screenshot('what a vegan avoids');
  await answer(visit);
  await answer(visit, 'All cuisines');
  await answer(visit, 'Saturday');
  await app.getByText('Vegan, No nuts').waitFor();
  await screenshot('the confirmation');
  await press(visit, 'Create my menu');
  await app.getByRole('heading', { name: 'Friday', exact: true }).waitFor();
  await screenshot('the menu');
  expect(await readMenu(visit)).toHaveLength(6);

  const forbidden = await listForbidden(visit);
  expect(forbidden.length).toBeGreaterThan(20);
  async function seeNoneForbidden() {
    // A card's picture shows before its name.
    await expect.poll(() => page(visit).innerText()).toMatch(/\d+ ?min/i);
    const text = await page(visit).innerText();
    expect(forbidden.filter((name) => text.includes(name))).toEqual([]);
  }
  await seeNoneForbidden();
  for (const name of ['NutritionRecipesBrowsePage', 'QuickAddPage']) {
    await openPage(name);
    await seeNoneForbidden();
    await screenshot(name);
  }
});

journey(
  'Another eating style brings another menu, wherever it stops',
  { onboarded: true, closed: true },
  async (visit) => {
    const { app, screenshot, simulate } = visit;
    await preferMeals(visit, { EatingStyle: 'CLASSIC', MealTypes: ['LUNCH', 'DINNER'] });
    await openMenu(visit);
    await app.getByRole('checkbox').first().click();
    await expect.poll(() => readMenu(visit)).toContain('2025-06-13 LUNCH eaten');

    expect(await isMenuOf(visit, 'VEGAN')).toBe(false);
    await seePassing(visit, 'Your menu has been updated', () => chooseStyle(visit, /^Vegan/));
    await screenshot('a vegan menu');
    expect(await isMenuOf(visit, 'VEGAN')).toBe(true);
    expect(await readMenu(visit)).toContain('2025-06-13 LUNCH eaten');

    // The application is killed once the style is stored, and then once the service has planned.
    const stops = [
      { step: `KeyValueStore.setItem ${PREFERENCES}`, name: /^Keto/, style: 'KETOGENIC_FRIENDLY' },
      { step: 'meal-plan.simulated.test/v1/mealPlan/generate', name: /^Vegan/, style: 'VEGAN' },
    ];
    for (const { step, name, style } of stops) {
      expect(await isMenuOf(visit, style)).toBe(false);
      const reached = simulate(
        ({ simulatedPhone }, stop) => simulatedPhone.steps.stopAfter(stop).reached,
        step,
      );
      await chooseStyle(visit, name);
      await reached;
      await restart(visit);
      await openMenu(visit);
      await expect.poll(() => isMenuOf(visit, style)).toBe(true);
      expect(await readMenu(visit)).toContain('2025-06-13 LUNCH eaten');
      await app.getByTestId('eating-style-button').getByText(name).waitFor();
      await screenshot(`after a stop: ${style}`);
    }
  },
);
