/*
 * Tests two tools for developers. The first journey schedules a notice, kills the application and
 * opens it again through that notice. The second walks through the index of debug pages and checks
 * that what opens has text and no error message, going back to the index after each visit.
 */
import { expect, journey } from './support/journey.mts';

journey(
  'A scheduled notice appears while the application is closed, and opens its page',
  { onboarded: true },
  async ({ app, phone, simulate, openPage, screenshot }) => {
    await simulate(({ simulatedPhone }) => simulatedPhone.notifications.setStatus('Authorized'));
    await openPage('NotificationTestingPage');
    await app.getByLabel('Delay in seconds').selectOption({ label: '3' });
    await app.getByRole('button', { name: 'Schedule Notification', exact: true }).click();
    await app.getByText(/^Scheduled for/).waitFor();
    // The application is killed only after the page has confirmed the schedule, so the notice
    // can't be lost with an unfinished request.
    await simulate(({ simulatedApplication }) => simulatedApplication.kill());

    const notice = phone.getByRole('button', { name: /Scheduled notification/ });
    await notice.waitFor();
    await screenshot('notice');
    await notice.click();
    await app.getByText('Counter: 3').waitFor();
    await screenshot('opened');
  },
);

journey(
  'Every page of the developer index opens',
  { paired: true },
  async ({ app, simulate, openPage, screenshot }) => {
    await openPage('DebugPageIndex');
    const index = app.getByTestId('debug-page-index');
    const rows = index.getByRole('group').getByRole('button');
    await rows.first().waitFor();
    await screenshot('index');

    // The rows are locators by position, taken once. They stay usable after a return because the
    // index shows the same rows in the same order.
    for (const row of await rows.all()) {
      const name = await row.textContent();
      // This page needs a component as a parameter, and without one goes back at once.
      if (name === 'WobPageWithProps') continue;
      await row.click();
      await index.waitFor({ state: 'hidden' });
      // One letter or digit is enough to tell an opened page from a blank one.
      await expect
        .poll(() => app.locator('body').innerText(), { message: `${name}` })
        .toMatch(/\w/);
      expect(await app.getByText(/went wrong/i).count(), `${name}`).toBe(0);
      await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
      // If the page has opened a sheet, that takes the first press.
      const isBack = await index.waitFor({ timeout: 5000 }).then(
        () => true,
        () => false,
      );
      if (isBack) continue;
      await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
      // If the second press doesn't lead back either, the journey fails here instead of clicking a
      // row that isn't there.
      await index.waitFor();
    }
  },
);
