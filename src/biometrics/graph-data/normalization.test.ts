/*
 * Tests the two ways of placing readings: in numbered buckets of a window or a span, and on a line
 * in seconds that breaks at gaps. The small helpers build settings, times and readings, and the
 * tables give the expected x for each kind of window. Months by week are also checked through the
 * metrics that they count, and the line through the processor time that it takes.
 */
import { DateTime } from 'luxon';
import { describe, expect, test } from 'vitest';

import { createTimeWindow, type RivuzeTimeGranularity } from '#platform/relative-time';
import { range } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { processorTimeOf, untilFastEnough } from '#simulator/testing';

import type { CustomSpanSettings, GraphPoint, Readings, TimeWindowSettings } from './GraphData';
import {
  GraphSpanTooLongError,
  normalizeBiometricGraphData,
  normalizeBiometricLineGraphData,
} from './index';

interface Reading {
  time: string;
  value: number | null;
  sparseIndex?: number;
}

function readings(
  granularitySettings: TimeWindowSettings | CustomSpanSettings,
  data: Reading[],
): Readings<Reading> {
  return {
    data,
    granularitySettings,
    startTimeGetter: ({ time }) => time,
    yValueGetter: ({ value }) => value,
  };
}

/**
 * The default day is a Friday, so its week runs from 9 to 15 June 2025.
 */
const inWindow = (
  granularity: RivuzeTimeGranularity,
  period?: TimeWindowSettings['period'],
  day = '2025-06-13',
) => ({ timeWindow: createTimeWindow(granularity, DateTime.fromISO(day)), period });

/**
 * Gives a time counted from 08:00 UTC on 13 June 2025, as `Date.UTC` numbers June 5. Seconds
 * beyond a minute carry over: `at(-120)` is 07:58:00 and `at(700)` is 08:11:40.
 */
const at = (seconds: number) => new Date(Date.UTC(2025, 5, 13, 8, 0, seconds)).toISOString();

const span = (seconds: number, more?: Partial<CustomSpanSettings>): CustomSpanSettings => ({
  granularitySettingType: 'customSpanMinuteGrain',
  startTime: at(0),
  endTime: at(seconds),
  ...more,
});

/**
 * The values 1, 2, 3 and so on follow the order of the list, so an expected y tells which reading
 * was kept.
 */
const numbered = (times: string[]) => times.map((time, index) => ({ time, value: index + 1 }));
/**
 * Leaves out the empty buckets and gives the others as pairs of x and y.
 */
const filled = (points: GraphPoint[]) => points.flatMap(({ x, y }) => (y === null ? [] : [[x, y]]));

describe('buckets', () => {
  // The expected hours need a local zone two hours ahead of UTC in June: 08:59 UTC falls in hour
  // 10. February 2021 begins on a Monday and fills exactly four weeks, while January 2022 begins
  // on a Saturday and touches six. In a span of minutes, 90 seconds is 1.5 and goes up to 2. A
  // reading two minutes before the span moves the beginning back, so ten minutes become twelve and
  // that reading has x 0.
  test.each([
    ['a year', inWindow('Y'), [1, 12], '2025-03-31T22:30:00Z', 4],
    ['a week, Monday', inWindow('W'), [1, 7], '2025-06-09', 1],
    ['a week, Sunday', inWindow('W', 'H'), [1, 7], '2025-06-15T23:59', 7],
    ['a month by day', inWindow('M', 'D', '2024-02-10'), [1, 29], '2024-02-29', 29],
    ['a month of four weeks', inWindow('M', 'W', '2021-02-10'), [1, 4], '2021-02-28', 4],
    ['a month of six weeks', inWindow('M', 'W', '2022-01-10'), [1, 6], '2022-01-02', 1],
    ['hours, in local time', inWindow('D', 'H'), [0, 23], '2025-06-13T08:59:00Z', 10],
    ['waking hours', inWindow('D', 'awakeHours'), [6, 23], '2025-06-13T06:00', 6],
    ['five minutes', inWindow('D', '5m'), [0, 287], '2025-06-13T10:05', 121],
    ['minutes', inWindow('D', 'm'), [0, 1439], '2025-06-13T10:07', 607],
    ['a span, where halves go up', span(600), [0, 10], at(90), 2],
    ['a span that a reading widens', span(600), [0, 12], at(-120), 0],
    ['a span of no length', span(0), [0, 0], at(0), 0],
    [
      'half minutes',
      span(600, { granularitySettingType: 'customSpan30SecondGrain' }),
      [0, 20],
      '2025-06-13T10:01:30',
      3,
    ],
  ] as const)('%s', (_, settings, [first, last], time, x) => {
    // "yesterday" isn't an ISO time, so its value 2 must not turn up in any bucket.
    const points = normalizeBiometricGraphData(readings(settings, numbered([time, 'yesterday'])));
    expect(points.map((point) => point.x)).toEqual(range(first, last + 1));
    expect(filled(points)).toEqual([[x, 1]]);
  });

  // 10:07 lies between the steps 10:05 and 10:10 and isn't rounded to either. Of two readings in
  // hour 10, the later in the list is kept, even though its time is earlier.
  test.each([
    ['too early', inWindow('D', 'awakeHours'), ['2025-06-13T05:30'], []],
    ['off the grid', inWindow('D', '5m'), ['2025-06-13T10:07'], []],
    ['listed earlier', inWindow('D', 'H'), ['2025-06-13T10:50', '2025-06-13T10:10'], [[10, 2]]],
  ])('a reading that is %s drops out', (_, settings, times, expected) => {
    const points = normalizeBiometricGraphData(readings(settings, numbered(times)));
    expect(filled(points)).toEqual(expected);
  });

  // A period of the wrong kind gives an empty list, whereas a missing period throws, as the next
  // test shows.
  test("another window's period gives no points", () => {
    expect(normalizeBiometricGraphData(readings(inWindow('M', 'H'), []))).toEqual([]);
    expect(normalizeBiometricGraphData(readings(inWindow('D', 'W'), []))).toEqual([]);
  });

  test.each([
    [inWindow('D'), 'Arguments misconfigured'],
    [inWindow('M'), 'Arguments misconfigured'],
    [span(-1), 'StartTime cannot be greater than the EndTime'],
    [span(60, { endTime: 'soon' }), 'must be ISO 8601'],
  ])('refuses wrong settings (%#)', (settings, message) => {
    expect(() => normalizeBiometricGraphData(readings(settings, []))).toThrow(message);
  });

  // Both ends have a bucket, so 19,999 minutes make 20,000 points and one minute more is refused.
  // The text "1970" is a valid ISO year, and that one reading widens a span of a minute to
  // decades.
  test('refuses a span of more than 20,000', () => {
    expect(normalizeBiometricGraphData(readings(span(19_999 * 60), []))).toHaveLength(20_000);
    for (const input of [readings(span(20_000 * 60), []), readings(span(60), numbered(['1970']))]) {
      expect(() => normalizeBiometricGraphData(input)).toThrow(GraphSpanTooLongError);
    }
  });
});

describe('a month by week', () => {
  const place = (data: Reading[]) =>
    filled(normalizeBiometricGraphData(readings(inWindow('M', 'W', '2021-02-10'), data)));
  const counted = (method: string) => simulatedPhone.metrics.values(method, 'Count');

  test('goes by the indexes where every reading has one', () => {
    // All three share a date in week 4, so the result at x 1 can come only from index 0. The month
    // has four weeks, which makes 0 to 3 the valid indexes and drops 4 and -1.
    const indexed = [0, 4, -1].map((sparseIndex) => ({
      time: '2021-02-28',
      value: 5,
      sparseIndex,
    }));
    expect(place(indexed)).toEqual([[1, 5]]);
    expect(counted('monthlyBreakdownOutOfBoundsSparseIndex')).toEqual([0, 1, 1]);
    expect(counted('legacyNonSparseIndexWeeklyMonthBreakdown')).toEqual([0]);
  });

  test('goes by the dates where one has none', () => {
    const indexed = { time: '2021-02-28', value: 5, sparseIndex: 0 };
    // One reading without an index is enough to make the dates count for all: the first lands in
    // week 4 despite its index 0. The unreadable date is counted as invalid and doesn't reach the
    // check of the week number, which therefore has two counts and not three.
    expect(place([indexed, ...numbered(['2021-03-01', 'never'])])).toEqual([[4, 5]]);
    expect(counted('legacyNonSparseIndexWeeklyMonthBreakdown')).toEqual([1]);
    expect(counted('legacyWeeklyMonthBreakdownInvalidateDate')).toEqual([0, 0, 1]);
    expect(counted('legacyWeeklyMonthBreakdownOutOfBoundsWeekNumber')).toEqual([0, 1]);
  });
});

describe('a line', () => {
  // The first row is out of order on purpose in effect: points must come out sorted by time. A gap
  // that reaches the grain plus its buffer breaks the line. By default that is 60 × 1.05 = 63
  // seconds, with 50 per cent it is 90, and for half minutes it is 31.5, so 31 holds and 32
  // breaks.
  test.each([
    [{}, [123, 0, 60], [[0, 60], [123]]],
    [{ bufferPercentage: 0 }, [0, 62, 125], [[0, 62], [125]]],
    [{ bufferPercentage: 50 }, [0, 89, 179], [[0, 89], [179]]],
    [{ granularitySettingType: 'customSpan30SecondGrain' }, [0, 31, 63], [[0, 31], [63]]],
  ] as const)('breaks at a gap, with %j', (settings, seconds, expected) => {
    const { lineSegments } = normalizeBiometricLineGraphData(
      readings(span(600, settings), numbered(seconds.map(at))),
    );
    expect(lineSegments.map(({ dataPoints }) => dataPoints.map(({ x }) => x))).toEqual(expected);
  });

  // The reading at 700 widens the x axis past the span's 600. The value 200 has no valid time, so
  // it doesn't raise the y axis.
  test('is bounded by the readings that have a time and a value', () => {
    const data = [
      { time: at(0), value: 80 },
      { time: at(60), value: null },
      { time: at(700), value: 120 },
      { time: 'never', value: 200 },
    ];
    expect(normalizeBiometricLineGraphData(readings(span(600), data)).domain).toEqual({
      xAxis: { lower: 0, upper: 700 },
      yAxis: { lower: 80, upper: 120 },
    });
  });

  test('without a value is empty, within finite bounds', () => {
    expect(
      normalizeBiometricLineGraphData(readings(span(600), [{ time: at(0), value: null }])),
    ).toEqual({
      lineSegments: [],
      domain: { xAxis: { lower: 0, upper: 600 }, yAxis: { lower: 0, upper: 0 } },
    });
  });

  // A line makes no bucket for each minute, so decades between two readings only split it, where
  // buckets would refuse the span.
  test('bears a reading from 1970', () => {
    const data = numbered(['1970-01-01T00:00:00Z', at(0)]);
    expect(normalizeBiometricLineGraphData(readings(span(600), data)).lineSegments).toHaveLength(2);
  });

  // A span of no length is an error here, though buckets accept it and give one point.
  test.each([
    [inWindow('W'), 'Arguments for line normalization misconfigured'],
    [span(0), 'StartTime cannot be greater than or equal to the EndTime'],
  ])('refuses wrong settings (%#)', (settings, message) => {
    expect(() => normalizeBiometricLineGraphData(readings(settings, []))).toThrow(message);
  });

  test('of a whole day takes time in proportion, and a quarter of 50 ms at most', async () => {
    const ofLength = (count: number) =>
      readings(
        span(count * 30, { granularitySettingType: 'customSpan30SecondGrain' }),
        numbered(range(0, count).map((step) => at(step * 30))),
      );
    // 2,880 half minutes are 24 hours, and 288 are a tenth of that.
    const [tenth, day] = [ofLength(288), ofLength(2880)];
    const measure = (input: Readings<Reading>) =>
      processorTimeOf(() => normalizeBiometricLineGraphData(input));
    // The least of 30 runs is the one least disturbed by other work on the machine.
    const best = (input: Readings<Reading>) => Math.min(...range(0, 30).map(() => measure(input)));

    // Ten times the readings may take up to 15 times as long, which leaves room for noise. Work
    // that grew with the square would take about 100 times as long and fail.
    await untilFastEnough(() => expect(best(day)).toBeLessThan(Math.min(50 / 4, 15 * best(tenth))));
  });
});
