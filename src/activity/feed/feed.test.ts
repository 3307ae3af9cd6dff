/*
 * Tests the feed in two ways. Some tests start the whole application on a simulated phone with
 * simulated health data, and then read and press what is on the screen. The others call the goal
 * record, the fireworks and the workout sentences directly. In the first kind the phone is reset
 * and its data arranged before the start, and the expectations wait, because the screen fills in
 * asynchronously.
 */
import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { act } from 'react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { getCelebrationFireWork } from './home/goal/fireworks';
import { createNewActivityGoalRecord, shouldShowActivityGoalCard } from './home/goal/goalRecord';
import {
  ActivityWorkoutCelebratoryText as texts,
  type CelebratedWorkout,
} from './home/workouts/ActivityWorkoutCelebratoryText';
import { useWorkoutCelebratoryText } from './home/workouts/hooks';

/**
 * Looks the tile up anew at each call. While there is none, `getByTestId` throws, and `waitFor`
 * takes that as a reason to try again.
 */
const stepsTile = () => screen.getByTestId('pinned-steps').textContent;
/**
 * Counts the recordings of one metric, so that a test can tell a single one from none or two.
 */
const latencies = (name: string) =>
  simulatedPhone.metrics.list(`RivuzeAppActivityLanding.${name}`).length;

test('after a sync the tiles show the day', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory('person-maya');
  simulatedPhone.band.record({ steps: 500 });
  await startApplication();

  // `textContent` joins the number and the label without a space.
  await waitFor(() => expect(stepsTile()).toBe('500Steps'));
});

test('a week that cannot be loaded is not shown as one without points', async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.setSummaryTrouble('fails', '2025-W24');
  await startApplication();

  const tile = () => screen.getByTestId('pinned-activity-score').textContent;
  // Expects a number, the unit `pts` and the label `Points`, with or without a space after the
  // number.
  await waitFor(() => expect(tile()).toMatch(/^\d+\s*ptsPoints$/));
});

test('who is out of reach on a new phone is not invited to earn their first points', async () => {
  simulatedPhone.reset({ paired: true });
  // Goes offline before the start, so that the first load already meets the missing network.
  simulatedPhone.network.goOffline();
  await startApplication();
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  await screen.findByText("Your week couldn't be loaded");
});

test('before the first points the hub has a row too, which leads to the introduction', async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.hideHistory('person-maya');
  await startApplication();
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  // The button's name holds the title and the invitation, and the pattern allows any space between
  // them or none.
  fireEvent.click(await screen.findByRole('button', { name: /^Activity\s*Get started$/i }));
  await screen.findByRole('button', { name: /see my activity/i });
});

test('after midnight the tiles ask for the new day, which has no pulse yet', async () => {
  simulatedPhone.reset({ onboarded: true });
  // Hidden from 14 June on, so the day before keeps its points and the new day starts with none.
  simulatedHealthData.hideHistory('person-maya', { from: '2025-06-14' });
  await startApplication();
  const points = () => screen.getByTestId('pinned-activity-score').textContent;
  // A first digit other than 0 shows that the old day's points have arrived before the clock
  // moves. Otherwise the 0 below could come from a tile that was never filled.
  await waitFor(() => expect(points()).toMatch(/^[1-9]/));

  // The date changes while the application is inactive, as on a phone left alone overnight, so the
  // new day is there on the return to the foreground.
  act(() => {
    simulatedPhone.appState.set('inactive');
    simulatedPhone.clock.set('2025-06-14T00:01');
    simulatedPhone.appState.set('active');
  });

  await waitFor(() => expect(points()).toMatch(/^0/));
  const press = async (role: string, name: string | RegExp) =>
    fireEvent.click(await screen.findByRole(role, { name }));
  await press('button', 'Change pinned metric tiles');
  await press('checkbox', /Calories/);
  await press('checkbox', /Max pulse/);
  await press('button', 'Save');
  const pulse = await screen.findByTestId('pinned-max-heart-rate');
  // A missing pulse shows as dashes, whereas the day's missing points show as 0.
  await waitFor(() => expect(pulse.textContent).toBe('--Max pulse'));
});

test('the hub greets who has points with their next goal, and each way to the page is timed', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startApplication();

  const tile = await screen.findByRole('button', {
    name: /^Activity, \d+ of \d+ this week, \d+ pts$/,
  });
  fireEvent.click(tile);
  await waitFor(() => expect(latencies('FirstRenderFromHomePageWithTELVOData')).toBe(1));
  // Opening the page from the tile must leave the metric of the other way at 0.
  expect(latencies('FocusFromHomeTabNavigation')).toBe(0);

  fireEvent.click(screen.getByRole('tab', { name: 'Health' }));
  fireEvent.click(await screen.findByText(/^\d+ points to your next goal$/));
  await waitFor(() => expect(latencies('FocusFromHomeTabNavigation')).toBe(1));
  // Still 1 after the second visit, which counts as a focus and not as another initial render.
  expect(latencies('InitialRenderFromHomePage')).toBe(1);
  // Nobody has points next Monday, and the introduction shouldn't come back then.
  expect(simulatedPhone.storage.get('ACTIVITY_SHOW_FTUE_STORAGE_KEY')).toContain('false');
});

// The 12th is a Thursday. On the same day the card still shows, and on Friday the same goal is old
// news while a goal of 300 is not. The 17th is the Tuesday of the next week, when 150 counts anew.
test.each([
  ['2025-06-12', 150, true],
  ['2025-06-13', 150, false],
  ['2025-06-13', 300, true],
  ['2025-06-17', 150, true],
])('150 was celebrated on 12 June; on %s a goal of %i shows: %s', (date, goal, shows) => {
  const stored = createNewActivityGoalRecord(150, DateTime.fromISO('2025-06-12'), null);
  const next = createNewActivityGoalRecord(goal, DateTime.fromISO(date), stored);
  expect(shouldShowActivityGoalCard(stored, next)).toBe(shows);
});

test('fireworks burst at the goal, and at each multiple of twice the goal', () => {
  // With a goal of 100, a score of 99 falls short and 100 reaches it. From 200 on the key is
  // rounded down to a multiple of 200, so 250 gives 200 and 450 gives 400.
  const keys = [99, 100, 250, 450].map((score) => getCelebrationFireWork(score, 100).key);
  expect(keys).toEqual([0, 100, 200, 400]);
});

test('a card that is there already gets its sentence when its workout is chosen', async () => {
  const workout = (value: number | null): CelebratedWorkout => ({
    sessionId: 'morning',
    startTime: DateTime.now().set({ hour: 7 }),
    scoreFeature: { featureStatus: 'Available', value },
  });
  // The hook is mounted before there is a sentence, so it has to learn of one that is chosen
  // later.
  const card = renderHook(useWorkoutCelebratoryText, { initialProps: workout(null) });
  await act(() => texts.processWorkoutsForToday([workout(null)]));
  card.rerender(workout(40));
  // New points alone bring no sentence. It takes another run over the day's workouts.
  expect(card.result.current).toBe('');

  await act(() => texts.processWorkoutsForToday([workout(40)]));
  await waitFor(() => expect(card.result.current).not.toBe(''));
});

// The cases lie on both sides of a gap: 5 and 25 points get a sentence, 6 and 24 don't.
test.each([
  [5, true],
  [6, false],
  [24, false],
  [25, true],
])("the day's first workout with %i points has a lasting sentence: %s", async (points, has) => {
  const workout = (hour: number, value: number) => ({
    sessionId: String(hour),
    startTime: DateTime.now().set({ hour }),
    scoreFeature: { featureStatus: 'Available', value } as const,
  });
  const [first, later] = [workout(7, points), workout(8, 40)];

  // The later workout is listed first, so the order of the list can't decide which one is the
  // day's first.
  await texts.processWorkoutsForToday([later, first]);
  const sentence = await texts.getMatchingWorkoutCelebratoryText(first);
  // A second run over the same workouts must neither replace the sentence nor add a missing one.
  await texts.processWorkoutsForToday([later, first]);

  expect(sentence !== null).toBe(has);
  expect(await texts.getMatchingWorkoutCelebratoryText(first)).toBe(sentence);
  // Its 40 points don't help the later workout, as the sentence is for the first one.
  expect(await texts.getMatchingWorkoutCelebratoryText(later)).toBeNull();
});
