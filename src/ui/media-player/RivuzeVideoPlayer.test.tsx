import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { RivuzeJWMediaPlayer, RivuzeVideoPlayer, type RivuzeVideoPlayerHandle } from './index';

const { appState, metrics, network, video } = simulatedPhone;
const source = { uri: mediaAddresses.clip('silent') };

beforeEach(() => void vi.useFakeTimers());

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

test('waits for its address, goes on from where the page says, and goes round', async () => {
  const ref = createRef<RivuzeVideoPlayerHandle>();
  const props = {
    ref,
    metricName: 'guide',
    repeat: true,
    onLoad: () => ref.current?.seek(4),
    onProgress: vi.fn(),
    onEnd: vi.fn(),
  };
  const { rerender } = render(<RivuzeVideoPlayer {...props} source={{ uri: '' }} isLoading />);
  await pass(60);
  screen.getByRole('progressbar');

  rerender(<RivuzeVideoPlayer {...props} source={source} />);
  await pass(3);
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(props.onEnd).toHaveBeenCalledOnce();
  expect(props.onProgress).toHaveBeenLastCalledWith(1);
  expect(metrics.values('guide', 'SuccessRate')).toEqual([1]);
});

test('waits while another page covers its own, or something else the application', async () => {
  const page = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <RivuzeVideoPlayer metricName="guide" source={source} muted />
      <RivuzeJWMediaPlayer
        playlist={[{ mediaId: 'm', file: source.uri }]}
        contentType="Tips"
        autostart
      />
    </PageFocusContext>
  );
  const statuses = () => video.players().map(({ status }) => status);
  const { rerender } = render(page(true));
  await pass(1);
  expect(statuses()).toEqual(['playing', 'playing']);
  fireEvent.click(screen.getByRole('button', { name: 'Full screen' }));
  expect(simulatedPhone.screen.isLandscape()).toBe(true);

  rerender(page(false));
  await pass(1);
  expect(statuses()).toEqual(['paused', 'paused']);
  expect([simulatedPhone.screen.isLandscape(), screen.queryByRole('dialog')]).toEqual([
    false,
    null,
  ]);

  // A clip that the person had started only continues when they say so.
  rerender(page(true));
  await pass(1);
  expect(statuses()).toEqual(['playing', 'paused']);

  act(() => appState.set('background'));
  await pass(1);
  expect(statuses()).toEqual(['paused', 'paused']);
  act(() => appState.set('active'));
  await pass(1);
  expect(statuses()).toEqual(['playing', 'paused']);
});

test('on Android, a sound that a notice has covered goes on from there, with new controls', async () => {
  const page = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <RivuzeJWMediaPlayer
        playlist={[{ mediaId: 'm', file: mediaAddresses.clip('shore', 90) }]}
        contentType="Tips"
        allowScreenToTurnOff
      />
    </PageFocusContext>
  );
  const { rerender } = render(page(true));
  await pass(1);
  expect(video.players()).toMatchObject([{ status: 'playing', showNotificationControls: true }]);

  // Android tells of a link before it tells of the return.
  act(() => appState.set('background'));
  await pass(1);
  rerender(page(false));
  await pass(0);
  act(() => appState.set('active'));
  await pass(1);
  expect(video.players()).toMatchObject([{ status: 'paused' }]);

  rerender(page(true));
  await pass(1);
  expect(video.players()).toMatchObject([{ status: 'paused', showNotificationControls: false }]);
  fireEvent.click(screen.getByRole('button', { name: 'Play' }));
  await pass(1);
  expect(video.players()).toMatchObject([{ status: 'playing', showNotificationControls: true }]);
  expect(video.players()[0]?.position).toBeGreaterThan(1);
});

test('says that it is offline, and plays by itself when the internet is back', async () => {
  network.goOffline();
  render(<RivuzeVideoPlayer metricName="guide" source={source} />);
  await pass(1);
  await pass(0);
  expect(screen.getByRole('alert').textContent).toBe("You're offline");

  act(() => network.goOnline());
  await pass(0);
  await pass(1);
  expect(video.players()).toMatchObject([{ status: 'playing' }]);
  expect(screen.queryByRole('alert')).toBeNull();
});
