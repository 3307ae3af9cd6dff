import type { FrameLocator } from 'playwright-core';

import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const press = (app: FrameLocator, name: string) =>
  app.getByRole('button', { name, exact: true }).click();

async function openProfile({ app, openPage }: Visit) {
  await app.getByRole('tab', { name: 'Settings' }).click();
  await openPage('ProfilePage');
}

async function sendCodeToNewNumber(app: FrameLocator) {
  await app.getByRole('textbox', { name: 'New mobile number' }).fill('555 555 0199');
  await app.getByTestId('submit-claim-button').click();
  await press(app, 'Yes, send code');
}

async function enterCode(app: FrameLocator, code: string) {
  await app.getByRole('textbox', { name: 'Verification code' }).fill(code);
  await press(app, 'Verify');
}

journey('A new height is saved, offline at the second try', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  const row = app.getByTestId('settings_profile_cell_height');

  async function pick(label: string) {
    await row.click();
    await app.getByRole('dialog').locator('select').selectOption({ label });
    await screenshot('picked');
    await press(app, 'Save');
  }

  await openProfile(visit);
  await pick('5 ft 10 in');
  await row.getByText('5 ft 10 in').waitFor();
  await screenshot('saved');

  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
  await pick('5 ft 11 in');
  await app.getByText("Your change isn't saved yet").waitFor();
  await screenshot('offline');
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
  await press(app, 'Try again');
  await row.getByText('5 ft 11 in').waitFor();
});

journey('A mobile number is added with a code', { onboarded: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await openProfile(visit);
  await app.getByTestId('settings_profile_cell_verification').click();
  await app.getByTestId('mobile-add-button').click();

  await app.getByRole('textbox', { name: 'New mobile number' }).fill('555 01');
  await app.getByTestId('submit-claim-button').click();
  await app.getByText('Enter a 10-digit US mobile number.').waitFor();
  await screenshot('malformed');

  await sendCodeToNewNumber(app);
  await enterCode(app, '000000');
  await app.getByText("That code isn't right").waitFor();
  await screenshot('wrong code');
  await app.getByText("Didn't get a code?").click();
  await press(app, 'Send a new code');
  await app.getByText('We sent you a new code.').waitFor();

  const messages = await simulate(({ simulatedPhone }) => simulatedPhone.inbox.messages());
  expect(messages.map(({ to }) => to)).toEqual(['+15555550199', '+15555550199']);
  await enterCode(app, messages.at(-1)?.code ?? '');
  await app.getByTestId('mobile-cell').getByText('+1 (555) 555-0199').waitFor();
  await screenshot('added');
});

journey(
  'Too many wrong codes end on the lockout page',
  { onboarded: true, width: 320 },
  async (visit) => {
    const { app, page, screenshot } = visit;
    await openProfile(visit);
    await app.getByTestId('settings_profile_cell_verification').click();
    await app.getByTestId('mobile-add-button').click();
    await sendCodeToNewNumber(app);

    for (const tries of [1, 2, 3, 4]) {
      await enterCode(app, '000000');
      if (tries === 3) await press(app, 'Close');
      // A second submit within half a second is ignored.
      await page.waitForTimeout(600);
    }
    await app.getByText('Too many attempts').waitFor();
    await screenshot('locked out');

    await press(app, 'Back');
    await app.getByRole('heading', { name: 'Settings', exact: true }).waitFor();
  },
);
