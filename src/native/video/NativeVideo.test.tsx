import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { downloadFile, openDirectory } from '#native/files';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { NativeVideo, type NativeVideoHandle, type NativeVideoProps } from './index';

const { appState, call, music, network, platform, video } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const player = () => video.players()[0];

async function show(props: Partial<NativeVideoProps> = {}) {
  const heard: string[] = [];
  const handle = createRef<NativeVideoHandle>();
  const draw = (more?: Partial<NativeVideoProps>) => (
    <NativeVideo
      ref={handle}
      source={{ uri: mediaAddresses.clip('sunrise') }}
      onLoad={({ duration }) => heard.push(`loaded ${duration}`)}
      onPlaybackStateChanged={({ isPlaying }) => heard.push(isPlaying ? 'plays' : 'stands')}
      onBuffer={({ isBuffering }) => heard.push(isBuffering ? 'buffers' : 'buffered')}
      onEnd={() => heard.push('ended')}
      onError={() => heard.push('failed')}
      {...props}
      {...more}
    />
  );
  const { rerender, unmount } = render(draw());
  await pass(0);

  async function change(more: Partial<NativeVideoProps>) {
    rerender(draw(more));
    await pass(0);
  }
  return { heard, handle, change, unmount };
}

test('plays by the clock to its end, and again after a seek', async () => {
  const onProgress = vi.fn();
  const { heard, handle } = await show({ onProgress });
  await pass(2);
  expect(onProgress).toHaveBeenLastCalledWith({ currentTime: 2, playableDuration: 6 });

  await pass(10);
  expect(heard).toEqual(['loaded 6', 'plays', 'stands', 'ended']);

  handle.current?.seek(1);
  await pass(1);
  expect(player()).toMatchObject({ status: 'playing', position: 2 });
});

test('a pause keeps the position, and the rate counts from when it is set', async () => {
  const { change } = await show();
  await pass(1);
  await change({ paused: true });
  await pass(30);
  await change({ rate: 2 });
  await pass(1);
  expect(player()?.position).toBe(3);
});

test('a clip that repeats ends once in each round', async () => {
  const { heard } = await show({ repeat: true });
  await pass(13);
  expect(heard).toEqual(['loaded 6', 'plays', 'ended', 'ended']);
});

test('a long clip is finished without waiting for it', async () => {
  const { heard } = await show({ source: { uri: mediaAddresses.clip('shore', 1200) } });
  act(video.finish);
  expect(heard).toEqual(['loaded 1200', 'plays', 'stands', 'ended']);
});

test('captions follow the time, while they are wanted', async () => {
  const source = {
    uri: mediaAddresses.clip('sunrise'),
    captionsUri: mediaAddresses.captions('sunrise'),
  };
  const { change } = await show({ source, showCaptions: true });
  screen.getByText('The sun comes up over the hills.');
  await pass(3);
  screen.getByText('Take a slow, deep breath.');

  await change({ showCaptions: false });
  expect(screen.queryByText('Take a slow, deep breath.')).toBeNull();
  expect(player()?.position).toBe(3);
});

test.each(['missing', 'broken'] as const)('a %s clip fails', async (name) => {
  const { heard } = await show({ source: { uri: mediaAddresses.clip(name) } });
  expect(heard).toEqual(['failed']);
});

test('it waits for a network that comes back, and gives up on one that does not', async () => {
  const { heard } = await show();
  network.goOffline();
  await pass(3);
  network.goOnline();
  await pass(1);
  expect(heard.slice(2)).toEqual(['buffers', 'stands', 'buffered', 'plays']);

  network.goOffline();
  await pass(6);
  expect(heard.at(-1)).toBe('failed');
});

test('a stored clip has the length and the look that its host gives that name', async () => {
  const path = `${await openDirectory('guides')}/squat-2s.mp4`;
  await downloadFile(mediaAddresses.clip('squat', 2), path);
  network.goOffline();

  const { heard } = await show({ source: { uri: `file://${path}` }, testID: 'clip' });
  expect(screen.getByTestId('clip').querySelector('img')?.src).toMatch(/^data:image/);
  await pass(2);
  expect(heard).toEqual(['loaded 2', 'plays', 'stands', 'ended']);
});

test('a clip that was deleted fails', async () => {
  const { heard } = await show({ source: { uri: 'file:///documents/squat.mp4' } });
  expect(heard).toEqual(['failed']);
});

test.each([
  ['inactive', {}, 'playing'],
  ['background', {}, 'paused'],
  ['background', { playInBackground: true }, 'playing'],
] as const)('%s with %o, it is %s, and plays on the return', async (state, props, status) => {
  await show(props);
  appState.set(state);
  await pass(1);
  expect(player()?.status).toBe(status);
  appState.set('active');
  await pass(1);
  expect(player()?.status).toBe('playing');
});

test('what is paused in the background stays so, and leaves the music on that began meanwhile', async () => {
  const { change } = await show();
  appState.set('background');
  await change({ paused: true });
  music.play();
  appState.set('active');
  await pass(1);
  expect([player()?.status, music.isPlaying()]).toEqual(['paused', true]);
});

test('clips that follow each other in the background are loaded once, and so is the next one', async () => {
  const { heard, change } = await show({ playInBackground: true });
  const play = (name: string, seconds: number) =>
    change({ source: { uri: mediaAddresses.clip(name, seconds) } });
  appState.set('background');
  await play('shore', 20);
  await play('moonrise', 90);
  await pass(5);
  appState.set('active');
  await pass(1);
  expect(player()).toMatchObject({ duration: 90, position: 6 });

  await play('sunrise', 6);
  await pass(1);
  expect(player()).toMatchObject({ duration: 6, position: 1 });
  expect(heard.filter((event) => event.startsWith('loaded'))).toEqual([
    'loaded 6',
    'loaded 20',
    'loaded 90',
    'loaded 6',
  ]);
});

test.each(['android', 'ios'] as const)(
  'on %s, only what is to be heard alone ends the music of others, and only once it plays',
  async (system) => {
    platform.set(system);
    music.play();
    await show({ paused: true, playInBackground: true });
    await show({ muted: true });
    await show({ mixWithOthers: 'mix', playInBackground: true });
    expect(music.isPlaying()).toBe(true);
    appState.set('background');
    await pass(1);
    expect(video.players().map(({ status }) => status)).toEqual(['paused', 'paused', 'playing']);
    appState.set('active');

    await show();
    expect(music.isPlaying()).toBe(false);
  },
);

test('a sound is heard beside a film', async () => {
  await show();
  await show({ audioOnly: true });
  expect(video.players()).toMatchObject([{ status: 'playing' }, { status: 'playing' }]);
});

test('what a paused clip has loaded is no progress', async () => {
  const onProgress = vi.fn();
  await show({ paused: true, onProgress });
  expect(onProgress).not.toHaveBeenCalled();
});

test('on an iPhone, a paused clip passes over the failure of another', async () => {
  platform.set('ios');
  const waiting = await show({ paused: true });
  const { heard } = await show();
  network.goOffline();
  await pass(6);
  expect([heard.at(-1), waiting.heard]).toEqual(['failed', ['loaded 6']]);
});

test('what a call has stopped on a walk stays so until it is told to play again', async () => {
  const { heard, change } = await show({ playInBackground: true });
  call.ring();
  call.answer();
  await pass(60);
  call.hangUp();
  await change({ volume: 0.5 });
  expect(heard).toEqual(['loaded 6', 'plays', 'stands']);

  await change({ paused: true });
  await change({ paused: false });
  expect(heard.at(-1)).toBe('plays');
});

test('a clip that was replaced or taken away is not heard of again', async () => {
  const { heard, change, unmount } = await show({
    source: { uri: mediaAddresses.clip('slow', 99) },
  });
  await change({ source: { uri: mediaAddresses.clip('shore', 20) } });
  await pass(5);
  unmount();
  await pass(30);
  expect(heard).toEqual(['loaded 20', 'plays']);
  expect(video.players()).toEqual([]);
});
