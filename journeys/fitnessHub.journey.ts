import * as plan from './steps/fitnessPlan.mts';
import { restart, seeHome } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { beginWorkoutFilm, spend } from './steps/programs.mts';
import { setOnline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** The application starts closed, so that its first start finds a plan. */
const CLOSED = { paired: true, closed: true };

/** Opens the application on a phone that allows reminders. */
const openApplication = ({ simulate }: Visit) =>
  simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.notifications.setStatus('Authorized');
    simulatedApplication.open();
  });

const startPlan = ({ simulate }: Visit, workoutsAWeek = 3) =>
  simulate(({ simulatedRecommendations: { start, usualChoices } }, count) => {
    const { adherenceGoal } = usualChoices();
    const adherenceGoalRange = { rangeFrom: count, rangeTo: count };
    start('person-maya', { adherenceGoal: { ...adherenceGoal, adherenceGoalRange } });
  }, workoutsAWeek);

const endPlanElsewhere = ({ simulate }: Visit) =>
  simulate(({ simulatedRecommendations }) => simulatedRecommendations.cancel('person-maya'));

const seeWeek = ({ app }: Visit, workout = 1) =>
  app.getByRole('button', { name: new RegExp(`^Workout ${workout}`) }).waitFor();

const listWorkouts = ({ app }: Visit) =>
  app.getByRole('button', { name: /^Workout \d/ }).allInnerTexts();

const seeInvitation = ({ app }: Visit) => app.getByText('Create my plan').waitFor();

const countReminders = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.notifications.pending().length);

/** The workouts that count for the plan, by their places in the week. */
const listCounted = ({ simulate }: Visit) =>
  simulate(({ simulatedRecommendations }) =>
    simulatedRecommendations
      .plansOf('person-maya')
      .flatMap(({ counted }) => counted.map(({ recommendationId }) => recommendationId?.at(-1))),
  );

/** Follows a workout from its page to its end, with the band on. */
async function followWorkout(visit: Visit) {
  await beginWorkoutFilm(visit);
  await spend(visit, 30);
  await visit.app.getByText('Great work, Maya!').waitFor();
}

journey('A workout from the hub counts once for the week', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await startPlan(visit);
  await openApplication(visit);
  await openPage('FitnessHubPage');
  await press(visit, /^Workout 1/);
  await followWorkout(visit);
  await app.getByRole('link', { name: /^view activity details$/i }).click();
  await app.getByText('That was the first workout of your plan this week.').waitFor();
  await screenshot('which one it was');
  await press(visit, 'Back');

  await followWorkout(visit);
  await press(visit, 'Done');
  await press(visit, 'Back');
  // Home's card also says that the workout is done.
  await app.getByText('Done on Jun 13').last().waitFor();
  await app.getByText('1/3').waitFor();
  await screenshot('the week');
  expect(await listCounted(visit)).toEqual(['0']);
});

journey('Another workout counts in the place of the last one', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await startPlan(visit, 1);
  await openApplication(visit);
  await openPage('FitnessHubPage');
  await app.getByRole('button', { name: /^Swap/ }).first().click();
  const sheet = app.getByRole('dialog');
  await screenshot('what may take its place');
  await sheet.getByRole('button').last().click();
  await followWorkout(visit);
  await press(visit, 'Done');
  await press(visit, 'Back');
  await app.getByText('1/1').waitFor();
  expect(await listCounted(visit)).toEqual(['0']);

  await press(visit, /^See week 2/i);
  await app.getByRole('heading', { name: 'Week 2' }).waitFor();
  await screenshot('the next week');
});

journey('A plan ends on the hub, or on another phone', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await startPlan(visit);
  await openApplication(visit);
  await openPage('FitnessHubPage');
  await seeWeek(visit);
  await expect.poll(() => countReminders(visit)).toBeGreaterThan(0);
  await press(visit, /^Change or end my plan/i);
  await press(visit, /^End my plan/i);
  await app.getByText('End your plan?').waitFor();
  await screenshot('the question');
  await press(visit, /^End my plan/i);
  await seeInvitation(visit);
  await screenshot('without a plan');
  expect(await plan.listPlans(visit)).toEqual(['LOSE_FAT CANCELED']);
  await expect.poll(() => countReminders(visit)).toBe(0);

  await startPlan(visit);
  await restart(visit);
  await openPage('FitnessHubPage');
  await seeWeek(visit);
  await expect.poll(() => countReminders(visit)).toBeGreaterThan(0);
  await endPlanElsewhere(visit);
  await restart(visit);
  await openPage('FitnessHubPage');
  await seeInvitation(visit);
  await expect.poll(() => countReminders(visit)).toBe(0);
});

journey('A change of the plan returns to the one hub', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await startPlan(visit);
  await openApplication(visit);
  await openPage('FitnessHubPage');
  await press(visit, /^Change or end my plan/i);
  await press(visit, /^Change my plan/i);
  await plan.answerQuestions(visit, 'Lose body fat');
  await plan.chooseFrequency(visit, /4/);
  await plan.seePlan(visit);
  await plan.openHub(visit);
  await app.getByText('12 weeks | 4x per week').waitFor();
  await screenshot('the hub');
  expect(await plan.listPlans(visit)).toEqual(['LOSE_FAT ACTIVE']);
  // The first press closes the sheet with the new week.
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
  await app.getByRole('heading', { name: 'Week 1' }).waitFor({ state: 'detached' });
  await press(visit, 'Back');
  await seeHome(visit, 'Maya');
});

journey('Offline the hub says so, and fills with the network', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await startPlan(visit);
  await setOnline(visit, false);
  await openApplication(visit);
  await openPage('FitnessHubPage');
  await app
    .getByRole('button', { name: /try again/i })
    .first()
    .waitFor();
  await screenshot('without a network');
  expect(await app.getByText('Create my plan').count()).toBe(0);
  await setOnline(visit, true);
  await seeWeek(visit);
  await screenshot('with the network');
});

journey("At its midnight the open hub shows the plan's new week", CLOSED, async (visit) => {
  const { openPage, screenshot, simulate } = visit;
  await startPlan(visit);
  await simulate(({ simulatedPhone }) => simulatedPhone.clock.set('2025-06-19T12:00'));
  await openApplication(visit);
  await openPage('FitnessHubPage');
  await seeWeek(visit);
  const before = await listWorkouts(visit);
  await press(visit, 'Back');
  await simulate(({ simulatedPhone }) => simulatedPhone.clock.set('2025-06-19T23:59:45'));
  await openPage('FitnessHubPage');
  await seeWeek(visit);
  expect(await listWorkouts(visit)).toEqual(before);
  await expect.poll(() => listWorkouts(visit)).not.toEqual(before);
  await seeWeek(visit);
  await screenshot('the new week');
});
