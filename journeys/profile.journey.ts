import { press } from './steps/press.mts';
import {
  changeHeight,
  heightRow,
  openNewMobileNumber,
  openSetting,
  pickHeight,
  seeMobileNumber,
  sendCodeTo,
  submitCode,
  submitMobileNumber,
} from './steps/settings.mts';
import { expect, journey } from './support/journey.mts';

const NUMBER = '(555) 555-0199';

journey('A new height is saved, offline at the second try', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await changeHeight(visit, '5 ft 10 in');

  await openSetting(visit, 'profile');
  await heightRow(visit).getByText('5 ft 10 in').waitFor();
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
  await pickHeight(visit, '5 ft 11 in');
  await app.getByText("Your change isn't saved yet").waitFor();
  await screenshot('offline');
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
  await press(visit, 'Try again');
  await heightRow(visit).getByText('5 ft 11 in').waitFor();
});

journey('A mobile number is added with a code', { onboarded: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await openNewMobileNumber(visit);

  await submitMobileNumber(visit, '555 01');
  await app.getByText('Enter a 10-digit US mobile number.').waitFor();
  await screenshot('malformed');

  await sendCodeTo(visit, NUMBER);
  await submitCode(visit, '000000');
  await app.getByText("That code isn't right").waitFor();
  await screenshot('wrong code');
  await app.getByText("Didn't get a code?").click();
  await press(visit, 'Send a new code');
  await app.getByText('We sent you a new code.').waitFor();

  const messages = await simulate(({ simulatedPhone }) => simulatedPhone.inbox.messages());
  expect(messages.slice(1).map(({ to }) => to)).toEqual(['+15555550199', '+15555550199']);
  await submitCode(visit);
  await seeMobileNumber(visit, NUMBER);
  await screenshot('added');
});

journey(
  'Too many wrong codes end on the lockout page',
  { onboarded: true, width: 320 },
  async (visit) => {
    const { app, page, screenshot } = visit;
    await openNewMobileNumber(visit);
    await sendCodeTo(visit, NUMBER);

    for (const tries of [1, 2, 3, 4]) {
      await submitCode(visit, '000000');
      if (tries === 3) await press(visit, 'Close');
      // A second submit within half a second is ignored.
      await page.waitForTimeout(600);
    }
    await app.getByText('Too many attempts').waitFor();
    await screenshot('locked out');

    await press(visit, 'Back');
    await app.getByRole('heading', { name: 'Settings', exact: true }).waitFor();
  },
);
