/*
 * These tests drive the application's state and a simulated clock, and compare the metrics that
 * each step adds. Recording runs in the background after a state change, so the helpers let it
 * finish, then return the new metrics and clear them.
 */
import { expect, onTestFinished, test } from 'vitest';

import { ONE_DAY_MS, ONE_HOUR_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { getLastInteraction } from './lastInteraction';
import { registerAppStateInteractions } from './registerAppStateInteractions';

const { appState, clock, log, metrics, storage } = simulatedPhone;

/** The metrics since the last call. */
async function takeCounts() {
  // Nothing returns the recording's promise, so a turn of the timers gives it time to end.
  await new Promise((resolve) => void setTimeout(resolve));
  const counts = metrics.list('ActiveAppInstance').map(({ metric, value }) => `${metric} ${value}`);
  metrics.clear();
  return counts;
}

function start() {
  onTestFinished(registerAppStateInteractions());
  return takeCounts();
}

function returnAfter(ms: number) {
  appState.set('background');
  clock.jump(ms);
  appState.set('active');
  return takeCounts();
}

const day = (count: number) => [`DaysActive ${count}`, 'DailyActiveCounter 1'];
const WEEK = 'WeeklyActiveCounter 1';
const MONTH = 'MonthlyActiveCounter 1';

test('use is counted once in each rolling day, week and month', async () => {
  expect(await start()).toEqual([...day(1), WEEK, MONTH]);
  expect(await returnAfter(23 * ONE_HOUR_MS)).toEqual([]);
  // Periods roll from the last counted use: 23 + 2 = 25 hours after the first one, a new day
  // counts.
  expect(await returnAfter(2 * ONE_HOUR_MS)).toEqual(day(2));
  expect(await returnAfter(6 * ONE_DAY_MS)).toEqual([...day(3), WEEK]);
  // The week counted again after 25 hours and 6 days, which is 7 days and 1 hour. Another 23 days
  // make 30 days and 1 hour since the start, so the month counts too.
  expect(await returnAfter(23 * ONE_DAY_MS)).toEqual([...day(4), WEEK, MONTH]);
});

test('two "active" events in a row count once', async () => {
  onTestFinished(registerAppStateInteractions());
  // Registering has already handled the current "active" state, so this event starts a second
  // recording before the first has finished.
  simulatedPhone.sendEvent('AppState', 'change', 'active');

  expect(await takeCounts()).toEqual([...day(1), WEEK, MONTH]);
});

test('only the foreground is an interaction', async () => {
  appState.set('background');
  expect(await start()).toEqual([]);
  appState.set('inactive');
  expect(await takeCounts()).toEqual([]);
  expect(await getLastInteraction()).toBeNull();

  await returnAfter(ONE_HOUR_MS);

  // A precision of -4 lets the times differ by less than 5 seconds.
  expect(await getLastInteraction()).toEqual({
    type: 'AppForeground',
    timestamp: expect.closeTo(Date.now(), -4),
  });
});

test('a day count that is no number begins again', async () => {
  storage.set('RivuzePlatform-activeDayCount', '{');

  expect(await start()).toContain('DaysActive 1');
  expect(storage.get('RivuzePlatform-activeDayCount')).toBe('1');
});

test('a failing storage is logged, and the use counts when it works again', async () => {
  storage.setFailing(true);
  expect(await start()).toEqual([]);
  expect(log.messages({ level: 'warn', tag: 'InteractionTracking' })).not.toEqual([]);

  storage.setFailing(false);

  // One second later everything still counts, so the failed attempt hasn't used up any period.
  expect(await returnAfter(1000)).toEqual([...day(1), WEEK, MONTH]);
});
