import { allowCamera, readScanTutorial, seeScanStage } from './steps/bodyScan.mts';
import { scrollToCard } from './steps/feed.mts';
import * as plan from './steps/fitnessPlan.mts';
import { restart, seePage } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { seeOffline, setOnline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const PAIRED = { paired: true };
const { titles } = plan;

journey('A plan begins with questions and a body scan', PAIRED, async (visit) => {
  const { app, screenshot } = visit;
  const card = app.getByTestId('pfp-intake-in-feed');
  await scrollToCard(visit, card);
  await card.scrollIntoViewIfNeeded();
  await screenshot('card at home');
  await card.click();
  await seePage(visit, titles.intro);
  expect(await app.getByRole('tab').count()).toBe(0);
  await screenshot('introduction');
  await press(visit, 'Get started');
  await plan.answerQuestions(visit, 'Lose body fat');
  await seePage(visit, titles.bodyScan);
  await screenshot('invitation to a scan');
  await press(visit, 'Take a body scan');
  await app.getByText('Is this still your weight?').waitFor();
  await screenshot('weight');
  await press(visit, "Yes, that's right");
  await press(visit, 'New body scan');
  await press(visit, 'Back up');
  await readScanTutorial(visit);
  await allowCamera(visit);
  await seeScanStage(visit, 'turning');

  await seePage(visit, titles.result);
  await screenshot('result');
  await press(visit, 'Continue');
  await seePage(visit, titles.frequency);
  await screenshot('frequency');
  await press(visit, 'Continue');
  await seePage(visit, titles.creation);
  await screenshot('creation');
  await plan.allowReminders(visit);
  await plan.seePlan(visit);
  await screenshot('the plan', { whole: true });
  await plan.openHub(visit);
  await screenshot('hub', { whole: true });
  expect(await plan.listPlans(visit)).toEqual(['LOSE_FAT ACTIVE']);
});

/** Stops the application on this page. The next intake has to go on there. */
async function stopOn(visit: Visit, title: string) {
  await seePage(visit, title);
  await restart(visit);
  await plan.openIntake(visit);
  await seePage(visit, title);
}

journey('An intake that is stopped on every page ends with one plan', PAIRED, async (visit) => {
  const { screenshot, simulate } = visit;
  await plan.openIntake(visit);
  await stopOn(visit, titles.intro);
  await press(visit, 'Get started');
  await stopOn(visit, titles.goal);
  await plan.answer(visit, titles.goal, 'Gain muscle');
  await stopOn(visit, titles.level);
  await plan.answer(visit, titles.level, 'I train now and then');
  await plan.answer(visit, titles.workouts, 'Intervals', 'Finish');
  await stopOn(visit, titles.bodyScan);
  await plan.goOnWithoutScan(visit);
  await stopOn(visit, titles.frequency);

  // The service has made the plan, and the application hasn't heard of it.
  await simulate(
    ({ simulatedPhone }) =>
      void simulatedPhone.steps.stopAfter('recommendations.simulated.test/plan/v2/map'),
  );
  await plan.chooseFrequency(visit);
  await expect.poll(() => plan.listPlans(visit)).toEqual(['GAIN_MUSCLE ACTIVE']);
  await restart(visit);
  await plan.openIntake(visit);
  await plan.seePlan(visit);
  await restart(visit);
  await plan.openIntake(visit);
  await plan.seePlan(visit);
  await screenshot('the plan', { whole: true });
  await plan.openHub(visit);
  await plan.allowReminders(visit);
  expect(await plan.listPlans(visit)).toEqual(['GAIN_MUSCLE ACTIVE']);
});

journey('Without a network the intake says so, and goes on afterwards', PAIRED, async (visit) => {
  const { app, screenshot } = visit;
  await plan.beginIntake(visit);
  await plan.answer(visit, titles.goal, 'Gain muscle');
  await plan.answer(visit, titles.level, 'I train now and then');
  await seePage(visit, titles.workouts);
  await app.getByLabel('Intervals').click();
  await setOnline(visit, false);
  await press(visit, 'Finish');
  await app.getByRole('button', { name: 'Try again' }).waitFor();
  await screenshot('at the last question');

  await visit.simulate(({ simulatedCloud }) =>
    simulatedCloud.service('recommendations').breakOff(2),
  );
  await setOnline(visit, true);
  await press(visit, 'Try again');
  await app.getByRole('button', { name: 'Try again' }).waitFor();
  await screenshot('before the measurement');
  await press(visit, 'Try again');

  await plan.goOnWithoutScan(visit);
  await seePage(visit, titles.frequency);
  await setOnline(visit, false);
  await press(visit, 'Continue');
  await seeOffline(visit);
  await screenshot('at the creation');
  expect(await plan.listPlans(visit)).toEqual([]);
  await setOnline(visit, true);
  await press(visit, 'Try again');
  await plan.seePlan(visit);
  expect(await plan.listPlans(visit)).toEqual(['GAIN_MUSCLE ACTIVE']);
});

journey('Another goal ends the old plan when the new one is chosen', PAIRED, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
  await simulate(({ simulatedQuestionnaires, simulatedRecommendations }) => {
    simulatedQuestionnaires.answer('person-maya', { goal: ['LOSE_FAT'] });
    simulatedRecommendations.start('person-maya');
  });
  await restart(visit);
  await openPage('FitnessHubPage');
  await plan.allowReminders(visit);
  const change = async (decision: string) => {
    await plan.openIntake(visit, { editPlan: true });
    await plan.answerQuestions(visit, 'Gain muscle');
    await app.getByText('Change your goal?').waitFor();
    await screenshot(decision);
    await press(visit, decision);
  };
  const goal = () =>
    simulate(({ simulatedQuestionnaires }) => simulatedQuestionnaires.goalOf('person-maya'));

  await change('Keep my goal');
  await expect.poll(goal).toBe('LOSE_FAT');
  await change('Change my goal');
  await seePage(visit, titles.bodyScan);
  // The question has its own close button.
  await app.getByRole('dialog').waitFor({ state: 'detached' });
  await press(visit, 'Close');
  await expect.poll(goal).toBe('LOSE_FAT');
  expect(await plan.listPlans(visit)).toEqual(['LOSE_FAT ACTIVE']);

  await change('Change my goal');
  await plan.goOnWithoutScan(visit);
  await plan.chooseFrequency(visit);
  await plan.seePlan(visit);
  await screenshot('the new plan', { whole: true });
  expect(await plan.listPlans(visit)).toEqual(['GAIN_MUSCLE ACTIVE', 'LOSE_FAT CANCELED']);
  await plan.openHub(visit);
  expect(await plan.countHubs(visit)).toBe(1);
});
