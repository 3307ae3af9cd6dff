import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { ONE_HOUR_MS } from '#platform/utilities';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { RivuzeJWMediaPlayer } from '../index';

const { appState, video } = simulatedPhone;

/** Orders to views that wait until the application is in front again, as in Android's Fabric. */
const held = vi.hoisted((): (() => void)[] => []);

vi.mock(import('#native'), async (importOriginal) => {
  const native = await importOriginal();
  const { open, adjust, close, seek } = native.VideoPlayback;
  const hold = (order: () => void) => {
    if (simulatedPhone.appState.current() === 'background') held.push(order);
    else order();
  };
  return {
    ...native,
    VideoPlayback: {
      open: (id, uri) => hold(() => open(id, uri)),
      adjust: (id, settings) => hold(() => adjust(id, settings)),
      close: (id) => hold(() => close(id)),
      seek,
    },
  };
});

async function pass(seconds: number) {
  for (let step = 0; step < seconds * 4; step += 1)
    await act(() => vi.advanceTimersByTimeAsync(250));
  for (let step = 0; step < 3; step += 1) await act(() => vi.advanceTimersByTimeAsync(0));
}

test.each([10, 60])(
  'the next clip begins on the return, %i s after the first has ended',
  async (away) => {
    vi.useFakeTimers();
    vi.advanceTimersByTime(ONE_HOUR_MS);
    const clip = (name: string, seconds: number) => ({
      mediaId: name,
      file: mediaAddresses.clip(name, seconds),
    });
    render(
      <RivuzeJWMediaPlayer
        playlist={[clip('sunrise', 20), clip('moonrise', 900)]}
        contentType="WORKOUT"
        audioMode="ExclusivePlayback"
        playInBackground
      />,
    );
    await pass(5);
    expect(video.players()).toMatchObject([{ status: 'playing' }]);

    act(() => appState.set('background'));
    await pass(15 + away);
    act(() => appState.set('active'));
    // The phone mounts in its next frame, and a clip takes a moment to load.
    await pass(0.25);
    act(() => held.splice(0).forEach((order) => order()));
    await pass(2);
    expect(screen.queryByRole('alert')).toBeNull();
    expect(video.players()).toMatchObject([{ status: 'playing' }]);
  },
);
