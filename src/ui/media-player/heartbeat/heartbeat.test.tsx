/*
 * Runs the heartbeat component on fake timers and reads the stored time back through `getEndTime`,
 * also with a failing storage and after a restart.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  getLastKnownEndTimeForLiveWorkoutPlaybackSession as getEndTime,
  RecordLiveWorkoutHeartbeat,
} from '../index';

beforeEach(() => void vi.useFakeTimers());

test('notes the time at once and every five seconds, for the latest session only', async () => {
  const start = Date.now();
  const { rerender } = render(<RecordLiveWorkoutHeartbeat sessionID="first" />);
  await vi.advanceTimersByTimeAsync(0);
  expect(await getEndTime('first')).toBe(start);

  // The second session beats at 0, 5 and 10 seconds within its 12, so its time is `start +
  // 10_000`. The minute without a session adds nothing. The first session reads null, because both
  // share one record.
  rerender(<RecordLiveWorkoutHeartbeat sessionID="second" />);
  await vi.advanceTimersByTimeAsync(12_000);
  rerender(<RecordLiveWorkoutHeartbeat sessionID={null} />);
  await vi.advanceTimersByTimeAsync(60_000);
  expect([await getEndTime('first'), await getEndTime('second')]).toEqual([null, start + 10_000]);
});

test('a failing storage is not taken for "none", and the heartbeat outlasts it', async () => {
  simulatedPhone.storage.setFailing(true);
  render(<RecordLiveWorkoutHeartbeat sessionID="workout" />);
  await expect(getEndTime('workout')).rejects.toBeInstanceOf(Error);

  // The first write was lost, but the interval still runs, so the beat after five seconds stores
  // the present time.
  simulatedPhone.storage.setFailing(false);
  await vi.advanceTimersByTimeAsync(5000);
  expect(await getEndTime('workout')).toBe(Date.now());
});

test('the next run finds the time', async () => {
  const start = Date.now();
  render(<RecordLiveWorkoutHeartbeat sessionID="workout" />);
  await vi.advanceTimersByTimeAsync(7000);
  // Within the 7 seconds there were beats at 0 and 5, so the relaunched module has to find `start
  // + 5000`.
  vi.useRealTimers();

  const next = await launch(() => import('./heartbeat'));
  expect(await next.getLastKnownEndTimeForLiveWorkoutPlaybackSession('workout')).toBe(start + 5000);
});
