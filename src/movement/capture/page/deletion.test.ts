import { beforeEach, expect, test, vi } from 'vitest';

import { initializeLifecycleManager, noteFirstFigures } from '#core/lifecycle';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedMovement, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { braskManifest } from '../../manifest';
import { MAYA, THEO } from '../../movement.fixtures';
import { safeInitializeBraskDomainAfterLogin } from '../../start/startMovement';
import { expectResult, isAllFilmed, openCapture, type System } from './capture.fixtures';
import { deleteAssessments } from './deletion.fixtures';

const { authentication, files } = simulatedPhone;
const films = () => files.paths('/documents/personFiles');

beforeEach(() => void vi.useFakeTimers());

/** Films all exercises, with the last film still on its way. */
async function filmAll(system: System) {
  const capture = await openCapture(system);
  await capture.until(({ exercisesDone, isFilming }) => exercisesDone === 3 && isFilming);
  simulatedCloud.service('objectStorage').delay(3000);
  await capture.until(isAllFilmed);
  await capture.pass(2);
  expect(films()).not.toEqual([]);
  return capture;
}

test.each<System>(['ios', 'android'])(
  '%s: nothing arrives after a deletion of all assessments',
  async (system) => {
    const { pass } = await filmAll(system);
    const deletion = deleteAssessments();
    await pass(60);
    await deletion;
    expect([simulatedMovement.sessionsOf(MAYA), storedObjects(), films()]).toEqual([[], [], []]);
  },
);

test.each<System>(['ios', 'android'])(
  '%s: a deletion that the cloud refuses costs no film',
  async (system) => {
    const { until, pass } = await filmAll(system);
    simulatedCloud.service('healthData').refuse(500, 1);
    const deletion = deleteAssessments().catch((error: unknown) => error);
    await pass(10);
    expect(await deletion).toBeInstanceOf(Error);
    await until(({ hasLeft }) => hasLeft);
    expectResult();
  },
);

test("another person's deletion leaves what was filmed to its owner", async () => {
  const { pass } = await filmAll('ios');
  noteFirstFigures();
  await Authentication.setCurrentPersonId(THEO);
  await braskManifest.onAppDataDeletionRequested('Brask');
  await pass(5);
  await Authentication.setCurrentPersonId(MAYA);
  void safeInitializeBraskDomainAfterLogin();
  await pass(60);
  expectResult();
});

test.each<[System, string]>([
  ['ios', 'has to sign in again'],
  ['android', 'has to sign in again'],
  ['ios', 'signs out and in again'],
])('%s: whoever %s loses no film', async (system, reason) => {
  const { pass } = await filmAll(system);
  initializeLifecycleManager([braskManifest]);
  noteFirstFigures();
  authentication.endSession();
  if (reason.startsWith('signs out')) {
    await Authentication.clearCurrentPersonId();
    await braskManifest.lifecycleHandler.onLogout();
  }
  await pass(5);
  authentication.answerAutomatically({ accountId: 'maya' });
  await Authentication.logIn();
  void safeInitializeBraskDomainAfterLogin();
  await pass(60);
  expectResult();
  expect(films()).toEqual([]);
});
