import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedBodyScan, simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { create } from '../cloud';
import { MAYA, newScan, startHistory, THEO } from './history.fixtures';
import { storeVisualBodyComposition, VbcAssetService } from './index';

const { clock, files } = simulatedPhone;
const FRONT = 'scan-frontImage.jpg';
const BACK = 'scan-backImage.jpg';

const film = (name: string) => files.put(`/documents/${name}`, { size: 3 });
const filesOfScans = () => files.paths().filter((path) => path.includes('/bodyScans/'));

beforeEach(startHistory);

test("a capture's files can be found once its result is stored, by their owner alone", async () => {
  film('a.jpg');
  film('b.jpg');
  await VbcAssetService.moveAssetToCache('file:///documents/a.jpg', FRONT);
  files.put(await VbcAssetService.getPendingPath('model/1', 'scan'), { size: 5 });
  expect(await VbcAssetService.getCachedAssets([FRONT])).toEqual([null]);

  await VbcAssetService.keepPendingAssets('scan');
  await VbcAssetService.moveAssetToCache('/documents/b.jpg', BACK);
  const ids = ['model/1', 'gone', FRONT, BACK];
  const found = await VbcAssetService.getCachedAssets(ids);
  expect(found).toEqual([expect.any(String), null, expect.any(String), expect.any(String)]);
  expect(new Set(filesOfScans())).toEqual(new Set(found.filter(Boolean)));
  expect(await VbcAssetService.getConsumedStorageSize()).toBe(11);
  await expect(VbcAssetService.getCachedAsset('gone')).rejects.toThrow('gone');

  await Authentication.setCurrentPersonId(THEO);
  expect(await VbcAssetService.getCachedAssets([FRONT])).toEqual([null]);
  await Authentication.setCurrentPersonId(MAYA);
  expect(await VbcAssetService.getCachedAssets(ids)).toEqual(found);
});

test('a capture without a result leaves no file, whoever is current, and however late one comes', async () => {
  film('a.jpg');
  film('b.jpg');
  await VbcAssetService.moveAssetToCache('/documents/a.jpg', 'lost-frontImage.jpg');
  await Authentication.setCurrentPersonId(THEO);
  await VbcAssetService.deletePendingAssets('lost');
  await VbcAssetService.moveAssetToCache('/documents/b.jpg', 'lost-backImage.jpg');
  expect(files.paths()).toEqual([]);
});

const startAgain = () =>
  launch(async () => {
    const { openStore } = await import('./history.fixtures');
    openStore();
    return import('./index');
  });

test('the session of a capture that was killed goes too, at a later start if need be', async () => {
  const sessions = () => simulatedBodyScan.sessionsOf(MAYA).map(({ id }) => id);
  const person = {
    age: 34,
    sex: 'female',
    ethnicity: 'Other',
    weightInKg: 61,
    heightInCm: 168,
  } as const;
  const experiments = { whitelistedFeatures: [], sourceFeatures: [] };
  await create('killed', person, Promise.resolve(experiments));
  film('a.jpg');
  await VbcAssetService.moveAssetToCache('/documents/a.jpg', 'killed-frontImage.jpg');

  const service = simulatedCloud.service('bodyScan');
  service.refuse(400, 1);
  await (await startAgain()).fetchMostRecentScans();
  await expect.poll(() => service.requests().at(-1)?.method).toBe('DELETE');
  expect([sessions(), files.paths()]).toEqual([['killed'], []]);
  await (await startAgain()).fetchMostRecentScans();
  await expect.poll(sessions).toEqual([]);
});

test('an answer with errors says nothing about the files of a killed capture', async () => {
  const photo = 'torn-frontImage.jpg';
  film('a.jpg');
  await VbcAssetService.moveAssetToCache('/documents/a.jpg', photo);
  await storeVisualBodyComposition(newScan('torn'));
  const history = await startAgain();
  const data = { vbcRecordHistory: { vbcResult: [] } };
  simulatedHealthData.answerNextWith('VbcRecordHistory', { data, errors: [{ message: 'Busy' }] });
  await history.fetchMostRecentScans();
  await history.fetchMostRecentScans();
  expect(await history.VbcAssetService.getCachedAssets([photo])).toEqual([expect.any(String)]);
});

test('a history that is empty by mistake deletes no photo of a scan that was just stored', async () => {
  const photo = 'stored-frontImage.jpg';
  film('a.jpg');
  await VbcAssetService.moveAssetToCache('/documents/a.jpg', photo);
  await VbcAssetService.noteScan(newScan('stored'));
  await storeVisualBodyComposition(newScan('stored'));

  const history = await startAgain();
  const data = { vbcRecordHistory: { vbcResult: [] } };
  simulatedHealthData.answerNextWith('VbcRecordHistory', { data });
  await history.fetchMostRecentScans();
  expect([...history.getVbcScans().keys()]).toEqual(['stored']);
  expect(await history.VbcAssetService.getCachedAssets([photo])).toEqual([expect.any(String)]);
  expect(filesOfScans()).toHaveLength(1);
});

test('a scan that waits to be stored goes once it is still refused after days, and not before', async () => {
  film('a.jpg');
  await VbcAssetService.moveAssetToCache('/documents/a.jpg', 'refused-frontImage.jpg');
  await VbcAssetService.noteScan(newScan('refused'));
  for (const [code, count] of [
    ['INTERNAL_SERVER_ERROR', 2],
    ['BAD_USER_INPUT', 2],
    ['BAD_USER_INPUT', 2],
    ['BAD_USER_INPUT', 2],
    ['INTERNAL_SERVER_ERROR', 2],
    ['BAD_USER_INPUT', 0],
  ] as const) {
    clock.jump(4 * ONE_DAY_MS);
    const errors = [{ message: 'No', extensions: { code } }];
    simulatedHealthData.answerNextWith('PutVisualBodyComposition', { errors });
    await (await startAgain()).fetchMostRecentScans();
    expect(filesOfScans()).toHaveLength(count);
  }
});

test('after a kill the phone keeps the files of a stored scan, and no others', async () => {
  await killAtEveryStep({
    prepare() {
      simulatedPhone.reset({ signedIn: true });
      film('a.jpg');
      film('b.jpg');
    },
    start: startAgain,
    async run(history) {
      await history.VbcAssetService.moveAssetToCache('/documents/a.jpg', FRONT);
      await history.VbcAssetService.moveAssetToCache('/documents/b.jpg', BACK);
      await history.storeVisualBodyComposition(newScan('scan'));
      await history.VbcAssetService.keepPendingAssets('scan');
    },
    async check(history) {
      await history.fetchMostRecentScans();
      const isStored = simulatedHealthData.bodyScansOf(MAYA).length > 0;
      const found = await history.VbcAssetService.getCachedAssets([FRONT, BACK]);
      expect(found.map(Boolean)).toEqual([isStored, isStored]);
      expect(filesOfScans()).toHaveLength(isStored ? 2 : 0);
    },
  });
});
