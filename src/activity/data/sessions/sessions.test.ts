/*
 * Tests workouts from the service's answer to the finished figures, against a simulated phone and
 * service. Most of the earlier tests add a workout, load it through the silo and compare the
 * parsed session. One follows an edit and a deletion through the week's summary and the session
 * list. The later ones call the graph, the time of day and the unit conversions directly, without
 * any loading.
 */
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { manualDeleteActivitySession, manualUpdateActivitySession } from '#biometrics/requests';
import { simulatedPhone } from '#simulator/phone';

import { addWorkout, load, patiently, service, weekOf } from '../data.fixtures';
import {
  ActivityWorkoutDataSilo,
  available,
  convertMeterSecondToMileHour,
  convertMetersToMiles,
  convertMillisecondToMinute,
  convertMinuteKilometerToMillisecondMile,
  createWorkoutTimeOfDayText,
  extractBiometricValue,
  getActiveMilliseconds,
  recordActivityEditingByOrigin,
  requestWorkoutSessionsByRelativePeriod,
} from '../index';
import { extractActivityHeartRateGraph } from './extractActivityHeartRateGraph';

/**
 * The outer `data` belongs to the load's result and the inner one to the silo's entry. A failed
 * load without data gives undefined, whereas a missing session gives null.
 */
const loadWorkout = async (sessionId: string) =>
  (await ActivityWorkoutDataSilo.refresh({ sessionId })).data?.data;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

// 07:00 local time is 05:00 UTC here, so the pause from 05:10 to 05:12 lies 600 to 720 seconds
// after the start. The pause from 05:29 has no end and isn't among the converted ones. Both
// together take 3 of the 30 minutes, which leaves 27.
test('a workout comes with its heart rates, its pauses and the person', async () => {
  const { id } = addWorkout('2025-06-13T07:00', {
    sessionSubtype: 'Running',
    creationType: 'LiveWorkout',
    activityPause: [
      { pauseStartTime: '2025-06-13T05:10:00.000Z', pauseEndTime: '2025-06-13T05:12:00.000Z' },
      { pauseStartTime: '2025-06-13T05:29:00.000Z', pauseEndTime: null },
    ],
  });
  const workout = await loadWorkout(id);
  const graph = workout?.session.heartRateGraphData;

  expect([workout?.gender, workout?.birthdate?.toISODate()]).toEqual(['Female', '1991-04-17']);
  expect(workout?.session).toMatchObject({
    activeTime: available(27 * 60_000),
    hasDistanceBiometrics: true,
    pace: available(expect.closeTo(5.95)),
    maxHeartRate: available(graph?.maxDataPoint?.y),
    checkInWorkout: { featureStatus: 'Unavailable' },
  });
  expect(workout && getActiveMilliseconds(workout.session)).toBe(27 * 60_000);
  expect(graph?.convertedPauseTimes).toEqual([{ pauseStartTime: 600, pauseEndTime: 720 }]);
  expect([graph?.convertedTotalTime, graph?.graphData.lineSegments.length]).toEqual([1800, 2]);
});

// Running is in ON_FOOT and Rowing isn't: the first leaves the distance out, and the second keeps
// an empty one.
test.each([
  ['Running', { featureStatus: 'Omit' }],
  ['Rowing', available(null)],
])('without a band, %s added by hand has no empty rows', async (sessionSubtype, distance) => {
  const workout = await loadWorkout(addWorkout('2025-06-13T07:00', { sessionSubtype }).id);
  expect(workout?.session).toMatchObject({ calories: { featureStatus: 'Omit' }, distance });
});

test('a session that is gone is a success without data, and a failure names the session', async () => {
  // toBeNull would reject undefined, so this also proves that the load succeeded.
  expect(await loadWorkout('gone')).toBeNull();

  service.refuse(500);
  expect(
    await patiently(() => ActivityWorkoutDataSilo.refresh({ sessionId: 'run' })),
  ).toMatchObject({
    error: { message: 'Error retriving ActivityWorkout session: run' },
  });
});

test('a workout of the history can be changed and deleted, and its week follows', async () => {
  const week = weekOf('2025-06-03');
  // This snapshot is compared with the week after the edit and again after the deletion.
  const before = await load(week);
  const legacyEdge = before.workouts?.[0]?.legacyEdge;
  if (!legacyEdge) throw new Error('The week has no workout.');

  const result = await manualUpdateActivitySession({
    ...legacyEdge,
    sessionSubtype: 'Rugby',
    localTimeOffset: 2,
  });
  recordActivityEditingByOrigin(result);
  // The same length shows that the edit replaced the workout and didn't add a second one.
  expect((await load(week)).workouts).toHaveLength(before.workouts?.length ?? 0);
  expect((await loadWorkout(legacyEdge.id))?.session.sessionSubtype).toBe('Rugby');
  // No origin was noted before the edit, so it's counted once as unknown.
  expect(simulatedPhone.metrics.values('EditSessionFromUnknownOrigin', 'Count')).toEqual([1]);

  // The version is written out, since `legacyEdge` was read before the edit.
  await manualDeleteActivitySession({ id: legacyEdge.id, version: '2' });
  // Week 23 runs from 2 to 8 June and so contains 3 June.
  const { data } = await requestWorkoutSessionsByRelativePeriod({
    timeString: '2025-W23',
    period: 'Week',
  });
  // The deleted workout was the first, so the rest must remain in the same order.
  expect(data?.sessionsByRelativePeriod?.edges.map(({ id }) => id)).toEqual(
    before.workouts?.slice(1).map(({ sessionId }) => sessionId),
  );
  // If the earlier score were missing, the 0 would make the test fail, as a score from 0 up isn't
  // below it.
  expect(extractBiometricValue(await load(week), 'ActivityScore')).toBeLessThan(
    extractBiometricValue(before, 'ActivityScore') ?? 0,
  );
});

test('a check-in is compared with the one before it', async () => {
  const squats = (totalReps: number, goodFormReps: number) => ({
    exercise: 'Squat',
    totalReps,
    goodFormReps,
  });
  const first = addWorkout('2025-06-06T07:00', { repetitions: [squats(40, 40)] });
  const second = addWorkout('2025-06-13T07:00', {
    repetitions: [squats(45, 37), { exercise: 'Pushup', totalReps: 7, goodFormReps: 7 }],
  });
  // Both layers must be available, the check-in itself and the overview inside it.
  const overview = (value: object) => available({ overviewFeature: available(value) });

  expect((await loadWorkout(first.id))?.session.checkInWorkout).toMatchObject(
    overview({ totalRepsSummaries: { trend: 'NoPreviousData', totalDifference: null } }),
  );
  // The total rises from 40 to 45 + 7 = 52, a difference of 12. For squats, good form falls from
  // 40 of 40 to 37 of 45, so from 100 to 82. Pushups are new: their earlier point is 0, which
  // gives no trend but a difference of 7.
  expect((await loadWorkout(second.id))?.session.checkInWorkout).toMatchObject(
    overview({
      totalRepsSummaries: {
        dataPoints: [{ y: 40 }, { y: 52 }],
        trend: 'Improvement',
        totalDifference: 12,
      },
      exerciseSummaries: [
        {
          goodFormPercentage: { dataPoints: [{ y: 100 }, { y: 82 }], trend: 'Deterioration' },
          previousCheckInDateString: '6/6',
        },
        {
          totalReps: {
            dataPoints: [{ y: 0 }, { y: 7 }],
            trend: 'NoPreviousData',
            totalDifference: 7,
          },
        },
      ],
    }),
  );
});

/**
 * The minute must have one digit, because the zero before it is fixed.
 */
const beat = (minute: number, value: number) => ({
  timeString: `2025-06-13T05:0${minute}:00.000Z`,
  value,
});

// With 171, the graph's own point of 168 doesn't match, so the first reading of 171 is marked, at
// 120 seconds and not at 180. No reading reaches 175, so the graph's own point is used. With
// neither, nothing is marked.
test.each([
  [171, beat(1, 168), { x: 120, y: 171 }],
  [175, beat(1, 168), { x: 60, y: 168 }],
  [null, null, null],
])('with a maximum of %s the graph marks its own point, or none', (maximum, maxDataPoint, mark) => {
  const dataPoints = [beat(0, 90), beat(1, 168), beat(2, 171), beat(3, 171)];
  const graph = { period: 'Minute' as const, dataPoints, maxDataPoint };

  // Neither time is usable, so the length comes from the readings: 05:00 to 05:03 is 180 seconds.
  expect(
    extractActivityHeartRateGraph(graph, DateTime.invalid('unknown'), null, null, maximum),
  ).toMatchObject({ maxDataPoint: mark, convertedPauseTimes: null, convertedTotalTime: 180 });
});

// One reading spans no time, and there's no start or end to give a length instead.
test('a single reading without times is no graph', () => {
  const graph = { period: 'Minute' as const, dataPoints: [beat(0, 90)], maxDataPoint: null };
  expect(extractActivityHeartRateGraph(graph, null, null, null)).toBeNull();
});

// The clock's hour must decide, not the hours since midnight: at 05:00 on the March day just 4
// have passed, and at 16:30 on the October day 17.5.
test.each([
  ['2025-06-13T04:59', 'Early morning'],
  ['2025-06-13T20:00', 'Night'],
  // The clocks change on these two days.
  ['2025-03-30T05:00', 'Morning'],
  ['2025-10-26T16:30', 'Afternoon'],
])('%s is "%s"', (time, text) => {
  expect(createWorkoutTimeOfDayText(DateTime.fromISO(time))).toBe(text);
});

test('figures become imperial, and 0 becomes none', () => {
  expect(convertMetersToMiles(5000)).toBeCloseTo(3.107);
  // A mile has 1.609344 kilometres, so 5 minutes become 8.04672, or 482,803.2 milliseconds.
  expect(convertMinuteKilometerToMillisecondMile(5)).toBeCloseTo(482_803.2);
  expect(convertMeterSecondToMileHour(10)).toBeCloseTo(22.369);
  expect(convertMillisecondToMinute(90_000)).toBe(1.5);
  expect(convertMetersToMiles(0)).toBeNull();
});
