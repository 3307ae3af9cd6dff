import { restart } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import {
  answersOf,
  countReminders,
  listRunningPrograms,
  openProgram,
  pressInSheet,
  stairs,
  startWithReminder,
} from './steps/programs.mts';
import { seeOffline, setOnline } from './steps/session.mts';
import {
  chooseWorkoutType,
  enterWorkoutStart,
  openWorkoutForm,
  saveWorkout,
} from './steps/workouts.mts';
import { expect, journey } from './support/journey.mts';

const PAIRED = { paired: true };
const CLOSED = { paired: true, closed: true };
const WATER = 'program-eight-glasses-of-water';
const BAND = 'program-move-every-day';

journey('A program starts once, whatever is lost, until five run', PAIRED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await openProgram(visit, stairs.id);
  await simulate(({ simulatedCloud }) => simulatedCloud.service('programs').loseAnswer(1));
  await startWithReminder(visit);
  await app.getByText(stairs.question).waitFor();
  await screenshot('it runs');
  expect(await listRunningPrograms(visit)).toEqual([stairs.id]);
  await expect.poll(() => countReminders(visit)).toBe(7);
  await press(visit, 'Yes');
  await expect.poll(() => countReminders(visit)).toBe(6);

  // The application is killed once the service has the program, but before the phone knows.
  await openProgram(visit, WATER);
  await press(visit, 'Start program');
  await simulate(({ simulatedPhone: { steps } }) => {
    steps.stopAfter('programs.simulated.test/v1/experiments', 2);
  });
  await pressInSheet(visit, 'Start program');
  await expect.poll(() => listRunningPrograms(visit)).toHaveLength(2);
  await restart(visit);
  await openProgram(visit, WATER);
  await app.getByText('Did you drink eight glasses of water?').waitFor();
  await screenshot('it runs after a restart');

  await openProgram(visit, BAND);
  await press(visit, 'Start program');
  await simulate(({ simulatedPrograms: { contentIds, start } }) => {
    for (const id of contentIds.slice(-3)) start('person-maya', id);
  });
  await pressInSheet(visit, 'Start program');
  await app.getByText('You have five programs already').waitFor();
  await screenshot('five run already');
  await press(visit, 'Got it');

  await openProgram(visit, stairs.id);
  await press(visit, 'Cancel program');
  await pressInSheet(visit, 'Cancel program');
  await app.getByText('Program canceled').waitFor();
  await screenshot('one is cancelled');
  expect(await listRunningPrograms(visit)).toHaveLength(4);
  await expect.poll(() => countReminders(visit)).toBe(0);
});

journey("A program's days are answered, whatever is lost", CLOSED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await simulate(({ simulatedApplication, simulatedPrograms }) => {
    simulatedPrograms.start('person-maya', 'program-take-the-stairs');
    simulatedPrograms.moveToNextDay('person-maya');
    simulatedApplication.open();
  });

  await openProgram(visit, stairs.id);
  await app.getByText(stairs.question).waitFor();
  await setOnline(visit, false);
  await press(visit, 'Yes');
  await seeOffline(visit);
  await app.getByRole('button', { name: 'Yes', exact: true }).waitFor();
  await screenshot('without a network');
  await setOnline(visit, true);
  await press(visit, 'Not now');
  await press(visit, /^Thursday/);
  await expect.poll(() => answersOf(visit, stairs.id)).toEqual(['ADHERED', 'NO_DATA']);

  // The application is killed once the service has the answer, but before the phone knows.
  await simulate(async ({ simulatedPhone: { steps }, simulatedPrograms }) => {
    const [id] = simulatedPrograms
      .programsOf('person-maya')
      .filter(({ experimentId }) => experimentId === 'program-take-the-stairs')
      .map(({ experimentInstanceId }) => experimentInstanceId);
    steps.stopAfter(`programs.simulated.test/v1/experiments/${id}/adherence`);
  });
  await press(visit, /^Today/);
  await expect.poll(() => answersOf(visit, stairs.id)).toEqual(['ADHERED', 'ADHERED']);
  await restart(visit);
  await openProgram(visit, stairs.id);
  await app.getByRole('button', { name: 'TODAY - done' }).waitFor();
  await screenshot('both days are done');
});

// This program asks for half an hour of movement a day.
journey("The band's walk and one entered by hand count for a program", CLOSED, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
  await simulate(({ simulatedApplication, simulatedHealthData, simulatedPhone, ...services }) => {
    simulatedHealthData.hideHistory('person-maya', { from: '2025-06-13' });
    services.simulatedPrograms.start('person-maya', 'program-move-every-day');
    simulatedPhone.band.record({ minutes: 20, steps: 2000 });
    simulatedApplication.open();
  });
  await openProgram(visit, BAND);
  // The first sync's records come after the program was loaded.
  await app.getByText(/^20m/).waitFor({ timeout: 60_000 });
  await screenshot('the walk that the band has seen');

  await openPage('ActivityPage');
  await app.getByTestId('activity-hero').first().waitFor();
  await openWorkoutForm(visit);
  await chooseWorkoutType(visit, 'Walking');
  await enterWorkoutStart(visit, '10:00');
  await saveWorkout(visit);
  await app.getByTestId('activity_type').waitFor({ state: 'detached' });
  await press(visit, 'Back');
  await app.getByRole('button', { name: 'TODAY - done' }).waitFor();
  await screenshot('with the one entered by hand');
});
