import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  commonAccessorySetDeviceInformation,
  commonAccessorySetStatus,
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
  RivuzeStoreProvider,
} from '#core/store';
import { singletonLiveWorkoutApiManager } from '#live-workout/engine';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { resizeWindow } from '#simulator/testing';

import { LiveWorkoutSwipeBiometrics } from './biometrics/LiveWorkoutSwipeBiometrics';
import { getDeviceLocalization } from './deviceLocalization';
import { LiveWorkoutCircleContent } from './running/LiveWorkoutCircleContent';
import { LiveWorkoutHeader } from './running/LiveWorkoutHeader';
import { LiveWorkoutTypeSelectList } from './selection/LiveWorkoutTypeSelectList';
import { usePhoneSize } from './usePhoneSize';

const { band, bandWithScreen, clock } = simulatedPhone;

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
});

describe('the header', () => {
  const time = () => screen.getByRole('timer').textContent;
  const header = (pausedSeconds: number, pauseStartTime?: string) => (
    <RivuzeStoreProvider>
      <LiveWorkoutHeader
        isActive={!pauseStartTime}
        startTime="2025-06-13T13:00:00.000Z"
        pauseStartTime={pauseStartTime}
        pausedSeconds={pausedSeconds}
      />
    </RivuzeStoreProvider>
  );

  test('tells the time of training, also after the phone has slept', async () => {
    vi.setSystemTime('2025-06-13T13:00:10.400Z');
    const { rerender } = render(header(0));
    expect(time()).toBe('00:10');
    await pass(600);
    expect(time()).toBe('00:11');

    clock.jump(60 * 60_000);
    await pass(1000);
    expect(time()).toBe('01:00:12');

    rerender(header(0, '2025-06-13T14:00:12.000Z'));
    await pass(30_000);
    expect(time()).toBe('01:00:12');
    rerender(header(30));
    expect(time()).toBe('01:00:12');
  });

  test.each([
    ['Connected', /^Orvel battery level, 78 percent/],
    ['Disconnected', /Band disconnected\. Double-press band button/],
  ] as const)('describes a band that is %s', (status, description) => {
    dispatch(
      commonAccessorySetDeviceInformation({
        ...band.deviceInformation(),
        batteryLevel: 78,
        batteryScale: 100,
      }),
    );
    dispatch(commonAccessorySetStatus(status));
    render(header(0));
    screen.getByRole('img', { name: description });
  });
});

describe('the circle', () => {
  const onStale = vi.fn();
  const draw = (heart: { bandState: 'Connected' | 'Error'; heartRate?: number }) =>
    render(
      <LiveWorkoutCircleContent
        {...heart}
        size="medium"
        testID="circle"
        loading={false}
        lastKnownScore={12}
        isScoreUpdateStoppedDueToInternetOrAccessory={false}
        callbackForUpdateScoreCallFailures={onStale}
        intensity="high"
      />,
    );
  const points = () => {
    const text = screen.getByTestId('LiveWorkoutScoreText');
    return [text.getAttribute('aria-label'), getComputedStyle(text).opacity || '1'];
  };

  test('dims the last points while the service fails, and then shows the new ones', async () => {
    const service = simulatedCloud.service('healthData');
    service.refuse(503);
    draw({ bandState: 'Connected', heartRate: 150 });
    expect(points()).toEqual(['12 points', '1']);

    singletonLiveWorkoutApiManager.startLiveWorkout('Running', 'ActivityDomain');
    await pass(59_000);
    expect(points()).toEqual(['12 points', '0.34']);
    expect(onStale).toHaveBeenLastCalledWith(true);

    service.recover();
    await pass(90_000);
    expect(points()).toEqual(['0 point', '1']);
    expect(onStale).toHaveBeenLastCalledWith(false);
  });

  test.each([
    [{ bandState: 'Connected', heartRate: 150 }, '150bpm', '150 beats per minute, high intensity'],
    [{ bandState: 'Connected', heartRate: 0 }, '--Heart rate', 'No heart rate'],
    [{ bandState: 'Error', heartRate: 90 }, '--Heart rate', 'No heart rate'],
  ] as const)('shows %o as "%s"', (heart, text, spoken) => {
    draw(heart);
    expect(screen.getByRole('group', { name: spoken }).textContent).toBe(text);
  });
});

test.each([
  [320, 'small'],
  [321, 'medium'],
  [375, 'medium'],
  [376, 'large'],
])('a phone %i points wide is %s', (width, type) => {
  resizeWindow({ width });
  const Size = () => usePhoneSize().phoneSizeType;
  render(<Size />);
  screen.getByText(type);
});

test('the texts follow the kind of band', () => {
  const read = () =>
    getDeviceLocalization().getString('activity_warning_band_disconnected_live_workout');

  expect(read()).toContain('Double press band button');
  dispatch(commonAccessorySetDeviceInformation(bandWithScreen.deviceInformation()));
  expect(read()).toContain('On your Orvel Vistel');
});

test('a chosen activity is told with its position', () => {
  const onSelected = vi.fn();
  render(
    <LiveWorkoutTypeSelectList
      activityList={['Running', 'Walking', 'Yoga']}
      selectedActivityType="Running"
      onSelectedActivityType={onSelected}
      isSmallerScreen
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Yoga' }));
  expect(onSelected.mock.calls).toEqual([['Yoga', '3']]);
});

test('the carousel goes round, and its dots with it', () => {
  const data = ['a', 'b', 'c', 'd'].map((metrics) => ({ metrics, value: 1, unit: 'mi' }));
  render(<LiveWorkoutSwipeBiometrics index={0} width={150} data={data} />);
  const widths = () => screen.getAllByTestId('page-dot').map((dot) => getComputedStyle(dot).width);
  expect(widths()).toEqual(['17px', '18px', '18px', '18px']);

  // The copy of the last item is before the first.
  fireEvent.scroll(screen.getByTestId('biometric-slides'), { target: { scrollLeft: 0 } });
  expect(widths()).toEqual(['18px', '18px', '18px', '17px']);
});
