import { fireEvent, screen, waitFor } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, test } from 'vitest';

import type { LoadedCard, PresentableDataListener, RegisteredCard } from '#home/contract';
import { NutritionCohortixs, nutritionPreferencesClient } from '#nutrition/client';
import { nutritionPresentationManifest } from '#presentation-manifest/nutrition';
import { rivuzePresentationClient } from '#presentation/client';
import { Core, Homepage, Nutrition } from '#presentation/schema';
import { simulatedCloud, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, renderPages } from '#simulator/testing';

import { startNutrition } from '../nutrition.fixtures';
import { CAROUSEL_KEY, HUB_CARD_KEY, INGRESS_KEY, WHATS_NEW_KEY } from './cards';
import * as home from './home/listener';
import * as hub from './hub/listener';
import { getRecommendedRecipesCarousel } from './index';

const { setPreference } = nutritionPreferencesClient;
const service = simulatedCloud.service('presentation');

async function find({ registerPresentableData }: typeof home, key: string) {
  const cards = await gatherCards<RegisteredCard>(registerPresentableData());
  const card = cards.find((one) => one.key === key);
  if (!card) throw new Error(`No card ${key}`);
  return card;
}

type Listener = Pick<PresentableDataListener, 'loadPresentableData'> & typeof home;
const load = async (key: string, listener: Listener = home): Promise<LoadedCard[]> =>
  gatherCards(listener.loadPresentableData(feedRequest, await find(listener, key)));

/** Draws what was loaded for a registered card. */
async function show(key: string, listener: Listener = home) {
  const { component } = await find(listener, key);
  const [card] = await load(key, listener);
  if (!card) throw new Error(`Nothing to show for ${key}`);
  const Page = () =>
    createElement<{ cardKey: string }>(component, { ...card.data, cardKey: card.key });
  return renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MealPlanPage', 'NutritionRecipesBrowsePage', 'MyLabsRecipeDetailPage'],
  });
}

const eatVegan = async () => {
  await setPreference({ type: 'DietaryConsiderations', value: ['NUT_FREE'] });
  await setPreference({ type: 'EatingStyle', value: 'VEGAN' });
};

beforeEach(async () => {
  await startNutrition();
  await rivuzePresentationClient.initialize([
    nutritionPresentationManifest,
    { name: 'Home', schemaVersionMap: { Homepage: 5 } },
  ]);
});

test('recipes suit the person, and the last card leads to all others', async () => {
  await eatVegan();
  const { pageInFront, unmount } = await show(CAROUSEL_KEY);
  const carousel = screen.getByTestId('nutrition-feed-carousel');
  expect(carousel.textContent).toMatch(/^Recipes for you8/);
  expect(carousel.textContent).toMatch(/\d min · Breakfast · /);
  expect(carousel.textContent).not.toMatch(/Almonds|Chicken|Yogurt/i);

  const [recipe] = screen.getAllByRole('button', { name: /min · Breakfast/ });
  if (!recipe) throw new Error('No recipe.');
  fireEvent.click(recipe);
  expect(pageInFront().name).toBe('MyLabsRecipeDetailPage');
  unmount();

  const again = await show(CAROUSEL_KEY);
  fireEvent.click(await screen.findByRole('button', { name: 'Browse all recipes' }));
  expect(again.pageInFront()).toMatchObject({
    name: 'NutritionRecipesBrowsePage',
    params: { preselectedDate: expect.objectContaining({ isValid: true }) },
  });
  const pressed = () =>
    simulatedPhone.analytics.events('INTERACTION').map(({ attributes }) => attributes.objectName);
  await waitFor(() => {
    expect(pressed()).toContain('NutritionDomainFeedCarouselCard');
    expect(pressed()).toContain(
      'NutritionDomainFeedCarouselStaticCard-FinalCard-NutritionRecipesBrowsePage',
    );
  });
});

test('who has no eating style finds one card, which leads to the menu, and so do the news', async () => {
  const first = await show(CAROUSEL_KEY);
  fireEvent.click(screen.getByRole('button', { name: 'Plan a week of meals' }));
  expect(first.pageInFront().name).toBe('MealPlanPage');
  first.unmount();

  const { pageInFront } = await show(WHATS_NEW_KEY);
  screen.getByTestId('nutrition-zpx-nutrition-feed-card');
  fireEvent.click(screen.getByRole('button', { name: 'Plan your meals' }));
  expect(pageInFront().name).toBe('MealPlanPage');
});

const openMenu = new Core.NavigateToPageActionV3({
  text: 'Open',
  navigateToPage: 'MealPlanPage',
  navigateOptions: new Map(),
});
const unknownAction = new Homepage.PageNavigateActionV1({ navigateOptions: new Map() });
const mealCard = (contentId: string, navigateAction: object = openMenu) => ({
  ...new Nutrition.NutritionMealCardV1({ contentId, imageAssetId: 'food-garden' }).toJSON(),
  navigateAction,
});

test('only what is broken is left out', async () => {
  simulatedCloud.service('mediaMetadata').refuse(400);
  simulatedPresentation.place({ pageId: 'Homepage', slotName: 'nutrition-feed' }, [
    {
      ...new Nutrition.NutritionFeedCarouselV2({ title: 'Two' }).toJSON(),
      mealCards: [mealCard('soup'), mealCard('stew', unknownAction)],
      staticCard: {
        ...new Nutrition.NutritionFeedStaticCardV2({}).toJSON(),
        navigateAction: unknownAction,
      },
    },
  ]);
  const news = { key: 'news', header: 'News' };
  simulatedPresentation.place({ pageId: 'Homepage', slotName: 'nutrition-whats-new' }, [
    { ...new Homepage.FeedWhatsNewCardV3(news).toJSON(), navigateAction: unknownAction },
    new Homepage.FeedWhatsNewCardV3({ ...news, key: null, navigateAction: openMenu }),
  ]);
  expect(await load(CAROUSEL_KEY)).toMatchObject([
    {
      key: CAROUSEL_KEY,
      data: { mealCards: [{ contentId: 'soup', imageUrl: '' }], staticCard: undefined },
    },
  ]);
  expect(await load(WHATS_NEW_KEY)).toMatchObject([{ key: 'pct://nutrition/unspecifiedKey' }]);
});

test('while the service fails, home keeps the cards that it has', async () => {
  service.refuse(400);
  await expect(load(CAROUSEL_KEY)).rejects.toThrow(/400/);
  await expect(load(WHATS_NEW_KEY)).rejects.toThrow(/400/);
  await expect(getRecommendedRecipesCarousel()).rejects.toThrow(/400/);
});

test("the menu's page gets recipes, and nothing where there are none", async () => {
  await eatVegan();
  await setPreference({ type: 'PreferredCuisines', value: ['ALL', 'ITALIAN'] });
  const carousel = await getRecommendedRecipesCarousel();
  expect(carousel).toMatchObject({ title: 'Recommended for you' });
  expect(carousel?.mealCards).toHaveLength(8);
  expect(JSON.stringify(service.requests())).toContain('PreferredCuisines\\\\\\":[]');

  const slot = { pageId: 'Nutrition', slotName: 'nutrition-recommended-recipes' };
  simulatedPresentation.place(slot, []);
  expect(await getRecommendedRecipesCarousel()).toBeNull();
});

test('the hub invites until there is an eating style, and then has its row', async () => {
  const { pageInFront, unmount } = await show(HUB_CARD_KEY, hub);
  fireEvent.click(await screen.findByRole('button', { name: 'Learn more' }));
  expect(pageInFront().name).toBe('MealPlanPage');
  unmount();

  await show(INGRESS_KEY, hub);
  expect(screen.getByTestId('ingress').textContent).toMatch(/^Nutrition.*started/i);
  await setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  await waitFor(() => expect(screen.getByTestId('ingress').textContent).toBe('Nutrition'));
  expect(await load(HUB_CARD_KEY, hub)).toEqual([]);

  simulatedPhone.experiments.setTreatment(NutritionCohortixs.NutritionDomainCohortix, 'C');
  expect(await load(INGRESS_KEY, hub)).toMatchObject([{ data: { showFeature: false } }]);
});
