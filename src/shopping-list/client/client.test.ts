import { act, renderHook } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { startProcessorTimer } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import {
  ClientNetworkError,
  defaultShoppingList as list,
  MissingDefaultListError,
  ShoppingListClientError,
  useDefaultList,
} from '..';

const MAYA = 'person-maya';
const THEO = 'person-theo';
const { assistant, itemsOf, refusedWord, setDefaultList } = simulatedShoppingList;
const { clock, metrics, network, steps, storage } = simulatedPhone;
const cloud = simulatedCloud.service('shoppingList');

const held = (personId = MAYA) => itemsOf(personId).map(({ value }) => value);

const recipe = (amounts: Record<string, number>) => ({
  ingredients: Object.entries(amounts).map(([name, quantity]) => ({ name, quantity })),
});

async function find(text: string) {
  const { categorizedItems } = await list.getItemsForDefaultList();
  const item = Array.from(categorizedItems.values())
    .flat()
    .find(({ value }) => value === text);
  if (!item) throw new Error(`"${text}" isn't on the list.`);
  return item;
}

const counted = (name: string) =>
  metrics
    .list()
    .filter(({ methodName }) => methodName === name)
    .map(({ metric }) => metric);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // A change of person clears what the last test has left in memory.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
});

describe('recipes', () => {
  test('added at once add up with each other and with what stands there', async () => {
    assistant.add(MAYA, 'Egg', 'Milk');
    assistant.tick(MAYA, 'Milk');
    const component = { consumable: recipe({ eggs: 4, flour: 1 }) };

    await Promise.all([
      list.addMealPlanRecipeToList(recipe({ eggs: 2, milk: 1 })),
      list.addMealPlanRecipeToList(recipe({ eggs: 3 })),
      list.addMealPlanComponentsToList([component, {}, component]),
      list.addCatalogRecipeToList({
        ingredientCategories: [
          { ingredientItems: [{ ingredientText: 'eggs', ingredientQuantity: '5' }] },
        ],
      }),
    ]);
    expect(held()).toEqual(['Eggs, 19', 'Milk', 'Milk', 'Flour, 2']);
  });

  test('meet what others have put on the list meanwhile', async () => {
    await list.getItemsForDefaultList();
    assistant.add(MAYA, 'Eggs, 2');
    await list.addMealPlanRecipeToList(recipe({ eggs: 3 }));
    expect(held()).toEqual(['Eggs, 5']);
  });

  test('never end on the list of a person who signs in meanwhile', async () => {
    await list.getItemsForDefaultList();
    const reading = steps.stopAfter('getListItems');
    const added = list.addMealPlanRecipeToList(recipe({ eggs: 3 }));
    const failure = added.catch((error: unknown) => error);
    await reading.reached;
    await Authentication.setCurrentPersonId(THEO);
    reading.goOn();

    expect(await failure).toBeInstanceOf(AnswerDroppedError);
    await list.addItem('Salt');
    expect([held(), held(THEO)]).toEqual([[], ['Salt']]);
  });

  test('of 30 ingredients go onto a list of 500 items in one write, and at once', async () => {
    assistant.add(MAYA, ...Array.from({ length: 500 }, (_, index) => `Thing ${index}, 2 cups`));
    const ingredients = Array.from({ length: 30 }, (_, index) => ({
      name: `thing ${16 * index}`,
      quantity: 1,
      unit: 'CUP',
    }));

    const countWrites = () => steps.list().filter((step) => step.includes('setMany outbox')).length;

    // A busy machine can be too slow once, so there are several tries.
    await vi.waitFor(async () => {
      // Items of an earlier try would slow this one.
      await list.SDK.deleteKeptLists();
      network.goOnline();
      await list.getItemsForDefaultList();
      network.goOffline();
      const writes = countWrites();
      const readTime = startProcessorTimer();
      await list.addMealPlanRecipeToList({ ingredients });
      const took = readTime();
      expect(countWrites()).toBe(writes + 1);
      // A slow phone needs four times as long as this machine.
      expect(4 * took).toBeLessThan(100);
    });
  });
});

describe('the default list', () => {
  test('stands by category, with what is checked off apart', async () => {
    assistant.add(MAYA, 'Salt', 'Milk', 'Sugar', 'Butter');
    assistant.tick(MAYA, 'Butter');
    const { categorizedItems } = await list.getItemsForDefaultList();
    expect(
      Array.from(categorizedItems, ([name, items]) => [name, ...items.map(({ value }) => value)]),
    ).toEqual([
      ['Pantry', 'Salt', 'Sugar'],
      ['Dairy and eggs', 'Milk'],
      ['Completed', 'Butter'],
    ]);
  });

  test('is looked for once', async () => {
    await list.getDefaultListID();
    await list.getDefaultListID();
    expect(cloud.requests()).toHaveLength(1);
  });

  test('may be missing', async () => {
    setDefaultList(MAYA);
    await expect(list.getItemsForDefaultList()).rejects.toBeInstanceOf(MissingDefaultListError);
    await expect(list.addItem('Milk')).rejects.toBeInstanceOf(MissingDefaultListError);
    expect(counted('getList')).toContain('NoDefaultListId');

    setDefaultList(MAYA, 'Shopping');
    await list.addItem('Milk');
    expect(held()).toEqual(['Milk']);
  });

  test('shows each change at once', async () => {
    const { result } = renderHook(useDefaultList);
    expect(result.current).toBeUndefined();
    await act(() => list.getItemsForDefaultList());
    expect(result.current?.categorizedItems.size).toBe(0);

    await act(() => list.addItem('Milk'));
    await act(async () => list.checkOffItem(await find('Milk'), true));
    expect(result.current?.categorizedItems.get('Completed')).toMatchObject([{ value: 'Milk' }]);
    await act(() => Authentication.setCurrentPersonId(THEO));
    expect(result.current).toBeUndefined();
  });
});

test('items are added, changed, checked off and deleted', async () => {
  await list.addItem('Milk');
  await list.addItem('Salt');
  await list.editItem(await find('Milk'), 'Oat milk');
  await list.checkOffItem(await find('Oat milk'), true);
  expect(itemsOf(MAYA)).toMatchObject([{ value: 'Oat milk', completed: true }, { value: 'Salt' }]);

  await list.deleteItem(await find('Salt'));
  expect(held()).toEqual(['Oat milk']);
  await list.addItem('Pepper');
  await list.deleteAllItems();
  await list.deleteAllItems();
  expect(held()).toEqual([]);
});

describe('a failure', () => {
  test('names the operation, and leaves the item as it was', async () => {
    await list.addItem('Milk');
    const item = await find('Milk');
    const refused = list.editItem(item, refusedWord);
    await expect(refused).rejects.toBeInstanceOf(ShoppingListClientError);
    await expect(refused).rejects.toThrow('editItem');
    expect(counted('editItem')).toContain('ClientError');
    expect(await find('Milk')).toEqual(item);
  });

  test('without a network says so, when the phone has never seen the list', async () => {
    network.goOffline();
    await expect(list.getItemsForDefaultList()).rejects.toBeInstanceOf(ClientNetworkError);
    await expect(list.addMealPlanRecipeToList(recipe({ eggs: 1 }))).rejects.toBeInstanceOf(
      ClientNetworkError,
    );
    expect(counted('getListId')).not.toContain('ClientError');
  });

  test('of what was kept for later names the items, once it is final', async () => {
    await list.getItemsForDefaultList();
    network.goOffline();
    await list.addItem(`${refusedWord}, 3`);
    network.goOnline();
    list.SDK.keepSendingChanges();
    const waiting = () => storage.get('outbox:shoppingListChanges:person-maya');
    await vi.waitFor(() => expect(waiting()).toContain('refusedSince'));
    // As if the service had also refused it on two later days.
    const refused = JSON.parse(String(waiting()));
    refused.items[0].refusedSince.push(...[1, 2].map((days) => Date.now() + days * ONE_DAY_MS));
    storage.set('outbox:shoppingListChanges:person-maya', JSON.stringify(refused));
    clock.jump(7 * ONE_DAY_MS);
    list.SDK.keepSendingChanges();
    await vi.waitFor(() => expect(toastApi.get().toast).toHaveLength(1));
    expect(toastApi.get().toast[0]?.text).toContain(`"${refusedWord}"`);
  });
});
