import { beforeEach, expect, test } from 'vitest';

import { initializeLifecycleManager } from '#core/lifecycle';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { openDirectory } from '#native/files';
import { simulatedPhone } from '#simulator/phone';

import { Authentication } from '../Authentication';
import { signInHousehold } from '../household.fixtures';
import {
  createPersonDirectory,
  findOnlyCopies,
  forgetCopies,
  noteCopies,
} from './createPersonDirectory';
import { removeOnlyCopies, removePersonRecords } from './createPersonRecord';

const { authentication, files, storage } = simulatedPhone;
const findPhotos = createPersonDirectory('photos');

async function keep(name: string) {
  const path = `${await openDirectory(await findPhotos())}/${name}`;
  files.put(path, { size: 3 });
  return path;
}

async function signInAgain(accountId: string) {
  authentication.endSession();
  authentication.answerAutomatically({ accountId });
  await Authentication.logIn();
}

beforeEach(async () => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeLifecycleManager([]);
  await signInHousehold();
});

test('a sign-out takes what exists elsewhere too, and another account the rest', async () => {
  const [only, backedUp] = [await keep('only'), await keep('backed up')];
  await noteCopies([backedUp]);
  expect(await findOnlyCopies([only, backedUp])).toEqual([only]);

  await removePersonRecords();
  expect(files.paths()).toEqual([only]);
  await signInAgain('maya');
  expect(await keep('only')).toBe(only);

  await signInAgain('jonas');
  expect(files.paths()).toEqual([]);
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
