import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards } from '#simulator/testing';

import { MAYA, startHistory, THEO } from '../history/history.fixtures';
import { rivuzeVbcManifest } from '../manifest';
import * as home from './home/listener';

async function keys() {
  const cards = await gatherCards(home.registerPresentableData());
  const loaded = await Promise.allSettled(
    cards.map((card) => gatherCards(home.loadPresentableData(feedRequest, card))),
  );
  return loaded
    .flatMap((one) => (one.status === 'fulfilled' ? one.value : []))
    .map(({ key }) => key.replace('pct://body/', ''))
    .filter((key) => !/education|accuracy/.test(key));
}

const addDueScan = () =>
  simulatedHealthData.addBodyScans(MAYA, 1, DateTime.now().minus({ days: 30 }).toUTC().toISO());

beforeEach(async () => {
  await startHistory();
});

test('the activity of a month that is out of reach takes no reminder', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1, DateTime.now().minus({ days: 28 }).toUTC().toISO());
  await keys();
  simulatedHealthData.answerNextWith('ActivitySummaryMonthQuery', {
    data: null,
    errors: [{ message: 'Busy' }],
  });
  expect(await keys()).toContain('scanReminder');
});

test('deleted scans remind of nothing', async () => {
  addDueScan();
  expect(await keys()).toContain('scanReminder');
  await rivuzeVbcManifest.onPrepareForAppDataDeletionRequested('VBC');
  await rivuzeVbcManifest.onAppDataDeletionRequested('VBC');
  expect(await keys()).toEqual(['ftueCard']);
});

test("another person's cards are their own, also when the scans come late", async () => {
  addDueScan();
  const stop = simulatedPhone.steps.stopAfter('VbcRecordHistory');
  const late = keys();
  await stop.reached;
  await Authentication.setCurrentPersonId(THEO);
  stop.goOn();
  await late;
  expect(await keys()).toEqual(['ftueCard']);
});

test('a passing failure while an hour-old history is refreshed leaves the cards', async () => {
  addDueScan();
  await keys();
  simulatedPhone.clock.jump(2 * 3_600_000);
  simulatedCloud.service('healthData').refuse(503, 30);
  expect(await keys()).toContain('scanReminder');
});
