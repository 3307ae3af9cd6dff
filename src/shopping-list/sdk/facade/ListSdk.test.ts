import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  currentListIdSelector,
  currentListItemsSelector,
  currentListSelector,
  getSdkStore,
} from '..';
import { QMTRRecorder } from '../services/recorders';
import { configureSDKModuleManager } from './configureSDKModuleManager';
import { LIST_SDK_CREATION_EVENT } from './constants';
import { ListSdk } from './ListSdk';

const MAYA = 'person-maya';

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

const createSdk = () =>
  new ListSdk(configureSDKModuleManager, QMTRRecorder.start(LIST_SDK_CREATION_EVENT), {
    mergeAmount: ({ name }) => ({ value: name }),
    onRefusedLater() {},
  });

test('its construction is counted', () => {
  createSdk();
  expect(simulatedPhone.metrics.values(LIST_SDK_CREATION_EVENT, 'Count')).toEqual([1]);
});

test('an item is added, changed by each operation, and deleted', async () => {
  const sdk = createSdk();
  const lists = Array.from((await sdk.getAllLists()).values());
  const listId = lists.find(({ listInfo }) => listInfo.defaultList)?.listInfo.listId ?? '';
  const add = await sdk.addItemToListAsync('Milk', listId, 'ADD_ITEM');
  if (!add) throw new Error('Nothing was added.');

  const renamed = { ...add, value: 'Oat milk' };
  const edit = await sdk.updateListItemAsync(add, renamed, 'EDIT_ITEM', 'EDIT');
  if (!edit) throw new Error('Nothing was changed.');
  const ticked = { ...edit, completed: true };
  await sdk.updateListItemAsync(edit, ticked, 'CHECK_OFF_ITEM', 'CHECKOFF');
  expect(simulatedShoppingList.itemsOf(MAYA)).toMatchObject([
    { value: 'Oat milk', completed: true, version: 3 },
  ]);

  const list = await sdk.getListItemsByListIdAsync(listId, 'GET_ALL_LIST_ITEMS');
  for (const item of list?.listItems ?? []) await sdk.deleteListItemAsync(item, 'DELETE_ITEM');
  expect(simulatedShoppingList.itemsOf(MAYA)).toEqual([]);
  expect(simulatedCloud.service('shoppingList').writes()).toBe(4);
});

test('what somebody hasn’t said, shops and categories wait for the network', async () => {
  const sdk = createSdk();
  const { places } = await sdk.resetPostalCodeAsync({ isSubscribed: false, storeList: [] });
  simulatedShoppingList.assistant.add(MAYA, 'Milk ');
  const [said] = simulatedShoppingList.itemsOf(MAYA);
  const speaker = { type: 'PERSON_INFO', name: 'Theo' };
  if (!said) throw new Error('The assistant has heard nothing.');
  await sdk.updateListItem({ ...said, entryId: 'heard', listItemMetadata: [speaker] });
  await sdk.getAllLists();
  const state = () => getSdkStore().getState();
  const shown = () => currentListItemsSelector(state())[0];
  expect(shown()).toMatchObject({ listItemMetadata: [speaker], categoryValue: 'Dairy and eggs' });

  simulatedPhone.network.goOffline();
  const [item, shop] = [shown(), places[0]];
  if (!item || !shop) throw new Error('There is nothing to change.');
  await sdk.updateListItemAsync(item, item, 'FEEDBACK', 'SPEAKER_ATTRIBUTION_FEEDBACK');
  const breakfast = { type: 'CATEGORY_OVERRIDE_METADATA', keyword: 'milk', category: 'Breakfast' };
  await sdk.updateListMetadata(item.listId, [breakfast]);
  const subscribed = await sdk.subscribeToStoreAsync(shop, places);
  expect(subscribed[0]).toMatchObject({ subscribedForGeofencing: true });
  expect(shown()).toMatchObject({ listItemMetadata: [], categoryValue: 'Breakfast' });
  const near = { isSubscribed: true, storeList: places, postalCode: '144', message: '' };
  expect((await sdk.changePostalCodeAsync(near)).places[0]?.id).toBe('shop-potsdam');

  simulatedPhone.network.goOnline();
  await sdk.getAllLists();
  await vi.waitFor(() =>
    expect(simulatedShoppingList.itemsOf(MAYA)).toMatchObject([{ listItemMetadata: [] }]),
  );
  expect(shown()).toMatchObject({ categoryValue: 'Breakfast' });
  const now = await sdk.resetPostalCodeAsync({ isSubscribed: true, storeList: [] });
  expect(now.places.find(({ id }) => id === shop.id)?.subscribedForGeofencing).toBe(true);
});

test('a category that the service can’t take now holds up no shop, and comes later', async () => {
  vi.useFakeTimers();
  const sdk = createSdk();
  const search = { isSubscribed: true, storeList: [] };
  const { places } = await sdk.resetPostalCodeAsync(search);
  const [list] = (await sdk.getAllLists()).values();
  const [shop] = places;
  if (!list || !shop) throw new Error('There is nothing to change.');
  const service = simulatedCloud.service('shoppingList');

  service.refuse(503, 2);
  await sdk.updateListMetadata(list.listInfo.listId, []);
  await sdk.subscribeToStoreAsync(shop, places);
  expect(service.writes()).toBe(1);
  await vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS);
  expect(service.writes()).toBe(2);
});

test('one of several lists is the current one, at first the default', async () => {
  const sdk = createSdk();
  const lists = Array.from((await sdk.getAllLists()).values(), ({ listInfo }) => listInfo);
  const other = lists.find(({ defaultList }) => !defaultList)?.listId ?? '';
  const state = () => getSdkStore().getState();
  expect(currentListSelector(state())?.listInfo.defaultList).toBe(true);
  sdk.setCurrentList(other);
  await sdk.getAllLists();
  expect(currentListIdSelector(state())).toBe(other);
});

test('stores are found by postal code, and can be subscribed to', async () => {
  const sdk = createSdk();
  const search = { isSubscribed: false, storeList: [] };
  const near = { ...search, postalCode: '109', message: 'There is none.' };

  const { places } = await sdk.changePostalCodeAsync(near);
  expect(places[0]).toMatchObject({ id: 'shop-kreuzberg', distance: { unitOfMeasurement: 'MI' } });
  await expect(sdk.changePostalCodeAsync({ ...near, postalCode: '99999' })).rejects.toThrow(
    'There is none.',
  );

  const potsdam = places.find(({ id }) => id === 'shop-potsdam');
  if (!potsdam) throw new Error('There is no store in Potsdam.');
  await sdk.subscribeToStoreAsync(potsdam, places);
  expect((await sdk.resetPostalCodeAsync(search)).places[0]).toMatchObject({
    id: 'shop-potsdam',
    subscribedForGeofencing: true,
  });
});
