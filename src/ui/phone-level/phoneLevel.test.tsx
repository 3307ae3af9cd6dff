import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  DevicePositioning,
  isPitchWithinThreshold,
  startAngleStreaming,
  startFullAngleStreaming,
} from './index';

const { angle } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

/** Lets time pass in small steps, because the result of each reading affects the next. */
async function pass(ms: number) {
  for (let left = ms; left > 0; left -= 100) {
    await act(() => vi.advanceTimersByTimeAsync(Math.min(left, 100)));
  }
}

test.each([
  [-15, true],
  [-25, true],
  [-14.9, false],
  [-25.1, false],
  [20, false],
  [Number.NaN, false],
  [undefined, false],
])('with 15 to 25 degrees, a pitch of %s is level: %s', (pitch, isLevel) => {
  expect(isPitchWithinThreshold(pitch, 15, 25)).toBe(isLevel);
});

test('each listener hears the angle 16 times a second, until it stops listening', async () => {
  const hearPitch = vi.fn<(pitch: number) => void>();
  const hearBoth = vi.fn<(both: object) => void>();
  const stops = [startAngleStreaming(hearPitch), startFullAngleStreaming(hearBoth)];
  angle.lean(0);
  await pass(1000);
  expect([hearPitch.mock.calls.length, hearBoth.mock.calls.length]).toEqual([16, 16]);
  expect(hearPitch).toHaveBeenLastCalledWith(0);

  angle.lean(30);
  angle.rotate('landscape');
  await pass(60);
  expect(hearBoth).toHaveBeenLastCalledWith({ pitch: 0, roll: -30 });

  for (const stop of stops) stop();
  for (const stop of stops) stop();
  expect(angle.isWatched()).toBe(false);
  await pass(1000);
  expect(hearPitch).toHaveBeenCalledTimes(17);
});

function showPositioning() {
  const heard: string[] = [];
  render(
    <DevicePositioning
      minimumAngle={15}
      maximumAngle={25}
      onAlignmentComplete={() => heard.push('level')}
      onSkip={() => heard.push('skipped')}
    />,
    {
      wrapper: (props) => (
        <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }} {...props} />
      ),
    },
  );
  return heard;
}

test('says which way to tilt, and reports a phone that has stood level without a break', async () => {
  angle.lean(5);
  const heard = showPositioning();
  await pass(100);
  screen.getByText(/Tilt phone away/);
  angle.lean(40);
  await pass(100);
  screen.getByText(/toward you/);
  angle.rotate('landscape');
  await pass(100);
  screen.getByText(/upright/);

  angle.rotate('portrait');
  angle.lean(20);
  await pass(2000);
  screen.getByText('Keep it here');
  angle.lean(40);
  await pass(100);
  angle.lean(20);
  // The phone is level for four seconds in all, and then slips while the check mark shows.
  await pass(4000);
  expect(screen.queryByText('Keep it here')).toBeNull();
  angle.lean(40);
  await pass(5000);
  screen.getByText(/toward you/);
  expect(heard).toEqual([]);

  angle.lean(20);
  await pass(5200);
  expect(heard).toEqual(['level']);
});

test('goes on without a level, and not while the help is read', async () => {
  const heard = showPositioning();
  await pass(100);
  fireEvent.click(screen.getByRole('button', { name: 'Get help' }));
  await pass(10_000);
  expect(heard).toEqual([]);

  fireEvent.click(screen.getByRole('button', { name: "Skip, it's not working" }));
  await pass(10_000);
  fireEvent.click(screen.getByRole('button', { name: 'Next' }));
  expect(heard).toEqual(['skipped']);
});
