// The plan's intake: one step for each page, which waits for its page and leaves it forwards.

import type { Visit } from '../support/visitPreview.mts';
import { seePage } from './onboarding.mts';
import { press } from './press.mts';

/** How long to wait for a new plan and its preparation, on a busy machine. */
const PLAN_PATIENCE_MS = 60_000;

export const titles = {
  intro: 'A fitness plan for your goal',
  goal: 'What would you like to work towards?',
  level: 'How fit do you feel?',
  workouts: 'Which workouts do you enjoy?',
  bodyScan: 'Get more from your plan with a body scan',
  result: 'Where you start',
  frequency: 'How often do you want to work out?',
  creation: 'Creating your plan',
  plan: /^A plan for /,
};

export const openIntake = ({ openPage }: Visit, params?: object) =>
  openPage('FitnessIntakeFlow', params);

export async function beginIntake(visit: Visit) {
  await openIntake(visit);
  await seePage(visit, titles.intro);
  await press(visit, 'Get started');
}

export async function answer(visit: Visit, question: string, option: string, button = 'Continue') {
  await seePage(visit, question);
  await visit.app.getByLabel(option, { exact: true }).click();
  await press(visit, button);
}

export async function answerQuestions(visit: Visit, goal: string) {
  await answer(visit, titles.goal, goal);
  await answer(visit, titles.level, 'I train now and then');
  await answer(visit, titles.workouts, 'Intervals', 'Finish');
}

export async function goOnWithoutScan(visit: Visit) {
  await seePage(visit, titles.bodyScan);
  await press(visit, 'Start without a scan');
  await press(visit, 'Got it');
}

export async function chooseFrequency(visit: Visit, workouts?: RegExp) {
  await seePage(visit, titles.frequency);
  if (workouts) await visit.app.getByRole('radio', { name: workouts }).click();
  await press(visit, 'Continue');
}

export const seePlan = ({ app }: Visit) =>
  app.getByRole('heading', { name: titles.plan }).waitFor({ timeout: PLAN_PATIENCE_MS });

/** Allows reminders. The phone asks once, as soon as there is a plan. */
export const allowReminders = ({ phone }: Visit) =>
  phone.getByRole('button', { name: 'Allow', exact: true }).click();

/** The service's plans, the latest first, such as "GAIN_MUSCLE ACTIVE". */
export const listPlans = ({ simulate }: Visit) =>
  simulate(({ simulatedRecommendations: { plansOf, statusOf } }) =>
    plansOf('person-maya').map((plan) => `${plan.goal} ${statusOf(plan)}`),
  );

/** Opens the plan's hub. It replaces the summary, in the tab that the intake covered. */
export async function openHub(visit: Visit) {
  await press(visit, 'See my plan');
  await seePage(visit, 'Fitness Plan');
  await visit.app.getByRole('tab', { name: 'Home', selected: true }).waitFor();
}

/** Counts the hubs in the application, including those that another page covers. */
export const countHubs = ({ app }: Visit) =>
  app.getByRole('heading', { name: 'Fitness Plan', exact: true, includeHidden: true }).count();
