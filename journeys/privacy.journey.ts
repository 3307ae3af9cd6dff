import type { FrameLocator } from 'playwright-core';

import { seeHome } from './steps/onboarding.mts';
import { seeOffline } from './steps/session.mts';
import {
  askForPersonalData,
  confirmDeletionOf,
  openDeletionOf,
  openSetting,
} from './steps/settings.mts';
import { expect, journey } from './support/journey.mts';

const press = (app: FrameLocator, name: string) =>
  app
    .getByRole('button', { name: new RegExp(`^${name}$`, 'i') })
    .last()
    .click();

journey('A copy of all data is prepared, ready, and gone', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;

  async function restartDaysLater(days: number) {
    await simulate(({ simulatedPhone }, ms) => simulatedPhone.clock.jump(ms), days * 86_400_000);
    await simulate(({ simulatedApplication }) => simulatedApplication.restart());
    await seeHome(visit, 'Maya');
  }

  await askForPersonalData(visit);
  await app.getByRole('tab', { name: 'Home' }).click();
  await app.getByText("We're preparing your data").waitFor();
  await screenshot('preparing');
  await restartDaysLater(1);
  await app.getByText('Your data is ready').waitFor();
  await screenshot('ready');
  await restartDaysLater(7);
  expect(await app.getByText('Your data is ready').count()).toBe(0);
});

journey('Voice tone sessions are deleted at the second try', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await openDeletionOf(visit, 'voice tone sessions');
  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').refuse(500));
  await press(app, 'Delete');
  await app.getByText("We couldn't finish deleting").waitFor();
  await screenshot('refused');

  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').recover());
  await confirmDeletionOf(visit, 'voice tone sessions');

  const log = await simulate(({ simulatedPhone }) => simulatedPhone.log.messages({ tag: 'VIRNO' }));
  const stages = log.flatMap((line) => /^Deleting VBM_SESSIONS: (\w+)/.exec(line)?.[1] ?? []);
  expect(stages).toEqual(['prepare', 'cloud', 'prepare', 'cloud', 'device']);
});

journey('Everything is deleted behind the PIN', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;

  async function askAndAnswer(answer: 'right' | 'cancel') {
    await press(app, 'Delete everything');
    await expect
      .poll(() => simulate(({ simulatedPhone }) => simulatedPhone.pinDialog.isOpen()))
      .toBe(true);
    await simulate(({ simulatedPhone }, given) => simulatedPhone.pinDialog.answer(given), answer);
  }

  await simulate(({ simulatedPhone }) => {
    simulatedPhone.gates.setTreatment('PCAPinMigrationPhase1', 'T1');
    simulatedPhone.personAuthentication.setStanding('person-maya', 'PIN');
  });
  await simulate(({ simulatedApplication }) => simulatedApplication.restart());
  await openSetting(visit, 'sayra');
  await app.getByRole('switch', { name: 'Allow Sayra' }).click();
  await app.getByText('Ask for my voice PIN').waitFor();
  await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
  await app.getByTestId('healthDataSettingsButton').click();
  await press(app, 'Request a copy');
  await press(app, 'Enter PIN');
  await expect
    .poll(() => simulate(({ simulatedPhone }) => simulatedPhone.pinDialog.isOpen()))
    .toBe(true);
  await simulate(({ simulatedPhone }) => simulatedPhone.pinDialog.answer('right'));
  await press(app, 'Request my data');
  await press(app, 'Back to settings');

  await app.getByTestId('healthDataSettingsButton').click();
  await askAndAnswer('cancel');
  await askAndAnswer('right');
  await app.getByText('Delete your profile and all your data?').waitFor();
  await screenshot('confirmation');
  await press(app, 'Delete everything');
  await app.getByRole('button', { name: /sign in/i }).waitFor();
  await screenshot('signed out');

  const stored = await simulate(({ simulatedPhone }) =>
    JSON.stringify(simulatedPhone.storage.entries()),
  );
  expect(stored).not.toMatch(/person-maya|Maya|sayraOptInStatus|dsar|ddsRequestId/);
});

journey('The body-scan backup asks before it goes off', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  const backup = { name: 'Back up body scans' };
  await openSetting(visit, 'healthData');
  await app.getByRole('switch', backup).click();
  await app.getByRole('switch', { ...backup, checked: true }).click();
  await app.getByText('Turn off backup?').waitFor();
  await screenshot('asking');

  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
  await press(app, 'Turn off');
  await app.getByText("Your change isn't saved").waitFor();
  await screenshot('dialog');
  await press(app, 'OK');
  await press(app, 'Turn off');
  await seeOffline(visit);
  await screenshot('toast');
});

journey('Sayra is allowed though her service is silent', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await simulate(({ simulatedCloud, simulatedPhone }) => {
    simulatedCloud.service('sayra').silence();
    simulatedPhone.devices.add();
  });
  await openSetting(visit, 'sayra');
  await app.getByRole('switch', { name: 'Allow Sayra' }).click({ timeout: 15_000 });
  await app.getByText('No voice PIN is set up for Maya.').waitFor();
  await expect
    .poll(() =>
      simulate(({ simulatedPhone }) => simulatedPhone.band.state().states.SayraSupportEnabled),
    )
    .toBe(true);
  await screenshot('allowed');
});
