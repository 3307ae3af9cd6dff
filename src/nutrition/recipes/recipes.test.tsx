import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeEach, expect, test } from 'vitest';

import type { MealCardData } from '#nutrition/client';
import { renderPages } from '#simulator/testing';

import { startNutrition } from '../nutrition.fixtures';
import {
  getEatingStyleCarouselTitle,
  PreferredEatingStyleContentCarousel,
  QUICK_ADD_CAROUSEL_DATA,
  QuickAddContentCarousel,
  RecommendedRecipesCarousel,
} from './index';

const show = (content: ReactNode) =>
  renderPages({ Page: { screen: () => content } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsRecipeDetailPage', 'NutritionRecipesBrowsePage'],
  });
const cards = () => screen.getAllByRole('button', { name: / recipe$/ });

beforeEach(startNutrition);

test('each quick carousel has recipes, and one without any shows no title', async () => {
  const none = { title: 'Nothing', recipeFilters: [{ type: 'COURSE_TYPE', value: 'NONE' }] };
  await show(
    [...QUICK_ADD_CAROUSEL_DATA, none].map(({ title, recipeFilters }) => (
      <QuickAddContentCarousel
        key={title}
        {...{ title, recipeFilters }}
        titleStyleOverride={{ margin: 24 }}
        carouselLocation="Page"
        carouselName={title}
      />
    )),
  );
  await waitFor(() => expect(screen.queryByText('Nothing')).toBeNull());
  const headings = () => screen.getAllByRole('heading').map(({ textContent }) => textContent);
  expect(headings()).toEqual(QUICK_ADD_CAROUSEL_DATA.map(({ title }) => title));
  expect(cards().length).toBeGreaterThanOrEqual(QUICK_ADD_CAROUSEL_DATA.length);
});

test('recipes that suit the person lead to all others that do', async () => {
  const filterParams = [{ type: 'EATING_STYLE', value: 'VEGAN' }];
  const { pageInFront } = await show(
    <PreferredEatingStyleContentCarousel
      title={getEatingStyleCarouselTitle('VEGAN')}
      carouselLocation="Page"
      showBrowseRecipesLink
      filterParams={filterParams}
    />,
  );
  screen.getByRole('heading', { name: 'More vegan recipes' });
  await screen.findAllByRole('button', { name: / recipe$/ });
  fireEvent.click(screen.getByRole('link', { name: 'See more' }));
  expect(pageInFront()).toEqual({
    name: 'NutritionRecipesBrowsePage',
    params: { preferenceFilters: filterParams },
  });
});

test('a recommended recipe has one card, which says what is known', async () => {
  const recommend = (contentId: string, nutritionMetadata: Record<string, string>) => ({
    key: `${contentId}-${nutritionMetadata.mealType}`,
    contentId,
    contentVersion: '1',
    displayName: contentId,
    providerName: 'Kitchen',
    imageUrl: '',
    nutritionMetadata,
    onPress: () => undefined,
  });
  const mealCards: MealCardData[] = [
    recommend('soup', { mealType: 'Lunch', totalTime: '25', eatingStyle: 'Vegan' }),
    recommend('soup', {
      mealType: 'Dinner',
      totalTime: '25',
      eatingStyle: 'Vegan',
      dietaryConsiderations: 'Vegan',
    }),
    recommend('stew', { eatingStyle: 'null', dietaryConsiderations: 'No nuts' }),
  ];
  const { pageInFront } = await show(
    <RecommendedRecipesCarousel title="Recommended" mealCards={mealCards} />,
  );
  expect(cards().map((card) => card.getAttribute('aria-label'))).toEqual([
    expect.stringMatching(/^soup.*25 min recipe/),
    expect.not.stringContaining('NaN'),
  ]);
  screen.getByText('Vegan');
  screen.getByText('No nuts');
  fireEvent.click(screen.getByRole('button', { name: /^soup/ }));
  expect(pageInFront().params).toEqual({ contentId: 'soup', contentVersion: '1' });
});

test('without a style, and with one that is gone, recipes are classic', () => {
  expect(getEatingStyleCarouselTitle()).toBe('More classic recipes');
  expect(getEatingStyleCarouselTitle('CLEAN_EATING')).toBe('More classic recipes');
});
