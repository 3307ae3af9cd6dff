import { beforeEach, describe, expect, test } from 'vitest';

import { getState } from '#core/store';
import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, newEntry, newScan, startHistory, THEO } from './history.fixtures';
import {
  fetchMostRecentScans,
  forceRefreshStoreFromTelvo,
  getVbcScans,
  populateAllSessions,
  storeManualWeightEntry,
  storeVisualBodyComposition,
} from './index';

const { addBodyScans, answerNextWith, bodyScansOf } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

const latestResult = () =>
  getState().vbcDomain?.chronelRecordsQueryHistory.backwardsPagingHandle?.result;

beforeEach(startHistory);

test('a stored scan and an entry by hand come back as they were', async () => {
  await storeVisualBodyComposition(newScan('scan'));
  await storeVisualBodyComposition(newScan('scan'));
  await storeManualWeightEntry(newEntry('entry'));
  expect([...getVbcScans().keys()]).toEqual(['entry']);
  expect(await fetchMostRecentScans()).toBe(false);

  expect(bodyScansOf(MAYA)).toHaveLength(2);
  expect(getVbcScans().get('scan')?.toJS()).toMatchObject({
    recordType: 'VbcScanRecord',
    vbf: 23.5,
    weightInKg: 61.5,
    gender: 'Female',
    circumferenceData: { bmi: 21.8, ffmi: undefined },
    bodyModelBetas: [1, 2],
    sourceInfo: { dataSourceIdentifier: 'Rivuze', startTime: newScan('').startTime },
    assets: { 'scan-frontImage.jpg': { descriptor: 'front' } },
  });
  expect(getVbcScans().get('entry')?.toJS()).toMatchObject({
    recordType: 'VbcManualWeightEntryRecord',
    vbf: undefined,
    circumferenceData: { bmi: 21.8, waistHipRatio: undefined },
    assets: {},
  });
});

describe('the history', () => {
  test('is paged in whole, and then known without asking', async () => {
    addBodyScans(MAYA, 60);
    const [all, same] = await Promise.all([populateAllSessions(), populateAllSessions()]);
    // Every tenth record can't be read.
    expect([all.length, same.length]).toEqual([54, 54]);

    const asked = service.requests().length;
    expect(await populateAllSessions()).toHaveLength(54);
    expect(service.requests()).toHaveLength(asked);
  });

  test('that fails halfway keeps what has come, and begins anew', async () => {
    addBodyScans(MAYA, 30);
    await fetchMostRecentScans();
    service.refuse(503, 3);
    await expect(populateAllSessions()).rejects.toMatchObject({
      networkError: { statusCode: 503 },
    });
    expect([getVbcScans().size, latestResult()]).toEqual([9, { state: 'FAILED' }]);

    expect(await populateAllSessions()).toHaveLength(27);
  });

  test.each([
    ['has no list', { vbcRecordHistory: { vbcResult: null } }, [], 'RESOLVED'],
    ['lost its list', { vbcRecordHistory: { vbcResult: null } }, [{ message: 'Lost' }], 'FAILED'],
    ['is empty', { vbcRecordHistory: null }, [], 'FAILED'],
  ])('whose answer %s', async (_, data, errors, state) => {
    answerNextWith('VbcRecordHistory', { data, errors });
    await forceRefreshStoreFromTelvo().catch(() => {});
    expect(latestResult()).toMatchObject({ state });
    expect(getVbcScans().size).toBe(0);
  });

  test("that comes after a change of person isn't shown to the next one", async () => {
    addBodyScans(MAYA, 3);
    await fetchMostRecentScans();
    const stop = simulatedPhone.steps.stopAfter('VbcRecordHistory');
    const late = populateAllSessions().then(forceRefreshStoreFromTelvo);
    await stop.reached;
    await Authentication.setCurrentPersonId(THEO);
    expect(getVbcScans().size).toBe(0);
    stop.goOn();

    await expect(late).rejects.toBeInstanceOf(AnswerDroppedError);
    expect([getVbcScans().size, latestResult()]).toEqual([0, undefined]);
  });
});
