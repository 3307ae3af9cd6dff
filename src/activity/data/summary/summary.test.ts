import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { createRelativeTime, createTimeWindow } from '#platform/relative-time';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import {
  addWorkout,
  day,
  load,
  MAYA,
  monthOf,
  patiently,
  periodsAsked,
  THIS_WEEK,
  TODAY,
  weekOf,
} from '../data.fixtures';
import {
  ActivitySummaryDataSilo,
  available,
  extractBiometricValue,
  extractQuantityValue,
  forgetActivityFigures,
  processValueForTimeWindow,
  refreshActivitySummaryDataSilo,
} from '../index';

const { answerNextWith, hideHistory, setSummaryTrouble, setWeeklyGoal } = simulatedHealthData;
const EMPTY_SLOT = available({ value: null });
const OMITTED = { featureStatus: 'Omit' };

const TYPE_NAMES = {
  Day: 'DailyActivitySummary',
  Week: 'WeeklyActivitySummary',
  Month: 'MonthlyActivitySummary',
};

function answerNext(period: keyof typeof TYPE_NAMES, fields: object, edges: unknown[] = []) {
  const activitySummary = { __typename: TYPE_NAMES[period], ...fields };
  answerNextWith(`ActivitySummary${period}Query`, {
    data: { activitySummary, workouts: { edges } },
  });
}

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await forgetActivityFigures();
});

describe('a summary', () => {
  test('of a day has whole numbers, and loses only the hour that is broken', async () => {
    const hourlyBreakdown = [
      { hour: 6, value: 1.5 },
      null,
      { hour: 99, value: 1 },
      { hour: 14, value: 2 },
    ];
    answerNext('Day', {
      steps: { amount: 8423.9, unit: 'Count' },
      calories: 'many',
      sedentaryActivityScore: { amount: -3.5, unit: 'Scalar' },
      lightStepsActivityScore: { amount: -0.5, unit: 'Scalar' },
      intenseSummary: { amount: 3.5, unit: 'Duration_Milliseconds', hourlyBreakdown },
    });
    const summary = await load(TODAY);

    expect(summary.biometrics.Steps).toEqual(available({ value: { unit: 'Count', value: 8423 } }));
    expect(summary.biometrics.Calories).toEqual(EMPTY_SLOT);
    expect(extractQuantityValue(summary.intensityScores.None)).toBe(-3);
    expect(extractQuantityValue(summary.intensityScores.Low)).toBe(0);
    expect(summary.graphDataPoints.High).toEqual(
      available([
        { timeString: '2025-06-13T06:00:00.000Z', value: 1.5, sparseIndex: 0 },
        { timeString: '2025-06-13T14:00:00.000Z', value: 2, sparseIndex: 1 },
      ]),
    );

    const samples = (field: string) =>
      simulatedPhone.metrics.values(`activityParseDay.${field}`, 'SuccessRate');
    expect(['calories', 'stepsBreakdown', 'intenseSummary'].map(samples)).toEqual([
      [1],
      [0],
      [1, 1, 0, 0, 1],
    ]);
  });

  test("of a week reads 0 points as none, while a month's stay", async () => {
    const fields = { activityCompositeScore: { sum: 0, average: 0 } };
    answerNext('Week', fields);
    answerNext('Month', fields);

    expect(extractBiometricValue(await load(THIS_WEEK), 'ActivityScore')).toBeNull();
    expect(extractBiometricValue(await load(monthOf('2025-06-13')), 'ActivityScore')).toBe(0);
  });

  test('has its weeks by their dates where they have no place in the month', async () => {
    unpromised.set('null');
    const { graphDataPoints } = await load(monthOf('2025-06-03'));
    expect(graphDataPoints.ActivityScore).toEqual(
      available(expect.arrayContaining([{ timeString: '2025-06-02', value: expect.any(Number) }])),
    );
  });

  test('says the same of a day, its week and its month', async () => {
    const [tuesday, week, month] = await Promise.all([
      load(day('2025-06-03')),
      load(weekOf('2025-06-03')),
      load(monthOf('2025-06-03')),
    ]);
    const has = (point: object) =>
      available(expect.arrayContaining([expect.objectContaining(point)]));
    const steps = extractBiometricValue(tuesday, 'Steps');

    expect(week.graphDataPoints.Steps).toEqual(has({ timeString: '2025-06-03', value: steps }));
    expect(month.graphDataPoints.Steps).toEqual(has({ timeString: '2025-06-03', value: steps }));
    expect(week.dailyIntensityScores.Low).toEqual(
      has({ dayOfWeek: 2, value: extractQuantityValue(tuesday.intensityScores.Low) }),
    );
    expect(month.graphDataPoints.ActivityScore).toEqual(
      has({ sparseIndex: 1, value: extractBiometricValue(week, 'ActivityScore') }),
    );
    expect(JSON.stringify([tuesday, month].map((one) => ({ ...one, workouts: [] })))).not.toContain(
      'null',
    );
  });

  test.each(['no summary', 'another type'] as const)(
    'with %s still has its workouts',
    async (trouble) => {
      setSummaryTrouble(trouble);
      addWorkout('2025-06-13T07:00');
      const summary = await load(TODAY);

      expect(Object.values(summary.biometrics)).toEqual(
        Array.from({ length: 5 }, () => EMPTY_SLOT),
      );
      expect(summary.workouts).toMatchObject([{ scoreFeature: available(30) }]);
    },
  );

  test('has no list of workouts if none of them can be read, which is not an empty one', async () => {
    answerNext('Day', { steps: { amount: 4200 } }, [{ id: 7 }]);
    const { biometrics, workouts } = await load(TODAY);
    expect([biometrics.Steps, workouts]).toMatchObject([
      { value: { value: { value: 4200 } } },
      null,
    ]);
  });

  test.each([{ workouts: null }, { workouts: { edges: null } }, {}])(
    'without a list has no workouts: %j',
    async (rest) => {
      const activitySummary = { __typename: TYPE_NAMES.Day };
      answerNextWith('ActivitySummaryDayQuery', { data: { activitySummary, ...rest } });
      expect((await load(TODAY)).workouts).toEqual([]);
    },
  );

  test('loses only the workouts that are broken', async () => {
    const sessionSummary = { __typename: 'ActivitySessionSummary', sessionScore: { amount: 87.6 } };
    const edge = (id: string, fields?: object) => ({
      id,
      version: '1',
      startTime: '2025-06-13T21:30:00.000Z',
      endTime: '2025-06-13T22:15:00.000Z',
      sessionSubtype: 'Quidditch',
      sessionSummary,
      ...fields,
    });
    answerNext('Day', {}, [
      edge('first'),
      edge('endless', { endTime: 'soon' }),
      edge('sleep', { sessionSummary: { __typename: 'SleepSessionSummary' } }),
      { id: 7 },
      edge('last', { sessionSubtype: 'Hiit' }),
    ]);
    const { workouts } = await load(TODAY);

    expect(workouts?.map((one) => one.getTimeOfDayActivityText())).toEqual([
      'Night workout',
      'Night HIIT',
    ]);
    expect(workouts?.[0]?.getActivityTypeText()).toBe('Other');
    expect(workouts?.[0]).toMatchObject({
      durationMilliseconds: 45 * 60_000,
      scoreFeature: available(87),
      legacyEdge: { sessionSummary: { sessionScore: { amount: 87 } } },
    });
  });
});

describe("the service's goals", () => {
  const goalsOfTheWeek = async () => {
    const { ActivityScore } = (await load(THIS_WEEK)).biometrics;
    return ActivityScore.featureStatus === 'Available' && ActivityScore.value?.goalsFeature;
  };

  test('come with the week once a goal is stored', async () => {
    hideHistory(MAYA);
    addWorkout('2025-06-13T07:00');
    expect(await goalsOfTheWeek()).toEqual(available(null));

    setWeeklyGoal(MAYA, 25);
    expect(await goalsOfTheWeek()).toMatchObject(
      available({
        completed: [{ goalValue: 25, exceededBy: 5 }],
        current: { goalValue: 50, remaining: 20 },
        upcoming: [{ goalValue: 75 }],
      }),
    );
  });

  test.each(['unavailable goals', 'omitted goals'] as const)('may be %s', async (trouble) => {
    setSummaryTrouble(trouble);
    expect(await goalsOfTheWeek()).toEqual({ featureStatus: 'Unavailable' });
  });

  test('of an unknown kind fail in a debug build alone', async () => {
    const answer = () => answerNext('Week', { activityScoreV2: { __typename: 'Novelty' } });
    answer();
    await expect(goalsOfTheWeek()).rejects.toThrow('unexpected fragment type');

    simulatedPhone.build.setType('store');
    answer();
    expect(await goalsOfTheWeek()).toEqual(available(null));
  });
});

describe('the silo', () => {
  test('keeps what is running until midnight, and the past for good', async () => {
    const periods = [day('2025-06-12'), TODAY, THIS_WEEK];
    await Promise.all(periods.map(load));
    simulatedPhone.clock.set('2025-06-14T00:00:01');

    const kept = periods.map((relativeTime) =>
      ActivitySummaryDataSilo.getCachedData({ relativeTime }),
    );
    expect(kept.map(Boolean)).toEqual([true, false, false]);
  });

  test("doesn't take an answer that crosses midnight for the whole day", async () => {
    simulatedPhone.clock.set('2025-06-13T23:59:30');
    const loading = load(TODAY);
    simulatedPhone.clock.set('2025-06-14T00:00:01');
    await loading;

    expect(ActivitySummaryDataSilo.getCachedData({ relativeTime: TODAY })).toBeNull();
  });

  test('hands out the same object until the figures change', async () => {
    const first = await load(THIS_WEEK);
    expect(await load(THIS_WEEK)).toBe(first);

    setWeeklyGoal(MAYA, 600);
    expect(await load(THIS_WEEK)).not.toBe(first);
  });

  test.each([
    ['fails', 'could not be computed'],
    ['hangs', 'Unknown error in requesting W'],
  ] as const)('has an error for a period that %s', async (trouble, message) => {
    setSummaryTrouble(trouble, '2025-W24');
    const state = await patiently(() =>
      ActivitySummaryDataSilo.refresh({ relativeTime: THIS_WEEK }),
    );

    expect(state).toMatchObject({ error: { message: expect.stringContaining(message) } });
    expect(simulatedPhone.metrics.values('FetchWeek', 'SuccessRate')).toEqual([0]);
  });

  test('refuses a year', async () => {
    await expect(load(createRelativeTime(DateTime.now(), 'Y'))).rejects.toThrow(
      'Not Yet Implemented',
    );
  });

  test("refreshes a time's periods in the phone's zone, and distrusts one that failed", async () => {
    const request = { relativeTime: day('2025-06-01') };
    await load(request.relativeTime);
    setSummaryTrouble('fails', '2025-06-01');
    await patiently(async () => refreshActivitySummaryDataSilo(DateTime.utc(2025, 5, 31, 22, 30)));
    expect(new Set(periodsAsked())).toEqual(new Set(['2025-06-01', '2025-W22', '2025-06']));

    const listener = vi.fn<() => void>();
    ActivitySummaryDataSilo.addDataListener(request, listener);
    ActivitySummaryDataSilo.removeDataListener(request, listener);
    expect(listener).toHaveBeenCalledWith('ActivitySummary-2025-06-01', {
      type: 'Loading',
      data: null,
    });
  });
});

test('without a band, only what a band would have filled and nobody has is left out', async () => {
  simulatedPhone.reset({ signedIn: true });
  expect(extractBiometricValue(await load(TODAY), 'Steps')).toBeGreaterThan(0);

  hideHistory(MAYA);
  expect(await load(TODAY)).toMatchObject({
    biometrics: { ActivityScore: EMPTY_SLOT, Steps: OMITTED, RestingHeartRate: OMITTED },
    maxDataPoints: { MaxHeartRate: OMITTED },
    intensityDurations: { Low: EMPTY_SLOT, None: OMITTED },
    intensityScores: { High: EMPTY_SLOT, None: OMITTED },
  });
});

test.each([
  [null, 'Steps', '2025-06-13', 0],
  [null, 'Steps', '2025-06-06', null],
  [null, 'HeartRate', '2025-06-13', null],
  [12.9, 'HeartRate', '2025-06-06', 12],
] as const)('%s of %s in the week of %s is shown as %s', (value, type, date, shown) => {
  expect(
    processValueForTimeWindow(value, type, createTimeWindow('W', DateTime.fromISO(date))),
  ).toBe(shown);
});
