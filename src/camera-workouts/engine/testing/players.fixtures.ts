import type {
  AudioPlayerName,
  AudioTrack,
  PlayerOrders,
  WorkoutPlayback,
} from '#camera-workouts/base';
import type { AudioControl } from '#camera-workouts/trainer';
import { findClip } from '#simulator/cloud';

type AudioPlayerHandle = NonNullable<Parameters<AudioControl['setAudioPlayerRefs']>[0]['SFX']>;

/** The length of a sample clip or sound, found by its id. */
const lengthOf = (mediaId: string) => 1000 * findClip(mediaId).seconds;

/** Plays videos like the real player: it follows the orders, and reports. */
export function createFilmPlayer(playback: WorkoutPlayback, note: (clip: string) => void) {
  let orders: PlayerOrders | undefined;
  let position = 0;
  let hasEnded = false;

  return function play(milliseconds: number) {
    const before = orders;
    orders = playback.orders.value;
    const id = orders.currentVideo?.videoMediaId;
    if (!id) return;

    if (orders.nextVideo && before?.nextVideo !== orders.nextVideo) {
      playback.onNextLoaded(orders.nextVideo.videoMediaId);
    }
    if (before?.currentVideo !== orders.currentVideo) {
      position = orders.seekToMs ?? 0;
      hasEnded = false;
      note(id);
      playback.onStarted(id);
    } else if (orders.seekToMs !== undefined && before?.seekToMs !== orders.seekToMs) {
      position = orders.seekToMs;
      hasEnded = false;
    }
    if (playback.orders.value.isPaused || hasEnded) return;

    const length = lengthOf(id);
    position = Math.min(position + milliseconds, length);
    playback.onProgress(id, position, length);
    hasEnded = position === length;
    if (hasEnded) playback.onEnded(id);
  };
}

/** Simulates sound players, which follow the clock. */
export function createSoundPlayers() {
  const players = new Map<
    AudioPlayerName,
    AudioPlayerHandle & { play(milliseconds: number): void }
  >();

  for (const name of ['Music1', 'Music2', 'SFX', 'Cues'] as const) {
    let track: AudioTrack | undefined;
    let position = 0;
    let isPaused = false;
    const end = (isFinished: boolean) => {
      if (!track) return;
      track = undefined;
      player.onTrackStop?.(isFinished);
    };
    const player: AudioPlayerHandle & { play(milliseconds: number): void } = {
      get isPaused() {
        return isPaused;
      },
      isFadingToStop: false,
      playFromTheStart(next) {
        track = next;
        position = 0;
        isPaused = false;
      },
      pause: () => void (isPaused = true),
      unpause: () => void (isPaused = false),
      stopPlaying: () => end(false),
      fadeToStop: () => end(false),
      fadeVolume: (_target, _milliseconds, onDone) => onDone?.(),
      play(milliseconds) {
        if (!track || isPaused) return;
        position += milliseconds;
        if (position < lengthOf(track.mediaId)) return;
        if (track.shouldLoop) position = 0;
        else end(true);
      },
    };
    players.set(name, player);
  }

  return {
    handles: Object.fromEntries(players),
    play(milliseconds: number) {
      for (const player of players.values()) player.play(milliseconds);
    },
  };
}
