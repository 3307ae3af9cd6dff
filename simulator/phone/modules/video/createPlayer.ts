import type { PlaybackReport, PlaybackSettings } from '#native';

import { appState } from '../appState';
import { call } from '../call';
import { network } from '../network';
import { platform } from '../platform';
import { type Cue, isStreamed, loadCaptions, loadClip } from './loadMedia';

const TICK_MS = 250;
/** How long a stream waits for the network before it fails. */
const PATIENCE_MS = 5000;
/** How long a stream that plays loads after a jump. */
const JUMP_MS = 750;

export type PlayerStatus =
  | 'loading'
  | 'paused'
  | 'playing'
  | 'seeking'
  | 'buffering'
  | 'ended'
  | 'failed';

export type Player = ReturnType<typeof createPlayer>;

function mayRunNow({ playInBackground }: PlaybackSettings): boolean {
  return call.status() !== 'talking' && (playInBackground || appState.current() !== 'background');
}

const isAndroid = () => platform.current().name === 'android';

/**
 * Whether the player reports buffering. After a jump, an iPhone only says that it isn't playing.
 */
const isBuffering = (status: PlayerStatus): boolean =>
  status === 'buffering' || (status === 'seeking' && isAndroid());

/** Plays one clip by the phone's clock, as long as `isOpen` is true. */
export function createPlayer(
  uri: string,
  isOpen: () => boolean,
  send: (report: PlaybackReport) => void,
) {
  let status: PlayerStatus = 'loading';
  let settings: PlaybackSettings | undefined;
  let duration = 0;
  let position = 0;
  let countedUntil = Date.now();
  let offlineSince: number | undefined;
  let isStalled = false;
  let jumpsUntil = 0;
  /**
   * Whether the phone has paused the player because the application was left. It stays so until the
   * application plays again.
   */
  let isHalted = false;
  let cues: Cue[] = [];
  let caption = '';
  let timer: ReturnType<typeof setTimeout> | undefined;

  const isUsable = () => isOpen() && status !== 'loading' && status !== 'failed';

  function enter(next: PlayerStatus) {
    const before = status;
    status = next;
    if (before === next) return;
    if (isBuffering(before) !== isBuffering(next)) {
      send({ kind: 'buffering', isBuffering: isBuffering(next) });
    }
    if (before === 'playing' || next === 'playing') {
      const isSeeking = next === 'seeking' || (before === 'seeking' && isAndroid());
      send({ kind: 'playing', isPlaying: next === 'playing', isSeeking });
    }
  }

  function fail(reason: string) {
    if (status === 'failed') return;
    enter('failed');
    send({ kind: 'failed', reason });
  }

  function countTimePlayed() {
    const seconds = Math.max(0, Date.now() - countedUntil) / 1000;
    countedUntil = Date.now();
    if (status !== 'playing' || !settings || seconds === 0) return;

    position = Math.min(duration, position + seconds * settings.rate);
    send({ kind: 'progress', currentTime: position });
    if (position < duration) return;

    if (settings.repeat) position = 0;
    else enter('ended');
    send({ kind: 'ended' });
  }

  function nextStatus(): PlayerStatus {
    if (status === 'ended') return status;
    if (!settings || settings.paused || isHalted || !mayRunNow(settings)) return 'paused';
    if (isStalled || offlineSince !== undefined) return 'buffering';
    return Date.now() < jumpsUntil ? 'seeking' : 'playing';
  }

  function showCaption() {
    const text = cues.find(({ from, to }) => from <= position && position < to)?.text ?? '';
    if (text !== caption) send({ kind: 'caption', text });
    caption = text;
  }

  /** Adds up the time played so far, makes a change, and continues from there. */
  function update(change?: () => void) {
    clearTimeout(timer);
    countTimePlayed();
    change?.();
    if (!isUsable()) return;

    offlineSince =
      isStreamed(uri) && !network.isOnline() ? (offlineSince ?? Date.now()) : undefined;
    enter(nextStatus());
    showCaption();
    if (status === 'buffering' && Date.now() - (offlineSince ?? Infinity) >= PATIENCE_MS) {
      fail('The network was lost.');
    } else if (status !== 'ended' && settings?.paused === false) {
      timer = setTimeout(() => update(), TICK_MS);
    }
  }

  async function changeCaptions(captionsUri: string | undefined) {
    // A clip also plays if its captions can't be loaded.
    const loaded = captionsUri ? await loadCaptions(captionsUri).catch(() => []) : [];
    if (settings?.captionsUri === captionsUri) update(() => (cues = loaded));
  }

  function seek(seconds: number) {
    if (!isUsable()) return;
    update(() => {
      position = Math.max(0, Math.min(duration, seconds));
      if (status === 'ended') enter('paused');
      if (status === 'playing' && isStreamed(uri)) jumpsUntil = Date.now() + JUMP_MS;
      send({ kind: 'sought', currentTime: position });
    });
  }

  loadClip(uri).then(
    (clip) => {
      if (status !== 'loading') return;
      update(() => {
        duration = clip.duration;
        status = 'paused';
        send({ kind: 'loaded', ...clip });
      });
    },
    (error: unknown) => fail(error instanceof Error ? error.message : String(error)),
  );

  return {
    describe: () => ({ uri, status, position, duration, caption, ...settings }),
    adjust(next: PlaybackSettings) {
      const hasOtherCaptions = next.captionsUri !== settings?.captionsUri;
      update(() => {
        if (next.paused !== settings?.paused) isHalted = false;
        settings = next;
      });
      if (hasOtherCaptions) void changeCaptions(next.captionsUri);
    },
    seek,
    followApplication() {
      const isRunning = status === 'playing' || status === 'seeking' || status === 'buffering';
      if (isRunning && settings && !mayRunNow(settings)) update(() => (isHalted = true));
    },
    /** Moves this player forward, as if that much time had passed for it alone. */
    playOn(seconds: number) {
      countedUntil -= seconds * 1000;
      update();
    },
    setStalled: (next: boolean) => update(() => (isStalled = next)),
    fail,
    stop: () => clearTimeout(timer),
  };
}
