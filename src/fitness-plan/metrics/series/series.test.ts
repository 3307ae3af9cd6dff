import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { initializeStatumFromManifests } from '#core/store';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { braskManifest } from '#manifest/movement';
import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData, simulatedMovement } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { startOnEmptyHome } from '#simulator/testing';

import { dadeHealthMetricClient } from './dadeHealthMetricClient';

const MAYA = 'person-maya';
const THEO = 'person-theo';
const MONDAY = DateTime.fromISO('2025-05-12');
const healthData = simulatedCloud.service('healthData');

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ vbcDomain: rivuzeVbcManifest, braskDomain: braskManifest });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
});

const addScan = (time: string) => simulatedHealthData.addBodyScans(MAYA, 1, time);

const readScanDays = async () =>
  (await dadeHealthMetricClient.getWeeklyVBCScans(MONDAY, 4)).map(({ scanStartTime }) =>
    scanStartTime.toISODate(),
  );

test('each week has its last scan, from the first day on', async () => {
  const days = ['05-11', '05-12', '05-18', '05-19', '06-08', '06-09'];
  days.forEach((day) => addScan(`2025-${day}T12:00:00+02:00`));

  expect(await readScanDays()).toEqual(['2025-05-18', '2025-05-19', '2025-06-08']);
});

test('older scans are asked for when the first page does not reach back to the start', async () => {
  for (let day = 13; day < 31; day += 1) addScan(`2025-05-${day}T12:00:00+02:00`);
  expect(await readScanDays()).toEqual(['2025-05-18', '2025-05-25', '2025-05-30']);
});

test('a question that failed is asked again, and an answer is good for the day', async () => {
  addScan('2025-05-13T12:00:00+02:00');
  healthData.refuse(503, 20);
  await expect(readScanDays()).rejects.toThrow('503');
  healthData.refuse(503, 0);
  expect(await readScanDays()).toHaveLength(1);

  simulatedPhone.network.goOffline();
  expect(await readScanDays()).toHaveLength(1);
});

test("nobody gets another person's figures", async () => {
  addScan('2025-05-13T12:00:00+02:00');
  const asked = readScanDays().catch((error: unknown) => error);
  await Authentication.setCurrentPersonId(THEO);
  expect(await asked).toBeInstanceOf(AnswerDroppedError);
  expect(await readScanDays()).toEqual([]);
});

test('a scan and an assessment tell how somebody is for two weeks', async () => {
  const { getLatestVbcScanFromLastTwoWeeks, getLatestMovementScoreFromLastTwoWeeks } =
    dadeHealthMetricClient;
  expect(await getLatestVbcScanFromLastTwoWeeks()).toBeNull();
  addScan('2025-05-29T12:00:00+02:00');
  expect(await getLatestVbcScanFromLastTwoWeeks()).toBeNull();
  addScan('2025-05-31T12:00:00+02:00');
  expect(await getLatestVbcScanFromLastTwoWeeks()).toMatchObject({ vbf: expect.any(Number) });

  simulatedMovement.addAssessments(MAYA, 1);
  expect(await getLatestMovementScoreFromLastTwoWeeks()).toBeNull();
  const [assessment] = simulatedMovement.resultsOf(MAYA);
  simulatedMovement.changeResult(MAYA, assessment?.id ?? '', {
    startTime: '2025-06-12T08:00:00+02:00',
  });
  expect(await getLatestMovementScoreFromLastTwoWeeks()).toMatchObject({ id: assessment?.id });
});

test('resting heart rates are those of the last measured day of each week', async () => {
  simulatedPhone.reset({ paired: true });
  await startOnEmptyHome();
  const { dadeHealthMetricClient: client } = await import('#fitness-plan/metrics');

  const weeks = await client.getWeeklyRestingHeartRates(DateTime.fromISO('2025-05-26'), 12);
  expect(weeks.map(({ timeString }) => timeString)).toEqual([
    '2025-06-01',
    '2025-06-08',
    '2025-06-13',
  ]);
  await vi.waitFor(async () =>
    expect(await client.getLatestRestingHeartRateFromLast48HoursFromChronel()).toEqual(
      weeks.at(-1),
    ),
  );
});
