import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  AssessmentAudioComponent,
  createAudioControl,
  playBraskChimeSound,
  playCameraStartSound,
} from './index';

const { log, video } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const heard = () =>
  video.players().map(({ uri, status }) => `${/brask_\w+/.exec(uri)?.[0]} ${status}`);

async function open() {
  const control = createAudioControl();
  const { unmount } = render(<AssessmentAudioComponent audioControl={control} />);
  await pass(0);
  return { control, unmount };
}

test('a sound begins anew each time, gives way to the next one, and ends by itself', async () => {
  const { control } = await open();
  playCameraStartSound(control);
  await pass(1000);
  playCameraStartSound(control);
  await pass(500);
  expect(video.players()).toMatchObject([{ position: 0.5 }]);

  playBraskChimeSound(control);
  await pass(200);
  expect(heard()).toEqual(['brask_chime playing']);
  expect(control.isPlaying('SFX')).toBe(true);
  act(video.finish);
  expect([heard(), control.isPlaying('SFX')]).toEqual([[], false]);
});

test('a sound can pause, fade out, and be followed by a loud one', async () => {
  const { control } = await open();
  playCameraStartSound(control);
  control.pause('SFX');
  control.fadeToStop('SFX');
  await pass(1000);
  expect([heard(), control.isPlaying('SFX')]).toEqual([['brask_sound_camera_start paused'], false]);

  control.unpause('SFX');
  control.fadeToStop('SFX');
  await pass(250);
  expect(control.isPlaying('SFX')).toBe(false);
  expect(video.players()[0]?.volume).toBeCloseTo(0.5);
  playCameraStartSound(control);
  await pass(1000);
  expect(video.players()).toMatchObject([{ volume: 1, status: 'playing' }]);

  control.fadeToStop('SFX');
  await pass(1000);
  expect(heard()).toEqual([]);
});

test('nothing is heard of a page that is gone, and a sound that fails is given up', async () => {
  const { control, unmount } = await open();
  playCameraStartSound(control);
  await pass(100);
  act(video.fail);
  expect([heard(), control.isPlaying('SFX')]).toEqual([[], false]);

  playBraskChimeSound(control);
  unmount();
  await pass(1000);
  expect(heard()).toEqual([]);
  expect(log.lines({ tag: 'Brask', level: 'warn' }).at(-1)?.message).toBe(
    "Tried to play SFX when it's undefined: chime",
  );
});
