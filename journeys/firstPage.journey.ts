import { expect, journey } from './support/journey.mts';

journey('Sign in and see the week', {}, async ({ page, app, phone, panel, screenshot }) => {
  const signIn = app.getByRole('button', { name: 'Sign in' });
  const signInPage = phone.getByRole('dialog', { name: 'Choose an account' });
  const week = app.getByRole('heading', { name: 'Your week in steps' });
  const bars = app.getByRole('img', { name: /day: ([\d,]+ steps|No data)$/ });

  await signIn.waitFor();
  await screenshot('signed out');

  await signIn.click();
  await signInPage.waitFor();
  await screenshot('sign-in page');

  // Who cancels is told nothing.
  await signInPage.getByRole('button', { name: 'Cancel' }).click();
  await signInPage.waitFor({ state: 'hidden' });
  await screenshot('cancelled');
  expect(await app.getByRole('alert').count()).toBe(0);

  await signIn.click();
  await signInPage.getByRole('button', { name: 'Maya' }).click();
  await week.waitFor();
  await expect.poll(() => bars.count()).toBe(7);
  await app.getByRole('img', { name: /^Monday: [\d,]+ steps$/ }).waitFor();
  await app.getByRole('img', { name: 'Sunday: No data' }).waitFor();
  await screenshot('week');

  // The session outlasts the application, and the preview too.
  await panel.getByRole('button', { name: 'Kill' }).click();
  await phone.getByRole('button', { name: 'Orvel' }).click();
  await week.waitFor();
  await page.reload();
  await expect.poll(() => bars.count()).toBe(7);

  await app.getByRole('button', { name: 'Sign out' }).click();
  await signIn.waitFor();
});

journey('The service refuses', { signedIn: true }, async ({ app, simulate, screenshot }) => {
  const monday = app.getByRole('img', { name: 'Monday' });
  await monday.waitFor();

  await simulate(({ simulatedCloud, simulatedApplication }) => {
    simulatedCloud.service('healthData').refuse(503);
    simulatedApplication.restart();
  });
  await app.getByRole('heading', { name: "Your steps couldn't be loaded" }).waitFor();
  await screenshot('refused');

  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').recover());
  await app.getByRole('button', { name: 'Try again' }).click();
  await monday.waitFor();
});

journey('A flight to Auckland', { signedIn: true }, async ({ app, simulate }) => {
  await app.getByRole('img', { name: 'Saturday: No data' }).waitFor();

  // There it is Saturday already, for the application and for the service.
  await simulate(({ simulatedPhone, simulatedApplication }) => {
    simulatedPhone.clock.setTimeZone('Pacific/Auckland');
    simulatedApplication.restart();
  });
  await app.getByRole('img', { name: /^Saturday: [\d,]+ steps$/ }).waitFor();
});
