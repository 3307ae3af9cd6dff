/*
 * Renders category sections on a test page and checks what a press, a fold or a changed diet leads
 * to. The helper show registers the section's page together with the two pages that a press can
 * open, and press finds a button by its accessible name. The tests then read the result from the
 * page in front, the recorded analytics events, the rendered text or the toasts.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { type ReactNode, useState } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { nutritionPreferencesClient } from '#nutrition/client';
import { SESSION_TOKEN_TYPE } from '#nutrition/parts';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { startNutrition } from '../../nutrition.fixtures';
import { PopularCategoriesSection } from './PopularCategoriesSection';
import { CourseTypeBrowseNodesSection } from './sections';

const show = (Page: () => ReactNode) =>
  renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['NutritionRecipesBrowsePage', 'MyLabsBrowsePageWrapper'],
  });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(startNutrition);

test('a category opens its recipes, for the day that is being planned', async () => {
  const preselectedDate = DateTime.now();
  const { pageInFront } = await show(() => (
    <CourseTypeBrowseNodesSection ingressPageId="Page" preselectedDate={preselectedDate} />
  ));
  press('Salads');
  expect(pageInFront()).toEqual({
    name: 'NutritionRecipesBrowsePage',
    params: {
      preferenceFilters: [{ type: 'COURSE_TYPE', value: 'SALAD' }],
      subtitle: 'Salads',
      preselectedDate,
    },
  });
  // The page change is expected right after the press, but the analytics event may be recorded
  // later, so it is waited for.
  await waitFor(() =>
    expect(simulatedPhone.analytics.events('INTERACTION')[0]?.attributes).toMatchObject({
      eventId: 'browse_node_tap_event',
      pageId: 'Page',
      slotName: 'Salads',
    }),
  );
});

test('a section folds and unfolds with its header', async () => {
  await show(() => {
    // The section keeps no fold state of its own, so the test page holds it as a real caller
    // would.
    const [isCollapsed, setIsCollapsed] = useState(true);
    const toggleIsCollapsed = () => setIsCollapsed(!isCollapsed);
    return (
      <CourseTypeBrowseNodesSection ingressPageId="Page" {...{ isCollapsed, toggleIsCollapsed }} />
    );
  });
  // Finding the button by its expanded state also proves that the section starts folded. The same
  // element is pressed twice, so the header has to stay mounted while the section unfolds.
  const header = screen.getByRole('button', { expanded: false });
  expect(screen.queryByText('Salads')).toBeNull();
  fireEvent.click(header);
  await screen.findByText('Salads');
  fireEvent.click(header);
  // The content may stay for a moment after the press while it folds, hence the wait.
  await waitFor(() => expect(screen.queryByText('Salads')).toBeNull());
});

test('popular categories show only what the person can eat, as it is now', async () => {
  const { pageInFront } = await show(() => <PopularCategoriesSection ingressPageId="Page" />);
  // Presses a category and returns the params of the page it opens. The wait is needed because the
  // diet is read before the page changes. Going back puts the section in front again, so the
  // function can be called repeatedly within one test.
  async function open(category: string) {
    press(category);
    await waitFor(() => expect(pageInFront().name).toBe('MyLabsBrowsePageWrapper'));
    const { params } = pageInFront();
    act(simulatedPhone.systemBack.press);
    return params;
  }
  const quick = [
    { type: 'TOTAL_TIME', value: 'TEN' },
    { type: 'TOTAL_TIME', value: 'FIFTEEN' },
  ];
  // The token's value differs between visits, so any string matches.
  const token = { type: SESSION_TOKEN_TYPE, value: expect.any(String) };
  expect(await open('Quick & easy')).toEqual({ recipeFilters: [...quick, token] });

  // The section stays mounted while the preference changes. The new filter in the next result
  // therefore shows that the diet is read on the press.
  await nutritionPreferencesClient.setPreference({
    type: 'DietaryConsiderations',
    value: ['NUT_FREE'],
  });
  const noNuts = { type: 'ALLERGENS', value: 'NUT_FREE' };
  const first = await open('Quick & easy');
  expect(first).toEqual({ recipeFilters: [...quick, noNuts, token] });
  // Each visit has its own token, so the recipes begin anew.
  expect(await open('Quick & easy')).not.toEqual(first);

  // The catalog itself would show recipes of either style.
  await nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: 'MEDITERRANEAN' });
  const vegetarian = { type: 'EATING_STYLE', value: 'VEGETARIAN' };
  // The category's eating style takes the place of the preferred one, so MEDITERRANEAN is missing
  // here, while the nut filter stays.
  expect(await open('Vegetarian')).toEqual({ recipeFilters: [vegetarian, noNuts, token] });
});

test('a popular category keeps the day that is being planned', async () => {
  const preselectedDate = DateTime.now().plus({ days: 2 });
  const { pageInFront } = await show(() => (
    <PopularCategoriesSection ingressPageId="Page" preselectedDate={preselectedDate} />
  ));
  // With a day, no diet is read first: the page changes without a wait, and the params hold just
  // the category's own filter, with no token.
  press('Vegetarian');
  expect(pageInFront()).toEqual({
    name: 'NutritionRecipesBrowsePage',
    params: {
      preferenceFilters: [{ type: 'EATING_STYLE', value: 'VEGETARIAN' }],
      subtitle: 'Vegetarian',
      preselectedDate,
    },
  });
});

test('when nobody can tell what the person can eat, no recipes are shown', async () => {
  const { pageInFront } = await show(() => <PopularCategoriesSection ingressPageId="Page" />);
  // Storage starts to fail after the section is rendered, so it is the read on the press that
  // fails.
  simulatedPhone.storage.setFailing(true);
  press('Quick & easy');
  // The toast marks the end of the failed read. Checking the page before it would prove nothing,
  // as a page could still open.
  await waitFor(() => expect(toastApi.get().toast).toHaveLength(1));
  expect(pageInFront().name).toBe('Page');
});
