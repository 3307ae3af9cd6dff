/*
 * Follows a night's sleep from the band to the card, the sleep page, the hub and the panel.
 * `setComputing` holds the working out of a night and lets it go on, which makes the states in
 * between last long enough to be seen. Times asleep are compared with earlier readings instead of
 * fixed figures, so each journey must read the old figure before it changes anything. Today is
 * Friday, June 13, 2025, unless a journey sets the clock.
 */
import { choosePeriod } from './steps/activity.mts';
import { pull } from './steps/band.mts';
import { restart } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { setOnline } from './steps/session.mts';
import {
  hubCard,
  openSleepOfToday,
  readTimeAsleep,
  seeHub,
  seeInPanel,
  seeNothingInProcess,
  setComputing,
  shortenNight,
  showSleepCard,
  sleepCard,
  sleepPage,
  waitForTimeAsleep,
  wakeUp,
} from './steps/sleep.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** How long to wait for a save, because the application waits half a minute for an answer. */
const SAVING_PATIENCE_MS = 60_000;
/**
 * The application isn't running at the start, so a journey can prepare the night, the clock or the
 * band before it calls `open`.
 */
const CLOSED = { paired: true, closed: true };

const open = ({ simulate }: Visit) =>
  simulate(({ simulatedApplication }) => simulatedApplication.open());

journey('Last night is worked out in the morning, and stands everywhere', CLOSED, async (visit) => {
  const { app, screenshot } = visit;
  await wakeUp(visit);
  // Held before the application opens, or the night could be finished before the card is looked
  // at.
  await setComputing(visit, false);
  await open(visit);
  await seeInPanel(visit, 'Fri 13', /computing/);
  await showSleepCard(visit);
  await sleepCard(visit).getByText('Working out your night…').waitFor();
  await screenshot('the card while it is worked out');

  await setComputing(visit, true);
  await sleepCard(visit).getByText('You slept well').waitFor();
  await screenshot('the card');

  await sleepCard(visit).click();
  await sleepPage(visit).getByRole('button', { name: 'Last night', exact: true }).waitFor();
  const timeAsleep = await readTimeAsleep(visit);
  await screenshot('last night');
  await choosePeriod(visit, 'Last night', 'Week');
  // A changed figure is the sign that the week is drawn. This relies on the week's figure
  // differing from last night's.
  await waitForTimeAsleep(visit, (time) => time !== timeAsleep);
  await screenshot('the week');
  // The picker's text changes with each choice: after "Week" it reads "This week", and that is
  // what must be pressed next.
  await choosePeriod(visit, 'This week', 'Month');
  await app.getByText('Best night').waitFor();
  await screenshot('the month');

  await press(visit, 'Back');
  await seeHub(visit);
  await hubCard(visit).getByText('You slept well').waitFor();
  await screenshot('the hub');
});

journey('A night that takes long comes in the end', { ...CLOSED, width: 320 }, async (visit) => {
  const { simulate, screenshot } = visit;
  await wakeUp(visit);
  await setComputing(visit, false);
  await open(visit);
  await seeInPanel(visit, 'Fri 13', /computing/);
  await openSleepOfToday(visit);
  await sleepPage(visit).getByText('Working out your night…').waitFor();
  await screenshot('worked out');

  // The application is left first, so that the ten minutes (600,000 ms) pass while it is away. The
  // night is still held, yet nothing may be shown as in process on return.
  await simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedApplication.leave();
    simulatedPhone.clock.jump(600_000);
  });
  await setOnline(visit, false);
  await open(visit);
  await seeNothingInProcess(visit);
  await screenshot('back without a network');

  await setOnline(visit, true);
  await restart(visit);
  // The night is let go only after the restart, so the newly started application has to find the
  // result without having seen the wait.
  await setComputing(visit, true);
  await openSleepOfToday(visit);
  await readTimeAsleep(visit);
  await seeNothingInProcess(visit);
  await screenshot('after a restart');
});

journey('A night is corrected, through every trouble, and put back', CLOSED, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await open(visit);
  await openSleepOfToday(visit);
  // Kept for the whole journey: the correction must differ from it, and going back must give
  // exactly this again.
  const recorded = await readTimeAsleep(visit);
  await shortenNight(visit);
  await screenshot('shortened');

  await setOnline(visit, false);
  await press(visit, 'Save');
  await app.getByText("We couldn't connect").waitFor();
  await screenshot('no network');
  await setOnline(visit, true);
  // From here the network works and the service itself fails, first with a refusal and then with
  // silence. The shortened night stays on the page, and each attempt is made with "Try again".
  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').refuse(503));
  await press(visit, 'Try again');
  await app.getByText("That didn't work").waitFor();
  await screenshot('refused');
  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').silence());
  await press(visit, 'Try again');
  // The button of the refusal would satisfy the next wait at once. Once the old message is gone, a
  // new button can only come from the unanswered attempt.
  await app.getByText("That didn't work").waitFor({ state: 'hidden' });
  await app.getByRole('button', { name: 'Try again' }).waitFor({ timeout: SAVING_PATIENCE_MS });
  await screenshot('no answer');
  await simulate(({ simulatedCloud }) => simulatedCloud.service('healthData').recover());
  // Held again, so that the restart below falls between saving and the new result. The correction
  // has to outlast it.
  await setComputing(visit, false);
  await press(visit, 'Try again');
  await app.getByText('Saved. Your night is being updated.').waitFor();
  await screenshot('saved');

  await restart(visit);
  await setComputing(visit, true);
  await seeInPanel(visit, 'Fri 13', /edited/);
  await openSleepOfToday(visit);
  await waitForTimeAsleep(visit, (time) => time !== recorded);
  await screenshot('corrected');

  await press(visit, 'Go back to the recorded times');
  await waitForTimeAsleep(visit, (time) => time === recorded);
  await app.getByText('Back to the recorded times').waitFor();
  await screenshot('put back');

  // Saving will succeed now, but working out the edited night will fail, which has a message of
  // its own.
  await visit.panel.getByLabel('Edits end with').selectOption('InvalidInput');
  await shortenNight(visit);
  await press(visit, 'Save');
  await app
    .getByText(/^We couldn't work out your night/)
    .first()
    .waitFor();
  await screenshot('not worked out');
});

journey("Monday's night is corrected on Wednesday", CLOSED, async (visit) => {
  const { app, simulate, screenshot } = visit;
  // Set before opening, so that Wednesday counts as today and "Last night" is the night to June
  // 11.
  await simulate(({ simulatedPhone }) => simulatedPhone.clock.set('2025-06-11T12:00'));
  await open(visit);
  await openSleepOfToday(visit);
  await choosePeriod(visit, 'Last night', 'Week');
  const week = await readTimeAsleep(visit);
  await choosePeriod(visit, 'This week', 'Month');
  // The week's figure may still stand for a moment. Reading before it changes would store it as
  // the month's.
  await waitForTimeAsleep(visit, (time) => time !== week);
  const month = await readTimeAsleep(visit);
  await choosePeriod(visit, 'This month', 'Day');
  // Two steps back, from June 11 to 10 and then to 9, which the picker then shows as a date.
  await press(visit, 'Previous day');
  await press(visit, 'Previous day');
  await sleepPage(visit).getByRole('button', { name: 'Jun 9, 2025' }).waitFor();
  const monday = await readTimeAsleep(visit);

  await shortenNight(visit);
  await press(visit, 'Save');
  await app.getByText('Saved. Your night is being updated.').waitFor();
  // Refreshes while the night may still be in process. The old figure can still be there, so the
  // new one is waited for below.
  await pull(visit);
  await screenshot('pulled at once');
  await waitForTimeAsleep(visit, (time) => time !== monday);
  await seeNothingInProcess(visit);
  await screenshot('Monday');
  const corrected = await readTimeAsleep(visit);
  await choosePeriod(visit, 'Jun 9, 2025', 'Week');
  // Rules out two stale figures: the week's from before the correction, and Monday's, which was on
  // the page until now. The month is checked in the same way.
  await waitForTimeAsleep(visit, (time) => ![week, corrected].includes(time));
  const newWeek = await readTimeAsleep(visit);
  await screenshot('its week');
  // June 9 lies in the same week as June 11, so the picker says "This week" although a past day
  // was open.
  await choosePeriod(visit, 'This week', 'Month');
  await waitForTimeAsleep(visit, (time) => ![month, newWeek].includes(time));
  await screenshot('its month');
});

journey('Three nights come at once after days without the band', CLOSED, async (visit) => {
  const { simulate, screenshot } = visit;
  await simulate(({ simulatedHealthData, simulatedPhone }) => {
    // Hides what the service has from the evening of June 10 on, so the nights to 11, 12 and 13
    // can come only from the band.
    simulatedHealthData.hideHistory('person-maya', { from: '2025-06-10T18:00' });
    simulatedPhone.band.leaveReach();
  });
  // The days run forwards, and each night is recorded at nine in the morning while the band is out
  // of reach, so all three pile up on it.
  for (const day of [11, 12, 13]) {
    await simulate(({ simulatedPhone }, date) => {
      simulatedPhone.clock.set(`2025-06-${date}T09:00`);
      simulatedPhone.band.recordNight();
    }, day);
  }
  await open(visit);
  await openSleepOfToday(visit);
  await press(visit, 'Previous day');
  await sleepPage(visit)
    .getByText(/There is no sleep/)
    .waitFor();
  await screenshot('empty');

  await simulate(({ simulatedPhone }) => simulatedPhone.band.enterReach());
  await pull(visit);
  // The page already shows Thursday. The first round checks it and steps back to Wednesday, the
  // second checks that and steps forward to Thursday again, and the press after the loop reaches
  // Friday.
  for (const day of ['Thu 12', 'Wed 11']) {
    await seeInPanel(visit, day, / to /);
    expect(await readTimeAsleep(visit)).toMatch(/\d ?h/);
    await screenshot(day);
    await press(visit, day === 'Thu 12' ? 'Previous day' : 'Next day');
  }
  await press(visit, 'Next day');
  await readTimeAsleep(visit);
  await seeNothingInProcess(visit);
  await screenshot('Fri 13');
});
