import { press } from './steps/press.mts';
import { openTab } from './steps/session.mts';
import { openSetting, switchAtRest, switchNotification } from './steps/settings.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

async function startWithBedsideDevice({ simulate }: Visit) {
  await simulate(({ simulatedPhone, simulatedApplication }) => {
    simulatedPhone.devices.add();
    simulatedApplication.open();
  });
}

journey('The settings show each device as it is', { paired: true, closed: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await startWithBedsideDevice(visit);
  await openTab(visit, 'Settings');
  await app.getByRole('button', { name: /^Orvel Band, Connected/ }).waitFor();
  await app.getByRole('button', { name: /^Orvel Solvy, Online/ }).waitFor();
  await screenshot('connected');

  await simulate(({ simulatedPhone }) => simulatedPhone.band.leaveReach());
  await app.getByRole('button', { name: /^Orvel Band, Disconnected/ }).waitFor();
  await screenshot('disconnected');

  await app.getByTestId('legalSettingsButton').scrollIntoViewIfNeeded();
  await screenshot('sections');
  await openTab(visit, 'Settings');
  const page = app.getByTestId('page-scroll-view').filter({ hasText: 'Add or change device' });
  await expect.poll(() => page.evaluate(({ scrollTop }) => scrollTop)).toBe(0);
});

journey('A forbidden notification comes on once allowed', { paired: true }, async (visit) => {
  const { app, phone, simulate, screenshot } = visit;
  await simulate(({ simulatedPhone }) => simulatedPhone.notifications.setStatus('Denied'));
  await openSetting(visit, 'notifications');
  await switchAtRest(visit, 'Low battery', false).click();
  await app.getByRole('dialog').waitFor();
  await screenshot('forbidden');

  await app.getByTestId('notificationSettingsModalDeviceSettingsButton').click();
  await phone.getByLabel('Allow notifications').click();
  await phone.getByRole('button', { name: /^Back to/ }).click();
  await switchAtRest(visit, 'Low battery', true).waitFor();
  await screenshot('allowed');

  await simulate(({ simulatedApplication }) => simulatedApplication.restart());
  await switchNotification(visit, 'Low battery', false);
});

journey(
  'Every answer about phone calls ends the spinner',
  { onboarded: true, closed: true, width: 320 },
  async (visit) => {
    const { app, phone, simulate, screenshot } = visit;
    await simulate(({ simulatedPhone, simulatedApplication }) => {
      simulatedPhone.bandWithScreen.pair();
      simulatedApplication.open();
    });
    await openSetting(visit, 'notifications');
    const off = switchAtRest(visit, 'Phone calls', false);

    await off.click();
    await app.getByRole('dialog').waitFor();
    await screenshot('asked');
    await app.getByText('Maybe later').click();

    await off.click();
    await press(visit, 'Allow');
    await phone.getByRole('button', { name: 'Not now' }).click();
    await app.getByRole('heading', { name: /^Enable permissions/ }).waitFor();
    await screenshot('denied');
    await app.getByText(/^close$/i).click();

    await off.click();
    await press(visit, 'Allow');
    await phone.getByRole('button', { name: 'Allow' }).click();
    const on = switchAtRest(visit, 'Phone calls', true);
    await on.waitFor();
    await screenshot('allowed');

    await simulate(({ simulatedPhone }) => simulatedPhone.bandWithScreen.leaveReach());
    await expect.poll(() => on.isDisabled()).toBe(true);
    await screenshot('disconnected');
  },
);

journey(
  'A removed band leaves the settings',
  { paired: true, closed: true, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await startWithBedsideDevice(visit);
    await openTab(visit, 'Settings');
    await press(visit, /^Orvel Band/);
    await app.getByRole('group', { name: /^Orvel Band/ }).waitFor();
    await screenshot('its page');

    await simulate(({ simulatedPhone }) => {
      const stop = simulatedPhone.band.stopBefore('deregisterDevice');
      addEventListener('go-on', () => stop.goOn());
    });
    await press(visit, 'Remove device');
    await press(visit, 'Remove');
    await app.getByTestId('DeregistrationPageSpinner').waitFor();
    await screenshot('removing');

    await simulate(() => dispatchEvent(new Event('go-on')));
    await app.getByRole('button', { name: /^Orvel Solvy/ }).waitFor();
    await expect.poll(() => app.getByRole('button', { name: /^Orvel Band/ }).count()).toBe(0);
    await screenshot('removed');
  },
);
