/*
 * Replaces a paired band by one with a screen, starting in the settings and then going through the
 * same steps as onboarding. At the end the new band must have synced and the old one must no
 * longer be paired.
 */
import * as steps from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { expect, journey } from './support/journey.mts';

journey('The band is changed from the settings', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  const countSyncs = () =>
    simulate(({ simulatedPhone }) => simulatedPhone.bandWithScreen.traces().length);

  await app.getByRole('tab', { name: 'Settings' }).click();
  await press(visit, /Add or change device/);
  await steps.acceptDisclaimer(visit);
  await steps.chooseBand(visit, { hasScreen: true });
  await press(visit, 'Remove and continue');

  await steps.seePage(visit, steps.titles.tutorial);
  // The bands swap places while the tutorial still shows, so only the new one is in reach when the
  // steps after it run.
  await simulate(({ simulatedPhone }) => {
    simulatedPhone.band.leaveReach();
    simulatedPhone.bandWithScreen.enterReach();
  });
  await steps.readTutorial(visit);
  await steps.confirmOnBand(visit);
  await steps.chooseWrist(visit);
  await steps.putBandOn(visit);
  await steps.readAboutNightMode(visit);
  await steps.finish(visit);

  // The sync runs on its own time after the last page, so its traces are polled.
  await expect.poll(countSyncs).toBeGreaterThan(0);
  expect(await simulate(({ simulatedPhone }) => simulatedPhone.band.isPaired())).toBe(false);
  await app.getByRole('tab', { name: 'Settings' }).click();
  await app.getByRole('button', { name: /Orvel Vistel/ }).waitFor();
  await screenshot('the new band');
});
