import { seeCount, stepsTile } from './steps/activity.mts';
import { bringBandBack, seeAllSynced, takeBandAway } from './steps/band.mts';
import {
  beginWorkout,
  openLiveWorkout,
  readMinutes,
  readSessions,
  readWorkoutKeys,
  seeRunning,
  seeSaved,
  trainFor,
} from './steps/liveWorkout.mts';
import { readShoppingList } from './steps/nutrition.mts';
import { restart, seeHome } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { wakeUpOnSaturday } from './steps/saturday.mts';
import { openTab, setOnline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const CLOSED = { paired: true, closed: true };

const seeLastNight = ({ app }: Visit) =>
  app.getByRole('button', { name: 'Great, 100 pts' }).waitFor({ timeout: 60_000 });

const countRecordsSentAgain = ({ simulate }: Visit) =>
  simulate(
    ({ simulatedHealthData }) =>
      simulatedHealthData.recordsOf('person-maya').filter(({ timesWritten }) => timesWritten > 1)
        .length,
  );

journey('A Saturday without a network and without the band stands once', CLOSED, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
  await wakeUpOnSaturday(visit);
  await seeLastNight(visit);
  await seeCount(stepsTile(visit), 1200);
  // Nobody has opened the shopping list on this phone yet.
  await openPage('MyLabsRecipeDetailPage', { contentId: 'recipe-apples-with-seeds' });
  await app.getByRole('button', { name: 'Add to shopping list' }).waitFor();
  await expect
    .poll(() =>
      simulate(({ simulatedPhone }) => simulatedPhone.storage.get('personRecord:shoppingLists')),
    )
    .toBeTruthy();
  await setOnline(visit, false);
  await press(visit, 'Add to shopping list');
  await app.getByText('Added to your shopping list').waitFor();

  await restart(visit);
  await seeLastNight(visit);
  await seeCount(stepsTile(visit), 1200);
  await screenshot('home, offline from the start');
  await openTab(visit, 'Health');
  await app.getByTestId('pfp_ingress').waitFor();

  await openTab(visit, 'Home');
  await openLiveWorkout(visit);
  await beginWorkout(visit);
  await trainFor(visit, 10);
  await restart(visit);
  await seeRunning(visit);
  expect(await readMinutes(visit)).toBe(10);
  await takeBandAway(visit);
  await trainFor(visit, 10);
  await press(visit, 'Pause');
  await press(visit, 'End workout');
  await seeSaved(visit);
  await screenshot('the workout, without network and band');
  await restart(visit);
  await seeHome(visit);
  expect(await readSessions(visit)).toEqual([]);

  // In the afternoon the phone lands in Lisbon.
  await simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedApplication.leave();
    simulatedPhone.clock.jump(6 * 3_600_000);
    simulatedPhone.clock.setTimeZone('Europe/Lisbon');
    simulatedApplication.open();
  });
  await screenshot('in another time zone');
  await setOnline(visit, true);
  await bringBandBack(visit);
  await seeAllSynced(visit);
  await expect.poll(() => readWorkoutKeys(visit)).toEqual([]);
  expect(await readSessions(visit)).toEqual([{ type: 'Running', minutes: 20, pauses: 0 }]);
  await expect
    .poll(() => readShoppingList(visit))
    .toEqual(['Milk', 'Apples, 2', 'Pumpkin seeds, 3 tbsp', 'Cinnamon, 1 tsp']);
  expect(await countRecordsSentAgain(visit)).toBe(0);
  await seeLastNight(visit);
  await screenshot('home in the evening');
  await openPage('ActivityPage');
  await app.getByRole('button', { name: /^Running, 20 minutes, / }).waitFor();
  await screenshot('the workout stands once');
});
