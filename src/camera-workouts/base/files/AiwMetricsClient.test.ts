/*
 * Checks the metrics client against the simulated phone, which lists what was recorded. The client
 * is one shared object whose mode outlives a test, so the first test relies on the mode set when
 * the module loads, `Interactive`.
 */
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { aiwMetricsClient } from './AiwMetricsClient';

const { metrics } = simulatedPhone;

test('each metric carries the mode of the workout in which it began', async () => {
  // Each call of the operation puts the resolver of its own promise here, so `finish()` ends the
  // latest download.
  let finish = () => {};
  const download = aiwMetricsClient.successAndTimeDecorateAsync(
    'downloadAsset',
    () => new Promise<void>((resolve) => (finish = resolve)),
  );
  aiwMetricsClient.recordCount('exitPressed');
  const running = download();

  // The mode changes while the first download is pending. That download must still report
  // `Interactive`, the pause and the second download `CheckIn`.
  aiwMetricsClient.setupMetricsClientWithWorkoutMode('CheckIn');
  aiwMetricsClient.recordCount('Pause', 'Warmup');
  finish();
  await running;
  void download();
  finish();
  await expect.poll(() => metrics.values('downloadAsset', 'SuccessRate')).toEqual([1, 1]);

  const modes = metrics
    .list()
    .filter(({ metric }) => metric !== 'ExecutionTime')
    .map(({ methodName, metric, pivots }) => [methodName, metric, pivots['ZNWorkoutMode']]);
  expect(modes).toEqual([
    ['exitPressed', 'Count', 'Interactive'],
    ['Pause', 'Warmup', 'CheckIn'],
    ['downloadAsset', 'SuccessRate', 'Interactive'],
    ['downloadAsset', 'SuccessRate', 'CheckIn'],
  ]);
  expect(metrics.list()[0]?.serviceName).toBe('RivuzeAppAiw.debug');
});

test('a failure is counted and timed, and still fails for its caller', async () => {
  const failure = new Error('no room');
  const download = aiwMetricsClient.successAndTimeDecorateAsync('downloadAsset', () =>
    Promise.reject(failure),
  );
  // `toBe` demands the same error object, so wrapping the error would fail here.
  await expect(download()).rejects.toBe(failure);
  expect(metrics.values('downloadAsset', 'SuccessRate')).toEqual([0]);
  expect(metrics.values('downloadAsset', 'ExecutionTime.FailedExecution')).toHaveLength(1);
});

test('a screen is counted when it is first drawn, and when what it names has changed', () => {
  const { rerender } = renderHook(
    ({ round }) => aiwMetricsClient.useRecordCountMetric('controlScreenShowed', [round]),
    { initialProps: { round: 1 } },
  );
  // The array is new but its element is equal, and React compares elements, so nothing is counted.
  rerender({ round: 1 });
  expect(metrics.values('controlScreenShowed', 'Count')).toEqual([1]);
  rerender({ round: 2 });
  expect(metrics.values('controlScreenShowed', 'Count')).toEqual([1, 1]);
});
