/*
 * Renders the levelling view on a simulated phone and checks which callbacks it calls, in which
 * order, while fake time goes by. Each test sets the phone's lean or rotation, draws the view with
 * `show`, lets time go on with `pass`, and then compares `heard` with the expected names.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { createAudioControl } from '../audio';
import { DevicePositioning, type DevicePositioningProps } from './DevicePositioning';

const { angle } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

/**
 * Lets time pass in small steps, as what is drawn after one reading decides what the next one does.
 */
async function pass(seconds: number) {
  // One step is 100 ms, so `pass(2.5)` makes 25 steps. Each is wrapped in `act`, so React has
  // drawn its outcome before the next one begins.
  for (let left = seconds * 10; left > 0; left -= 1) {
    await act(() => vi.advanceTimersByTimeAsync(100));
  }
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

function show(props: Partial<DevicePositioningProps> = {}) {
  const heard: string[] = [];
  const hear = (name: string) => () => void heard.push(name);
  // `more` comes last and so wins over `props`. A redraw keeps the component's state, which lets a
  // test change a prop halfway.
  const draw = (more: Partial<DevicePositioningProps>) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <DevicePositioning
        isPositioningBeforeExerciseBegin
        shouldStartTimers
        onAlignmentComplete={hear('aligned')}
        onSkip={hear('skipped')}
        onCancelPress={hear('cancelled')}
        onHelpShown={hear('helped')}
        onLongUserIdle={hear('idled')}
        audioControl={createAudioControl()}
        {...props}
        {...more}
      />
    </SafeAreaInsetsContext>
  );
  const { rerender } = render(draw({}));
  return { heard, change: (more: Partial<DevicePositioningProps>) => rerender(draw(more)) };
}

test('a phone counts as level once it has stood so without a break, also while that is shown', async () => {
  angle.lean(20);
  const { heard } = show();
  // This is short of the three seconds that the view asks for, so it still asks the person to hold
  // on.
  await pass(2.5);
  screen.getByText('Keep it here');
  angle.lean(40);
  await pass(0.2);
  screen.getByText('Lean your phone against a wall');

  angle.lean(20);
  // After three seconds the check mark replaces the texts. It has to stay for two more, so leaning
  // the phone away now must not report anything.
  await pass(4);
  expect(screen.queryByText('Keep it here')).toBeNull();
  angle.lean(40);
  await pass(3);
  expect(heard).toEqual([]);

  angle.lean(20);
  // Three seconds of standing level and two of the check mark, with half a second to spare for the
  // first reading.
  await pass(5.5);
  expect(heard).toEqual(['aligned']);
});

test('who gets nowhere is helped once, and leaves after a minute of doing nothing', async () => {
  angle.lean(60);
  const { heard } = show();
  await pass(15.2);
  screen.getByText('Level your phone');
  expect(heard).toEqual(['helped']);

  press('Got it');
  // Closing the help starts the idle minute over: 59 seconds aren't enough, 61 are.
  await pass(59);
  expect(heard).toEqual(['helped']);
  await pass(2);
  expect(heard).toEqual(['helped', 'idled']);
});

test('a phone on its side has to be turned, and who still tilts it is not idle', async () => {
  angle.rotate('landscape');
  const { heard } = show();
  press('Get help');
  // Fourteen rounds of five seconds make 70, which is longer than the idle minute, but each new
  // angle starts that minute over.
  for (let second = 0; second < 70; second += 5) {
    angle.lean(40 + second);
    await pass(5);
  }
  screen.getByText(/^Stand your phone upright/);
  expect(heard).toEqual(['helped']);
  angle.rotate('portrait');
  await pass(0.2);
  screen.getByText('Lean your phone against a wall');
});

test('the person can go on with the phone as it stands', async () => {
  angle.lean(60);
  const { heard } = show();
  press('Get help');
  press('Go on without leveling');
  // Longer than the 15 seconds after which help would open by itself, which must not happen after
  // skipping.
  await pass(20);
  expect(heard).toEqual(['helped', 'skipped']);
  expect(angle.isWatched()).toBe(false);
  press('Go on');
  press('Close');
  expect(heard.slice(2)).toEqual(['aligned', 'cancelled']);
});

test('nothing is counted while the assessment waits', async () => {
  angle.lean(20);
  const { heard, change } = show({ shouldStartTimers: false });
  // Longer than each of the view's times, though the phone is level throughout.
  await pass(70);
  expect(heard).toEqual([]);
  change({ shouldStartTimers: true });
  await pass(5.5);
  expect(heard).toEqual(['aligned']);
});
