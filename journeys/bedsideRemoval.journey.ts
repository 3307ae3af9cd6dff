import { press } from './steps/press.mts';
import { openTab, seeSignedOutPage } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const nextAlarm = ({ app }: Visit) => app.getByText(/^Next alarm/).filter({ visible: true });
const bedsideDevice = ({ app }: Visit) => app.getByRole('button', { name: /^Orvel Solvy/ });

async function openWithAlarm(visit: Visit) {
  await visit.simulate(({ simulatedPhone, simulatedApplication }) => {
    simulatedPhone.devices.add();
    simulatedPhone.bedside.assistant.addAlarm('once');
    simulatedApplication.open();
  });
  await openTab(visit, 'Settings');
  await nextAlarm(visit).waitFor();
  await bedsideDevice(visit).click();
}

journey(
  'Who removes the bedside device stays signed in with a band',
  { paired: true, closed: true },
  async (visit) => {
    const { app, screenshot } = visit;
    await openWithAlarm(visit);
    await press(visit, 'Remove device');
    await press(visit, 'Remove');

    await app.getByRole('button', { name: /^Orvel Band/ }).waitFor();
    await expect.poll(() => bedsideDevice(visit).count()).toBe(0);
    expect(await nextAlarm(visit).count()).toBe(0);
    await screenshot('only the band');
  },
);

journey(
  'Who removes the bedside device is signed out without another',
  { onboarded: true, closed: true },
  async (visit) => {
    const { simulate, screenshot } = visit;
    await openWithAlarm(visit);
    await press(visit, 'Remove device');
    await press(visit, 'Remove and sign out');

    await seeSignedOutPage(visit);
    await screenshot('signed out');
    expect(
      await simulate(({ simulatedPhone: { notifications, storage } }) => ({
        planned: notifications.pending(),
        stored: Object.keys(storage.entries()).filter((key) => /bedside|solvy/i.test(key)),
      })),
    ).toEqual({ planned: [], stored: [] });
  },
);
