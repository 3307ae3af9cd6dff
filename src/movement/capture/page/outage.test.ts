import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_DAY_MS } from '#platform/utilities';
import { type ServiceControls, simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startMovementStore } from '../../movement.fixtures';
import type { CaptureState } from '../flow';
import {
  expectResult,
  hasLeft,
  isAllFilmed,
  isFilming,
  openCapture,
  type System,
} from './capture.fixtures';

const storage = simulatedCloud.service('objectStorage');
const movement = simulatedCloud.service('movement');
const SESSIONS = 'movement.simulated.test/session-orchestrator/v1/sessions';
const session = () => simulatedMovement.sessionsOf(MAYA)[0];

beforeEach(() => void vi.useFakeTimers());

test.each<System>(['ios', 'android'])(
  '%s: a storage that is down for minutes lets the person go, and loses nothing of what is filmed',
  async (system) => {
    const { until, pass, exits } = await openCapture(system);
    await until(({ exercisesDone, isFilming }) => exercisesDone === 3 && isFilming);
    storage.refuse(503);
    await until(isAllFilmed);
    await pass(180);
    expect(exits).toMatchObject([[{ to: 'caller', status: 'canceled' }, session()?.id]]);
    expect(session()?.endedBy).toBeUndefined();

    storage.recover();
    await until(({ hasLeft }) => hasLeft);
    expectResult();
  },
);

test.each([
  ['refuse each first request', (service: ServiceControls) => service.refuse(503, 1)],
  ['take 6 s for each answer', (service: ServiceControls) => service.delay(6000)],
])('services that %s keep nobody waiting before their phone for long', async (_, trouble) => {
  await startMovementStore();
  for (const name of simulatedCloud.serviceNames) trouble(simulatedCloud.service(name));
  const { until } = await openCapture('ios', false);
  // Half of this time is for levelling the phone and stepping back.
  await until(isFilming(0), 21);
  await until(hasLeft);
  expectResult();
});

/** Films until that request is on its way. */
async function refuseFrom(request: string, status: number) {
  const capture = await openCapture();
  await capture.until(isFilming(1));
  const stop = simulatedPhone.steps.stopBefore(`${SESSIONS}/${session()?.id}/${request}`);
  let isReached = false;
  void stop.reached.then(() => (isReached = true));
  await capture.until(() => isReached);
  movement.refuse(status);
  stop.goOn();
  return capture;
}

test.each([
  ['exercises/2/start', 503, 20],
  ['end', 400, 60],
  ['end', 404, 60],
  ['end', 401, 60],
  ['end', 403, 60],
  ['end', 408, 60],
  ['end', 429, 60],
])('its request "%s" is answered with %i for %i s, and costs nothing', async (...row) => {
  const [request, status, seconds] = row;
  const { until, pass } = await refuseFrom(request, status);
  await pass(seconds);
  movement.recover();
  await until(({ hasLeft }) => hasLeft, 400);
  expectResult();
});

test.each([
  ['refuses', () => movement.refuse(503)],
  ['is silent', () => movement.silence()],
])('a service that %s for long costs the exercise in progress alone', async (_, fail) => {
  const { until, pass, dispatch, exits } = await refuseFrom('exercises/2/start', 503);
  fail();
  const isWaiting = ({ networkIssue }: CaptureState) => networkIssue !== undefined;
  await until(isWaiting);
  dispatch({ type: 'tryAgainPressed', isOnline: true });
  await until(isFilming(2));
  await until(isWaiting);
  await pass(600);
  expect(exits).toEqual([]);
  movement.recover();
  dispatch({ type: 'tryAgainPressed', isOnline: true });
  await until(hasLeft);
  expectResult();
});

test('an end is given up only when it was refused for days', async () => {
  const { pass } = await refuseFrom('end', 404);
  const isKept = () => simulatedPhone.files.paths().some((path) => path.endsWith('.json'));
  await pass(60);
  for (const days of [7, 1, 1]) {
    expect(isKept()).toBe(true);
    vi.setSystemTime(Date.now() + days * ONE_DAY_MS);
    await pass(400);
  }
  expect(isKept()).toBe(false);
});

test('a network that is gone when the last step is told costs nothing', async () => {
  const { network, steps } = simulatedPhone;
  const { until, pass } = await openCapture();
  await until(isFilming(1));
  steps.refuse(`${SESSIONS}/${session()?.id}/end`, 1);
  await until(({ sessionPhase }) => sessionPhase === 'ending');
  network.goOffline();
  await pass(60);
  expect(session()?.endedBy).toBeUndefined();
  network.goOnline();
  await until(({ hasLeft }) => hasLeft);
  expectResult();
});
