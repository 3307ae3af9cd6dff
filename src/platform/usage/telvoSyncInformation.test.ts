/*
 * These tests cover the two places of the sync record, the store and the phone's storage: the
 * store answers first, and storage is read only when the store has none. Each test begins with a
 * new store.
 */
import { beforeEach, expect, test } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import {
  getTELVOSyncInformation,
  removeTELVOSyncInformation,
  setTELVOSyncInformation,
} from './telvoSyncInformation';

const { steps, storage } = simulatedPhone;
const KEY = 'LAST_TELVO_SYNC_KEY';
/**
 * The schema requires only `lastSyncTime`. The additional `source` shows that other fields survive
 * the reading.
 */
const record = { lastSyncTime: '2025-06-13T12:00:00Z', source: 'band' };

const inStore = () => getState().common?.telvo.telvoSyncInformation;

function createStore() {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
}

beforeEach(createStore);

test('the record comes back whole into a new store, until it is removed', async () => {
  await setTELVOSyncInformation(record);
  // The new store has no record, so the next read has to take it from storage and put it back.
  createStore();

  expect(await getTELVOSyncInformation()).toEqual(record);
  expect(inStore()).toEqual(record);

  await removeTELVOSyncInformation();
  expect(await getTELVOSyncInformation()).toBeNull();
});

test('a record in the store needs no storage', async () => {
  storage.setFailing(true);
  await setTELVOSyncInformation(record);

  expect(await getTELVOSyncInformation()).toEqual(record);
});

// The first text isn't JSON, the second isn't an object, and the third has a number where the
// schema wants a string.
test.each(['{', 'null', '{"lastSyncTime":5}'])('the stored text %s reads as none', async (text) => {
  storage.set(KEY, text);

  expect(await getTELVOSyncInformation()).toBeNull();
  expect(inStore()).toBeNull();
});

test('a failing storage reads as none', async () => {
  storage.setFailing(true);

  expect(await getTELVOSyncInformation()).toBeNull();
});

test('a slow read does not bring back what was removed meanwhile', async () => {
  storage.set(KEY, JSON.stringify(record));
  steps.delay('KeyValueStore.getItem', 10);

  // The read notes the number of changes before it waits. The removal raises that number, so the
  // late record is dropped and the store's null is returned.
  const read = getTELVOSyncInformation();
  await removeTELVOSyncInformation();

  expect(await read).toBeNull();
  expect(inStore()).toBeNull();
});
