import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { initializeLifecycleManager } from '#core/lifecycle';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { openDirectory } from '#native/files';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { Authentication } from '../Authentication';
import { signInHousehold } from '../household.fixtures';
import {
  createPersonDirectory,
  findOnlyCopies,
  forgetCopies,
  noteCopies,
} from './createPersonDirectory';
import {
  createPersonRecord,
  removeForsakenAccounts,
  removeOnlyCopies,
  removePersonRecords,
} from './createPersonRecord';

const { authentication, clock, files, storage } = simulatedPhone;
const findPhotos = createPersonDirectory('photos');
const plan = createPersonRecord('plan', v.string(), { isOnlyCopy: true });

async function keep(name: string) {
  const path = `${await openDirectory(await findPhotos())}/${name}`;
  files.put(path, { size: 3 });
  return path;
}

async function signInAgain(accountId: string) {
  authentication.endSession();
  authentication.answerAutomatically({ accountId });
  await Authentication.logIn();
  await Authentication.setCurrentPersonId(`person-${accountId}`);
}

beforeEach(async () => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeLifecycleManager([]);
  await signInHousehold();
});

test('a sign-out takes what exists elsewhere too, and only months without its owner the rest', async () => {
  const [only, backedUp] = [await keep('only'), await keep('backed up')];
  await noteCopies([backedUp]);
  expect(await findOnlyCopies([only, backedUp])).toEqual([only]);

  await removePersonRecords();
  expect(files.paths()).toEqual([only]);
  await plan.write("Maya's");

  const useFor = async (days: number) => {
    for (let day = 0; day < days; day += 1) {
      clock.jump(ONE_DAY_MS);
      await removeForsakenAccounts();
    }
  };
  await signInAgain('jonas');
  await useFor(80);
  await signInAgain('maya');
  await useFor(1);
  expect(await keep('only')).toBe(only);
  await signInAgain('jonas');
  await useFor(80);
  expect(files.paths()).toEqual([only]);

  await useFor(20);
  expect(files.paths()).toEqual([]);
  expect(Object.keys(storage.entries()).join()).not.toContain('plan');
});

test('an account that has no files is forgotten too, with what waits for its persons', async () => {
  await removeForsakenAccounts();
  await plan.write("Maya's");
  storage.set('outbox:weights:person-maya', '{}');
  await signInAgain('jonas');
  storage.set('outbox:weights:person-jonas', '{}');
  for (let day = 0; day < 91; day += 1) {
    clock.jump(ONE_DAY_MS);
    await removeForsakenAccounts();
  }
  const left = Object.keys(storage.entries()).filter((key) => /plan|outbox/.test(key));
  expect(left).toEqual(['outbox:weights:person-jonas']);
});

test('a copy whose original is gone stays with its owner', async () => {
  const mayas = await keep('photo');
  await noteCopies([mayas]);
  await Authentication.setCurrentPersonId('person-theo');
  await noteCopies([await keep('photo')]);
  await Authentication.setCurrentPersonId('person-maya');

  await forgetCopies();
  await removePersonRecords();

  expect(files.paths()).toEqual([mayas]);
});

test("a deletion of all data takes the person's files, and nobody else's", async () => {
  await noteCopies([await keep('photo')]);
  await keep('other');
  await Authentication.setCurrentPersonId('person-theo');
  const theos = await keep('photo');
  await Authentication.setCurrentPersonId('person-maya');

  await Promise.all([removeOnlyCopies(), removePersonRecords()]);

  expect(files.paths()).toEqual([theos]);
  expect(Object.keys(storage.entries()).join()).not.toContain('photo');
});

test('nobody has files while nobody is current', async () => {
  await Authentication.clearCurrentPersonId();
  await expect(findPhotos()).rejects.toThrow('Nobody');
});
