/*
 * Decides what one sound player should do, and publishes it as orders for the phone's player.
 * Calls such as `playFromTheStart` change the orders, and the phone reports loads, errors and ends
 * back. A track that finishes, is stopped or fails for good goes through `end`, which resets the
 * orders and then calls `onTrackStop`. A track replaced by another isn't reported, so the caller
 * has to tell its listener.
 */
import { BehaviorSubject } from 'rxjs';

import {
  MediaPlaybackErrorCodes,
  type AudioPlayerHandle,
  type AudioPlayerName,
  type AudioTrack,
  type ScreenApis,
} from '#camera-workouts/base';
import { perfNow, type TaggedLogger } from '#camera-workouts/vocabulary';
import { withoutQuery } from '#platform/utilities';

import { ease } from './ease';

/** The orders for the phone's player. */
interface AudioPlayerState {
  track?: AudioTrack;
  paused: boolean;
  isFadingToStop: boolean;
  /** The share of the volume that the person has set. */
  fadeVolume: number;
  /** How often this track was loaded again after errors. */
  reloadCount: number;
  /** When this changes, the phone loads the track again. */
  reloadKey: number;
}

/** A player's logic. The phone's player follows its orders, and reports to it. */
export interface AudioPlayer extends AudioPlayerHandle {
  readonly orders: BehaviorSubject<AudioPlayerState>;
  onLoadStart(): void;
  onLoad(): void;
  onEnd(): void;
  onLoadError(error: unknown): void;
}

const FADE_TICK_MS = 50;
const FADE_TO_STOP_MS = 1500;
/**
 * The waits are 100, 200, and so on up to 1000 ms, so the player gives up after 5500 ms of
 * waiting, plus the time for loading.
 */
const MAX_RELOADS = 10;
/** The delay before the first reload. It grows by the same amount each time. */
const RELOAD_DELAY_MS = 100;

/**
 * An idle player is paused, so `isPaused` also covers it. `reloadKey` is missing here because it
 * has to keep growing: two tracks in a row must not share a key.
 */
const IDLE = { track: undefined, paused: true, isFadingToStop: false, fadeVolume: 1 };

type Services = Pick<ScreenApis, 'timeouts' | 'metrics' | 'analytics'> & { log: TaggedLogger };

export function createAudioPlayer(
  name: AudioPlayerName,
  { timeouts, metrics, analytics, log }: Services,
): AudioPlayer {
  const orders = new BehaviorSubject<AudioPlayerState>({ ...IDLE, reloadCount: 0, reloadKey: 0 });
  let loadStartedAt: number | undefined;
  let cancelFade = () => {};
  let cancelReload = () => {};
  // Set when a reload came due during a pause. `unpause` then makes up for it.
  let isReloadDue = false;

  const change = (changes: Partial<AudioPlayerState>) =>
    orders.next({ ...orders.value, ...changes });
  // The start is cleared once read, so an event without a new start gives 0 and not the time since
  // an older load.
  const takeLoadTime = () => {
    const time = loadStartedAt === undefined ? 0 : perfNow() - loadStartedAt;
    loadStartedAt = undefined;
    return time;
  };

  function forgetPlans() {
    cancelFade();
    cancelReload();
    isReloadDue = false;
  }

  function end(isFinished: boolean, hasFailed?: boolean) {
    forgetPlans();
    // Without a track there is nothing to report, so a second stop doesn't call `onTrackStop`
    // again.
    if (!orders.value.track) return;
    // The reset comes before the callback, which may start the next track on this player. The
    // other way round, the reset would wipe that track.
    change({ ...IDLE, reloadCount: 0 });
    player.onTrackStop?.(isFinished, hasFailed);
  }

  function reload() {
    // During a pause, the reload waits, as a lost network may be the reason for both.
    isReloadDue = orders.value.paused;
    if (isReloadDue) return;
    const { reloadCount, reloadKey } = orders.value;
    change({ reloadCount: reloadCount + 1, reloadKey: reloadKey + 1 });
  }

  const player: AudioPlayer = {
    orders,
    get isPaused() {
      return orders.value.paused;
    },
    get isFadingToStop() {
      return orders.value.isFadingToStop;
    },

    playFromTheStart(track) {
      // A fade or reload planned for the old track would otherwise hit the new one.
      forgetPlans();
      // Even the same track gets a new key, so that it starts from the beginning.
      const reloadKey = orders.value.reloadKey + 1;
      change({ ...IDLE, track, paused: false, reloadCount: 0, reloadKey });
    },
    pause: () => change({ paused: true }),
    unpause() {
      // An idle player has to stay paused, or it would count as playing.
      if (!orders.value.track) return;
      change({ paused: false });
      // `paused` must be false by now, as `reload` would put itself off again.
      if (isReloadDue) reload();
    },
    stopPlaying: () => end(false),
    fadeToStop() {
      const { isFadingToStop, track } = orders.value;
      if (isFadingToStop || !track) return;
      log.debug(`fading out to a stop: ${track.name}`);
      change({ isFadingToStop: true });
      // The end is announced when the fade begins, 1.5 seconds ahead, so that something else can
      // start meanwhile.
      player.onTrackNearEnd?.();
      player.fadeVolume(0, FADE_TO_STOP_MS, () => end(false));
    },
    fadeVolume(target, milliseconds, onDone) {
      // The new fade starts from the volume reached so far. The `onDone` of the old one is never
      // called.
      cancelFade();
      const from = orders.value.fadeVolume;
      const startedAt = perfNow();
      cancelFade = timeouts.setInterval(
        'fadeIntervalCancel',
        () => {
          // Progress follows the clock and not the number of ticks, so late ticks don't make a
          // fade longer. After 250 of 500 ms it is 0.5.
          const progress = (perfNow() - startedAt) / milliseconds;
          // A pause completes the fade at the next tick. A track that was fading to a stop then
          // ends instead of waiting in silence.
          const isOver = progress >= 1 || orders.value.paused;
          change({ fadeVolume: isOver ? target : ease(from, target, progress) });
          if (!isOver) return;
          // Cancelled before `onDone`, which may start another fade that this call would otherwise
          // cancel.
          cancelFade();
          onDone?.();
        },
        FADE_TICK_MS,
      );
    },

    onLoadStart() {
      loadStartedAt = perfNow();
    },
    onLoad() {
      const { track, reloadCount } = orders.value;
      if (!track) return;
      const isLocal = !track.uri.startsWith('http');
      metrics.assets.recordAssetLoaded('audioLoad', takeLoadTime(), isLocal, false);
      // The count isn't reset after a successful load, so the limit holds for the whole track.
      if (reloadCount > 0) metrics.assets.recordLoadAfterReload('audio', true);
    },
    onEnd() {
      // The end of a looping track is only the end of one pass.
      if (!orders.value.track?.shouldLoop) end(true);
    },
    onLoadError(error) {
      const { track, reloadCount } = orders.value;
      if (!track) return;
      const time = takeLoadTime();
      log.error(`loadError for ${track.name}, took ${time} ms - ${JSON.stringify(error)}`);
      metrics.client.recordFailedExecutionTime('audioLoad', time);
      metrics.assets.recordAssetLoadFailed('audioLoad');
      const { LOAD_STREAM_ERR } = MediaPlaybackErrorCodes;
      analytics.logMediaPlaybackError('', track.mediaId, track.mediaId, 'SOUND', LOAD_STREAM_ERR);

      if (reloadCount < MAX_RELOADS) {
        const uri = withoutQuery(track.uri);
        log.warn(`Trying to reload the audio for ${name}, uri: ${uri} [${reloadCount} attemps]`);
        // If errors follow each other quickly, only the latest plan for a reload remains.
        cancelReload();
        const delay = RELOAD_DELAY_MS * (reloadCount + 1);
        cancelReload = timeouts.setTimeout(`reload ${name}`, reload, delay);
        return;
      }
      log.warn(`Ending audio after fail to reload ${name}`);
      metrics.assets.recordLoadAfterReload('audio', false);
      // A failed track counts as finished, so that whoever waits for it goes on. The second
      // argument lets the listener tell the difference.
      end(true, true);
    },
  };
  return player;
}
