import { BehaviorSubject } from 'rxjs';

import { DeviceOrientationManager, isAndroid, isIOS, onAppStateChange } from '#native';
import type { NativeVideoHandle } from '#native/video';
import { describeError, getAppState } from '#platform/utilities';

import type { MediaPlayerHandle, MediaPlayerProps } from '../MediaPlayerProps';
import { cloudLog, mediaPlayerMetricsRecorder as metrics, playerLog } from '../monitoring';
import { advance } from './advance';
import {
  createPlaybackState,
  isPlaybackActive,
  type PlaybackEvent,
  playerStateOf,
} from './Playback';
import { playerInstanceManager } from './PlayerInstanceManager';
import { PLAIN_EVENT, reportNotice } from './reportNotice';
import { requestAudio } from './requestAudio';

export type Player = ReturnType<typeof createPlayer>;

/** Turns the screen, and answers whether the phone did that. */
function turnScreen(isFullscreen: boolean): boolean {
  try {
    DeviceOrientationManager.lockOrientation(isFullscreen ? 'landscape' : 'portrait');
    return true;
  } catch (error) {
    cloudLog.error(`Failed to play in fullscreen with ${describeError(error)}`);
    return false;
  }
}

export const playsInBackground = (props: MediaPlayerProps) =>
  props.playInBackground || props.allowScreenToTurnOff;

/** Runs a playlist. The page's callbacks may call the player at any point. */
export function createPlayer(playerId: string, initialProps: MediaPlayerProps) {
  const state = new BehaviorSubject(createPlaybackState(initialProps.playlist.length));
  let props = initialProps;
  let video: NativeVideoHandle | null = null;
  let isHeldBack = false;
  let buffers = 0;

  function dispatch(event: PlaybackEvent) {
    const { change, notices = [], seekTo } = advance(state.value, event);
    const next = { ...state.value, ...change };
    if (change) state.next(next);
    if (seekTo !== undefined && next.clip !== 'loading') video?.seek(seekTo);

    for (const notice of notices) {
      if (notice.type === 'buffering') buffers += 1;
      reportNotice(notice, { playerId, state: next, getProps: () => props });
    }
  }

  function start({ byButton = false } = {}) {
    if (isPlaybackActive(state.value)) return;
    isHeldBack = false;
    dispatch({ type: 'prepare' });
    if (state.value.phase === 'failed') return;

    playerLog.debug('onBeforePlay');
    props.onBeforePlay?.(PLAIN_EVENT);
    // This comes before the request for audio, because a card that only scrolls into view must not
    // stop anybody's music.
    if (isHeldBack && !byButton) return;

    requestAudio(props.audioMode);
    if (!state.value.hasPlaybackStarted) metrics.startLatencyTimer('firstPlay', playerId);
    dispatch({ type: 'play' });
    if (playerInstanceManager.activePlayerId !== playerId) {
      playerInstanceManager.updateActivePlayerIdAndNotifyAll(playerId);
    }
  }

  function halt(type: 'pause' | 'stop') {
    metrics.recordCounter(type, 'Count');
    isHeldBack = true;
    dispatch({ type });
  }

  function setFullscreen(isFullscreen: boolean) {
    if (isFullscreen === state.value.isFullscreen) return;
    props[isFullscreen ? 'onFullScreenRequested' : 'onFullScreenExitRequested']?.(PLAIN_EVENT);

    const hasTurned = turnScreen(isFullscreen);
    metrics.recordCounter('setFullscreen', 'SuccessRate', Number(hasTurned));
    // If the screen can't be turned back, full screen still has to end.
    if (hasTurned || !isFullscreen) dispatch({ type: 'setFullscreen', isFullscreen });
  }

  /** Stops the player while another page covers its own. */
  function cover() {
    dispatch({ type: 'interrupt' });
    setFullscreen(false);
  }

  /** Prepares the player for going on when its page is in front again. */
  function uncover() {
    // Android has taken the covered film from the service that keeps it playing with the screen
    // off, and only gives that to a new one.
    const { hasPlaybackStarted } = state.value;
    if (isAndroid() && hasPlaybackStarted && playsInBackground(props)) dispatch({ type: 'reload' });
  }

  /** Notes that the clip plays, also if the phone's own controls or a headset continue it. */
  function noteRunning() {
    const { phase, clip } = state.value;
    if (phase === 'paused' && clip === 'halted') start({ byButton: true });
    dispatch({ type: 'running' });
  }

  /**
   * Pauses the player if its clip was paused on the locked screen. Otherwise an exercise would last
   * until the person opens the application, and an iPhone would play the clip then.
   */
  function followLockedScreen() {
    const isLocked = getAppState() === 'background';
    if (isLocked && state.value.clip === 'halted') dispatch({ type: 'interrupt' });
  }

  function noteStanding() {
    dispatch({ type: 'standing' });
    // On Android the clip may also have ended, or have to load. After a pause it's ready.
    if (isIOS()) followLockedScreen();
  }

  function finishClip() {
    const { index, clipCount, phase } = state.value;
    // A paused clip can also end, by a jump to its last moment.
    if (!isPlaybackActive(state.value) && phase !== 'paused') return;
    dispatch({ type: 'ended' });
    if (index === clipCount - 1) return setFullscreen(false);

    const goesOn = isPlaybackActive(state.value);
    dispatch({ type: 'next' });
    if (goesOn) start();
  }

  function play(options?: { byButton: boolean }) {
    metrics.recordCounter('play', 'Count');
    start(options);
  }

  const handle: MediaPlayerHandle = {
    play: () => play(),
    pause: () => halt('pause'),
    stop: () => halt('stop'),
    playerState: metrics.successRateFunctionAsync('getPlayerState')(async () =>
      playerStateOf(state.value),
    ),
    setFullscreen(isFullscreen) {
      playerLog.debug(`Set fullscreen to ${isFullscreen} programmatically called`);
      setFullscreen(isFullscreen);
    },
  };

  /** Opens the player. Returns a function that closes it. */
  function open(): () => void {
    playerInstanceManager.registerObserver({
      playerInstanceId: playerId,
      onPlayerChanged(activePlayerId) {
        if (activePlayerId === playerId) return;
        dispatch({ type: 'interrupt' });
        setFullscreen(false);
        props.onPlayerChanged?.({ nativeEvent: { activePlayerId } });
      },
    });
    const stopWatching = onAppStateChange((appState) => {
      if (appState !== 'background' || !isPlaybackActive(state.value)) return;
      metrics.recordCounter('backgrounded', 'Count');
      // The clip continues if it plays on another screen, which only an iPhone offers.
      const goesOn = playsInBackground(props) || (props.enableCasting && isIOS());
      // A call may have stopped it a moment ago. An iPhone would play it on the return.
      if (!goesOn || state.value.clip === 'halted') dispatch({ type: 'interrupt' });
    });

    dispatch({ type: 'open' });
    if (props.autostart ?? true) start();

    return () => {
      stopWatching();
      playerInstanceManager.deregisterObserver(playerId);
      metrics.clearLatencyStartEvent('firstPlay', playerId);
      if (state.value.isSetUp) metrics.recordCounter('totalBuffersPerSession', 'Count', buffers);
      setFullscreen(false);
    };
  }

  return {
    state,
    handle,
    open,
    dispatch,
    cover,
    uncover,
    noteRunning,
    noteStanding,
    followLockedScreen,
    finishClip,
    setFullscreen,
    pressPlay: () => play({ byButton: true }),
    seek(to: number) {
      metrics.recordCounter('seekTo', 'Count');
      dispatch({ type: 'seek', to });
    },
    setProps: (next: MediaPlayerProps) => void (props = next),
    attachVideo: (next: NativeVideoHandle | null) => void (video = next),
  };
}
