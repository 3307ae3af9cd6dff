/*
 * Tests that a set-up cut off by the end of the app is taken up by the next launch.
 * `stopAndRestart` brings a first launch to a chosen point, kills the simulated phone and opens
 * the set-up in a second launch. The helpers it returns belong to that second launch, so the tests
 * must use those and not the first ones.
 */
import { expect, onTestFinished, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { bedside, devices } = simulatedPhone;

const start = () => launch(() => import('./setUp.fixtures'));
type Run = Awaited<ReturnType<typeof start>>;

const joinUntil = (text: string) => async (run: Run) => {
  await run.joinHome();
  await run.see(text);
};

/**
 * `takesMs` passes between the new launch and the opening of the set-up, so the device can finish
 * its joining while no set-up is watching.
 */
async function stopAndRestart(reachStop: (run: Run) => Promise<unknown>, takesMs: number) {
  simulatedPhone.reset({ signedIn: true });
  const first = await start();
  const stopped = await first.openSetUp();
  await first.chooseSideOfBed(stopped);
  await reachStop(first);
  simulatedPhone.kill();
  stopped.unmount();

  const second = await start();
  await second.pass(takesMs);
  const { reach, unmount } = await second.openSetUp();
  onTestFinished(unmount);
  second.send({ type: 'sideOfBedChosen', side: 'RIGHT' });
  return { ...second, reach, unmount };
}

/**
 * The list must hold exactly one entry, so a device that was added again after the restart would
 * fail here too.
 */
const expectOneDevice = () =>
  expect([bedside.wifi(), devices.list()]).toEqual(['Lindqvist', [expect.anything()]]);

test.each<[string, (run: Run) => Promise<unknown>, boolean]>([
  ['at the search', (run) => run.see('Searching'), false],
  ['at the list of networks', (run) => run.see('Choose your Wi-Fi'), false],
  ['while the device joins', joinUntil('Joining your Wi-Fi'), true],
  ['at the association', joinUntil('Adding it to your account'), true],
  ['at the wake-up time', joinUntil('wakeUpTime'), true],
])('a set-up that was stopped %s goes on where it was', async (_, reachStop, hasPassword) => {
  const { joinHome, reach } = await stopAndRestart(reachStop, 5000);
  // The first two stops come before any password was typed. After the other three the set-up has
  // to get to the end without it.
  if (!hasPassword) await joinHome();
  await reach('wakeUpTime');
  expectOneDevice();
});

test('a device that joins by itself after all, while it is connected again, is added', async () => {
  // With 0 ms, `pass` doesn't loop even once, so the set-up opens before the device has had time
  // to join.
  const run = await stopAndRestart(joinUntil('Joining your Wi-Fi'), 0);
  await run.see(/couldn't connect/);
  await run.press(/try again/i);
  await run.reach('wakeUpTime');
  expectOneDevice();

  // After this, nobody looks for the device.
  run.unmount();
  // Empties the record of calls, so that the check below sees only those of the last opening.
  simulatedPhone.steps.clear();
  const { reach, unmount } = await run.openSetUp();
  onTestFinished(unmount);
  run.send({ type: 'sideOfBedChosen', side: 'RIGHT' });
  await reach('wakeUpTime');
  expect(simulatedPhone.steps.list()).not.toContain('NocturoYVSNativeModule.discoverDevices');
});

test('a wake-up light that was still missing is set after a restart', async () => {
  simulatedPhone.reset({ signedIn: true });
  const graph = simulatedCloud.service('bedsideGraph');
  graph.refuse(503);
  const first = await start();
  const stopped = await first.openSetUp();
  await first.chooseSideOfBed(stopped);
  await first.joinHome();
  await first.see(/isn't ready yet/);
  simulatedPhone.kill();
  stopped.unmount();

  graph.recover();
  // Loads these modules in the same launch as the fixtures. No page opens here, so the handler
  // that `openPages` would install is installed by hand.
  const second = await launch(async () => ({
    ...(await import('#bedside/set-up')),
    ...(await import('#connectivity/devices')),
    ...(await import('./setUp.fixtures')),
  }));
  second.initializeDeviceInformationHandler(second.deviceInformationHandler);
  second.keepSettingWaitingLights();
  await second.pass(5000);
  expect(bedside.lights().WAKE_UP_ALARM.endpoints).toHaveLength(1);
});
