/*
 * Checks on narrow screens that the controls a person needs first are fully visible without
 * scrolling. Each journey opens a page, waits for its control and measures it with `shareInSight`,
 * where only 1 passes. The last one does so as an iPhone.
 */
import type { Locator } from 'playwright-core';

import * as plan from './steps/fitnessPlan.mts';
import { acceptDisclaimer, chooseBand, seePage, titles } from './steps/onboarding.mts';
import { expect, journey } from './support/journey.mts';

const SMALL = { paired: true, width: 360 } as const;

/** The first page of each domain for new people, and the button that starts it. */
const STARTS = [
  ['ActivityFTUELandingPage', 'See my activity'],
  ['AiwDetailsPage', 'Get started'],
  ['BraskMainPageWrapper', 'Start your assessment'],
  ['FitnessHubPage', 'Create my plan'],
  ['MealPlanPage', 'Create menu'],
  ['MyLabsProfilePage', 'Find a program'],
  ['MyLabsSavedListIndex', 'Browse programs'],
  ['StartupFlowNavigationWrapper', 'Take a scan'],
  ['VBMLandingPage', 'Set up Voice tone'],
] as const;

/** How much of a control is visible without scrolling. 1 is all of it. */
const shareInSight = (control: Locator) =>
  control.evaluate(
    (element) =>
      new Promise<number>((resolve) => {
        // An observer reports once soon after it starts, even for an element out of sight, so this
        // always gets an answer. Later reports aren't needed, so it disconnects at the first.
        const observer = new IntersectionObserver(([entry]) => {
          observer.disconnect();
          // Rounds to hundredths, so that a fraction of a pixel doesn't fail a journey: 0.996
          // counts as 1, but 0.99 stays below it. Without an entry, the share is 0.
          resolve(Math.round((entry?.intersectionRatio ?? 0) * 100) / 100);
        });
        observer.observe(element);
      }),
  );

journey('On a small phone, what starts a page is in sight', SMALL, async (visit) => {
  const { app, openPage, screenshot } = visit;
  for (const [page, start] of STARTS) {
    await openPage(page);
    const button = app.getByRole('button', { name: start, exact: true }).filter({ visible: true });
    await button.first().waitFor();
    await screenshot(page);
    // The message names the button and its page, because one loop checks them all.
    expect(await shareInSight(button.first()), `"${start}" of ${page}`).toBe(1);
  }
});

journey('On a small phone, a question shows all of its few choices', SMALL, async (visit) => {
  await plan.beginIntake(visit);
  await plan.answerQuestions(visit, 'Lose body fat');
  await plan.goOnWithoutScan(visit);
  await seePage(visit, plan.titles.frequency);
  const choices = visit.app.getByRole('radio');
  // `all` takes what is there without waiting, so the first choice must be drawn before.
  await choices.first().waitFor();
  await visit.screenshot('three choices');
  // Also checks the number: a missing or a fourth choice fails, even if the others are in sight.
  expect(await Promise.all((await choices.all()).map(shareInSight))).toEqual([1, 1, 1]);
});

journey(
  'On a small phone, the set-up shows every device, and all there is to know',
  { onboardingAt: 'device-selection', width: 360 },
  async (visit) => {
    const { app, screenshot } = visit;
    await acceptDisclaimer(visit);
    await seePage(visit, titles.device);
    const devices = app.getByRole('button', { name: /^Orvel / });
    await screenshot('devices');
    expect(await Promise.all((await devices.all()).map(shareInSight))).toEqual([1, 1, 1]);

    await chooseBand(visit);
    await seePage(visit, titles.tutorial);
    await screenshot('tutorial');
    expect(await shareInSight(app.getByText(/^An empty battery/))).toBe(1);
  },
);

journey(
  'On a small iPhone, the button for the health store is in sight',
  { ...SMALL, closed: true },
  async ({ app, openPage, screenshot, simulate }) => {
    // The platform is set before the application opens, so that it starts as on an iPhone.
    await simulate(({ simulatedApplication, simulatedPhone }) => {
      simulatedPhone.platform.set('ios');
      simulatedApplication.open();
    });
    await openPage('HealthKitPage');
    const connect = app.getByRole('button', { name: 'Connect', exact: true });
    await connect.waitFor();
    await screenshot('health store');
    expect(await shareInSight(connect)).toBe(1);
  },
);
