import { beforeEach, describe, expect, test } from 'vitest';

import { Authentication, removeOnlyCopies, removePersonRecords } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { launch } from '#simulator/testing';

import { rivuzeVbcManifest } from '../manifest';
import { deleteInCloud, MAYA, newEntry, newScan, startHistory, THEO } from './history.fixtures';
import {
  fetchMostRecentScans,
  forceRefreshStoreFromTelvo,
  getVbcScans,
  populateAllSessions,
  storeManualWeightEntry,
  storeVisualBodyComposition,
  VbcAssetService,
} from './index';

const { clock, files, network, steps, storage } = simulatedPhone;
const { addBodyScans, answerNextWith } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

beforeEach(startHistory);

async function keepPhoto(session: string) {
  files.put('/documents/photo.jpg', { size: 3 });
  await VbcAssetService.moveAssetToCache('/documents/photo.jpg', `${session}-frontImage.jpg`);
  await VbcAssetService.keepPendingAssets(session);
}

describe('the pages that are known', () => {
  test("aren't asked for again after a new scan or a pull", async () => {
    addBodyScans(MAYA, 60);
    await populateAllSessions();
    await storeVisualBodyComposition(newScan('new'));

    const asked = service.requests().length;
    await fetchMostRecentScans();
    expect(await populateAllSessions()).toHaveLength(55);
    await forceRefreshStoreFromTelvo();
    await populateAllSessions();
    expect(service.requests()).toHaveLength(asked + 2);
  });

  test('go on where they ended, and leave no gap behind many new ones', async () => {
    addBodyScans(MAYA, 30);
    await fetchMostRecentScans();
    for (let n = 0; n < 12; n += 1) {
      const startTime = `2025-06-13T11:${10 + n}:00Z`;
      await storeVisualBodyComposition({ ...newScan(`new-${n}`), startTime, endTime: startTime });
    }
    await fetchMostRecentScans();
    expect(await populateAllSessions()).toHaveLength(27 + 12);
  });
});

test('a weight by hand outlasts the older pages that come after it', async () => {
  addBodyScans(MAYA, 20);
  await fetchMostRecentScans();
  await storeManualWeightEntry(newEntry('entry'));
  await populateAllSessions();
  expect(getVbcScans().has('entry')).toBe(true);
});

describe('scans that were deleted elsewhere', () => {
  test('go at once, and their photos when a second answer a day later lacks them too', async () => {
    await storeVisualBodyComposition(newScan('old'));
    await keepPhoto('old');
    await fetchMostRecentScans();
    await deleteInCloud();
    // The scan is stored while the answer is on its way.
    const stop = steps.stopAfter('VbcRecordHistory');
    const late = fetchMostRecentScans();
    await stop.reached;
    await storeVisualBodyComposition(newScan('new'));
    await keepPhoto('new');
    await storeManualWeightEntry(newEntry('entry'));
    stop.goOn();
    await late;

    expect([...getVbcScans().keys()]).toEqual(['entry']);
    await fetchMostRecentScans();
    expect([...getVbcScans().keys()].toSorted()).toEqual(['entry', 'new']);
    await VbcAssetService.getConsumedStorageSize();
    expect(files.paths()).toHaveLength(2);
    clock.jump(ONE_DAY_MS);
    await fetchMostRecentScans();
    await expect.poll(() => files.paths()).toEqual([expect.stringContaining('new-frontImage')]);
  });

  test('keep their photos if a later answer names them again', async () => {
    await storeVisualBodyComposition(newScan('missed'));
    await keepPhoto('missed');
    const nothing = { vbcRecordHistory: { vbcResult: [] } };
    for (const answer of [undefined, nothing, undefined, nothing]) {
      if (answer) answerNextWith('VbcRecordHistory', { data: answer });
      await fetchMostRecentScans();
      await VbcAssetService.getConsumedStorageSize();
      clock.jump(ONE_DAY_MS);
    }
    expect(files.paths()).toHaveLength(1);
  });

  test.each([
    ['with errors', { vbcRecordHistory: { vbcResult: [] } }, [{ message: 'Busy' }]],
    ['without a list', { vbcRecordHistory: { vbcResult: null } }, []],
    ['with a hole', { vbcRecordHistory: { vbcResult: [null] } }, []],
  ])("aren't those that an answer %s doesn't name", async (how, data, errors) => {
    await storeVisualBodyComposition(newScan(how));
    await keepPhoto(how);
    await fetchMostRecentScans();
    answerNextWith('VbcRecordHistory', { data, errors });
    await fetchMostRecentScans();
    await VbcAssetService.getConsumedStorageSize();
    expect([getVbcScans().size, files.paths().length]).toEqual([1, 1]);
  });

  test('keep the files of a scan whose record has lost its list of them', async () => {
    addBodyScans(MAYA, 9);
    const record = simulatedHealthData.bodyScansOf(MAYA).find(({ assets }) => assets === null);
    await keepPhoto(String(record?.vbcSessionId));
    await fetchMostRecentScans();
    await VbcAssetService.getConsumedStorageSize();
    expect(files.paths()).toHaveLength(1);
  });
});

describe('a deletion', () => {
  test.each(['VBC', 'All'] as const)('of "%s" still hides after a sign-out', async (scope) => {
    addBodyScans(MAYA, 3);
    await rivuzeVbcManifest.onPrepareForAppDataDeletionRequested(scope);
    await Promise.all([
      scope === 'All' && removeOnlyCopies(),
      rivuzeVbcManifest.onAppDataDeletionRequested(scope),
    ]);
    await removePersonRecords();
    await Authentication.setCurrentPersonId(THEO);
    await Authentication.setCurrentPersonId(MAYA);
    expect(await populateAllSessions()).toEqual([]);
  });

  test('hides no scan that is taken after it, though the clock was fast', async () => {
    addBodyScans(MAYA, 30);
    clock.jump(3 * ONE_DAY_MS);
    await rivuzeVbcManifest.onPrepareForAppDataDeletionRequested('VBC');
    await rivuzeVbcManifest.onAppDataDeletionRequested('VBC');
    clock.jump(-3 * ONE_DAY_MS);
    await storeVisualBodyComposition(newScan('new'));
    await fetchMostRecentScans();
    expect((await populateAllSessions()).map(({ sessionId }) => sessionId)).toEqual(['new']);
  });

  test('takes nothing from whoever has come before it ended', async () => {
    addBodyScans(THEO, 3);
    await rivuzeVbcManifest.onPrepareForAppDataDeletionRequested('VBC');
    const stop = steps.stopAfter('KeyValueStore.setItem personRecord:VBCRecentScanTimeKey');
    const deletion = rivuzeVbcManifest.onAppDataDeletionRequested('VBC');
    await stop.reached;
    await Authentication.setCurrentPersonId(THEO);
    stop.goOn();
    await deletion;
    expect(await populateAllSessions()).toHaveLength(3);
  });
});

// These tests are the last ones, as they cut off the file's own imports.
const startAgain = () =>
  launch(async () => {
    const { openStore } = await import('./history.fixtures');
    openStore();
    const { prepareScanDeletion, deleteStoredScans } = await import('./deletion');
    return { ...(await import('./index')), prepareScanDeletion, deleteStoredScans };
  });

test('a start without a network shows the scans that were known last, until they are gone', async () => {
  await storeVisualBodyComposition(newScan('older'));
  await keepPhoto('older');
  await fetchMostRecentScans();
  const key = 'personRecord:bodyScanHistory';
  await expect.poll(() => storage.entries()[key]).toContain('older');
  // A broken record must not affect the others.
  storage.set(key, storage.entries()[key]?.replace('[', '[{},') ?? '');
  await deleteInCloud();
  network.goOffline();
  const offline = await startAgain();
  await expect(offline.fetchMostRecentScans()).rejects.toThrow('Network');
  expect(offline.getVbcScans().get('older')).toMatchObject({ vbf: 23.5 });

  network.goOnline();
  const restarted = await startAgain();
  await restarted.fetchMostRecentScans();
  expect(restarted.getVbcScans().size).toBe(0);
  await expect.poll(() => Object.keys(storage.entries()).join()).toContain('bodyScanMissing');
  clock.jump(ONE_DAY_MS);
  await (await startAgain()).fetchMostRecentScans();
  await expect.poll(() => files.paths()).toEqual([]);
});

test('so does it show a weight by hand that no page has named yet', async () => {
  await storeManualWeightEntry(newEntry('mine'));
  await expect.poll(() => storage.entries()['personRecord:bodyScanHistory']).toContain('mine');
  network.goOffline();
  const offline = await startAgain();
  await expect(offline.fetchMostRecentScans()).rejects.toThrow('Network');
  expect([...offline.getVbcScans().keys()]).toEqual(['mine']);

  // The service may use another id than the phone, and then never names the weight.
  unpromised.set('left out');
  network.goOnline();
  await offline.fetchMostRecentScans();
  expect([...offline.getVbcScans().keys()]).toEqual(['mine']);
});

test('a deletion that a kill interrupts is finished at the next start', async () => {
  const history = await startAgain();
  await history.storeVisualBodyComposition(newScan('cut'));
  files.put('/documents/photo.jpg', { size: 3 });
  await history.VbcAssetService.moveAssetToCache('/documents/photo.jpg', 'cut-frontImage.jpg');
  await history.VbcAssetService.keepPendingAssets('cut');
  await history.prepareScanDeletion();
  const stop = steps.stopBefore('Files.remove');
  void history.deleteStoredScans();
  await stop.reached;
  const restarted = await startAgain();
  await restarted.fetchMostRecentScans();
  expect(restarted.getVbcScans().size).toBe(0);
  await expect.poll(() => files.paths()).toEqual([]);
});
