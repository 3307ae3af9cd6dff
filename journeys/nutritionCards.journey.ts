import { pullFeed, readFeedOrder, scrollToCard } from './steps/feed.mts';
import { preferMeals } from './steps/nutrition.mts';
import { seeHome } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const CAROUSEL = 'nutrition-feed-carousel';

/**
 * Refreshes the feed until it has that card. The optional cards take turns, so each refresh shows
 * others.
 */
async function pullUntilDealt(visit: Visit, key: string) {
  for (let pulls = 0; pulls < 5; pulls += 1) {
    await pullFeed(visit);
    if ((await readFeedOrder(visit)).includes(key)) return;
  }
  throw new Error(`${key} wasn't dealt.`);
}

journey(
  'Home has recipes for a vegan without nuts, and keeps them while the service fails',
  { paired: true, closed: true },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    const carousel = app.getByTestId(CAROUSEL);
    await preferMeals(visit, { EatingStyle: 'VEGAN', DietaryConsiderations: ['NUT_FREE'] });
    await seeHome(visit, 'Maya');
    await pullUntilDealt(visit, CAROUSEL);
    await scrollToCard(visit, carousel);
    expect(await carousel.innerText()).not.toMatch(/almond|chicken|yogurt/i);
    await carousel.scrollIntoViewIfNeeded();
    await screenshot('recipes');

    await simulate(({ simulatedCloud, simulatedApplication }) => {
      simulatedCloud.service('presentation').refuse(503);
      simulatedApplication.restart();
    });
    await seeHome(visit, 'Maya');
    await scrollToCard(visit, carousel);
    await carousel.getByText('Browse all recipes').click();
    await app.getByTestId('home-tab-bar').waitFor();
    await screenshot('all recipes');
  },
);

journey('The hub invites to a first menu', { paired: true }, async (visit) => {
  const { app, screenshot } = visit;
  await app.getByRole('tab', { name: 'Health' }).click();
  await app.getByTestId('nutrition-hub-card').scrollIntoViewIfNeeded();
  await screenshot('invitation');
  await app.getByTestId('ingress').filter({ hasText: 'Nutrition' }).click();
  await app.getByRole('heading', { name: 'A menu for your week' }).waitFor();
  await press(visit, 'Back');
});
