/*
 * Checks the parsing from outside: simulated answers of the service go through
 * SleepSummaryDataSilo, and the tests look at the data that comes out. The helper parse does this
 * for a day, a week or a month. The tests cover the status of figures, the treatments that
 * override it, graphs of several nights, and the parts that only a day has. The simulators are
 * shared by the tests, so each test starts from a reset, and the date passed to parse decides
 * whether a treatment has a say.
 */
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { sleepEventsManager } from '#biometrics/data';
import { createRelativeTime } from '#platform/relative-time';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson } from '#simulator/testing';

import { SleepSummaryDataSilo } from '../sleepSummaries';
import { resetWithTreatments } from '../summary.fixtures';
import { EMPTY_SLEEP_GRAPH_DATA } from './emptySummary';
import { EMPTY_DAY, EMPTY_SLEEP_BIOMETRICS } from './emptySummary.fixtures';
import { available, toBiometric } from './values';

const { build, experiments, gates, log } = simulatedPhone;

/**
 * The type's name has to fit the period, or the query would read the summary as missing.
 */
const KINDS = {
  D: { period: 'Day', typeName: 'DailySleepSummary' },
  W: { period: 'Week', typeName: 'WeeklySleepSummary' },
  M: { period: 'Month', typeName: 'MonthlySleepSummary' },
} as const;

const UNAVAILABLE = { featureStatus: 'Unavailable' };
const OMITTED = { featureStatus: 'Omit' };
/**
 * Available, but without a value, which differs from both statuses above.
 */
const NO_DATA = toBiometric(null);
/**
 * The type by which the service says that a value is withheld.
 */
const GATED = { __typename: 'GenericGatedFeature' };
/**
 * A type that no parser knows.
 */
const NOVELTY = { __typename: 'Novelty' };

/**
 * One point a night from June 2nd on: points(70.9, null, 80) covers the 2nd, 3rd and 4th. More
 * than eight amounts would give a day of three digits, which isn't a valid time.
 */
const points = (...amounts: (number | null)[]) =>
  amounts.map((amount, index) => ({ timeString: `2025-06-0${index + 2}`, data: { amount } }));

/**
 * Gives what becomes of the service's answer for a period around a date. Null is an answer without
 * a summary.
 */
async function parse(kind: 'D' | 'W' | 'M', fields: object | null, date = '2025-06-03') {
  const { period, typeName } = KINDS[kind];
  // The answer has to be in place before the refresh below asks for it. With null fields,
  // sleepSummary itself is null.
  simulatedHealthData.answerNextWith(`SleepSummary${period}Query`, {
    data: { sleepSummary: fields && { __typename: typeName, ...fields } },
  });
  const relativeTime = createRelativeTime(DateTime.fromISO(date), kind);
  const state = await SleepSummaryDataSilo.refresh({ relativeTime });
  // The silo reports a failure as a state. Throwing it lets a test expect a rejection.
  if (state.type === 'Error') throw state.error;
  return state.data.data;
}

beforeEach(() => {
  resetWithTreatments();
  // The service alone decides what is left out.
  experiments.setTreatment('SLEEP_RIVUZE_427733', 'T1');
});

describe('a figure', () => {
  // The amounts lie at the edges of the thresholds. 49.99 shows that a score is rounded down and
  // not to the nearest number, since 50 would already be 'Fair'.
  test.each([
    [49.99, 49, 'Poor'],
    [50, 50, 'Fair'],
    [84.9, 84, 'Good'],
    [85, 85, 'Great'],
  ])('a score of %s counts as %i, "%s"', async (amount, value, threshold) => {
    const { biometrics } = await parse('D', { sleepScore: { amount } });
    expect(biometrics.SleepScore).toEqual(available({ value: { value, unit: null, threshold } }));
  });

  // The service's switch counts just as long as no amount comes with it, which the second case
  // shows.
  const switchedOff = { sleepSummaryFeatures: { remSleepPercentage: { enabled: false } } };
  test.each([
    ['switched off', switchedOff, UNAVAILABLE],
    [
      'switched off, but sent',
      { ...switchedOff, remSleepPercentage: { amount: 21.7 } },
      toBiometric(21),
    ],
    ['no number', { remSleepPercentage: { amount: 'much' } }, NO_DATA],
  ])('%s', async (_, fields, expected) => {
    // The amount 'much' fails its schema and becomes null, so the figure has no data while the
    // rest of the week is still read.
    const { biometrics } = await parse('W', fields);
    expect(biometrics.REMSleepPercentage).toEqual(expected);
  });

  // The type's name decides between the statuses. A measured value keeps its fraction: 20.5 stays
  // 20.5.
  test.each([
    ['not measured', null, OMITTED],
    ['withheld', GATED, UNAVAILABLE],
    ['without data', { __typename: 'SleepEnvironmentReading' }, NO_DATA],
    [
      'measured',
      { __typename: 'SleepEnvironmentReading', quantity: { amount: 20.5 } },
      toBiometric(20.5),
    ],
  ])('of the room is %s', async (_, averageTemperature, expected) => {
    const { biometrics } = await parse('D', { averageTemperature });
    expect(biometrics.RoomTemperature).toEqual(expected);
  });
});

describe('the treatments', () => {
  // Both figures are switched off by the service, so what differs in the first two cases is the
  // treatment's effect.
  const stagesOff = { sleepSummaryFeatures: { deepSleepDuration: { enabled: false } } };
  const scoreOff = { sleepSummaryFeatures: { sleepScore: { enabled: false } } };

  // The last case works the other way round: the service sends 80, and the treatment hides it.
  test.each([
    ['bring stages back', 'SleepStages', 'T2', stagesOff, 'DeepSleepDuration', NO_DATA],
    ["don't bring a score back", 'SleepScore', 'T1', scoreOff, 'SleepScore', UNAVAILABLE],
    [
      'take a score away',
      'SleepScore',
      'C',
      { sleepScore: { amount: 80 } },
      'SleepScore',
      UNAVAILABLE,
    ],
  ] as const)('%s', async (_, feature, treatment, fields, name, expected) => {
    // Set before parsing, because the overrides are looked up while the answer is parsed.
    gates.setTreatment(feature, treatment);
    const { biometrics } = await parse('W', fields, '2025-06-13');
    expect(biometrics[name]).toEqual(expected);
  });

  test('leave a past week alone', async () => {
    gates.setTreatment('SleepScore', 'C');
    // The default date, June 3rd, lies in an earlier week than the 13th used above. The same
    // treatment that took the score away there has no effect here.
    const { biometrics } = await parse('W', { sleepScore: { amount: 80 } });
    expect(biometrics.SleepScore).toMatchObject({ featureStatus: 'Available' });
  });
});

test("a night doesn't wait for a silent gating service", async () => {
  // Otherwise, the answer that an earlier test has got would count.
  await forgetPerson();
  // With fake timers, the ten seconds below pass at once.
  vi.useFakeTimers();
  simulatedCloud.service('gating').silence();
  const show = vi.fn<(night: unknown) => void>();
  // Not awaited: the parsing can depend on a timer, and that moves on only when the next line
  // advances the clock.
  void parse('D', { sleepScore: { amount: 80 } }, '2025-06-13').then(show);
  await vi.advanceTimersByTimeAsync(10_000);
  // The night has to show within those ten seconds, although the gating service never answers.
  expect(show).toHaveBeenCalledOnce();
});

describe('a week and a month', () => {
  test('without a summary have no data', async () => {
    // A week still has its seven places in the graph, each with y null, so an empty week can be
    // drawn like a full one.
    expect(await parse('W', null)).toEqual({
      type: 'W',
      hasSummaryResponseData: false,
      biometrics: EMPTY_SLEEP_BIOMETRICS,
      heroGraphData: available([1, 2, 3, 4, 5, 6, 7].map((x) => ({ x, y: null }))),
      graphData: EMPTY_SLEEP_GRAPH_DATA,
      highestSleepTemperature: OMITTED,
    });
  });

  test('have a point for each night, and the best of a month', async () => {
    // The list ends with two unreadable items: a null, and a point whose time is 'soon'. The null
    // amount among the first three is readable, but gives no value.
    const month = await parse('M', {
      sleepScoreDataPoints: [...points(70.9, null, 80), null, { timeString: 'soon', data: null }],
      skinTemperatureAggregate: {
        __typename: 'SkinTemperatureAggregate',
        deviationDuringSleep: points(-0.25, 0.75, 0.75),
      },
      bestScoreDataPoint: { timeString: '2025-06-04', data: { amount: 80.2 } },
    });

    // The night of the 3rd is absent from the list of points, while the graph keeps its place as x
    // 3 with y null. June gives thirty places. The temperatures stay unrounded, and the best score
    // goes from 80.2 to 80.
    expect(month).toMatchObject({
      graphData: {
        SleepScoreDataPoints: available([
          { startTime: '2025-06-02', value: 70 },
          { startTime: '2025-06-04', value: 80 },
        ]),
        SkinTemperatureDataPoints: { value: { 0: { value: -0.25 }, length: 3 } },
      },
      heroGraphData: { value: { 1: { x: 2, y: 70 }, 2: { x: 3, y: null }, length: 30 } },
      highestSleepTemperature: available({ value: { value: 0.75, unit: 'Temperature_Celsius' } }),
      bestSleepScore: available({
        value: { value: 80, unit: null },
        sessionStartTimeIso: '2025-06-04',
      }),
    });
    // Two pieces after the split mean that the message occurs once: two unreadable items make one
    // message, not two.
    expect(JSON.stringify(log.lines()).split('points of nights are left out')).toHaveLength(2);
  });

  test('whose scores are switched off have neither graph nor best night', async () => {
    const month = await parse('M', { sleepSummaryFeatures: { sleepScore: { enabled: false } } });
    // The duration has no gate, so it stays available with an empty list while all that rests on
    // the score is withheld.
    expect(month).toMatchObject({
      heroGraphData: UNAVAILABLE,
      graphData: { SleepScoreDataPoints: UNAVAILABLE, SleepDurationDataPoints: available([]) },
      bestSleepScore: UNAVAILABLE,
    });
  });
});

describe('a day', () => {
  test('without a night is empty', async () => {
    // The disturbances of light are omitted here, as a missing reading is read the same way as an
    // omitted one.
    expect(await parse('D', null)).toEqual({
      ...EMPTY_DAY,
      sleepEnvironmentalArchitecture: { LightDisturbanceIntervals: OMITTED },
    });
  });

  test('has the night, and loses only what has no valid time', async () => {
    const hour = { startTime: '2025-06-03T01:00:00Z', endTime: '2025-06-03T02:00:00Z' };
    // Both times are valid, but the end lies before the start, so the interval is refused for its
    // order alone.
    const backwards = { startTime: hour.endTime, endTime: hour.startTime };
    const day = await parse('D', {
      isSimplifiedSleep: true,
      temperatureNeedsBaseline: true,
      stageIntervals: [
        { stage: 'Asleep', ...hour },
        { stage: 'Wake', ...backwards },
        { stage: 'Wake', startTime: 'soon', endTime: hour.endTime },
      ],
      lightDisturbances: {
        __typename: 'SleepEnvironmentReading',
        graph: { occurrences: [backwards, hour] },
      },
      sourceAttributes: { __typename: 'SleepSourceAttributesDevice', deviceTypeId: 'lamp' },
      editSessionType: 'OverwrittenByEditedSleep',
      editSleepAction: {
        __typename: 'EditSleepActionAllowed',
        enablePerceivedAccuracyFeedback: true,
      },
    });

    // One of the three stages and one of the two disturbances remain. The second stage runs
    // backwards, and the third starts at 'soon'.
    expect(day).toMatchObject({
      hasSummaryResponseData: true,
      isSimplifiedSleep: true,
      temperatureNeedsBaseline: true,
      sleepArchitecture: { isSimplifiedSession: true, intervals: [{ stage: 'Asleep', ...hour }] },
      sleepEnvironmentalArchitecture: {
        LightDisturbanceIntervals: available({ intervals: [hour] }),
      },
      sourceAttributes: { type: 'Device', deviceTypeId: 'lamp' },
      editInfo: { editSummaryType: 'EditReverted', canEdit: true, canShowEditUserFeedback: true },
    });
  });

  // The first case has neither a session type nor an action: such a night counts as not edited and
  // may be edited.
  test.each([
    [{}, 'NotEdited', true],
    [{ editSessionType: 'EditedSleep' }, 'IsEdited', true],
    [{ editSleepAction: { __typename: 'EditSleepActionDisallowed' } }, 'NotEdited', false],
  ])('with %o is %s, and can be edited: %s', async (fields, editSummaryType, canEdit) => {
    expect(await parse('D', fields)).toMatchObject({ editInfo: { editSummaryType, canEdit } });
  });

  test.each([
    ['skinTemperature', 'Unhandled fragment type: Novelty'],
    ['editSleepAction', 'Unhandled sleep edit action: Novelty'],
    ['sourceAttributes', 'Unexpected sourceAttributes fragment type Novelty'],
  ])('with an unknown kind of %s fails in a debug build alone', async (field, message) => {
    // The parser's error passes through the silo and is thrown again by parse, so its message can
    // be matched here.
    await expect(parse('D', { [field]: NOVELTY })).rejects.toThrow(message);

    // From here on, the same answer is parsed as in the store, where an unknown type leads to a
    // fallback.
    build.setType('store');
    // Each round changes one field, and the others are simply missing. Thus editing is forbidden
    // just for the unknown action, while a missing action allows it.
    expect(await parse('D', { [field]: NOVELTY })).toMatchObject({
      biometrics: { SkinTemperature: OMITTED },
      editInfo: { canEdit: field !== 'editSleepAction' },
      sourceAttributes: { type: 'Unknown' },
    });
  });

  test('tells who waits for the night', async () => {
    const told = new Promise((resolve) => {
      // Subscribed before the parsing starts, as the event could otherwise come before anyone
      // listens.
      const stop = sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_, event) =>
        resolve(event.isLastModifiedTimeModified),
      );
      // Ends the subscription even if the test fails, so that it doesn't reach into later tests.
      onTestFinished(stop);
    });
    await parse('D', { lastModifiedTime: '2025-06-13T07:00:00Z' }, '2025-06-13');
    // The parser doesn't wait for the announcement, so the event may come after parse has
    // returned.
    expect(await told).toBe(true);
  });
});
