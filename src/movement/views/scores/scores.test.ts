import { afterEach, expect, test } from 'vitest';

import { storeDebugSettings } from '../../base/debugFlags';
import {
  getLowestScoreInsight,
  getPreviousSession,
  getScoreData,
  getScoreMetricOverWeekFromDate,
  getSelectedSessionScore,
  getTopKImprovements,
  getTopScoreInsight,
  scoreToRangeName,
} from './index';
import { assessmentOn } from './scores.fixtures';

const older = assessmentOn('2026-05-01');

afterEach(() => storeDebugSettings({ flags: [] }));

test.each([
  [0, 'RANGE_1'],
  [59, 'RANGE_1'],
  [59.5, 'RANGE_2'],
  [69, 'RANGE_2'],
  [70, 'RANGE_3'],
  [89, 'RANGE_4'],
  [90, 'RANGE_5'],
  [100, 'RANGE_5'],
  [101, 'UNKNOWN'],
  [-1, 'UNKNOWN'],
  [Number.NaN, 'UNKNOWN'],
  [null, 'UNKNOWN'],
])('a score of %s lies in %s', (score, range) => {
  expect(scoreToRangeName(score)).toBe(range);
});

test('a card tells what the range means for its metric, and nothing of a missing score', () => {
  expect(getScoreData('posture', 85, null).range).toEqual({
    min: 80,
    max: 89,
    title: 'Very good',
    description: 'You stand and move upright.',
  });
  expect(getScoreData('posture', null, 70).range).toBeNull();
});

test('the largest improvements are told in a fixed order', () => {
  const newer = assessmentOn('2026-05-29', {
    total: 75,
    fitness: { posture: 73, mobility: 60 },
    regions: { hipsMobility: 75, upperStability: 71 },
  });

  const gapsOf = (count: number) =>
    getTopKImprovements(newer, older, count).map(({ metric, gap }) => [metric, gap]);
  expect(gapsOf(2)).toEqual([
    ['totalScore', 5],
    ['hipsMobility', 5],
  ]);
  expect(gapsOf(3)).toEqual([
    ['totalScore', 5],
    ['posture', 3],
    ['hipsMobility', 5],
  ]);
  expect(getTopKImprovements(older, newer, 3)).toMatchObject([{ metric: 'mobility', gap: 10 }]);
});

test('a missing score is no improvement, and neither the lowest nor the highest', () => {
  const newer = assessmentOn('2026-05-29', { regions: { hipsStability: null } });
  const without = assessmentOn('2026-05-01', { total: null, regions: { upperStability: null } });

  expect(getTopKImprovements(newer, without, 3)).toEqual([]);
  const first = { metric: 'upperStability', newScore: 70, prevScore: null, gap: 0 };
  expect(getLowestScoreInsight(newer, without)).toMatchObject(first);
  expect(getTopScoreInsight(newer, without)).toMatchObject(first);
});

test('among equal scores a part of the body is told of, and a total score never', () => {
  const newer = assessmentOn('2026-05-29', {
    total: 10,
    fitness: { posture: 52, mobility: 90 },
    regions: { hipsMobility: 52, lowerMobility: 52, trunkStability: 90 },
  });
  expect(getLowestScoreInsight(newer, older)).toMatchObject({ metric: 'hipsMobility', gap: -18 });
  expect(getTopScoreInsight(newer, older)).toMatchObject({ metric: 'trunkStability', gap: 20 });

  const still = structuredClone(newer);
  const { fitnessMetricsScores, bodyRegionsScores } = still.sessionSummary;
  for (const scores of [fitnessMetricsScores, bodyRegionsScores]) {
    for (const metric of Object.keys(scores)) Object.assign(scores, { [metric]: 0 });
  }
  expect(getTopScoreInsight(still, older)).toBeNull();
});

test('the one before is found for an assessment that has left the list too', () => {
  const list = ['2026-06-26', '2026-05-29', '2026-05-01'].map((day) => assessmentOn(day));

  expect(getPreviousSession(list, assessmentOn('2026-06-26'))?.dayString).toBe('2026-05-29');
  expect(getPreviousSession(list, assessmentOn('2026-06-01'))?.dayString).toBe('2026-05-29');
  expect(getPreviousSession(list, assessmentOn('2026-05-01'))).toBeUndefined();
  expect(getSelectedSessionScore(undefined, [])).toBeNull();
});

test('a week has a place for each day from Monday on', async () => {
  // The present day is a Thursday.
  await storeDebugSettings({ flags: [], now: '2026-05-07T12:00:00' });
  const results = [
    assessmentOn('2026-05-10', { fitness: { mobility: 64 } }),
    assessmentOn('2026-05-06', { regions: { hipsMobility: 62 }, fitness: { mobility: 63 } }),
    assessmentOn('2026-05-06', { regions: { hipsMobility: 60 }, fitness: { mobility: 61 } }),
    assessmentOn('2026-05-03'),
  ];

  const mobility = getScoreMetricOverWeekFromDate(results, 'mobility');
  expect(mobility).toEqual([null, null, 61, null, null, null, 64]);
  expect(getScoreMetricOverWeekFromDate(results, 'hip_mobility')[2]).toBe(60);
});
