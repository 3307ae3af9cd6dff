import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { createTimeouts } from '#camera-workouts/base';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { simulatedPhone } from '#simulator/phone';
import { resizeWindow } from '#simulator/testing';

import { actions, change, pass, renderInWorkout } from '../../players/inWorkout.fixtures';
import { Leveler } from './Leveler';

async function showLeveler(firstAngle: number) {
  const publishers = { pitchAngle: firstAngle };
  const sounds: string[] = [];
  const { reported, unmount } = await renderInWorkout(<Leveler />, 'LEVELER', {
    publishers,
    timeouts: createTimeouts({ logger: AiwLogger }),
    audioControl: {
      play: (_player: string, { name }: { name: string }) => void sounds.push(name),
      isPlaying: () => false,
      stop: () => {},
    },
  });
  await pass(0.1);

  return {
    sounds,
    unmount,
    /** All reports except analytics. */
    results: () => reported.filter((report) => /^(finished|fatal)/.test(report)),
    levelerEvents: () =>
      reported.flatMap(
        (report) => /^interaction LEVELER leveler leveler (.*)/.exec(report)?.[1] ?? [],
      ),
    lean: async (pitchAngle: number, seconds = 0.1) => {
      publishers.pitchAngle = pitchAngle;
      simulatedPhone.angle.lean(-pitchAngle);
      // Time passes in steps, as each reading redraws the view, which then starts the next timer.
      await pass(0.1);
      for (let left = seconds - 0.1; left > 0; left -= 0.5) await pass(Math.min(left, 0.5));
    },
  };
}

test('it says which way to tilt, and lets the workout go on once the phone stands right', async () => {
  const { lean, results, sounds, levelerEvents } = await showLeveler(-14.9);
  screen.getByText(/away from you/);
  await lean(-25.1);
  screen.getByText(/toward you/);

  await lean(-25, 2);
  screen.getByText(/^Good/);
  await lean(-30);
  await lean(-15, 2.9);
  expect(sounds).toEqual(['level your phone']);
  await lean(-15, 0.5);
  expect(sounds).toEqual(['level your phone', 'chime']);
  expect(screen.queryByTestId('alignmentInformationalText')).toBeNull();

  // The phone slips while the check mark shows.
  await lean(-30, 5);
  expect(results()).toEqual([]);
  await lean(-20, 5.2);
  expect(results()).toEqual(['finished LEVELER']);
  expect(levelerEvents()).toEqual([
    'NOT_LEVELED',
    'VERIFYING_LEVEL',
    'NOT_LEVELED',
    'VERIFYING_LEVEL',
    'CORRECTLY_LEVELED',
    'NOT_LEVELED',
    'VERIFYING_LEVEL',
    'CORRECTLY_LEVELED',
  ]);
});

test('help comes by itself, but not offline, and an idle minute ends the workout', async () => {
  const { results, lean } = await showLeveler(0);
  await change(actions.setIsInternetReachable(false));
  await pass(100);
  expect([screen.queryByRole('dialog'), ...results()]).toEqual([null]);

  await change(actions.setIsInternetReachable(true));
  await pass(16);
  screen.getByRole('dialog', { name: 'Does your phone stand right?' });
  expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await pass(14);
  expect(screen.queryByRole('dialog')).toBeNull();

  await pass(2);
  screen.getByRole('dialog');
  act(() => simulatedPhone.systemBack.press());
  expect([screen.queryByRole('dialog'), ...results()]).toEqual([null]);

  await pass(16);
  screen.getByRole('dialog');
  // The time in the background doesn't count as idle.
  act(() => simulatedPhone.appState.set('background'));
  await pass(100);
  act(() => simulatedPhone.appState.set('active'));
  await pass(50);
  await lean(-40);
  await pass(59);
  expect(results()).toEqual([]);
  await pass(2);
  expect(results()).toEqual(['fatal LEVELER PHONE_POSITIONING_IDLE']);
});

test('an upright phone has to be turned, and who still tilts it is not idle', async () => {
  resizeWindow({ width: 844, height: 390 });
  simulatedPhone.angle.rotate('portrait');
  const { results } = await showLeveler(0);
  await pass(16);
  screen.getByRole('dialog');
  for (let second = 0; second < 70; second += 5) {
    simulatedPhone.angle.lean(second);
    await pass(5);
  }
  expect(results()).toEqual([]);
  screen.getByText('Turn your phone on its side');
});

test('it leads back to the instructions, and out of the workout', async () => {
  const { results, unmount } = await showLeveler(0);
  fireEvent.click(screen.getByRole('button', { name: 'Get help' }));
  const cancel = screen.getByRole('button', { name: 'Cancel' });
  fireEvent.click(cancel);
  fireEvent.click(cancel);
  expect(results()).toEqual(['finished LEVELER SHOW_INSTRUCTIONS', 'finished LEVELER EXIT']);

  unmount();
  await pass(100);
  expect(results()).toHaveLength(2);
});
