/*
 * Two journeys through activity: one adds a workout by hand while the connection fails in
 * different ways, the other changes the weekly goal. The first counts the sessions stored by the
 * simulated service as well as what the page shows, since only that count reveals a workout stored
 * twice. The second follows one goal through the pages that show it.
 */
import { findInFeed } from './steps/insights.mts';
import {
  changeWeeklyGoal,
  chooseWorkoutType,
  enterWorkoutStart,
  openGoalPage,
  openWorkoutForm,
  press,
  saveWorkout,
} from './steps/workouts.mts';
import { expect, journey } from './support/journey.mts';

journey(
  'A workout is added once, without a network and with a lost answer',
  { onboarded: true, width: 320 },
  async (visit) => {
    const { app, openPage, screenshot, simulate } = visit;
    await openPage('ActivityPage');
    await app.getByTestId('activity-hero').first().waitFor();
    await openWorkoutForm(visit);
    await chooseWorkoutType(visit, 'Rowing');
    await enterWorkoutStart(visit, '23:00');
    await saveWorkout(visit);
    // A workout of 30 minutes from 23:00 would end at 23:30, later than the simulated time, so the
    // form refuses it. From 10:00 it is accepted.
    await app.getByText('This workout would end in the future').waitFor();
    await press(visit, /^ok$/i);
    await enterWorkoutStart(visit, '10:00');
    await screenshot('the form');

    await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
    await saveWorkout(visit);
    await app.getByText("We couldn't connect").waitFor();
    await screenshot('offline');

    // The answer is set to be lost before the network returns, so no request can get through
    // normally in between.
    await simulate(({ simulatedCloud, simulatedPhone }) => {
      simulatedCloud.service('healthData').loseAnswer();
      simulatedPhone.network.goOnline();
    });
    const countStored = () =>
      simulate(({ simulatedHealthData }) => simulatedHealthData.sessionsOf('person-maya').length);
    const countFailures = () =>
      simulate(
        ({ simulatedPhone }) =>
          simulatedPhone.analytics.events('manual_activity_add_failure').length,
      );
    await press(visit, 'Try again');
    // One failure comes from being offline and one from the lost answer. Waiting for the second
    // ensures that the attempt is over before the stored sessions are counted.
    await expect.poll(countFailures).toBe(2);
    // The service did store the workout; only its answer went missing.
    expect(await countStored()).toBe(1);
    await press(visit, 'Cancel');

    await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').recover());
    await saveWorkout(visit);
    await app.getByTestId('activity_type').waitFor({ state: 'detached' });
    await app.getByLabel(/^Rowing, 30 minutes, 30 p/).waitFor();
    // Saving the same form again still leaves one session, so the repetition wasn't taken for a
    // new workout.
    expect(await countStored()).toBe(1);
    await screenshot('in the carousel');

    await press(visit, 'Back');
    await findInFeed(visit, 'Morning rowing');
  },
);

journey(
  'A weekly goal is set and reset, and counts everywhere',
  { paired: true },
  async (visit) => {
    const { app, openPage, screenshot } = visit;
    await openGoalPage(visit);
    await changeWeeklyGoal(visit, 600);
    await app.getByRole('button', { name: 'Weekly goal, 600 points' }).waitFor();
    await screenshot('the goal page');

    await press(visit, 'Back');
    await app.getByText('600 points a week').waitFor();
    await openPage('ActivityPage');
    await app.getByRole('button', { name: 'Weekly goal 600' }).waitFor();
    await screenshot('the ring');

    await openPage('ActivityGoalsSettingsPage');
    // Without a number the goal is reset, here from 600 back to 150 points.
    await changeWeeklyGoal(visit);
    await app.getByRole('button', { name: 'Weekly goal, 150 points' }).waitFor();
  },
);
