import { allowCamera, readScanTutorial } from './steps/bodyScan.mts';
import { scrollToCard } from './steps/feed.mts';
import * as plan from './steps/fitnessPlan.mts';
import { comeNext, seeHome, seePage } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { beginWorkoutFilm, spend } from './steps/programs.mts';
import { openTab, removeBandAndSignOut, seeSignedOutPage } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** The application starts closed, so that its first start finds what the services hold. */
const CLOSED = { paired: true, closed: true };
const SCAN_PATIENCE_MS = 90_000;

const listReminders = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.notifications.pending().map((one) => one.title));

/** Starts with a plan to lose fat that was made on another phone, and has no target yet. */
async function startWithPlan(visit: Visit) {
  await visit.simulate((simulator) => {
    const { simulatedPhone, simulatedQuestionnaires, simulatedRecommendations } = simulator;
    simulatedPhone.notifications.setStatus('Authorized');
    simulatedQuestionnaires.answer('person-maya', { goal: ['LOSE_FAT'] });
    simulatedRecommendations.start('person-maya');
    simulator.simulatedApplication.open();
  });
  await seeHome(visit);
}

const seeWorkouts = ({ app }: Visit) => app.getByRole('button', { name: /^Workout 1/ }).waitFor();

journey('A reminder opens the scan of a closed application', CLOSED, async (visit) => {
  const { app, phone, screenshot, simulate } = visit;
  await startWithPlan(visit);
  await expect.poll(() => listReminders(visit)).toContain('Time for a body scan');
  await simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedApplication.kill();
    simulatedPhone.clock.set('2025-06-26T08:01');
  });
  await screenshot('reminders');
  await phone.getByRole('button', { name: /Time for a body scan/ }).click();
  await app.getByRole('button', { name: 'New body scan' }).waitFor();
  await screenshot('scan');
  await press(visit, 'Close');
  await seePage(visit, 'Fitness Plan');
  await seeWorkouts(visit);
  await screenshot('hub');
});

journey('A plan without a target gets one by a scan', CLOSED, async (visit) => {
  const { app, screenshot } = visit;
  await startWithPlan(visit);
  await visit.openPage('FitnessHubPage');
  await app.getByRole('button', { name: /^See your body fat change/ }).click();
  await press(visit, 'New body scan');
  await press(visit, 'Back up');
  await readScanTutorial(visit);
  await app.getByText('Your weight today').waitFor();
  await press(visit, 'Continue');
  await allowCamera(visit);
  await app.getByText(plan.titles.result).waitFor({ timeout: SCAN_PATIENCE_MS });
  await press(visit, 'Continue');
  await plan.chooseFrequency(visit);
  await app.getByText('Start again with a target?').waitFor();
  await screenshot('the question');
  await press(visit, 'Start again');
  await plan.seePlan(visit);
  await plan.openHub(visit);
  await app.getByText(/^Target: /).waitFor();
  await screenshot('target');
  expect(await plan.listPlans(visit)).toEqual(['LOSE_FAT ACTIVE', 'LOSE_FAT CANCELED']);
});

journey('An early plan goes from its questions to a counted workout', CLOSED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.gates.setTreatment('PersonalizedFitnessPlans', 'T2');
    simulatedApplication.open();
  });
  const card = app.getByTestId('pfp-intake-in-feed');
  await scrollToCard(visit, card);
  await card.click();
  await plan.answerQuestions(visit, 'Lose body fat');
  await seePage(visit, 'Thanks, that helps');
  await press(visit, 'Continue');
  await press(visit, 'Start without a score');
  await press(visit, 'Got it');
  await plan.goOnWithoutScan(visit);
  await plan.allowReminders(visit);
  await plan.seePlan(visit);
  await screenshot('the plan');
  await plan.openHub(visit);
  await press(visit, 'Close');
  await press(visit, /^Workout 1/);
  await beginWorkoutFilm(visit);
  await spend(visit, 30);
  const countWorkouts = () =>
    simulate(
      ({ simulatedRecommendations }) =>
        simulatedRecommendations.plansOf('person-maya')[0]?.counted.length,
    );
  await expect.poll(countWorkouts).toBe(1);
  await screenshot('counted');
});

journey('Nothing of a plan is left for the next person', CLOSED, async (visit) => {
  const { app, screenshot } = visit;
  await startWithPlan(visit);
  await expect.poll(() => listReminders(visit)).not.toEqual([]);
  await visit.openPage('FitnessHubPage');
  await seeWorkouts(visit);
  await press(visit, 'Back');
  await removeBandAndSignOut(visit);
  await seeSignedOutPage(visit);
  await expect.poll(() => listReminders(visit)).toEqual([]);

  await comeNext(visit, 'Jonas');
  await visit.openPage('FitnessHubPage');
  await app.getByRole('button', { name: /Create my plan/i }).click();
  await screenshot('introduction');
  await press(visit, 'Get started');
  await seePage(visit, plan.titles.goal);
  expect(await app.getByRole('radio', { checked: true }).count()).toBe(0);
  expect(await listReminders(visit)).not.toContain('Time for a body scan');
  await screenshot('no answer of the first');
});

journey('Content preferences are asked for, and kept', { paired: true }, async (visit) => {
  const { app, screenshot } = visit;
  await openTab(visit, 'Settings');
  await press(visit, /^Content preferences/);
  await plan.answer(visit, 'What would you like to see more of?', 'Eating better');
  await plan.answer(visit, 'How often may we suggest something?', 'Once a week');
  await seePage(visit, 'What matters most to you?');
  for (const name of ['A calmer mind', 'More energy']) await app.getByLabel(name).click();
  await screenshot('order');
  await plan.answer(visit, 'What matters most to you?', 'A stronger body');
  await plan.answer(visit, 'How much time do you have for yourself on a weekday?', '45 minutes');
  await press(visit, 'Finish');
  await app.getByText('Your preferences have been updated.').waitFor();
  await screenshot('settings');
});
