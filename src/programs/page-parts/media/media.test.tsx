import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { MediaMetadataClient } from '#platform/media-metadata';
import type { MediaPlaylist } from '#programs/base';
import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { InformationalMedia, MediaMetadataText, MediaWidget } from '..';
import { startProgramsStore } from '../../programs.fixtures';

const { video } = simulatedPhone;

const idOf = (name: string) => `orvel.media.content.${name}-6s`;
const film = (name: string, type: 'Video' | 'Audio' = 'Video'): MediaPlaylist => ({
  title: name,
  assets: [{ id: idOf(name), type }],
});
const picture: MediaPlaylist = {
  title: 'Map',
  assets: [{ id: 'orvel.media.content.map', type: 'Picture' }],
};
const lost = film('Lost');
const rain = film('Rain', 'Audio');
const week = [film('Monday'), film('Tuesday'), film('Wednesday')];

beforeEach(async () => {
  await startProgramsStore();
  mediaLibrary.publish(idOf('Lost'), { Mediora: { location: 'poster' } });
});

/** Stops the clock once the addresses are known, as a request takes real time. */
async function stopClock() {
  const known = [...week, lost, rain, picture].flatMap(({ assets }) => assets.map(({ id }) => id));
  await MediaMetadataClient.getVideoMetadataMapForAssetIds(known);
  vi.useFakeTimers();
}

/** Lets time pass in small steps, as the screen is drawn only between them. */
async function pass(seconds = 0) {
  for (let step = 0; step < seconds * 4 + 8; step += 1) {
    await act(() => vi.advanceTimersByTimeAsync(step < 8 ? 0 : 250));
  }
}

async function show(props: Partial<ComponentProps<typeof MediaWidget>> = {}) {
  const draw = (more: typeof props = {}) => (
    <MediaWidget
      mediaAssetPlaylists={week}
      contentType="PROGRAM"
      contentId="yoga"
      {...props}
      {...more}
    />
  );
  await stopClock();
  const { rerender } = render(draw());
  await pass(1);
  return async (more: typeof props) => {
    rerender(draw(more));
    await pass(1);
  };
}

async function press(role: 'button' | 'radio', name: string) {
  fireEvent.click(screen.getByRole(role, { name }));
  await pass(1);
}

const player = () => video.players()[0];
const chosen = () => screen.getByRole('radio', { checked: true }).textContent;

test("it opens at the day's film, and plays only the one that the person starts", async () => {
  const [onTime, onComplete] = [vi.fn(), vi.fn()];
  const change = await show({ startingIndex: 0, onTime, onComplete });
  await change({ startingIndex: 1 });
  expect([chosen(), player()?.status]).toEqual(['Tuesday', 'paused']);

  await press('button', 'Play');
  await change({ startingIndex: 2 });
  expect([chosen(), player()?.status]).toEqual(['Tuesday', 'playing']);
  expect(onTime).toHaveBeenLastCalledWith(
    expect.objectContaining({ assetId: idOf('Tuesday'), duration: 6 }),
  );
  await pass(8);
  expect([chosen(), player()?.status]).toEqual(['Wednesday', 'paused']);
  expect(onComplete).not.toHaveBeenCalled();

  await press('radio', 'Wednesday');
  expect(player()?.status).toBe('playing');
  await pass(8);
  expect(onComplete).toHaveBeenCalledOnce();
});

test('a workout plays by itself, one film after the other, and any can be chosen again', async () => {
  const onComplete = vi.fn();
  await show({ requestPlayerAutoStart: true, onComplete });
  expect([chosen(), player()?.status]).toEqual(['Monday', 'playing']);
  await pass(6);
  expect(chosen()).toBe('Tuesday');

  await press('radio', 'Monday');
  expect([chosen(), player()?.status]).toEqual(['Monday', 'playing']);
  await pass(21);
  expect(onComplete).toHaveBeenCalledOnce();
});

test('what a page pauses goes on afterwards, and what the person has paused stays so', async () => {
  const change = await show({ requestPlayerAutoStart: true });
  await change({ requestPauseHook: true });
  expect(player()?.status).toBe('paused');
  await change({ requestPauseHook: false });
  expect(player()?.status).toBe('playing');

  await press('button', 'Pause');
  await change({ requestPauseHook: true });
  await change({ requestPauseHook: false });
  expect(player()?.status).toBe('paused');
});

test('a film that fell silent on a walk stays so when somebody nearly leaves', async () => {
  const change = await show({ requestPlayerAutoStart: true, playInBackground: true });
  act(simulatedPhone.interruptions.pullOutHeadphones);
  await pass(1);
  await change({ requestPauseHook: true });
  await change({ requestPauseHook: false });
  expect(player()?.status).toBe('paused');
});

test('what has failed stands there with its titles, and can be tried again', async () => {
  const service = simulatedCloud.service('mediaMetadata');
  service.refuse(400);
  render(<MediaWidget mediaAssetPlaylists={week} contentType="PROGRAM" contentId="yoga" />);
  const tryAgain = await screen.findByRole('button', { name: /try again/i });
  screen.getByRole('radio', { name: 'Monday' });

  service.recover();
  fireEvent.click(tryAgain);
  await waitFor(() => expect(player()).toBeDefined());
  screen.getByRole('radio', { name: 'Monday' });
});

test('a film that nobody knows says so, and the others can be played', async () => {
  await show({ mediaAssetPlaylists: [lost, ...week] });
  screen.getByText("We couldn't play this video");
  await press('radio', 'Monday');
  expect(player()?.status).toBe('playing');
});

test('sounds go on while the screen is off; a picture is only looked at', async () => {
  await show({ mediaAssetPlaylists: [rain, picture] });
  await press('button', 'Play');
  simulatedPhone.screen.leaveUntouched();
  await pass(1);
  expect(player()?.status).toBe('playing');
  simulatedPhone.appState.set('active');

  await press('radio', 'Map');
  screen.getByRole('img', { name: 'Map' });
  expect(video.players()).toEqual([]);
});

test('a program without media shows nothing in their place', () => {
  const { container } = render(
    <>
      <InformationalMedia mediaAssets={[]} sourcePageName="Page" contentId="stairs" />
      <MediaMetadataText />
      <MediaMetadataText mediaAsset={{ assets: [] }} />
      <MediaMetadataText mediaAsset={{ assets: [...picture.assets, ...film('Monday').assets] }} />
    </>,
  );
  expect(container.textContent).toBe('');
  expect(container.childElementCount).toBe(0);
});
