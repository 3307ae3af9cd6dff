/*
 * Checks the records through their index, as other folders use them: texts for times, the adding
 * up of a day's figures, and the choice and wording of notable moments. The cases sit mostly on
 * borders, one step to either side of where a result changes. Clock and metrics belong to a
 * simulated phone that is reset before each test, while segments and sessions come from the
 * fixtures.
 */
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  calculateDateFormatTypeForDescriptorSentence,
  convertDurationToString,
  convertHourToPeriodString,
  enrichNotableMomentsWithCalendarEvents,
  filterNotableMoments,
  generateDateTimeSessionDisplayDate,
  generateLocalDayStringFromUTCDate,
  getSessionAggregationMetadata,
  getTimeValueUnitPair,
  shouldShowDailyAggregation,
  updateAggregation,
  updateExtremeValues,
  type VbmDailyAggregation,
} from './index';
import { segmentWith, sessionWith } from './records.fixtures';

const { clock, metrics } = simulatedPhone;

// Two of the hour cases each expect exactly one recorded error, so counts must not carry over
// between tests.
beforeEach(() => simulatedPhone.reset());

describe('times', () => {
  // Today turns from "current" to "daily_summary" at 19:00 sharp. 23:59 of the day before is
  // historical although it's less than a day ago, because calendar days are compared.
  test.each([
    ['2025-06-13T00:30', '18:59', 'current'],
    ['2025-06-13T00:30', '19:00', 'daily_summary'],
    ['2025-06-12T23:59', '19:00', 'historical'],
  ])('%s, seen at %s, is told as "%s"', (time, now, type) => {
    clock.set(`2025-06-13T${now}:00`);
    expect(calculateDateFormatTypeForDescriptorSentence(DateTime.fromISO(time))).toBe(type);
  });

  // The clock isn't set here, so the first case relies on the reset leaving it on June 13, 2025.
  test.each([
    ['2025-06-13T08:00', 'Today, Jun 13'],
    ['2025-01-01T08:00', 'Wed, Jan 1'],
    ['2024-12-31T23:00', 'Tue, Dec 31, 2024'],
  ])('%s is shown as "%s"', (time, shown) => {
    expect(generateDateTimeSessionDisplayDate(DateTime.fromISO(time))).toBe(shown);
  });

  // The Spanish locale would write the suffix differently, which shows that it is formatted in US
  // English regardless.
  test('a time of day has its "PM" on any phone', () => {
    const time = DateTime.fromISO('2025-06-13T21:30', { locale: 'es' });
    expect(getTimeValueUnitPair(time)).toEqual({ time: '9:30', timeSuffix: 'PM' });
  });

  // At 5.5 hours, 18:30 UTC is exactly midnight of the next day, and one second earlier is still
  // the old day. The half hour also proves that fractions of an hour survive the conversion to
  // minutes.
  test.each([
    ['2025-06-13T18:30:00Z', 5.5, '2025-06-14'],
    ['2025-06-13T18:29:59Z', 5.5, '2025-06-13'],
    ['2025-06-13T03:00:00Z', -4, '2025-06-12'],
  ])('%s is at offset %f on %s', (time, offset, day) => {
    expect(generateLocalDayStringFromUTCDate(time, offset)).toBe(day);
  });
});

describe("a day's figures", () => {
  const point = (value: number, sessionId = 'day') => ({ sessionId, value, time: DateTime.now() });

  test('bins are added up, whatever a stored day lacks', () => {
    // NaN and the two absent bins count as 0, so each ends up with just the 1 that is added.
    const day: VbmDailyAggregation = { binMapping: [1, NaN, 2] };
    updateAggregation(day, { binMapping: [1, 1, 1, 1, 1] });
    expect(day.binMapping).toEqual([2, 1, 3, 1, 1]);
  });

  // A present 0 gives way to 40 because it is compared as if it were 100, the top of the scale. A
  // candidate of 0 is skipped before any comparison.
  test.each([
    ['lowestEnergy', 0, 40, 40],
    ['mostPositive', 30, 0, 30],
    ['mostPositive', 30, 31, 31],
    ['mostNegative', 30, 31, 30],
  ] as const)('%s: after %i and %i it is %i', (extreme, current, candidate, left) => {
    const day: VbmDailyAggregation = { [extreme]: point(current) };
    updateAggregation(day, { [extreme]: point(candidate, 'new') });
    expect(day[extreme]?.value).toBe(left);
  });

  test("a session's extremes are those of its segments, the earlier one on a tie", () => {
    const first = segmentWith({ positivity: 80, energy: 20 });
    const later = segmentWith({ positivity: 80, energy: 60, startTime: DateTime.now() });
    const session = sessionWith({ segments: [first, later] });
    expect(getSessionAggregationMetadata(session)).toMatchObject({
      binMapping: [1, 1, 1, 1, 1],
      mostPositive: { sessionId: 'talk', value: 80, time: first.startTime },
      highestEnergy: { value: 60 },
      lowestEnergy: { value: 20 },
    });

    // The 99 of "talk" is replaced by 80 although that is less extreme, because the session's own
    // segments now decide. The 99 of "other" stays, as that session isn't passed in.
    const day = { mostPositive: point(99, 'talk'), highestEnergy: point(99, 'other') };
    updateExtremeValues(day, [session]);
    expect(day).toMatchObject({ mostPositive: { value: 80 }, highestEnergy: { value: 99 } });
  });

  test('they are shown once finished conversations have two segments between them', () => {
    const short = sessionWith({ segments: [segmentWith()] });
    expect(shouldShowDailyAggregation([short])).toBe(false);
    // The pending copy has a segment too, but only finished sessions count, so the sum stays at 1.
    expect(shouldShowDailyAggregation([short, { ...short, status: 'Pending' }])).toBe(false);
    expect(shouldShowDailyAggregation([short, short])).toBe(true);
  });
});

describe('a notable moment', () => {
  test.each([
    [0, 'Overnight'],
    [5, 'Early morning'],
    [20, 'Early evening'],
    [21, 'Late evening'],
    [24, 'Earlier today'],
    [-1, 'Earlier today'],
  ])('at %i lies in "%s"', (hour, period) => {
    expect(convertHourToPeriodString(hour)).toBe(period);
    const errors = metrics.values('VBMNotableMomentInvalidHourError', 'count');
    expect(errors).toHaveLength(period === 'Earlier today' ? 1 : 0);
  });

  test('is brief below three seconds', () => {
    expect([2999, 3000].map(convertDurationToString)).toEqual(['Briefly', 'For a moment']);
  });

  test('is what stands out, with what was said around it, and names the meeting', () => {
    const start = DateTime.fromISO('2025-06-13T10:00:00Z');
    // The four segments start 10 seconds apart and last 4 seconds each. The peak is the third,
    // with 0.9; the 0.8 after it also passes the threshold, but it only appears as a neighbor.
    const segments = [0.1, 0.2, 0.9, 0.8].map((valenceNotability, place) =>
      segmentWith({
        id: String(place),
        startTime: start.plus({ seconds: 10 * place }),
        valenceNotability,
      }),
    );
    const moments = filterNotableMoments([
      sessionWith({ segments }),
      sessionWith({ segments: segments.slice(0, 2) }),
    ]);
    // The second session peaks at 0.2 and yields nothing. The span runs from second 10 to second
    // 34, hence 24,000 ms, while the title goes by the peak's 4,000 ms. "Early afternoon" for
    // 10:00:10 UTC needs a local zone in which that falls between 12 and 15 o'clock.
    expect(moments).toMatchObject([
      {
        sessionId: 'talk',
        utterances: [{ id: '1' }, { id: '2' }, { id: '3' }],
        notableUtteranceIndices: [1],
        durationMillis: 24_000,
        cardTitleDurationModifier: 'For a moment',
        timePeriod: 'Early afternoon',
      },
    ]);

    // The moment begins with the neighbor before the peak, at second 10, so the meetings are
    // placed around that instant. `plus(1)` adds a single millisecond, which is enough to miss it.
    const begin = start.plus({ seconds: 10 });
    const meeting = (id: string, startTime: DateTime, endTime: DateTime) => ({
      id,
      title: id,
      startTime,
      endTime,
    });
    const [moment] = enrichNotableMomentsWithCalendarEvents(moments, [
      meeting('ends with its start', start, begin),
      meeting('begins after it', begin.plus(1), begin.plus(2)),
    ]);
    expect(moment?.calendarEvents).toMatchObject([{ id: 'ends with its start' }]);
  });
});
