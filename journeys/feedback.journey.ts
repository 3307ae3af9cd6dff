/*
 * Sends a bug report through a wrong alias, a refusal by the server and a retry, and compares what
 * reached the simulated cloud. A second journey checks that shaking the phone opens a form for
 * testers.
 */
import { expect, journey } from './support/journey.mts';

journey(
  'A report is refused, and sent again',
  { paired: true },
  async ({ app, panel, simulate, openPage, screenshot }) => {
    const press = (name: string) => app.getByRole('button', { name, exact: true }).click();
    const field = (name: string) => app.getByRole('textbox', { name });
    const bodiesAt = (name: 'feedback' | 'logUpload') =>
      simulate(
        ({ simulatedCloud }, service) =>
          simulatedCloud
            .service(service)
            .requests()
            .map(({ body }) => body),
        name,
      );

    await openPage('NordixFeedbackPage', { feedbackType: 'Bug' });
    await field('Corvane alias').fill('Maya');
    await field('Summary').fill('Steps are counted twice');
    await field('Description').fill('After a sync, the morning walk shows two times.');
    await press('Submit');
    await app.getByText('Use only the lower-case letters a to z.').waitFor();
    await screenshot('wrong alias');
    // The alias is checked in the application, so no request may have left the phone.
    expect(await bodiesAt('feedback')).toEqual([]);

    await field('Corvane alias').fill('maya');
    // The service refuses one request with status 503 and then works again, so the retry gets
    // through.
    await simulate(({ simulatedCloud }) => simulatedCloud.service('feedback').refuse(503, 1));
    await press('Submit');
    await app.getByRole('heading', { name: 'Error' }).waitFor();
    await screenshot('refused');

    await press('Retry');
    await app.getByRole('heading', { name: 'Success' }).waitFor();
    await screenshot('sent');
    await panel.getByText('Bug from maya: Steps are counted twice').waitFor();
    const [first, ...others] = await bodiesAt('feedback');
    // Refused requests are listed too. Two equal bodies give one in first and one in others, so
    // this proves that there was exactly one retry and that it repeated the report unchanged.
    expect(others).toEqual([first]);
    // There are two uploads: the application's log and the band's.
    await expect.poll(() => bodiesAt('logUpload')).toHaveLength(2);

    await press('Go back');
    await app.getByRole('heading', { name: 'Send feedback' }).waitFor({ state: 'hidden' });
  },
);

journey('A shake opens the testing app', { onboarded: true, closed: true }, async (visit) => {
  // The platform is set before the application opens, so that it starts as on iOS.
  await visit.simulate(({ simulatedPhone, simulatedApplication }) => {
    simulatedPhone.platform.set('ios');
    simulatedApplication.open();
  });

  // The application begins to listen for shakes a moment after the first screen.
  const shakeAndCountForms = () =>
    visit.simulate(({ simulatedPhone }) => {
      // The shake is repeated with each poll, because one that comes before the application
      // listens has no effect. Polling stops at the first form, so no further shake follows.
      simulatedPhone.shakeGesture.shake();
      return simulatedPhone.previa.openedForms().length;
    });
  await expect.poll(shakeAndCountForms).toBe(1);
  await visit.screenshot('previa');
});
