// The first hour of somebody new: nothing asks for a history that isn't there, or asks twice.

import { stepsTile } from './steps/activity.mts';
import { scrollFeedTo, scrollToCard } from './steps/feed.mts';
import * as plan from './steps/fitnessPlan.mts';
import * as onboarding from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import * as session from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const { seePage } = onboarding;

/** Texts about days before the band, which must not appear. */
const HISTORY = /Last night|This week|What's new|Weekly report/i;

const pill = ({ app }: Visit) => app.getByRole('button', { name: 'Updates' });
const systemQuestion = ({ phone }: Visit) => phone.getByRole('button', { name: 'Allow' });
const planCard = ({ app }: Visit) => app.getByTestId('pfp-intake-in-feed');

async function setUp(visit: Visit) {
  await visit.simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.clock.set('2025-06-16T08:00');
    simulatedPhone.experiments.setTreatment('RIVUZE_IDENTITY_PCA_PHASE_1_ALPHA_505438', 'T1');
    simulatedApplication.open();
  });
  await session.seeLaunchPage(visit);
  await onboarding.signIn(visit);
  await onboarding.enterName(visit);
  await onboarding.readPrimer(visit);
  await onboarding.enterProfile(visit);
  await onboarding.readPage(visit, "Let's protect your data");
  await visit.screenshot('PIN');
  await visit.phone.getByRole('button', { name: 'Set it up' }).click();
  await onboarding.acceptDisclaimer(visit);
  await onboarding.chooseBand(visit);
  await onboarding.readTutorial(visit);
  await onboarding.wearBand(visit);
}

/** Reads the whole feed, from its top to its end. */
async function readFeed(visit: Visit): Promise<string> {
  const texts = new Set<string>();
  for (let top = 0; top <= 2500; top += 500) {
    await scrollFeedTo(visit, top);
    texts.add(await visit.app.getByTestId('home-page').innerText());
  }
  await scrollFeedTo(visit, 0);
  return [...texts].join('\n');
}

async function seeFirstHome(visit: Visit) {
  const { screenshot } = visit;
  await onboarding.seeHome(visit, 'Noor');
  // Whoever wears the band takes a few steps of their own meanwhile.
  await stepsTile(visit)
    .getByText(/^\d{1,2}$/)
    .waitFor();
  await screenshot('first home');
  // The card comes once the service has said that there is no plan.
  await scrollToCard(visit, planCard(visit));
  const feed = await readFeed(visit);
  expect(feed).toContain('Take your first body scan'.toUpperCase());
  expect(feed).not.toMatch(HISTORY);
  expect(await pill(visit).count()).toBe(0);
  expect(await systemQuestion(visit).count()).toBe(0);
}

async function seeHubAndLiveTab(visit: Visit) {
  const { app, screenshot } = visit;
  await session.openTab(visit, 'Health');
  await app.getByText('Wear your band in bed to see your night here.').waitFor();
  await app.getByRole('button', { name: /^Fitness Plan.*get started/i }).waitFor();
  await screenshot('hub');
  await session.openTab(visit, 'Live');
  await app.getByRole('button', { name: 'Start workout' }).waitFor();
  await screenshot('live tab');
  expect(await systemQuestion(visit).count()).toBe(0);
  await session.openTab(visit, 'Home');
}

/** Makes a plan: from its card on home, through the questions, and back home. */
async function makePlan(visit: Visit) {
  const { app, screenshot, simulate } = visit;
  await scrollToCard(visit, planCard(visit));
  await planCard(visit).click();
  await seePage(visit, plan.titles.intro);
  await press(visit, 'Get started');
  await plan.answerQuestions(visit, 'Lose body fat');
  await plan.goOnWithoutScan(visit);
  await plan.chooseFrequency(visit);
  await plan.seePlan(visit);
  await plan.openHub(visit);
  await app.getByText('Welcome to your plan, made for Noor.').waitFor();
  await screenshot('the plan');
  // The first press closes the sheet with the new week.
  await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
  await app.getByRole('heading', { name: 'Week 1' }).waitFor({ state: 'detached' });
  await press(visit, 'Back');
}

/** Checks that home shows the plan once, in place of the invitation. */
async function seePlanAtHome(visit: Visit) {
  const { app } = visit;
  await scrollFeedTo(visit, 0);
  await app.getByRole('button', { name: /^Workout 1/ }).waitFor();
  const feed = await readFeed(visit);
  expect(feed.toLowerCase()).not.toContain('your plan is ready');
  expect(await planCard(visit).count()).toBe(0);
}

journey('Monday: somebody new sets up the band and a plan', { closed: true }, async (visit) => {
  await setUp(visit);
  await seeFirstHome(visit);
  await seeHubAndLiveTab(visit);
  await makePlan(visit);
  await seePlanAtHome(visit);
  await visit.screenshot('home with the plan');

  await onboarding.restart(visit);
  await seePlanAtHome(visit);
  await visit.screenshot('the next start');
  expect(await pill(visit).count()).toBe(0);
  expect(await systemQuestion(visit).count()).toBe(0);
});
