import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import {
  commonAccessorySetCapabilities,
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
  type CapabilitySupport,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';
import { resizeWindow } from '#simulator/testing';

import {
  ActivityCarouselLiveHeartRateButton,
  clearLatencyTimerWithActivityOrigin,
  hasLabsHealthContentId,
  isLiveHeartRateDisabled,
  recordMetricWithActivityOrigin,
  recordStartLatencyTimerWithActivityOrigin,
  recordStopLatencyTimerWithActivityOrigin,
} from './index';

const recordedNames = () => simulatedPhone.metrics.list().map(({ methodName }) => methodName);

test('every follower of the gate hears each change of the capability, once', async () => {
  const report = (liveFitnessData: CapabilitySupport) =>
    dispatch(commonAccessorySetCapabilities({ liveFitnessData }));
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  const first: boolean[] = [];
  const second: boolean[] = [];

  expect(await isLiveHeartRateDisabled((isDisabled) => first.push(isDisabled))).toBe(true);
  await isLiveHeartRateDisabled((isDisabled) => second.push(isDisabled));
  report('SUPPORTED');
  report('SUPPORTED');
  expect(await isLiveHeartRateDisabled()).toBe(false);
  report('UNKNOWN');

  expect(first).toEqual([false, true]);
  expect(second).toEqual(first);
});

test.each([
  [null, ['paused', 'ended']],
  ['Playback', ['paused', 'pausedPlayback', 'ended', 'endedPlayback']],
  ['DataSync', ['paused', 'pausedDataSync', 'ended', 'endedDataSync']],
] as const)('with the origin %s, a count goes to %j', (origin, names) => {
  recordMetricWithActivityOrigin(origin, ['paused', 'ended'], 'Count', 3);

  expect(recordedNames()).toEqual(names);
  expect(simulatedPhone.metrics.values('ended', 'Count')).toEqual([3]);
});

test('a timer runs under both names, and one that was cleared records nothing', () => {
  recordStartLatencyTimerWithActivityOrigin('Playback', 'sync');
  recordStartLatencyTimerWithActivityOrigin('Playback', 'update');
  clearLatencyTimerWithActivityOrigin('Playback', 'update');
  recordStopLatencyTimerWithActivityOrigin('Playback', 'sync');
  recordStopLatencyTimerWithActivityOrigin('Playback', 'update');

  expect(recordedNames()).toEqual(['LiveWorkout.sync', 'LiveWorkout.syncPlayback']);
});

test.each([
  [339, false],
  [340, true],
])('at a width of %i, the button has its icon: %s', (width, hasIcon) => {
  const onPress = vi.fn<() => void>();
  resizeWindow({ width });
  render(<ActivityCarouselLiveHeartRateButton onPress={onPress} />);

  const button = screen.getByRole('button', { name: 'Show your live heart rate' });
  fireEvent.click(button);
  expect(onPress).toHaveBeenCalledOnce();
  expect(button.querySelector('svg') !== null).toBe(hasIcon);
});

test.each([
  [{ __typename: 'ActivitySessionSummary', labsHealthContentId: 'core-1' }, true],
  [{ __typename: 'ActivitySessionSummary', labsHealthContentId: '' }, false],
  [{ __typename: 'SleepSessionSummary', labsHealthContentId: 'core-1' }, false],
  [null, false],
])("%j is a program's workout: %s", (summary, expected) => {
  expect(hasLabsHealthContentId(summary)).toBe(expected);
});
