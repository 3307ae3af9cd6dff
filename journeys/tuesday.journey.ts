// The second day with a plan: the night before it, a correction, and the first workout.

import { landingPage, openActivityOfToday } from './steps/activity.mts';
import { scrollFeedTo, scrollToCard } from './steps/feed.mts';
import { findInFeed } from './steps/insights.mts';
import { readSessions } from './steps/liveWorkout.mts';
import { press } from './steps/press.mts';
import { beginWorkoutFilm, listDone, openProgram, spend } from './steps/programs.mts';
import {
  openSleepOfToday,
  readTimeAsleep,
  shortenNight,
  sleepPage,
  waitForTimeAsleep,
} from './steps/sleep.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** How long to wait in the morning for the band and the service, on a busy machine. */
const MORNING_PATIENCE = { timeout: 60_000 };
/**
 * This goes into two regular expressions as it is, so a title with characters that are special
 * there would have to be escaped.
 */
const WORKOUT = 'Shoulder care: first steps';
const PROGRAMS = { sleep: 'program-seven-hours-of-sleep', movement: 'program-move-every-day' };

/** The morning after the plan was made. Only the band knows the night. */
const wakeUpOnTuesday = ({ simulate }: Visit) =>
  simulate((simulator, programs) => {
    const { simulatedHealthData, simulatedPhone, simulatedPrograms } = simulator;
    simulatedPhone.notifications.setStatus('Authorized');
    // The plan starts while the clock stands on Monday evening, and the clock then moves to
    // Tuesday morning. This order makes Tuesday the second day and leaves a night between for the
    // band to record.
    simulatedPhone.clock.set('2025-06-16T19:00');
    simulator.simulatedRecommendations.start('person-maya');
    simulatedPhone.clock.set('2025-06-17T07:30');
    // Pairing the band again leaves out the days since its first pairing.
    simulatedPhone.band.pair();
    simulatedPhone.band.recordNight();
    simulatedHealthData.hideHistory('person-maya', { from: '2025-06-16T18:00' });
    for (const id of Object.values(programs)) simulatedPrograms.start('person-maya', id);
    // The application opens last, so that its first start already finds the plan, the night and
    // the programs.
    simulator.simulatedApplication.open();
  }, PROGRAMS);

/**
 * Playwright heeds `exact` for a string and ignores it for a regular expression, so a pattern
 * passed here needs its own ^ and $.
 */
const sleepTile = ({ app }: Visit, score: RegExp | string) =>
  app.getByRole('button', { name: score, exact: true });

/** Reads the minutes of deep sleep: "1 h 3 min" is 63. */
async function readDeepMinutes(visit: Visit): Promise<number> {
  const row = await sleepPage(visit)
    .getByRole('button', { name: /^Deep\b/ })
    .innerText();
  // The hours are optional: "48 min" leaves them undefined, and the default makes 60 * 0 + 48 =
  // 48. A row without minutes doesn't match at all and gives 0.
  const [, hours = 0, minutes = 0] = /(?:(\d+)\s*h)?\s*(\d+)\s*min/.exec(row) ?? [];
  return 60 * Number(hours) + Number(minutes);
}

async function correctTheNight(visit: Visit) {
  const { app, screenshot } = visit;
  await sleepTile(visit, 'Sleep, Great, 95 pts').waitFor(MORNING_PATIENCE);
  await screenshot('the night is there');
  // The recorded night is long enough for the program and counts as one day. The same page is read
  // again after the correction, when the day must be gone.
  await openProgram(visit, PROGRAMS.sleep);
  await app.getByText('1 of 7 days done').waitFor();
  await press(visit, 'Back');

  await openSleepOfToday(visit);
  // Both values are read before the night is shortened, as they can't be had from the page
  // afterwards.
  const recorded = await readTimeAsleep(visit);
  const recordedDeep = await readDeepMinutes(visit);
  await shortenNight(visit);
  await press(visit, 'Save');
  // Saving doesn't change the page at once. Waiting for another time asleep keeps the next line
  // from reading the old deep sleep.
  await waitForTimeAsleep(visit, (time) => time !== recorded);
  const deep = await readDeepMinutes(visit);
  expect(deep).toBeLessThan(recordedDeep);
  await screenshot('corrected');
  await press(visit, 'Back');

  // Nobody refreshes the page and no sync comes, but everything about the night is updated.
  await sleepTile(visit, /^Sleep, Good, \d+ pts$/).waitFor();
  // The insight must carry the corrected number, written in minutes alone: a row of "1 h 3 min" is
  // sought as "63 minutes of deep sleep".
  await findInFeed(visit, `${deep} minutes of deep sleep`);
  await screenshot('the insight');
  await openProgram(visit, PROGRAMS.sleep);
  await app.getByText('0 of 7 days done').waitFor();
  await screenshot('the program');
  await press(visit, 'Back');
}

async function followFirstWorkout(visit: Visit) {
  const { app, screenshot } = visit;
  const upNext = app.getByRole('button', { name: /^Workout 1/ });
  // findInFeed may have left the feed far down, so the search for the card starts from the top.
  await scrollFeedTo(visit, 0);
  await scrollToCard(visit, upNext);
  await upNext.click();
  await beginWorkoutFilm(visit);
  // These thirty minutes come back in the checks of findItEverywhere: in the activity, in the
  // program and in the list of sessions.
  await spend(visit, 30);
  const results = app.getByTestId('session-results-bottom-sheet-wrapper');
  await results.getByText('Great work, Maya!').waitFor();
  // `exact` matters, because a plain text search would also accept a longer text that contains 60.
  // The activity must later show the same 60.
  await results.getByText('60', { exact: true }).waitFor(MORNING_PATIENCE);
  await screenshot('the results');
  await press(visit, 'Done');
  await press(visit, 'Back');
}

async function findItEverywhere(visit: Visit) {
  const { app, openPage, screenshot } = visit;
  // The card that was called "Workout 1" must now say when it was done. Anything may stand between
  // the date and the title, and case is ignored.
  const done = app.getByRole('button', { name: new RegExp(`^Done on Jun 17.*${WORKOUT}`, 'i') });
  await scrollToCard(visit, done);
  await screenshot('up next');
  const card = app.getByText('Morning pilates');
  await scrollToCard(visit, card);
  await card.scrollIntoViewIfNeeded();
  await screenshot('its card');

  await scrollFeedTo(visit, 0);
  await openActivityOfToday(visit);
  await landingPage(visit)
    .getByRole('button', { name: /^Pilates, 30 minutes, 60 p/ })
    .waitFor();
  await screenshot('activity');
  await press(visit, 'Back');

  await openPage('FitnessHubPage');
  await app.getByText('1/3').waitFor();
  await screenshot('the plan');
  await press(visit, 'Back');

  // The program counts half an hour, and no minute twice.
  await openProgram(visit, PROGRAMS.movement);
  // The pattern begins at the start of the text, so a workout counted twice, as 60m, wouldn't
  // pass.
  await app.getByText(/^30m/).waitFor(MORNING_PATIENCE);
  await screenshot('the program of movement');
  await press(visit, 'Back');

  // Both lists are compared whole, so a second copy of the workout fails here even if the pages
  // above hide it.
  expect(await readSessions(visit)).toEqual([{ type: 'Pilates', minutes: 30, pauses: 0 }]);
  expect(await listDone(visit)).toEqual(['workout-shoulder-care-beginner']);
}

/** Deletes the workout on another phone. The plan's card still leads to it. */
async function deleteItElsewhere(visit: Visit) {
  const { app, openPage, screenshot, simulate } = visit;
  await simulate(({ simulatedHealthData }) => {
    // If there were no session, nothing would be deleted, and the journey would fail below while
    // waiting for the text about the missing workout.
    const [session] = simulatedHealthData.sessionsOf('person-maya');
    if (session) simulatedHealthData.deleteSession('person-maya', session.id);
  });
  await openPage('FitnessHubPage');
  // More than one button may carry the title, and Playwright refuses to click when several match,
  // so the last one is chosen.
  await app
    .getByRole('button', { name: new RegExp(WORKOUT) })
    .last()
    .click();
  await app.getByText("This workout isn't here").waitFor();
  await screenshot('deleted on another phone');
}

// Each step needs the one before it: the correction needs the recorded night, and the last two
// steps need the finished workout.
journey(
  'On Tuesday a corrected night and the first workout count everywhere, once',
  { paired: true, closed: true },
  async (visit) => {
    await wakeUpOnTuesday(visit);
    await correctTheNight(visit);
    await followFirstWorkout(visit);
    await findItEverywhere(visit);
    await deleteItElsewhere(visit);
  },
);
