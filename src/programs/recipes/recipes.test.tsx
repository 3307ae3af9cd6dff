import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { navigate } from '#core/navigation';
import { sleep } from '#platform/utilities';
import {
  simulatedCloud,
  simulatedHealthSessions,
  simulatedMealPlan,
  simulatedProgramCatalog,
  simulatedShoppingList,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { myLabsManifest } from '../manifest';
import { MAYA, startProgramsStore } from '../programs.fixtures';
import { MacronutrientSummary } from './MacronutrientSummary';

const SALAD = 'recipe-greek-salad';

const open = (params: object = { contentId: SALAD }) =>
  renderPages(myLabsManifest.pages, 'MyLabsRecipeDetailPage', params, { keepsStore: true });
const findButton = (name: string | RegExp) => screen.findByRole('button', { name });
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const done = () => simulatedHealthSessions.healthSessionsOf(MAYA);

beforeEach(async () => {
  await startProgramsStore();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('a recipe has its figures, ingredients, instructions and nutrition facts', async () => {
  simulatedProgramCatalog.saveCard(MAYA, SALAD);
  await open();
  const figures = within(await screen.findByTestId('macronutrient-summary'));
  expect(figures.getAllByTestId('macronutrient-display')).toHaveLength(4);
  within(screen.getByTestId('recipe-section-list')).getByText('150 g feta');
  within(screen.getByTestId('recipe-instruction-list')).getByText(/^Have everything ready/);
  screen.getByText('Dietary fiber');
  await findButton(/^Saved/);
});

test('a recipe is marked as done once, also when the answer was lost', async () => {
  const sessions = simulatedCloud.service('healthSessions');
  const { unmount } = await open();
  sessions.loseAnswer(10);
  fireEvent.click(await findButton('Mark as done'));
  await waitFor(() =>
    expect(toastApi.get().toast).toMatchObject([{ toastID: 'ridez_recipe_health_session_error' }]),
  );
  expect(screen.queryByText('Completed')).toBeNull();

  sessions.recover();
  fireEvent.click(await findButton('Mark as done'));
  await screen.findByText('Completed');
  expect(done()).toMatchObject([{ contentId: SALAD, contentType: 'RECIPE', contentVersion: '3' }]);
  const isDrawnAnew = () =>
    simulatedPhone.metrics.list('PerfRenderCount').some(({ metric }) => metric === 'updateRender');
  await waitFor(() => expect(isDrawnAnew()).toBe(true));

  unmount();
  await open();
  await findButton('Mark as done');
  await screen.findByText('Completed');
});

test('without a network, who marks a recipe as done reads why that fails', async () => {
  await open();
  const markAsDone = await findButton('Mark as done');
  act(() => simulatedPhone.network.goOffline());
  fireEvent.click(markAsDone);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^You're offline/)]));
});

test('a recipe goes on the menu by a sheet, which opens again', async () => {
  await open();
  fireEvent.click(await findButton('Add to menu'));
  const sheet = within(await screen.findByRole('dialog'));
  fireEvent.click(sheet.getByRole('checkbox', { name: 'Lunch' }));
  fireEvent.click(sheet.getByRole('button', { name: 'Add to menu' }));
  await waitFor(() => expect(toasts()).toEqual(['Added to your menu']));
  expect(simulatedMealPlan.mealsOf(MAYA)).toMatchObject([{ mealType: 'LUNCH' }]);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  fireEvent.click(await findButton('Add to menu'));
  await screen.findByRole('dialog');
});

test('its ingredients go on the shopping list, and a refusal is said', async () => {
  const list = simulatedCloud.service('shoppingList');
  list.refuse(400);
  await open();
  const add = await findButton('Add to shopping list');
  fireEvent.click(add);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/couldn't be added/)]));
  expect(simulatedShoppingList.itemsOf(MAYA)).toEqual([]);

  list.recover();
  await waitFor(() => expect(add.getAttribute('aria-busy')).toBe('false'));
  act(() => {
    add.click();
    add.click();
  });
  await waitFor(() => expect(toasts()).toContain('Added to your shopping list'));
  const texts = simulatedShoppingList.itemsOf(MAYA).map(({ value }) => value);
  expect(texts).toContain('Feta, 150 g');
});

test('once its page has shown, they go on the list without a network too', async () => {
  await open();
  const add = await findButton('Add to shopping list');
  await waitFor(() =>
    expect(simulatedPhone.storage.get('personRecord:shoppingLists')).toBeTruthy(),
  );
  act(() => simulatedPhone.network.goOffline());
  fireEvent.click(add);
  await waitFor(() => expect(toasts()).toEqual(['Added to your shopping list']));
});

test('without a network, and a list that the phone has never seen, it says why', async () => {
  simulatedCloud.service('shoppingList').refuse(400);
  await open();
  const add = await findButton('Add to shopping list');
  act(() => simulatedPhone.network.goOffline());
  fireEvent.click(add);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^You're offline/)]));
});

test('a recipe stays open when the network is lost', async () => {
  await open();
  await screen.findByText('150 g feta');
  act(() => simulatedPhone.network.goOffline());
  await act(() => sleep(100));
  screen.getByText('150 g feta');
});

test('a recipe that fails to load can be asked for again', async () => {
  const catalog = simulatedCloud.service('programCatalog');
  catalog.refuse(400);
  await open({ contentId: SALAD, contentVersion: null });
  const tryAgain = await findButton(/try again/i);
  catalog.recover();
  fireEvent.click(tryAgain);
  await screen.findByText('Greek salad');
});

test("an open page that is given another recipe doesn't show the first one's late answer", async () => {
  const catalog = simulatedCloud.service('programCatalog');
  catalog.delay(200);
  await open();
  catalog.recover();
  const [other] = simulatedProgramCatalog.contents.filter(
    ({ contentId, contentType }) => contentType === 'RECIPE' && contentId !== SALAD,
  );
  if (!other) throw new Error('The catalog has one recipe.');
  act(() => navigate('MyLabsRecipeDetailPage', { contentId: other.contentId }));
  await screen.findByText(other.title);
  await act(() => sleep(300));
  screen.getByText(other.title);
  expect(screen.queryByText('Greek salad')).toBeNull();
});

const protein = { displayName: 'Protein', quantity: 12, unit: 'g' };

test.each([
  { given: 3, drawn: 0, exceeds: 0, missing: 1 },
  { given: 4, drawn: 4, exceeds: 0, missing: 0 },
  { given: 5, drawn: 4, exceeds: 1, missing: 0 },
])('of $given figures, $drawn are drawn', ({ given, drawn, exceeds, missing }) => {
  render(<MacronutrientSummary macronutrientList={Array.from({ length: given }, () => protein)} />);
  expect(screen.queryAllByTestId('macronutrient-display')).toHaveLength(drawn);
  const counted = (name: string) => simulatedPhone.metrics.values(name, 'Count');
  expect(counted('MacronutrientCountExceedsLimit')).toEqual([exceeds]);
  expect(counted('MacronutrientsMissingFromSummary')).toEqual([missing]);
});
