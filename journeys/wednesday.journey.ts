// One camera and one person in front of it, for three domains. The results also appear in other
// places.

import {
  allowCamera,
  bodyPage,
  prepareFirstScan,
  seeScanResult,
  seeScanStage,
  setSecondsToCompute,
} from './steps/bodyScan.mts';
import { readCameraIntroduction } from './steps/cameraWorkout.mts';
import * as plan from './steps/fitnessPlan.mts';
import { listAssessments, readMovementTutorial, seeScores } from './steps/movement.mts';
import { picker, seeHome, seePage } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { listDone } from './steps/programs.mts';
import { openTab } from './steps/session.mts';
import { openSetting } from './steps/settings.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/**
 * The application is opened by `simulatedApplication.open()` in `wakeUpOnWednesday`, once clock,
 * plan and program are set.
 */
const CLOSED = { paired: true, closed: true };
/**
 * The label is used to pick the weight and to find it again in the profile. The body page and the
 * Health tab show the bare figure, so another weight also means changing the '140' in `scan` and
 * `seeResults`.
 */
const WEIGHT = '140 lb';
const WORKOUT_PATIENCE = { timeout: 60_000 };

/**
 * The morning of somebody with a plan to lose fat since Monday, and a program. They haven't been in
 * front of the camera yet.
 */
async function wakeUpOnWednesday(visit: Visit) {
  // Everything is prepared in one call that ends with `open()`, so the first thing the application
  // reads is the finished state.
  await visit.simulate((simulator) => {
    const { simulatedPhone, simulatedPrograms, simulatedRecommendations } = simulator;
    // June 11, 2025 is a Wednesday. `seeResults` looks for 'Done on Jun 11', so the two dates have
    // to change together.
    simulatedPhone.clock.set('2025-06-11T15:00');
    simulatedPhone.band.pair();
    simulatedPhone.notifications.setStatus('Authorized');
    simulator.simulatedQuestionnaires.answer('person-maya', { goal: ['LOSE_FAT'] });
    simulatedRecommendations.start('person-maya');
    // Two days back from Wednesday the 11th puts the start of the plan on Monday the 9th.
    simulatedRecommendations.moveBack('person-maya', 2);
    simulatedPrograms.start('person-maya', 'program-three-strong-days');
    simulator.simulatedExerciseCatalog.shortenEvaluation(1);
    simulator.simulatedProgramCatalog.shortenCameraWorkout();
    simulator.simulatedApplication.open();
  });
  await setSecondsToCompute(visit, '1');
  await seeHome(visit);
}

/** Checks that the phone has returned to its normal state after filming. */
const seePhoneAtRest = ({ simulate }: Visit) =>
  expect
    .poll(() =>
      simulate(({ simulatedPhone: { camera, screen, sounds } }) => ({
        camera: camera.owner(),
        isKeptAwake: screen.isKeptAwake(),
        orientation: screen.orientation(),
        sound: sounds.current(),
      })),
    )
    .toEqual({ camera: null, isKeptAwake: false, orientation: 'portrait', sound: null });

/**
 * Returns the body fat as the page words it, not as a number, because `setTarget` and `seeResults`
 * search for that same text elsewhere.
 */
async function scan(visit: Visit): Promise<string> {
  await prepareFirstScan(visit);
  await picker(visit).selectOption({ label: WEIGHT });
  await press(visit, 'Continue');
  await allowCamera(visit);
  await seeScanResult(visit);
  await seePhoneAtRest(visit);
  await bodyPage(visit).getByText('140', { exact: true }).first().waitFor();
  await visit.screenshot('the scan');
  // Takes the first text with a digit inside the element, which passes over labels without one.
  return bodyPage(visit).getByTestId('scan-body-fat').getByText(/\d/).first().innerText();
}

/** Begins another scan. Today's weight and the permission are already known. */
async function beginAnotherScan(visit: Visit) {
  // This scan is given up while still aligning, so it yields no figure. It shows that closing
  // midway also releases the camera and restores orientation, sound and screen.
  await press(visit, 'New body scan');
  await visit.app.getByTestId('vbcTakeNewBodyScan').click();
  await press(visit, 'Start scan');
  await seeScanStage(visit, 'aligning');
  await press(visit, 'Close');
  await seePage(visit, 'Body');
  await seePhoneAtRest(visit);
}

/** Sets the plan's target with the figure of the scan. Nobody is asked to take another scan. */
async function setTarget(visit: Visit, bodyFat: string) {
  // Expects to start on the body page, where `beginAnotherScan` ends, and leaves the visit on the
  // plan's page.
  const { app, screenshot } = visit;
  await press(visit, 'Back');
  await press(visit, 'Fitness Plan');
  await press(visit, /^See your body fat change.*Set a target/);
  await seePage(visit, plan.titles.result);
  // Hidden elements may hold the same figure, and without the filter `first()` could wait for one
  // of those.
  await app.getByText(bodyFat).filter({ visible: true }).first().waitFor();
  await press(visit, 'Continue');
  await plan.chooseFrequency(visit);
  await press(visit, 'Start again');
  await plan.seePlan(visit);
  await press(visit, 'See my plan');
  await seePage(visit, 'Fitness Plan');
  // This closes the welcome to the new week.
  await press(visit, 'Close');
  await app.getByText(/^Target: /).waitFor();
  await screenshot('the plan with its target');
}

/**
 * Takes a movement assessment from the Health tab and returns its score as digits, for
 * `seeResults` to find on the tab's card.
 */
async function assess(visit: Visit): Promise<string> {
  const { app, screenshot } = visit;
  await openTab(visit, 'Health');
  await app.getByTestId('movement_ingress').click();
  await press(visit, 'Start your assessment');
  await readMovementTutorial(visit, { isCameraAllowed: true });
  await seeScores(visit);
  await seePhoneAtRest(visit);
  await screenshot('the scores');
  // The pattern only matches once a number is there, so the text is never read without its score.
  const summary = await app.getByText(/Your movement score is \d+/).innerText();
  // The way back leads through the page of all assessments.
  for (const title of ['Your results', 'Movement']) {
    await seePage(visit, title);
    await press(visit, 'Back');
  }
  // From 'Your movement score is 87' this returns '87'.
  return /\d+/.exec(summary)?.[0] ?? '';
}

/**
 * Ends with the result of the workout still open. `seeResults` begins by closing it.
 */
async function train(visit: Visit) {
  const { app, screenshot } = visit;
  await openTab(visit, 'Home');
  await press(visit, /^Workout 2/i);
  await readCameraIntroduction(visit);
  // The whole camera workout passes during this wait, hence the longer limit of 60 seconds.
  await app.getByText('See your insights').waitFor(WORKOUT_PATIENCE);
  await seePhoneAtRest(visit);
  await screenshot('its result');
}

/**
 * Looks for the results of all three domains outside the pages that produced them: on home, in the
 * Health tab, in the plan and in the profile.
 */
async function seeResults(visit: Visit, { bodyFat, score }: { bodyFat: string; score: string }) {
  const { app, screenshot } = visit;
  await press(visit, 'Close');
  await app.getByText('Completed').filter({ visible: true }).waitFor();
  await press(visit, 'Back');
  await app.getByText('Done on Jun 11').first().waitFor();
  await screenshot('home');
  // `count()` doesn't wait, so it is polled until exactly one element is left with this title.
  await expect.poll(() => app.getByText('Full body basics').count()).toBe(1);

  await openTab(visit, 'Health');
  await screenshot('health');
  const bodyCard = app.getByTestId('ReturningUserBodyDomainHubCard');
  // With `exact`, only an element whose whole text is the figure counts, not a longer sentence
  // that contains it.
  await bodyCard.getByText(bodyFat, { exact: true }).waitFor();
  await bodyCard.getByText('140', { exact: true }).waitFor();
  await app.getByTestId('brask-domain-hub-rtue').getByText(score, { exact: true }).waitFor();
  await press(visit, 'Fitness Plan');
  await app.getByText('1/3').waitFor();
  await screenshot('plan');

  await openSetting(visit, 'profile');
  await app.getByRole('button', { name: `Weight, ${WEIGHT}` }).waitFor();
  await screenshot('profile');
}

// The steps build on each other: each starts on the page where the one before it ended, and the
// figures of `scan` and `assess` are handed on to be found again at the end.
journey('One camera for a scan, an assessment and a workout', CLOSED, async (visit) => {
  await wakeUpOnWednesday(visit);
  const bodyFat = await scan(visit);
  await beginAnotherScan(visit);
  await setTarget(visit, bodyFat);
  const score = await assess(visit);
  await train(visit);
  await seeResults(visit, { bodyFat, score });
  // Both lists are compared whole, so an assessment or a workout recorded twice would fail here
  // even if the pages looked right.
  expect(await listAssessments(visit)).toEqual([['end', 1]]);
  expect(await listDone(visit)).toEqual(['sample-interactive']);
});
