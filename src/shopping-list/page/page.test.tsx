import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { startShoppingList } from '#shopping-list';
import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { shoppingListDebugPages, shoppingListPages } from '.';

const MAYA = 'person-maya';
const THEO = 'person-theo';
const { assistant, itemsOf, refusedWord, setDefaultList } = simulatedShoppingList;
const service = simulatedCloud.service('shoppingList');

const open = (page: 'GroceryListPage' | 'GroceryListDebugPages' = 'GroceryListPage') =>
  renderPages({ ...shoppingListPages, ...shoppingListDebugPages }, page, undefined, {
    beneath: ['HubPageRoute'],
    otherPages: ['RivuzeNutritionWebView', 'MyLabsBrowsePageWrapper'],
  });

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const tick = (name: string) => fireEvent.click(screen.getByRole('checkbox', { name }));
/** Looks for all of them at the same moment, as ticked rows leave together. */
const seeTicked = (...names: string[]) =>
  waitFor(() => {
    for (const name of names) screen.getByRole('checkbox', { name, checked: true });
  });
const shown = () =>
  screen.queryAllByTestId(/^list-item-edit-/).map(({ textContent }) => textContent);
const see = (...texts: string[]) => waitFor(() => expect(shown()).toEqual(texts));
const field = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Item' });
const type = (text: string) => fireEvent.change(field(), { target: { value: text } });
const isDisabled = (name: string) =>
  screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true';
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const held = () => itemsOf(MAYA).map(({ value }) => value);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // A change of person clears what the last test has left in memory.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

describe('the list', () => {
  test('stands by category, with what is bought folded away at the end', async () => {
    assistant.add(MAYA, 'Toothpaste', 'Milk', 'Apples, 3', 'Eggs, 5');
    await open();
    await see('Milk', 'Eggs, 5', 'Apples, 3', 'Toothpaste');
    const sections = () =>
      screen.getAllByTestId('section-header').map(({ textContent }) => textContent);
    expect(sections()).toEqual(['Dairy and eggs', 'Produce', 'Other']);

    press('Share');
    await waitFor(() =>
      expect(simulatedPhone.sharing.contents()).toEqual([
        { message: 'Shopping list:\n\nToothpaste\nMilk\nEggs, 5\nApples, 3' },
      ]),
    );

    for (const item of ['Toothpaste', 'Milk', 'Apples, 3', 'Eggs, 5']) tick(item);
    await see();
    expect(sections()).toEqual(['Completed(4)']);
    expect([isDisabled('Share'), isDisabled('Delete all')]).toEqual([true, false]);
    press('Completed section');
    await see('Toothpaste', 'Milk', 'Apples, 3', 'Eggs, 5');
    tick('Milk');
    await waitFor(() => expect(sections().toSorted()).toEqual(['Completed(3)', 'Dairy and eggs']));
  });

  test('shows each change at once, and is read again when the last is a second old', async () => {
    assistant.add(MAYA, 'Milk', 'Butter');
    await open();
    await see('Milk', 'Butter');
    service.delay(300);
    const readings = () => service.requests().filter(({ method }) => method === 'GET').length;
    const before = readings();
    assistant.add(MAYA, 'Cheese');

    for (const item of ['Milk', 'Butter']) tick(item);
    await seeTicked('Milk', 'Butter');
    await see('Cheese');
    expect(readings()).toBe(before + 1);
  });

  test('closes up when nobody has ticked anything for a moment, and a double tap ticks once', async () => {
    assistant.add(MAYA, 'Milk', 'Butter', 'Cheese');
    await open();
    await see('Milk', 'Butter', 'Cheese');
    // With a stopped clock, both taps of a pair come at once, however long a draw takes.
    vi.useFakeTimers({ toFake: ['Date'] });
    for (const item of ['Milk', 'Butter']) {
      tick(item);
      await act(async () => {});
      tick(item);
      await seeTicked(item);
    }
    expect(shown()).toEqual(['Milk', 'Butter', 'Cheese']);
    await see('Cheese');
    expect(itemsOf(MAYA).map(({ completed }) => completed)).toEqual([true, true, false]);
  });

  test('is read again when somebody comes back to it', async () => {
    assistant.add(MAYA, 'Milk');
    await open();
    await see('Milk');
    act(() => simulatedPhone.appState.set('background'));
    assistant.rename(MAYA, 'Milk', 'Oat milk');
    act(() => simulatedPhone.appState.set('active'));
    await see('Oat milk');
  });

  test('shows by itself as soon as there is a network', async () => {
    assistant.add(MAYA, 'Milk');
    startShoppingList();
    simulatedPhone.network.goOffline();
    await open();
    await screen.findByText("You're offline");
    simulatedPhone.network.goOnline();
    await see('Milk');
  });

  test('says why it cannot be shown, and tries again', async () => {
    simulatedPhone.network.goOffline();
    await open();
    await screen.findByText("You're offline");
    simulatedPhone.network.goOnline();
    setDefaultList(MAYA);
    press('Try again');
    await screen.findByText('There is no shopping list yet');
    expect(screen.queryByRole('button', { name: 'Add item' })).toBeNull();

    setDefaultList(MAYA, 'Shopping');
    press('Try again');
    await screen.findByTestId('grocery-list-empty-view');
  });

  test('is deleted at once, however slow the service is', async () => {
    assistant.add(MAYA, 'Milk');
    await open();
    await see('Milk');
    const reading = simulatedPhone.steps.stopBefore('getListItems');
    press('Delete all');
    fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Delete all' }));
    await see();
    reading.goOn();
  });

  test('is deleted only after a question', async () => {
    assistant.add(MAYA, 'Milk', 'Butter');
    assistant.tick(MAYA, 'Butter');
    await open();
    await see('Milk');
    press('Delete all');
    press('Keep the list');
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    press('Delete all');
    fireEvent.click(within(screen.getByRole('dialog')).getByRole('button', { name: 'Delete all' }));
    await screen.findByTestId('grocery-list-empty-view');
    await waitFor(() => expect(held()).toEqual([]));
  });
});

describe('a sheet', () => {
  test('keeps what the service refuses, and the list is as it was', async () => {
    await open();
    await screen.findByTestId('grocery-list-empty-view');
    press('Add item');
    expect(isDisabled('Add')).toBe(true);
    type(' ');
    expect(isDisabled('Add')).toBe(true);

    // Until the slow refusal comes, the new item shows on the empty page.
    service.delay(100);
    type(`${refusedWord} and sparklers`);
    press('Add');
    await see(`${refusedWord} and sparklers`);
    await waitFor(() => expect(toasts()).toEqual([expect.stringContaining("couldn't be added")]));
    await see();
    expect(field().value).toBe(`${refusedWord} and sparklers`);

    type('Sparklers');
    press('Add');
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    expect(held()).toEqual(['Sparklers']);
  });

  test('adds one item, also when its button is pressed twice in one frame', async () => {
    await open();
    await screen.findByTestId('grocery-list-empty-view');
    press('Add item');
    type('Bread');
    act(() => {
      press('Add');
      press('Add');
    });
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    const { announcements } = simulatedPhone.screenReader;
    await waitFor(() => expect(announcements()).toContain('Bread added'));
    expect(held()).toEqual(['Bread']);
  });

  test('is one line, which Return ends', async () => {
    await open();
    await screen.findByTestId('grocery-list-empty-view');
    press('Add item');
    type(' Rye\nbread ');
    fireEvent.keyDown(field(), { key: 'Enter' });
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    expect(held()).toEqual(['Rye bread']);
  });

  test('begins with the present text each time', async () => {
    assistant.add(MAYA, 'Milk');
    await open();
    await see('Milk');
    press('Milk');
    type('Something else');
    press('Close');
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    press('Milk');
    expect(field().value).toBe('Milk');

    // The second time, the same text is saved again.
    for (const text of ['Oat milk', 'Oat milk']) {
      type(text);
      press('Save');
      await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
      press('Oat milk');
      expect(field().value).toBe('Oat milk');
    }
    expect(held()).toEqual(['Oat milk']);
  });

  test('that changes nothing leaves what somebody else has changed', async () => {
    assistant.add(MAYA, 'Milk');
    await open();
    await see('Milk');
    press('Milk');
    assistant.rename(MAYA, 'Milk', 'Oat milk');
    press('Save');
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    expect(held()).toEqual(['Oat milk']);
  });

  test('closes when another person takes the phone', async () => {
    assistant.add(MAYA, 'Milk');
    assistant.add(THEO, 'Tea');
    await open();
    await see('Milk');
    press('Milk');
    await act(() => Authentication.setCurrentPersonId(THEO));
    await see('Tea');
    expect(screen.queryByRole('dialog')).toBeNull();
  });
});

test('the assistant and the recipes are one press away, with what suits the person', async () => {
  const { nutritionPreferencesClient } = await import('#nutrition/client');
  await nutritionPreferencesClient.setPreference({ type: 'EatingStyle', value: 'VEGAN' });
  const { pageInFront } = await open();
  fireEvent.click(await screen.findByRole('button', { name: 'Browse recipes' }));
  expect(pageInFront()).toMatchObject({
    name: 'MyLabsBrowsePageWrapper',
    params: { recipeFilters: [{ type: 'EATING_STYLE', value: 'VEGAN' }, expect.anything()] },
  });
});

test('the privacy page opens as soon as its address is known', async () => {
  const answer = simulatedPhone.steps.stopBefore('RemoteConfiguration.get RivuzePrivacy-1.0');
  const { pageInFront } = await open();
  const message = await screen.findByTestId('sayra-list-learn-more');
  fireEvent.click(message);
  expect(pageInFront().name).toBe('GroceryListPage');
  answer.goOn();
  await waitFor(() => {
    fireEvent.click(message);
    expect(pageInFront()).toMatchObject({
      name: 'RivuzeNutritionWebView',
      params: { title: 'Privacy', metricName: 'privacyFaq' },
    });
  });
});

test('developers change items without the page around them', async () => {
  assistant.add(MAYA, 'Milk');
  const { pageInFront } = await open('GroceryListDebugPages');
  await screen.findByText('Dairy and eggs: Milk');
  press('complete');
  await screen.findByText('Completed: Milk');
  press('delete');
  await waitFor(() => expect(held()).toEqual([]));
  press('Navigate to GroceryListPage');
  await act(() => vi.dynamicImportSettled());
  expect(pageInFront().name).toBe('GroceryListPage');
});
