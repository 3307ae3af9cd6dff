import { act, renderHook, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators, RivuzeStoreProvider } from '#core/store';
import type { PfpPhase } from '#fitness-plan';
import { Authentication } from '#platform/authentication';
import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { startPlanStore, THEO } from '../../plan.fixtures';
import { startActivityData } from '../activity.fixtures';
import { pfpPhaseToDisplayOptionsMap, useDisplayOptions } from './displayOptions';
import { initializePfpPhase } from './initializePfpPhase';
import { useActivityWorkoutListData } from './useActivityWorkoutListData';
import { useRhrFromBivoData } from './useRhrFromBivoData';
import {
  getCountedWorkouts,
  getDateAsText,
  getMonthDayFromDate,
  getMonthFromDate,
  getWeekRange,
  millisecondsToTomorrow,
} from './weeks';

beforeEach(() => startPlanStore());

const day = (text: string) => DateTime.fromISO(text);

test.each<[PfpPhase, boolean, boolean]>([
  ['DISABLED', false, true],
  ['BETA 1', true, true],
  ['BETA 3', true, false],
  ['BETA 4', false, true],
])('the hub takes the form of phase %s', async (phase, enableBottomSheet, renderGraphSection) => {
  await startPlanStore(phase);
  await initializePfpPhase();
  const { result } = renderHook(
    () => [useDisplayOptions('fitnessPlan'), useDisplayOptions('fitnessActivityGraph')] as const,
    { wrapper: RivuzeStoreProvider },
  );
  expect(result.current).toMatchObject([{ enableBottomSheet }, { renderGraphSection }]);
});

test.each(['debug', 'store'] as const)('in a %s build a choice by hand counts or not', (type) => {
  simulatedPhone.build.setType(type);
  const { setDisplayOptions, setDebugDisplayOptions } = getActionCreators();
  dispatch(setDisplayOptions(pfpPhaseToDisplayOptionsMap['BETA 3']));
  dispatch(setDebugDisplayOptions({ fitnessPersonalizedCard: { enableInsightsTrainerTip: true } }));
  const { result } = renderHook(() => useDisplayOptions('fitnessPersonalizedCard'), {
    wrapper: RivuzeStoreProvider,
  });
  expect(result.current.enableInsightsTrainerTip).toBe(type === 'debug');
});

test('weeks and days read as people say them', () => {
  expect(getWeekRange(day('2022-06-27'))).toBe('Jun 27 – Jul 3, 2022');
  expect(getWeekRange(day('2022-08-15'))).toBe('Aug 15 – 21, 2022');
  // The text is English on any phone, as it has English endings.
  expect(getWeekRange(day('2022-05-16').setLocale('de'), { accessible: true })).toBe(
    'from May 16th to May 22nd',
  );
  expect(getWeekRange(day('2022-09-12'), { accessible: true })).toBe(
    'from September 12th to September 18th',
  );
  expect(getDateAsText(day('2025-06-13T08:00'))).toBe('today');
  expect(getDateAsText(day('2025-06-12'))).toBe('yesterday');
  expect(getDateAsText(day('2025-06-11T23:59'))).toBe('Jun 11');
  expect(getDateAsText(day('2024-12-28'))).toBe('Dec 28, 2024');
  expect(getDateAsText(day('2025-06-11'), { accessible: true })).toBe('June 11, 2025');
  expect([getMonthDayFromDate('2025-06-01'), getMonthFromDate('2025-06-01')]).toEqual(['1', '6']);
  expect(getMonthFromDate('2025-06-01', 'LLL')).toBe('Jun');
});

test('the day on which the clocks change is shorter', () => {
  simulatedPhone.clock.set('2025-03-30T00:00');
  expect(Math.round(millisecondsToTomorrow() / ONE_HOUR_MS)).toBe(23);
});

test("a week of the plan has its own workouts, and the first also the evening before's", () => {
  const adherence = ['2025-06-03', '2025-06-10', '2025-06-11'].map((date) => ({
    day: date,
    activitySessionId: `run of ${date}`,
  }));
  const listWorkouts = (week: number) =>
    getCountedWorkouts('2025-06-04', week, [...adherence, { day: '2025-06-05' }]).map(
      ({ date, activitySessionId }) => [date.toISODate(), activitySessionId],
    );
  expect(listWorkouts(1)).toEqual([
    ['2025-06-04', 'run of 2025-06-03'],
    ['2025-06-10', 'run of 2025-06-10'],
  ]);
  expect(listWorkouts(2)).toEqual([['2025-06-11', 'run of 2025-06-11']]);
});

const showHeartRate = () => renderHook(() => useRhrFromBivoData()).result;

test('the newest resting heart rate is found up to 30 days before yesterday', async () => {
  const activity = startActivityData();
  activity.setRestingHeartRate('2025-05-12', 50);
  const tooOld = showHeartRate();
  await waitFor(() => expect(tooOld.current).toEqual({ status: 'Success' }));

  activity.setRestingHeartRate('2025-05-13', 51);
  const found = showHeartRate();
  await waitFor(() => expect(found.current).toMatchObject({ data: { value: 51 } }));
  expect(found.current.data?.date.toISODate()).toBe('2025-05-13');
});

test('a heart rate stays while it is loaded anew or fails, but not for another person', async () => {
  const activity = startActivityData();
  activity.setRestingHeartRate('2025-06-12', 52);
  const shown = showHeartRate();
  expect(shown.current).toMatchObject({ status: 'Success', data: { value: 52 } });

  act(() => activity.tell('2025-06-12', { type: 'Loading', data: null }));
  expect(shown.current).toMatchObject({ status: 'Loading', data: { value: 52 } });
  const error = new Error('No network');
  act(() => activity.tell('2025-06-12', { type: 'Error', data: null, error }));
  expect(shown.current).toMatchObject({ status: 'Error', data: { value: 52 } });

  activity.setRestingHeartRate('2025-06-13', 53);
  simulatedPhone.appState.set('background');
  simulatedPhone.clock.set('2025-06-14T07:00');
  act(() => simulatedPhone.appState.set('active'));
  expect(shown.current).toMatchObject({ status: 'Success', data: { value: 53 } });

  act(() => activity.tell('2025-06-13', { type: 'Error', data: null, error }));
  await act(() => Authentication.setCurrentPersonId(THEO));
  expect(shown.current).toEqual({ status: 'Error', data: undefined });
});

test('workouts of a day are one bar, and one that fails empties the graph', () => {
  const activity = startActivityData();
  activity.setWorkout('run', [10, 20, 3]);
  activity.setWorkout('swim', [5, 0, 4]);
  const workouts = ['run', 'swim', 'gone'].map((activitySessionId, index) => ({
    activitySessionId,
    date: day(index < 2 ? '2025-06-09' : '2025-06-11'),
  }));
  const { result } = renderHook(() => useActivityWorkoutListData(workouts));
  const points = (monday: number) => ({
    value: [
      { dayOfWeek: 1, value: monday },
      { dayOfWeek: 3, value: 0 },
    ],
  });
  expect(result.current).toMatchObject({
    state: 'Success',
    intensityLevelDailyScores: { High: points(15), Medium: points(20), Low: points(7) },
  });

  const error = new Error('No network');
  act(() => activity.tell('swim', { type: 'Error', data: null, error }));
  expect(result.current).toEqual({ state: 'Error', intensityLevelDailyScores: null });
  act(() => activity.setWorkout('swim', [6, 0, 4]));
  expect(result.current).toMatchObject({ intensityLevelDailyScores: { High: points(16) } });
});
