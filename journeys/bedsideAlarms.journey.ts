import { pickTime, readDevice, sleepUntil } from './steps/bedside.mts';
import { press } from './steps/press.mts';
import { openTab } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const UNEXPECTED = 'An unexpected error occurred. Please try again.';

async function openAlarms(visit: Visit, time: string) {
  await visit.simulate(({ simulatedPhone, simulatedApplication }, start) => {
    simulatedPhone.clock.set(start);
    simulatedPhone.devices.add();
    simulatedApplication.open();
  }, time);
  await openTab(visit, 'Settings');
  await visit.app.getByRole('button', { name: 'Alarms', exact: true }).first().click();
  await visit.app.getByText('No alarms yet').waitFor();
}

const alarmSwitch = ({ app }: Visit, time: string, isOn: boolean) =>
  app.getByRole('switch', { name: `Alarm at ${time}`, checked: isOn });

async function seeOnHome(visit: Visit, text: string) {
  await openTab(visit, 'Home');
  await visit.app.getByText(text).filter({ visible: true }).waitFor();
  await openTab(visit, 'Settings');
}

/** Waits for a sheet with that text, and closes it. */
async function hear(visit: Visit, text: string) {
  const sheet = visit.app.getByRole('dialog', { name: text });
  await sheet.getByRole('button', { name: 'Got it' }).click();
  await sheet.waitFor({ state: 'hidden' });
}

/** Each ringing of the alarm so far, by the device's own clock. */
const rang = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) =>
    simulatedPhone.bedside.rang().map(({ time, sound }) => `${time} ${sound ?? 'light'}`),
  );

journey(
  'The bedside device rings when the phone says, whatever happens to the clocks',
  { onboarded: true, closed: true },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    // The clocks go forward in this night.
    await openAlarms(visit, '2026-03-28T22:00');
    await press(visit, 'Add alarm');
    await press(visit, 'Save');
    // The toast about the new alarm doesn't cover the alarm itself. It moves from the closing form to
    // the page, and has no place in between.
    const alarm = await alarmSwitch(visit, '7:00 AM', true).boundingBox();
    const toast = app.getByLabel('7:00 am alarm created');
    const bottomOfToast = async () => {
      const box = await toast.boundingBox();
      return box ? box.y + box.height : NaN;
    };
    await expect.poll(bottomOfToast).toBeLessThan(alarm?.y ?? NaN);

    await press(visit, 'Add alarm');
    await pickTime(visit, '06:10');
    await app.getByRole('switch', { name: 'Alarm sound' }).click();
    await press(visit, 'Save');
    await app.getByRole('button', { name: /^6:10 AM, Wake-up Light only/ }).waitFor();

    await press(visit, 'Add alarm');
    await pickTime(visit, '08:15');
    await app.getByRole('switch', { name: 'Repeat' }).click();
    for (const day of ['Monday', 'Friday']) await app.getByRole('switch', { name: day }).click();
    await press(visit, 'Got it');
    await press(visit, 'Save');
    await app.getByRole('button', { name: /^8:15 AM, Mon, Fri/ }).waitFor();
    await screenshot('three alarms');
    await seeOnHome(visit, 'Next alarm: 6:10 AM');

    await sleepUntil(visit, '2026-03-29T09:00');
    await alarmSwitch(visit, '7:00 AM', false).click();
    await alarmSwitch(visit, '7:00 AM', true).waitFor();
    await alarmSwitch(visit, '6:10 AM', false).waitFor();
    await sleepUntil(visit, '2026-03-30T09:00');
    expect(await rang(visit)).toEqual([
      '2026-03-29T06:10 light',
      '2026-03-29T07:00 Ember',
      '2026-03-30T07:00 Ember',
      '2026-03-30T08:15 Ember',
    ]);

    // The device travels to another time zone, and the phone stays.
    await simulate(({ simulatedPhone: { appState, bedside } }) => {
      appState.set('background');
      bedside.setTimeZone('America/Los_Angeles');
      appState.set('active');
    });
    await app.getByText('Times are those of your device (Los Angeles).').waitFor();
    await press(visit, 'Add alarm');
    await press(visit, 'Save');
    await seeOnHome(visit, 'Next alarm: 4:00 PM');
    await screenshot('a device elsewhere');
    await sleepUntil(visit, '2026-03-30T16:01');
    expect((await rang(visit)).at(-1)).toBe('2026-03-30T07:00 Ember');
  },
);

journey(
  'What the alarm service doesn’t take never shows as saved',
  { onboarded: true, closed: true },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await openAlarms(visit, '2025-06-13T22:00');

    await simulate(({ simulatedPhone }) => simulatedPhone.bedside.unplug());
    await press(visit, 'Add alarm');
    await press(visit, 'Save');
    await hear(visit, 'Your device must be online to edit or create alarms');
    await screenshot('unplugged, and the form still there');

    // The form is still there. The service stores the alarm this time, and its answer is lost.
    await simulate(({ simulatedPhone, simulatedCloud }) => {
      simulatedPhone.bedside.plugIn();
      simulatedCloud.service('bedsideAlarms').loseAnswer(1);
    });
    await press(visit, 'Save');
    await alarmSwitch(visit, '7:00 AM', true).waitFor();
    expect((await readDevice(visit)).alarms).toEqual(['2025-06-14T07:00 ON']);

    await press(visit, 'Add alarm');
    await press(visit, 'Save');
    await app.getByText(/^You already have an alarm for 7:00 AM/).waitFor();
    await simulate(({ simulatedCloud }) => simulatedCloud.service('bedsideAlarms').refuse(503));
    await press(visit, 'Yes, replace it');
    await hear(visit, UNEXPECTED);
    expect((await readDevice(visit)).alarms).toEqual(['2025-06-14T07:00 ON']);
    await press(visit, 'Close');

    await alarmSwitch(visit, '7:00 AM', true).click();
    await hear(visit, UNEXPECTED);
    await alarmSwitch(visit, '7:00 AM', true).waitFor();

    // Somebody tells the voice assistant to delete the alarm.
    await simulate(({ simulatedCloud, simulatedPhone: { appState, bedside } }) => {
      simulatedCloud.service('bedsideAlarms').recover();
      appState.set('background');
      for (const { alarmToken } of bedside.alarms()) bedside.assistant.deleteAlarm(alarmToken);
      appState.set('active');
    });
    await app.getByText('No alarms yet').waitFor();
    await seeOnHome(visit, 'No alarms set');
  },
);
