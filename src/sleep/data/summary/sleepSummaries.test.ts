import { renderHook, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { createRelativeTime } from '#platform/relative-time';

import { SleepSummaryDataSilo, useSleepSummary } from './index';
import { resetWithTreatments } from './summary.fixtures';

const on = <Granularity extends 'D' | 'W' | 'M' | 'Y'>(date: string, granularity: Granularity) =>
  createRelativeTime(DateTime.fromISO(date), granularity);

beforeEach(() => resetWithTreatments());

test('a night, its week and its month say the same', async () => {
  const { result } = renderHook(() => ({
    day: useSleepSummary(on('2025-06-12', 'D')),
    week: useSleepSummary(on('2025-06-12', 'W')),
    month: useSleepSummary(on('2025-06-12', 'M')),
  }));
  await waitFor(() =>
    expect(Object.values(result.current).map(({ state }) => state)).toEqual(
      Array.from({ length: 3 }, () => 'Success'),
    ),
  );

  const { day, week, month } = result.current;
  expect(day.summary?.data).toMatchObject({
    type: 'D',
    hasSummaryResponseData: true,
    sleepArchitecture: {
      intervals: expect.arrayContaining([expect.objectContaining({ stage: 'Deep' })]),
    },
  });

  const score = day.summary?.data.biometrics.SleepScore;
  const value = score?.featureStatus === 'Available' ? score.value?.value?.value : undefined;
  expect(value).toBeGreaterThan(0);
  for (const { summary } of [week, month]) {
    expect(summary?.data.graphData.SleepScoreDataPoints).toEqual({
      featureStatus: 'Available',
      value: expect.arrayContaining([{ startTime: '2025-06-12', value }]),
    });
  }
});

test('a year is refused', async () => {
  expect(await SleepSummaryDataSilo.refresh({ relativeTime: on('2025-06-12', 'Y') })).toMatchObject(
    { error: { message: 'Unsupported time granularity: year' } },
  );
});
