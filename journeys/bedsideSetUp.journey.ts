import * as bedside from './steps/bedside.mts';
import {
  acceptDisclaimer,
  answerAndroid,
  finish,
  restart,
  restartOn,
  seePage,
} from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const { titles } = bedside;
const NEW = { onboardingAt: 'device-selection' };

/** Stops the set-up on this page. The next start asks for the side again, and goes on by itself. */
async function stopOn(visit: Visit, title: string) {
  await restartOn(visit, title, titles.side);
  await bedside.chooseSide(visit);
}

const seeNextAlarm = ({ app }: Visit, time: string) =>
  app.getByText(`Next alarm: ${time}`).waitFor();

journey('A bedside device is set up, and rings on the next working day', NEW, async (visit) => {
  const { simulate, screenshot } = visit;
  const password = await bedside.readPassword(visit);
  await acceptDisclaimer(visit);
  await bedside.chooseBedsideDevice(visit);
  await seePage(visit, titles.side);
  await screenshot('side of bed');
  await bedside.chooseSide(visit);
  await bedside.placeDevice(visit);
  await seePage(visit, titles.search);
  await screenshot('search');
  await seePage(visit, titles.networks);
  await screenshot('networks');
  await bedside.chooseNetwork(visit);
  await bedside.typePassword(visit, password);
  // This proves that the search at the end would find a password.
  expect(await bedside.isInMemory(visit, password)).toBe(true);
  await screenshot('password');
  await press(visit, 'Connect');

  await seePage(visit, titles.wakeUpTime);
  await bedside.expectNowhere(visit, password);
  await screenshot('wake-up time');
  await bedside.chooseWakeUpTime(visit, '06:45');
  await seePage(visit, titles.firstAlarm);
  await screenshot('first alarm');
  await bedside.turnOnFirstAlarm(visit);
  await finish(visit);
  await seeNextAlarm(visit, 'Mon, 6:45 AM');
  await screenshot('home');
  await bedside.expectNowhere(visit, password);

  await simulate(({ simulatedPhone }) => simulatedPhone.clock.set('2025-06-16T07:00'));
  expect((await bedside.readDevice(visit)).rang).toEqual(['2025-06-16T06:45']);
  await restart(visit);
  await seeNextAlarm(visit, '6:45 AM');
  await screenshot('after it rang', { whole: true });
});

journey('A set-up that is stopped at every step ends with one alarm', NEW, async (visit) => {
  const { app, simulate, screenshot } = visit;
  const password = await bedside.readPassword(visit);
  await acceptDisclaimer(visit);
  await bedside.chooseBedsideDevice(visit);
  await restartOn(visit, titles.side);
  await bedside.chooseSide(visit);
  await stopOn(visit, titles.nightstand);
  await bedside.placeDevice(visit);
  await stopOn(visit, titles.search);
  await stopOn(visit, titles.networks);
  await bedside.chooseNetwork(visit);
  await stopOn(visit, titles.password);
  await bedside.chooseNetwork(visit);
  await bedside.typePassword(visit, password);
  await press(visit, 'Connect');
  await app.getByText('Joining your Wi-Fi').waitFor();
  await restart(visit);
  // The device joins by itself. A quick search finds it first, and then loses it.
  await expect
    .poll(() => simulate(({ simulatedPhone }) => simulatedPhone.bedside.isInSetUpMode()))
    .toBe(false);
  await bedside.chooseSide(visit);
  await screenshot('goes on after the password');
  await stopOn(visit, titles.wakeUpTime);
  await bedside.chooseWakeUpTime(visit, '06:45');
  await stopOn(visit, titles.firstAlarm);

  // The service has made the alarm, and the application hasn't heard of it.
  await press(visit, 'Next');
  await seePage(visit, titles.firstAlarm);
  await simulate(
    ({ simulatedPhone }) =>
      void simulatedPhone.steps.stopAfter('bedside-alarms.simulated.test/v1/alarms'),
  );
  await bedside.turnOnFirstAlarm(visit);
  await expect.poll(async () => (await bedside.readDevice(visit)).alarms.length).toBe(1);
  await stopOn(visit, titles.firstAlarm);
  await bedside.chooseWakeUpTime(visit, '07:15');
  await bedside.turnOnFirstAlarm(visit);
  await answerAndroid(visit);
  await restartOn(visit, "You're all set");
  await finish(visit);
  await seeNextAlarm(visit, 'Mon, 7:15 AM');
  await screenshot('home', { whole: true });

  expect(await bedside.readDevice(visit)).toEqual({
    devices: 1,
    wifi: 'Lindqvist',
    alarms: ['2025-06-16T07:15 ON'],
    rang: [],
  });
  await bedside.expectNowhere(visit, password);
});
