import { render, renderHook, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import type { SleepDaySummaryData } from '../data/summary';
import { dayWith } from '../data/summary/summary.fixtures';
import { useSleepHomeFeedSleepCardMetrics } from './home/sleep-card/useSleepHomeFeedSleepCardMetrics';
import { readTile } from './home/tiles/readTile';
import { SleepHomeFeedSleepCardCircle } from './score/SleepHomeFeedSleepCardCircle';
import { selectTitle } from './selectTitle';

const UNAVAILABLE = { featureStatus: 'Unavailable' } as const;

type Figures = Parameters<typeof dayWith>[1];
const night = (figures: Figures, data?: Partial<SleepDaySummaryData>) =>
  dayWith('2025-06-13', figures, data).data;

const scored = night({ SleepScore: 78, SleepDuration: 25_920_000 });
const withoutStages = { ...scored, isSimplifiedSleep: true };
const withoutScores = {
  ...scored,
  biometrics: { ...scored.biometrics, SleepScore: UNAVAILABLE },
};
const noNight = night({}, { hasSummaryResponseData: false });

test.each([
  ['a scored night', scored, 'Good', { value: 78, unit: 'POINTS' }],
  ['one without scores', withoutScores, 'Asleep', { value: 25_920_000, unit: 'DURATION' }],
  ['one whose score is missing', night({}), 'Sleep', { unit: 'EMPTY' }],
  ['nothing known', null, 'Sleep', { unit: 'EMPTY' }],
])('the score tile of %s', (_, day, footerLabel, metricValueAndUnit) => {
  expect(readTile('SleepScore', day)).toMatchObject({ footerLabel, metricValueAndUnit });
});

test('a rating is spoken with what it rates', () => {
  expect(readTile('SleepScore', scored).spokenLabel).toBe('Sleep, Good');
});

const waiting = { isComputing: false, isSyncing: false, isLoadingOrSyncing: false };

test.each([
  [{ day: scored }, 'good'],
  [{ day: withoutStages }, 'without_score'],
  [{ day: withoutScores }, 'without_score'],
  [{ day: scored, isComputing: true }, 'processing'],
  [{ day: scored, isSyncing: true }, 'good'],
  [{ day: noNight }, 'no_night'],
  [{ day: noNight, isSyncing: true }, 'syncing'],
  [{ day: null, isLoadingOrSyncing: true }, 'syncing'],
  [{ day: null }, 'failed'],
])('title %#: %j', (known, title) => {
  expect(selectTitle({ ...waiting, ...known })).toBe(`home_feed_card_title_${title}`);
});

test.each([
  [scored, false, 'sleep-score'],
  [night({ SleepScore: 0 }), false, 'sleep-score'],
  [withoutStages, false, 'circle-score-unavailable'],
  [withoutScores, false, 'circle-score-unavailable'],
  [null, false, 'circle-score-null'],
  [scored, true, 'circle-processing'],
])('circle %#', async (day, isProcessing, testId) => {
  render(
    <SleepHomeFeedSleepCardCircle
      sleepScoreFeature={day?.biometrics.SleepScore}
      isSimplfiedSleep={day?.isSimplifiedSleep ?? false}
      isCalculating={isProcessing}
    />,
  );
  expect(await screen.findByTestId(testId)).toBeDefined();
});

test('a night that was worked out is counted once, also after an error', () => {
  const rates = () =>
    ['', 'NonSimplified'].map((kind) =>
      simulatedPhone.metrics.values(`sleepCardCalculatingResultsInSummary${kind}`, 'SuccessRate'),
    );
  const architecture = { isSimplifiedSession: true, intervals: [], blips: [] };
  const day = { ...withoutStages, sleepArchitecture: architecture };
  const seen: Parameters<typeof useSleepHomeFeedSleepCardMetrics>[0] = {
    isComputing: false,
    state: 'Success',
    day,
  };
  const card = renderHook(useSleepHomeFeedSleepCardMetrics, { initialProps: seen });
  expect(rates()).toEqual([[], []]);

  card.rerender({ ...seen, isComputing: true });
  card.rerender({ ...seen, state: 'Error' });
  card.rerender(seen);
  card.rerender({ ...seen, day: scored });
  expect(rates()).toEqual([
    [0, 1],
    [0, 0],
  ]);
});
