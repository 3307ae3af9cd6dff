import { pull } from './steps/band.mts';
import {
  beginWorkout,
  openLiveWorkout,
  readMinutes,
  readSessions,
  readWorkoutKeys,
  seeBandProfile,
  seePaused,
  seeRecordsArrive,
  seeRunning,
  seeSaved,
  trainFor,
} from './steps/liveWorkout.mts';
import {
  acceptDisclaimer,
  chooseBand,
  choosePerson,
  enterCode,
  enterProfile,
  readTutorial,
  restart,
  seeHome,
  seePage,
  signIn,
  titles,
  wearBand,
} from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { endSession, seeOffline, setOnline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';

const PAIRED = { paired: true };

journey('A workout with the band, from the tab to the carousel', PAIRED, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
  await openLiveWorkout(visit);
  await screenshot('the choice');
  await beginWorkout(visit);
  await app.getByRole('group', { name: /^\d+ beats per minute/ }).waitFor();
  await app.getByLabel('0 point').waitFor();
  await seeBandProfile(visit, true);
  await screenshot('running');

  await trainFor(visit, 20);
  expect(await readMinutes(visit)).toBe(20);
  await seeRecordsArrive(visit);
  await trainFor(visit, 5);
  await app.getByLabel(/^[1-9]\d* points$/).waitFor();
  await press(visit, 'Pause');
  await seePaused(visit);
  await screenshot('paused');
  await trainFor(visit, 10);
  expect(await readMinutes(visit)).toBe(25);
  await press(visit, 'Resume');
  await seeRunning(visit);
  await trainFor(visit, 5);
  expect(await readMinutes(visit)).toBe(30);

  await press(visit, 'Pause');
  // Without this delay, the workout may be saved before anybody has looked.
  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').delay(5000));
  await press(visit, 'End workout');
  await app.getByText('Saving your workout…').waitFor();
  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').recover());
  await screenshot('its details while it is saved');
  await seeSaved(visit);
  await screenshot('its details');
  expect(await readSessions(visit)).toEqual([{ type: 'Running', minutes: 40, pauses: 1 }]);
  await seeBandProfile(visit, false);
  expect(await readWorkoutKeys(visit)).toEqual([]);

  await press(visit, 'Back');
  await app.getByRole('button', { name: 'Start workout' }).waitFor();
  await openPage('ActivityPage');
  const tile = app.getByRole('button', { name: /^Running, \d+ minutes, \d+ p/ });
  await tile.waitFor();
  await screenshot('in the carousel');
  await tile.click();
  await app.getByRole('heading', { name: 'Running' }).waitFor();
  await press(visit, 'Back');
  await press(visit, 'Add a workout');
  await press(visit, /^Start a workout now/);
  await app.getByRole('button', { name: 'Start workout' }).waitFor();
});

journey('A workout outlasts the application, whenever that is killed', PAIRED, async (visit) => {
  const { screenshot } = visit;
  await openLiveWorkout(visit);
  await beginWorkout(visit);
  await trainFor(visit, 10);
  await restart(visit);
  await seeRunning(visit);
  expect(await readMinutes(visit)).toBe(10);
  await screenshot('running again');

  await press(visit, 'Pause');
  await seePaused(visit);
  await restart(visit);
  await seePaused(visit);
  expect(await readMinutes(visit)).toBe(10);
  await screenshot('still paused');

  await press(visit, 'End workout');
  await restart(visit);
  await seeHome(visit);
  await expect.poll(() => readWorkoutKeys(visit)).toEqual([]);
  expect(await readSessions(visit)).toEqual([{ type: 'Running', minutes: 10, pauses: 0 }]);
  await screenshot('home');
});

journey('A workout without a network is stored once there is one', PAIRED, async (visit) => {
  const { app, screenshot } = visit;
  await openLiveWorkout(visit);
  await setOnline(visit, false);
  await beginWorkout(visit);
  await seeOffline(visit);
  await screenshot('the warning');
  await trainFor(visit, 20);
  await press(visit, 'Pause');
  await press(visit, 'End workout');
  await seeSaved(visit);
  await app.getByText('Your workout is safe on your phone.', { exact: false }).waitFor();
  expect(await readSessions(visit)).toEqual([]);
  await screenshot('what the phone knows');

  await setOnline(visit, true);
  await expect
    .poll(() => readSessions(visit))
    .toEqual([{ type: 'Running', minutes: 20, pauses: 0 }]);
  await pull(visit);
  await app.getByText('Your workout is safe on your phone.', { exact: false }).waitFor({
    state: 'hidden',
  });
  await screenshot('with its points');
});

journey('A workout waits for the person whose it is', PAIRED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await openLiveWorkout(visit);
  await setOnline(visit, false);
  await beginWorkout(visit);
  await trainFor(visit, 10);
  await setOnline(visit, true);
  await endSession(visit);

  await signIn(visit, 'Jonas');
  await seePage(visit, titles.person);
  await screenshot('somebody else');
  expect(await app.getByText(/workout/i).count()).toBe(0);
  expect(await readWorkoutKeys(visit)).toHaveLength(2);
  expect(
    await simulate(({ simulatedHealthData }) => simulatedHealthData.sessionsOf('person-jonas')),
  ).toEqual([]);

  await endSession(visit);
  await signIn(visit, 'Maya');
  await choosePerson(visit, 'Maya');
  await enterProfile(visit);
  await enterCode(visit);
  await acceptDisclaimer(visit);
  await chooseBand(visit);
  await readTutorial(visit);
  await wearBand(visit);
  await expect.poll(() => readWorkoutKeys(visit)).toEqual([]);
  expect(await readSessions(visit)).toEqual([{ type: 'Running', minutes: 10, pauses: 0 }]);
  await screenshot('home');
});
