import type { FrameLocator } from 'playwright-core';

import { askForHelp, openSetting } from './steps/settings.mts';
import { expect, journey } from './support/journey.mts';

const press = (within: Pick<FrameLocator, 'getByRole'>, name: string | RegExp) =>
  within.getByRole('button', { name }).click();

journey(
  'A partner gets what is switched on, until the sharing stops',
  { paired: true },
  async (visit) => {
    const { app, page, screenshot } = visit;
    const findSwitch = (name: string, checked: boolean) =>
      app.getByRole('switch', { name, checked });

    await openSetting(visit, 'accountLinking');
    await press(app, 'Stridely');
    await findSwitch('Sleep', true).click();
    await screenshot('choice');
    await press(app, 'Link account');

    const partnerPage = page.getByTitle('Browsed page').contentFrame();
    await partnerPage.getByRole('button', { name: 'Approve' }).waitFor();
    expect(await partnerPage.getByRole('listitem').allTextContents()).toEqual([
      'Workouts',
      'Heart rate',
    ]);
    await screenshot('approval');
    await press(partnerPage, 'Approve');
    await partnerPage.getByText('You can close this page.').waitFor();
    await press(page.getByRole('dialog', { name: 'Browser' }), 'Close');
    await app.getByRole('heading', { name: /^sharing with$/i }).waitFor();
    await screenshot('linked');

    await press(app, /^Stridely$/);
    await findSwitch('Sleep', false).click();
    await screenshot('changed');
    await press(app, /^Back$/);
    await press(app.getByRole('dialog'), 'Save changes');
    await press(app, /^Stridely$/);
    await findSwitch('Sleep', true).waitFor();

    await press(app, 'Stop sharing');
    await screenshot('stop');
    await press(app.getByRole('dialog'), 'Stop sharing');
    await app.getByRole('heading', { name: 'Add an account' }).waitFor();
    expect(await app.getByRole('heading', { name: /^sharing with$/i }).count()).toBe(0);
  },
);

journey('A message for help takes the logs along', { paired: true }, async (visit) => {
  await askForHelp(visit);
  expect(await visit.simulate(({ simulatedPhone }) => simulatedPhone.log.uploads())).toEqual([
    'survey-1',
  ]);
});
