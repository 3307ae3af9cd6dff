import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letTimePass, startApplication } from '#simulator/testing';

const services = simulatedCloud.serviceNames.map(simulatedCloud.service);

/** Everything that the application requests from the phone and services in this many minutes. */
async function listSteps(minutes: number) {
  const steps: string[] = [];
  const stop = simulatedPhone.steps.watch((step) => {
    steps.push(step);
    return () => {};
  });
  await letTimePass(minutes * 60_000);
  stop();
  return steps;
}

const listRequests = async (minutes: number) =>
  (await listSteps(minutes)).filter((step) => step.split(' ')[0]?.includes('/'));

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ paired: true });
});

// The exact figures are in the output of `npm run bench`.
test('ill services are asked no more by a start than well ones, and then ever less', async () => {
  for (const service of services) {
    service.delay(100);
    service.refuse(503);
  }
  await startApplication();
  expect((await listRequests(1)).length).toBeLessThan(60);
  await listRequests(9);
  expect((await listRequests(10)).length).toBeLessThanOrEqual(20);
});

test('home in front that nobody touches asks nothing', async () => {
  await startApplication();
  await listSteps(3);
  expect(await listSteps(30)).toEqual([]);
});
