import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled, launch } from '#simulator/testing';

const MAYA = 'person-maya';
const { assistant, itemsOf } = simulatedShoppingList;
const { network, steps } = simulatedPhone;
const cloud = simulatedCloud.service('shoppingList');

const held = () => itemsOf(MAYA).map(({ value }) => value);
const start = () => launch(() => import('..'));
const recipe = (amounts: Record<string, number>) => ({
  ingredients: Object.entries(amounts).map(([name, quantity]) => ({ name, quantity })),
});

beforeEach(() => simulatedPhone.reset({ signedIn: true }));
afterEach(() => void vi.useRealTimers());

test('recipes are added without a network, after a restart too', async () => {
  assistant.add(MAYA, 'Eggs, 2');
  await (await start()).defaultShoppingList.getItemsForDefaultList();
  network.goOffline();
  const offline = await start();
  await offline.defaultShoppingList.addMealPlanRecipeToList(recipe({ eggs: 3, milk: 1 }));
  await offline.defaultShoppingList.addMealPlanRecipeToList(recipe({ eggs: 4 }));
  expect(held()).toEqual(['Eggs, 2']);

  const restarted = await start();
  restarted.startShoppingList();
  network.goOnline();
  await vi.waitFor(() => expect(held()).toEqual(['Eggs, 9', 'Milk']));
  expect(cloud.writes()).toBe(3);
});

test('a first list that takes 25 seconds is awaited', async () => {
  assistant.add(MAYA, 'Milk');
  const run = await start();
  vi.useFakeTimers();
  cloud.delay(25_000);
  const list = run.defaultShoppingList.getItemsForDefaultList();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await list).toMatchObject({ categorizedItems: expect.any(Map) });
});

test('a recipe waits on the phone when the service is silent, and nobody waits longer than ten seconds', async () => {
  assistant.add(MAYA, 'Eggs, 2');
  const run = await start();
  await run.defaultShoppingList.getItemsForDefaultList();
  vi.useFakeTimers();
  cloud.silence();
  const added = run.defaultShoppingList.addMealPlanRecipeToList(recipe({ eggs: 3 }));
  await vi.advanceTimersByTimeAsync(10_000);

  expect(await hasSettled(added)).toBe(true);
  await added;
  const { result } = renderHook(run.useDefaultList);
  expect(result.current?.categorizedItems.get('Dairy and eggs')).toMatchObject([
    { value: 'Eggs, 5' },
  ]);
});

test('the list takes an item at once while the phone’s copy is read again', async () => {
  await (await start()).defaultShoppingList.getItemsForDefaultList();
  const run = await start();
  const reading = steps.stopBefore('getListItems');
  void run.defaultShoppingList.getItemsForDefaultList();
  await reading.reached;
  const added = run.defaultShoppingList.addItem('Milk');
  await vi.waitFor(() => expect(held()).toEqual(['Milk']));
  reading.goOn();
  await added;
});
