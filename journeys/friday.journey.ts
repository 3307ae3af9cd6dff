// A bedside device joins somebody who has lived with the band. This shows what else it changes.

import { bringBandBack, takeBandAway } from './steps/band.mts';
import * as bedside from './steps/bedside.mts';
import {
  acceptDisclaimer,
  finish,
  restart,
  seeHome,
  seePage,
  titles,
} from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { openProgram } from './steps/programs.mts';
import { openTab } from './steps/session.mts';
import { switchNotification } from './steps/settings.mts';
import {
  hubCard,
  openSleepOfToday,
  readTimeAsleep,
  seeHub,
  showSleepCard,
  sleepCard,
  sleepPage,
  waitForTimeAsleep,
} from './steps/sleep.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** How long to wait in the morning for the band and the service, on a busy machine. */
const MORNING_PATIENCE = { timeout: 60_000 };
const CLOSED = { paired: true, closed: true };
const PROGRAM = 'program-seven-hours-of-sleep';

const deviceCard = ({ app }: Visit, name: string) =>
  app.getByRole('button', { name: new RegExp(`^Orvel ${name}`) });

const seeNotificationCount = ({ app }: Visit, count: string) =>
  app.getByRole('button', { name: `Notifications, ${count} on` }).waitFor();

async function setUpBedsideDevice(visit: Visit) {
  const { app, screenshot } = visit;
  await openTab(visit, 'Settings');
  await seeNotificationCount(visit, '0 of 4');
  await press(visit, 'Add or change device');
  await acceptDisclaimer(visit);
  await bedside.chooseBedsideDevice(visit);
  await bedside.chooseSide(visit);
  await bedside.placeDevice(visit);
  await bedside.chooseNetwork(visit);
  await bedside.typePassword(visit, await bedside.readPassword(visit));
  await press(visit, 'Connect');
  await bedside.chooseWakeUpTime(visit, '06:45');
  await bedside.turnOnFirstAlarm(visit);
  await finish(visit);

  // Home still shows the band, and not the new device.
  await app.getByRole('img', { name: 'Battery 80%' }).waitFor();
  await app.getByText('+1', { exact: true }).waitFor();
  await screenshot('home with both');
  await openTab(visit, 'Settings');
  await deviceCard(visit, 'Band').waitFor();
  await deviceCard(visit, 'Solvy').getByText('Next alarm: Mon, 6:45 AM').waitFor();
  await seeNotificationCount(visit, '1 of 5');
  await screenshot('settings of both');
}

/**
 * Checks which readings the sleep page shows: the bedroom's come from the bedside device, the
 * skin's from the band. Without the band, a note names the bedside device as the source.
 */
async function seeMeasured(visit: Visit, measured: { room: boolean; skin: boolean }) {
  const page = sleepPage(visit);
  const count = async () => ({
    room: (await page.getByRole('heading', { name: 'Bedroom' }).count()) > 0,
    skin: (await page.getByRole('button', { name: /^Skin temperature/ }).count()) > 0,
    isBedsides: (await page.getByText(/the readings of your bedside device/).count()) > 0,
  });
  await expect.poll(count, MORNING_PATIENCE).toEqual({ ...measured, isBedsides: !measured.skin });
}

async function seeProgramDay(visit: Visit) {
  const { app } = visit;
  await openProgram(visit, PROGRAM);
  await app.getByText('1 of 7 days done').waitFor();
  const asleep = await app.getByRole('button', { name: 'TODAY - done' }).innerText();
  await press(visit, 'Back');
  return asleep;
}

/**
 * Spends a night with both devices. The band is out of reach, so its night comes after the bedside
 * device's.
 */
async function sleepWithBoth(visit: Visit) {
  const { app, screenshot } = visit;
  await openTab(visit, 'Home');
  await openSleepOfToday(visit);
  await readTimeAsleep(visit);
  await seeMeasured(visit, { room: false, skin: true });
  await screenshot('the night before it came');
  await press(visit, 'Back');

  await takeBandAway(visit);
  await bedside.sleepUntil(visit, '2025-06-14T08:30');
  await app.getByRole('button', { name: 'Great, 100 pts' }).waitFor(MORNING_PATIENCE);
  await screenshot('its first night on home');
  const firstAsleep = await seeProgramDay(visit);
  await openSleepOfToday(visit);
  await seeMeasured(visit, { room: true, skin: false });
  const measuredByBedside = await readTimeAsleep(visit);
  await screenshot('its first night');

  await bringBandBack(visit);
  await waitForTimeAsleep(visit, (time) => time !== measuredByBedside);
  await seeMeasured(visit, { room: true, skin: true });
  const measuredByBand = await readTimeAsleep(visit);
  await screenshot('the band has brought its own');
  await press(visit, 'Back');
  return { firstAsleep, measuredByBand };
}

/** The hours and minutes in a text, however they are written. */
const figuresIn = (text: string) => text.match(/\d+/g)?.slice(0, 2);

journey(
  'On Friday a bedside device joins the band, and no night counts twice',
  CLOSED,
  async (visit) => {
    const { simulate, screenshot } = visit;
    await simulate(({ simulatedApplication, simulatedHealthData, simulatedPrograms }, program) => {
      simulatedPrograms.start('person-maya', program);
      simulatedHealthData.hideHistory('person-maya', { from: '2025-06-13T18:00' });
      simulatedApplication.open();
    }, PROGRAM);
    await setUpBedsideDevice(visit);
    const { firstAsleep, measuredByBand } = await sleepWithBoth(visit);

    const asleep = await seeProgramDay(visit);
    expect(asleep).not.toBe(firstAsleep);
    expect(figuresIn(asleep)).toEqual(figuresIn(measuredByBand));
    await showSleepCard(visit);
    expect(await sleepCard(visit).count()).toBe(1);
    expect(
      figuresIn(
        await sleepCard(visit)
          .getByText(/^\d+ ?h/)
          .innerText(),
      ),
    ).toEqual(figuresIn(measuredByBand));
    await screenshot('one card for the night');
    await seeHub(visit);
    await hubCard(visit).getByText('You slept very well').waitFor();
    await screenshot('the hub');

    await bedside.sleepUntil(visit, '2025-06-16T07:00');
    expect((await bedside.readDevice(visit)).rang).toEqual(['2025-06-16T06:45']);
  },
);

const countReminders = ({ simulate }: Visit) =>
  simulate(
    ({ simulatedPhone }) =>
      simulatedPhone.notifications
        .pending()
        .filter(({ title }) => title === 'Does your device still face you?').length,
  );

journey('Who replaces the bedside device keeps the band, and home', CLOSED, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.notifications.setStatus('Authorized');
    simulatedPhone.devices.add();
    simulatedPhone.bedside.assistant.addAlarm('once');
    simulatedApplication.open();
  });
  await openTab(visit, 'Settings');
  await deviceCard(visit, 'Solvy')
    .getByText(/^Next alarm/)
    .waitFor();
  await switchNotification(visit, 'Position reminder', true);
  await seeNotificationCount(visit, '2 of 5');
  expect(await countReminders(visit)).toBe(4);
  await press(visit, 'Add or change device');
  await acceptDisclaimer(visit);
  await bedside.chooseBedsideDevice(visit);
  await app.getByRole('dialog', { name: 'Replace your Orvel Solvy?' }).waitFor();
  await screenshot('the question');
  await press(visit, 'Remove and continue');
  await seePage(visit, bedside.titles.side);

  // The person decides against a new device.
  await press(visit, 'Back');
  await seePage(visit, titles.device);
  await press(visit, 'Back');
  await seeNotificationCount(visit, '1 of 4');
  expect(await countReminders(visit)).toBe(0);
  await deviceCard(visit, 'Band').waitFor();
  expect(await deviceCard(visit, 'Solvy').count()).toBe(0);
  expect(await app.getByText('Alarms', { exact: true }).count()).toBe(0);
  await screenshot('only the band');

  await restart(visit);
  await seeHome(visit);
  await app.getByRole('img', { name: 'Battery 80%' }).waitFor(MORNING_PATIENCE);
  await screenshot('the next start');
});
