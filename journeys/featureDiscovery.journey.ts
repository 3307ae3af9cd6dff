/*
 * Follows the notices that are planned when set-up ends, from the debug page to the phone's own
 * list. Three must be pending after set-up, and none after the application has restarted.
 */
import { expect, journey } from './support/journey.mts';

journey(
  'The end of set-up plans three notices, and the next start withdraws them',
  { paired: true },
  async ({ app, simulate, openPage, screenshot }) => {
    const countPlanned = () =>
      simulate(({ simulatedPhone }) => simulatedPhone.notifications.pending().length);

    // The application records this metric at a start, so its count tells when the withdrawal of
    // that start is over. Set-up that began earlier could lose its new notices to it.
    const countWithdrawals = () =>
      simulate(
        ({ simulatedPhone: { metrics } }) =>
          metrics.values('OnMainExperienceProcessing', 'SuccessRate').length,
      );

    await simulate(({ simulatedPhone }) => simulatedPhone.notifications.setStatus('Authorized'));
    // A start withdraws earlier notices once home has its figures, which may take a while.
    await expect.poll(countWithdrawals).toBe(1);
    await openPage('FeatureDiscoveryDebugPage');
    await app.getByRole('button', { name: 'Begin set-up' }).click();
    await app.getByRole('button', { name: 'End set-up' }).click();
    await expect.poll(() => app.getByText('SCHEDULED').count()).toBe(3);
    // The page's labels only show what the application believes, so the phone's list must have
    // three as well.
    expect(await countPlanned()).toBe(3);
    await app.getByText('Permission', { exact: true }).scrollIntoViewIfNeeded();
    await screenshot('planned');

    await simulate(({ simulatedApplication }) => simulatedApplication.restart());
    await expect.poll(countPlanned).toBe(0);
    await openPage('FeatureDiscoveryDebugPage');
    await app.getByText('Authorized').waitFor();
    await screenshot('withdrawn');
  },
);
