import { readDevice } from './steps/bedside.mts';
import { listBodyPictures, seeScanStage, setSecondsToCompute } from './steps/bodyScan.mts';
import { listPlans, openIntake, titles as planTitles } from './steps/fitnessPlan.mts';
import { readMenu } from './steps/nutrition.mts';
import { restart, seeHome, seePage } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { listRunningPrograms, openProgram, pressInSheet, stairs } from './steps/programs.mts';
import { wakeUpOnSaturday } from './steps/saturday.mts';
import { openTab } from './steps/session.mts';
import {
  openSleepOfToday,
  readTimeAsleep,
  shortenNight,
  waitForTimeAsleep,
} from './steps/sleep.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const CLOSED = { paired: true, closed: true };

/**
 * Acts, and kills the application once the service has done that step, but before the phone knows.
 */
async function killAfter(
  visit: Visit,
  at: [step: string, nth?: number],
  act: () => Promise<unknown>,
) {
  const { simulate } = visit;
  await simulate(({ simulatedPhone }, stop) => void simulatedPhone.steps.stopAfter(...stop), at);
  await act();
  await simulate(({ simulatedPhone }) => simulatedPhone.steps.stops()[0]?.reached);
  await restart(visit);
  await seeHome(visit);
}

const openAlarms = ({ app }: Visit) =>
  app.getByRole('button', { name: 'Alarms', exact: true }).first().click();

async function planSalad(visit: Visit) {
  await visit.openPage('MyLabsRecipeDetailPage', { contentId: 'recipe-greek-salad' });
  await press(visit, 'Add to menu');
  await visit.app.getByRole('dialog').getByRole('checkbox', { name: 'Snack' }).click();
  await pressInSheet(visit, 'Add to menu');
}

journey('Whatever is killed on a Saturday stands once in the evening', CLOSED, async (visit) => {
  const { app, openPage, screenshot } = visit;
  await wakeUpOnSaturday(visit);
  await openSleepOfToday(visit);
  const recorded = await readTimeAsleep(visit);
  await shortenNight(visit);
  await killAfter(visit, ['ManualEditSleepSession'], () => press(visit, 'Save'));

  await openTab(visit, 'Settings');
  await openAlarms(visit);
  await press(visit, 'Add alarm');
  await killAfter(visit, ['bedside-alarms.simulated.test/v1/alarms'], () => press(visit, 'Save'));

  const menu = await readMenu(visit);
  await killAfter(visit, ['meal-plan.simulated.test/v1/mealPlan/components'], () =>
    planSalad(visit),
  );
  await planSalad(visit);
  await app.getByRole('dialog').waitFor({ state: 'hidden' });

  await openProgram(visit, stairs.id);
  await press(visit, 'Start program');
  await killAfter(visit, ['programs.simulated.test/v1/experiments', 2], () =>
    pressInSheet(visit, 'Start program'),
  );

  await openIntake(visit, { editPlan: true });
  await seePage(visit, planTitles.goal);
  await app.getByLabel('Gain muscle', { exact: true }).click();
  await press(visit, 'Continue');
  await seePage(visit, planTitles.level);
  await restart(visit);

  await setSecondsToCompute(visit, '10');
  await openPage('TwirlCaptureNavigationWrapper');
  await press(visit, 'Start scan');
  await app.getByText('Your weight today').waitFor();
  await press(visit, 'Continue');
  await seeScanStage(visit, 'computing');
  await restart(visit);
  await seeHome(visit);

  await openSleepOfToday(visit);
  await waitForTimeAsleep(visit, (time) => time !== recorded);
  await screenshot('the night, corrected');
  expect((await readDevice(visit)).alarms).toEqual(['2025-06-15T07:00 ON']);
  expect(await readMenu(visit)).toEqual([...menu, '2025-06-14 SNACK'].toSorted());
  expect(await listRunningPrograms(visit)).toEqual([stairs.id]);
  // The scan has continued by itself, and shows a picture of each side.
  await expect
    .poll(async () => (await listBodyPictures(visit)).filter((name) => name.includes('/kept/')))
    .toHaveLength(4);
  expect(await listPlans(visit)).toEqual(['LOSE_FAT ACTIVE']);
});
