import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { DeviceOrientationManager } from '#native';
import { PageFocusContext } from '#platform/analytics';
import { ONE_HOUR_MS } from '#platform/utilities';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { RivuzeBottomSheet } from '#ui/sheets';

import {
  JWPlayerState,
  type MediaPlayerHandle,
  playerInstanceManager,
  RivuzeJWMediaPlayer,
  usePlayerInFront,
} from '../index';
import type { MediaPlayerProps } from '../MediaPlayerProps';

// This is mocked, because the simulated phone can't refuse a call without an answer.
vi.mock(import('#native'), async (importOriginal) => {
  const native = await importOriginal();
  const { lockOrientation } = native.DeviceOrientationManager;
  return { ...native, DeviceOrientationManager: { lockOrientation: vi.fn(lockOrientation) } };
});

const { analytics, appState, audioSession, call, log, metrics, network, video } = simulatedPhone;

const sunrise = {
  mediaId: 'm1',
  assetId: 'sunrise',
  file: mediaAddresses.clip('sunrise'),
  captions: mediaAddresses.captions('sunrise'),
};
const shore = { mediaId: 'm2', file: mediaAddresses.clip('shore') };
const long = { mediaId: 'm3', assetId: 'long', file: mediaAddresses.clip('moonrise', 90) };

beforeEach(() => void vi.useFakeTimers());

/**
 * Lets time pass at the start of a test that leaves the foreground. Fake time begins at zero each
 * time, so another test would measure across it.
 */
const beginLate = () => vi.advanceTimersByTime(ONE_HOUR_MS);

/** Lets time pass in small steps, because the screen is only drawn between them. */
async function pass(seconds = 0) {
  for (let step = 0; step < seconds * 4; step += 1)
    await act(() => vi.advanceTimersByTimeAsync(250));
  for (let step = 0; step < 3; step += 1) await act(() => vi.advanceTimersByTimeAsync(0));
}

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass();
}

const events = () => analytics.events('media_playback');
const actions = () => events().map(({ attributes }) => attributes.eventAction);
const errorLines = () => log.messages({ level: 'error', tag: 'RivuzeMediaPlayer' });
const clip = () => video.players()[0];
const leave = () => appState.set('background');
const comeBack = () => appState.set('active');

async function show(props: Partial<MediaPlayerProps> = {}) {
  const ref = createRef<MediaPlayerHandle>();
  const draw = (more?: Partial<MediaPlayerProps>) => (
    <RivuzeJWMediaPlayer
      ref={ref}
      playlist={[long]}
      contentType="Tips"
      audioMode="ExclusivePlayback"
      {...props}
      {...more}
    />
  );
  const { rerender, unmount } = render(draw());
  await pass();

  async function tell(order: (player: MediaPlayerHandle) => void) {
    act(() => {
      if (ref.current) order(ref.current);
    });
    await pass();
  }
  async function change(more: Partial<MediaPlayerProps>) {
    rerender(draw(more));
    await pass();
  }
  return { ref, tell, change, unmount };
}

test('plays two clips in a row, with captions, and reports each', async () => {
  const heard: string[] = [];
  const { ref } = await show({
    playlist: [sunrise, shore],
    onPlayerReady: () => heard.push('ready'),
    onPlaylistItem: ({ nativeEvent }) => {
      heard.push(`${nativeEvent.index}: ${JSON.parse(nativeEvent.playlistItem).mediaId}`);
    },
    onBeforePlay: () => heard.push('before'),
    onPlay: () => heard.push('play'),
    onComplete: () => heard.push('complete'),
    onPlaylistComplete: () => heard.push('all'),
  });
  await pass(1);
  screen.getByText('The sun comes up over the hills.');
  expect(await ref.current?.playerState()).toBe(JWPlayerState.JWPlayerStatePlaying);
  expect(simulatedPhone.screen.isKeptAwake()).toBe(true);

  await press('Hide captions');
  expect(screen.queryByText('The sun comes up over the hills.')).toBeNull();

  await pass(12);
  expect(heard.join()).toBe('0: m1,before,ready,play,complete,1: m2,before,play,complete,all');
  expect(events().map(({ attributes }) => attributes)).toMatchObject([
    { eventAction: 'START', mediaAssetId: 'sunrise', position: '0.00', contentType: 'Tips' },
    { eventAction: 'COMPLETE', mediaAssetId: 'sunrise', position: '6.00', videoLength: '6' },
    { eventAction: 'START', mediaAssetId: 'unspecified' },
    { eventAction: 'COMPLETE' },
    { eventAction: 'PLAYLIST_COMPLETE' },
  ]);
  expect(metrics.values('playback', 'SuccessRate.withTips')).toEqual([1, 1]);
  expect(metrics.values('Rivuze.SH.MediaPlayer.firstPlay', 'Latency')).toHaveLength(2);
  expect(simulatedPhone.screen.isKeptAwake()).toBe(false);

  await press('Play again');
  expect(clip()).toMatchObject({ uri: sunrise.file, status: 'playing' });
});

test('pauses, seeks, goes on and stops', async () => {
  const onTime = vi.fn();
  const { tell } = await show({ onTime });
  act(() => video.playOn(30));
  await pass();
  expect(onTime).toHaveBeenLastCalledWith({ nativeEvent: { position: 30, duration: 90 } });

  await press('Pause');
  fireEvent.change(screen.getByRole('slider'), { target: { value: '10' } });
  fireEvent.pointerUp(screen.getByRole('slider'));
  await press('Play');
  expect(clip()).toMatchObject({ status: 'playing', position: 10 });

  await tell((player) => player.stop());
  expect(clip()).toMatchObject({ status: 'paused', position: 0 });
  expect(events().slice(1)).toMatchObject([
    { attributes: { eventAction: 'PAUSE', position: '30.00', pauseReason: '' } },
    {
      attributes: { eventAction: 'SEEK_BACKWARD', startPosition: '30.00', stopPosition: '10.00' },
      metrics: { duration: 20 },
    },
    { attributes: { eventAction: 'PLAY', position: '10.00' } },
    { attributes: { eventAction: 'STOP', position: '10.00' } },
  ]);
});

test.each(['android', 'ios'] as const)('a jump on %s is no pause', async (platform) => {
  simulatedPhone.platform.set(platform);
  const onPause = vi.fn();
  await show({ onPause });
  fireEvent.change(screen.getByRole('slider'), { target: { value: '60' } });
  fireEvent.pointerUp(screen.getByRole('slider'));
  await pass(0.5);
  screen.getByRole('progressbar');

  await pass(1.25);
  expect(clip()).toMatchObject({ status: 'playing', position: 61 });
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(onPause).not.toHaveBeenCalled();
  expect(new Set(actions())).toEqual(new Set(['START', 'SEEK_FORWARD', 'BUFFER']));
});

test('who pauses while the next clip loads is heard, too', async () => {
  const onPause = vi.fn();
  await show({ playlist: [shore, long], onPause });
  act(() => video.finish());
  await press('Pause');
  expect([clip(), onPause.mock.calls.length]).toMatchObject([
    { uri: long.file, status: 'paused' },
    1,
  ]);
});

test('the controls rest while it plays, and a tap brings them back', async () => {
  await show();
  await pass(3);
  await press('Show controls');
  expect(screen.queryByRole('button', { name: 'Show controls' })).toBeNull();
  expect(clip()?.status).toBe('playing');
});

test('an equal playlist goes on, another starts anew', async () => {
  const { change } = await show();
  await pass(2);
  await change({ playlist: [{ ...long }] });
  expect(clip()?.position).toBe(2);

  await change({ playlist: [shore] });
  expect(video.players()).toMatchObject([{ uri: shore.file, status: 'playing', position: 0 }]);
});

test('a pause right before playing holds back the automatic start, but not the button', async () => {
  const ref = createRef<MediaPlayerHandle>();
  await show({ ref, onBeforePlay: () => ref.current?.pause() });
  expect([clip()?.status, audioSession.lastRequest()]).toEqual(['paused', null]);

  await press('Play');
  expect(clip()?.status).toBe('playing');
});

test.each([
  ['android', undefined, { mixWithOthers: false }, 1],
  ['android', 'MixinPlayback', null, 0],
  ['ios', 'MixinPlayback', { mixWithOthers: true }, 0],
] as const)('on %s the audio mode %s requests %o', async (platform, audioMode, request, errors) => {
  simulatedPhone.platform.set(platform);
  await show({ audioMode });
  expect(audioSession.lastRequest()).toEqual(request);
  expect(errorLines()).toHaveLength(errors);
});

test('where the screen may turn off, the sound goes on', async () => {
  beginLate();
  await show({ allowScreenToTurnOff: true });
  simulatedPhone.screen.leaveUntouched();
  await pass(1);
  expect([appState.current(), clip()?.status]).toEqual(['background', 'playing']);
});

test.each(['android', 'ios'] as const)(
  'on %s, the next clips of a walk begin in the pocket, even one that comes twice',
  async (platform) => {
    simulatedPhone.platform.set(platform);
    beginLate();
    await show({ playlist: [shore, shore, long], playInBackground: true });
    act(() => appState.set('background'));
    await pass(60);
    expect(video.players()).toMatchObject([{ uri: long.file, status: 'playing' }]);
    const { position = 0 } = clip() ?? {};
    expect(position).toBeGreaterThan(40);

    act(() => appState.set('active'));
    await pass(1);
    expect(video.players()).toMatchObject([{ status: 'playing' }]);
    expect(clip()?.position).toBeGreaterThan(position);
  },
);

test('while a sound plays in the background, nothing is drawn', async () => {
  beginLate();
  await show({ allowScreenToTurnOff: true });
  act(() => appState.set('background'));
  await pass(1);
  const drawn = document.body.innerHTML;
  await pass(20);
  expect([clip()?.status, document.body.innerHTML]).toEqual(['playing', drawn]);

  act(() => appState.set('active'));
  await pass(0.25);
  screen.getByText('0:21 / 1:30');
});

test('the time in the background is no time for loading', async () => {
  beginLate();
  await show({ playInBackground: true });
  act(() => video.stall());
  await pass(20);
  act(() => appState.set('background'));
  await pass(60);
  act(() => appState.set('active'));
  await pass(1);
  screen.getByRole('progressbar');
});

test.each([
  ['another application', {}, leave, comeBack],
  ['it, without another screen,', { enableCasting: true }, leave, comeBack],
  ['a call', { allowScreenToTurnOff: true }, call.dial, call.hangUp],
])('what %s has stopped goes on when the person says so', async (_, props, interrupt, end) => {
  beginLate();
  await show(props);
  act(interrupt);
  await pass(60);
  act(end);
  await pass(1);
  expect([clip()?.status, actions()]).toEqual(['paused', ['START', 'PAUSE']]);

  await press('Play');
  expect([clip()?.status, actions().at(-1)]).toEqual(['playing', 'PLAY']);
});

describe.each(['android', 'ios'] as const)('the locked screen of %s', (platform) => {
  beforeEach(() => {
    simulatedPhone.platform.set(platform);
    beginLate();
  });

  test('continues what was paused on the page, and the page goes on, too', async () => {
    const onPlay = vi.fn();
    await show({ playlist: [shore, long], playInBackground: true, onPlay });
    await press('Pause');
    act(() => appState.set('background'));
    await pass(10);
    act(video.toggle);
    await pass(20);
    expect([clip(), onPlay.mock.calls.length]).toMatchObject([
      { uri: long.file, status: 'playing' },
      3,
    ]);

    act(() => appState.set('active'));
    await pass(1);
    expect(clip()?.status).toBe('playing');
    screen.getByRole('button', { name: 'Pause' });
  });

  test('pauses a sound, which then stays silent when the application is opened', async () => {
    const onPause = vi.fn();
    await show({ allowScreenToTurnOff: true, onPause });
    act(() => appState.set('background'));
    act(video.toggle);
    await pass(60);
    expect(onPause).toHaveBeenCalledOnce();
    act(() => appState.set('active'));
    await pass(1);
    expect([clip()?.status, onPause.mock.calls.length]).toEqual(['paused', 1]);
    expect(clip()?.position).toBeLessThan(1);
  });

  test('pauses a sound before the application is in the background, too', async () => {
    await show({ allowScreenToTurnOff: true });
    act(() => appState.set('inactive'));
    act(video.toggle);
    await pass(1);
    act(() => appState.set('background'));
    await pass(60);
    act(() => appState.set('active'));
    await pass(1);
    expect(clip()?.status).toBe('paused');
  });
});

test.each(['android', 'ios'] as const)(
  'on %s, a film is silent once the headphones are gone',
  async (platform) => {
    simulatedPhone.platform.set(platform);
    await show();
    act(simulatedPhone.interruptions.pullOutHeadphones);
    await pass(1);
    expect(clip()?.status).toBe('paused');
    screen.getByRole('button', { name: 'Play' });
  },
);

test.each([
  ['inactive', 31],
  ['background', 1],
] as const)('a film that is its page goes on after a time in "%s", at %i s', async (state, at) => {
  function Page() {
    const player = usePlayerInFront();
    return <RivuzeJWMediaPlayer ref={player} playlist={[long]} contentType="Tips" />;
  }
  beginLate();
  simulatedPhone.platform.set('ios');
  render(<Page />);
  await pass();
  act(() => video.playOn(30));
  act(() => appState.set(state));
  await pass(10);
  act(() => appState.set('active'));
  await pass(1);
  expect(clip()).toMatchObject({ status: 'playing', position: at });
});

test('a film that is its page stays silent beneath another one', async () => {
  function Page() {
    const player = usePlayerInFront();
    return <RivuzeJWMediaPlayer ref={player} playlist={[long]} contentType="Tips" />;
  }
  const page = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <Page />
    </PageFocusContext>
  );
  const { rerender } = render(page(true));
  await pass(1);
  rerender(page(false));
  act(() => appState.set('inactive'));
  await pass(1);
  act(() => appState.set('active'));
  await pass(1);
  expect(clip()?.status).toBe('paused');
});

test('a second player stops the first', async () => {
  const onPlayerChanged = vi.fn();
  const first = await show({ onPlayerChanged });
  await show({ playlist: [shore], onPlayerChanged });
  expect(video.players().map(({ status }) => status)).toEqual(['paused', 'playing']);
  expect(onPlayerChanged).toHaveBeenCalledOnce();

  first.unmount();
  playerInstanceManager.deregisterObserver('nobody');
  expect(playerInstanceManager.observers.size).toBe(1);
  expect(errorLines()).toEqual([
    '[PlayerInstanceManager] Observer with InstanceId nobody not found.',
  ]);
});

describe('full screen', () => {
  const { isLandscape } = simulatedPhone.screen;

  test('goes on from the same place, and the back key leaves it, not the page', async () => {
    beginLate();
    await show();
    await pass(2);
    await press('Full screen');
    expect(isLandscape()).toBe(true);
    expect(video.players()).toMatchObject([{ status: 'playing', position: 2 }]);

    await pass(1);
    act(() => simulatedPhone.systemBack.press());
    await pass();
    expect([isLandscape(), appState.current()]).toEqual([false, 'active']);
    expect(video.players()).toMatchObject([{ status: 'playing', position: 3 }]);
    expect(actions()).toEqual(['START', 'ENTER_FULLSCREEN', 'EXIT_FULLSCREEN']);

    act(() => simulatedPhone.systemBack.press());
    expect(appState.current()).toBe('background');
  });

  test('ends with the playlist, and with the page', async () => {
    const { tell, unmount } = await show();
    await tell((player) => player.setFullscreen(true));
    act(() => video.finish());
    await pass();
    expect(isLandscape()).toBe(false);

    await tell((player) => player.setFullscreen(true));
    unmount();
    expect(isLandscape()).toBe(false);
  });

  test('on an iPhone, a sheet that comes meanwhile waits for its end', async () => {
    simulatedPhone.platform.set('ios');
    const { tell } = await show();
    await press('Full screen');
    await pass(0.25);
    screen.getByRole('button', { name: 'Pause' });

    render(<RivuzeBottomSheet visible title="Your band needs you" />);
    await pass(1);
    expect(screen.queryByText('Your band needs you')).toBeNull();
    await tell((player) => player.setFullscreen(false));
    await pass(0.25);
    screen.getByText('Your band needs you');
  });

  test('a screen that refuses to turn is counted, and the clip plays on', async () => {
    const { tell } = await show();
    vi.mocked(DeviceOrientationManager.lockOrientation).mockImplementationOnce(() => {
      throw new Error('The screen is locked.');
    });
    await tell((player) => player.setFullscreen(true));
    expect(metrics.values('setFullscreen', 'SuccessRate')).toEqual([0]);
    expect(actions()).toEqual(['START']);
  });
});

describe('failures', () => {
  test('the network drops in the middle: it waits, says so, and goes on from there', async () => {
    const onPlayerError = vi.fn();
    await show({ onPlayerError });
    await pass(4);
    act(() => network.goOffline());
    await pass(1);
    screen.getByRole('progressbar');

    await pass(5);
    expect(screen.getByRole('alert').textContent).toBe("You're offline");
    expect(onPlayerError).toHaveBeenCalledOnce();
    expect(events().at(-1)?.attributes).toMatchObject({
      eventAction: 'PLAYER_ERROR',
      reasonCode: '800',
      reasonMessage: 'NO INTERNET',
    });
    expect(metrics.values('playback', 'SuccessRate')).toEqual([1]);

    act(() => network.goOnline());
    await press('Try again');
    expect(clip()).toMatchObject({ status: 'playing', position: 4.25 });
  });

  test('what an iPhone has lost during a pause can be loaded anew', async () => {
    simulatedPhone.platform.set('ios');
    await show();
    await press('Pause');
    act(() => video.fail());
    await press('Play');
    await pass(31);
    await press('Try again');
    expect(clip()?.status).toBe('playing');
  });

  test('a stream that stalls is given up, and counts against the player', async () => {
    await show();
    act(() => video.stall());
    await pass(31);
    expect(events().at(-1)?.attributes).toMatchObject({
      eventAction: 'PLAYER_ERROR',
      reasonCode: '',
    });
    expect(metrics.values('playback', 'SuccessRate.withTips')).toEqual([1, 0]);
  });

  test.each([
    ['a missing clip', [{ mediaId: 'm', file: `${mediaAddresses.clip('missing')}?sign=secret` }]],
    ['a clip without an address', [{ mediaId: '', file: '' }]],
    ['an empty playlist', []],
  ])('%s is a set-up error', async (_, playlist) => {
    const onSetupPlayerError = vi.fn();
    await show({ playlist, onSetupPlayerError, testID: 'player' });

    within(screen.getByTestId('player')).getByText("We couldn't play this video");
    expect(onSetupPlayerError).toHaveBeenCalledOnce();
    expect(actions()).toEqual(['SETUP_ERROR']);
    expect(metrics.values('playerSetup', 'SuccessRate')).toEqual([0]);
    expect(log.messages().join()).not.toContain('secret');
  });

  test('captions that are missing are reported once, and the clip plays without', async () => {
    const onClosedCaptionsError = vi.fn();
    const playlist = [{ ...long, captions: mediaAddresses.captions('shore') }];
    await show({ playlist, onClosedCaptionsError });
    await press('Full screen');

    expect(onClosedCaptionsError).toHaveBeenCalledOnce();
    expect(events().filter(({ attributes }) => attributes.reasonCode === '708')).toHaveLength(1);
    expect(screen.queryByLabelText('Hide captions')).toBeNull();
    expect(clip()?.status).toBe('playing');
  });
});
