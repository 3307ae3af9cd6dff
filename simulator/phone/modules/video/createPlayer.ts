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

const isAndroid = () => platform.current().name === 'android';

function mayRunNow({ playInBackground, showNotificationControls }: PlaybackSettings): boolean {
  // Without the player's controls, Android soon freezes the application.
  const mayStay = playInBackground && (showNotificationControls || !isAndroid());
  return mayStay || appState.current() !== 'background';
}

/**
 * Whether the player reports buffering. After a jump, an iPhone only says that it isn't playing.
 */
const isBuffering = (status: PlayerStatus): boolean =>
  status === 'buffering' || (status === 'seeking' && isAndroid());

interface Surroundings {
  /** Whether the player is still there. */
  isOpen(): boolean;
  send(report: PlaybackReport): void;
  /** Silences whatever else is heard, in this application or another one. */
  takeSound(): void;
  /** Called when the clip breaks off. */
  onBreak(reason: string): void;
}

/** Plays one clip by the phone's clock. It begins with the settings of the clip before it. */
export function createPlayer(
  uri: string,
  { isOpen, send, takeSound, onBreak }: Surroundings,
  firstSettings?: PlaybackSettings,
) {
  let status: PlayerStatus = 'loading';
  let settings = firstSettings;
  let duration = 0;
  let position = 0;
  let countedUntil = Date.now();
  let offlineSince: number | undefined;
  let isStalled = false;
  let jumpsUntil = 0;
  /** What the application said last, by the view or directly. */
  let isPaused = firstSettings?.paused ?? true;
  /** The same, unless the phone's controls, or something else that is heard, came after it. */
  let isStopped = isPaused;
  /** Whether nothing else should be heard. */
  let wantsSound = false;
  let wasAway = false;
  let cues: Cue[] = [];
  let caption = '';
  let timer: ReturnType<typeof setTimeout> | undefined;

  const isUsable = () => isOpen() && status !== 'loading' && status !== 'failed';
  const isRunning = () => status === 'playing' || status === 'seeking' || status === 'buffering';

  /** An iPhone's controls silence others even before the clip plays. */
  function needsSound(): boolean {
    if (!settings) return false;
    if (isAndroid()) return isRunning() && !settings.disableFocus;
    const { showNotificationControls, muted, mixWithOthers } = settings;
    return showNotificationControls || (isRunning() && !muted && !mixWithOthers);
  }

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
    if (isAndroid() && (next === 'playing' || next === 'paused')) send({ kind: 'ready' });
  }

  function fail(reason: string) {
    if (status === 'failed') return;
    const hasBegun = status !== 'loading';
    enter('failed');
    send({ kind: 'failed', reason });
    if (hasBegun) onBreak(reason);
  }

  function countTimePlayed() {
    const seconds = Math.max(0, Date.now() - countedUntil) / 1000;
    countedUntil = Date.now();
    if (status !== 'playing' || !settings || seconds === 0) return;

    position = Math.min(duration, position + seconds * settings.rate);
    send({ kind: 'progress', currentTime: position });
    if (position < duration) return;

    // An iPhone tells of the end before it stops.
    if (!isAndroid()) send({ kind: 'ended' });
    if (settings.repeat) position = 0;
    else enter('ended');
    if (isAndroid()) send({ kind: 'ended' });
  }

  function nextStatus(): PlayerStatus {
    if (status === 'ended') return status;
    if (!settings || isStopped || !mayRunNow(settings)) return 'paused';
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
    const neededSound = wantsSound;
    wantsSound = needsSound();
    if (wantsSound && !neededSound) takeSound();
    showCaption();
    if (status === 'buffering' && Date.now() - (offlineSince ?? Infinity) >= PATIENCE_MS) {
      fail('The network was lost.');
    } else if (status !== 'ended' && !isStopped) {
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
      // Android also reports what a paused clip has loaded.
      if (isAndroid() && !isRunning()) send({ kind: 'progress', currentTime: position });
    },
    (error: unknown) => fail(error instanceof Error ? error.message : String(error)),
  );

  function setPaused(paused: boolean) {
    update(() => {
      isPaused = paused;
      isStopped = paused;
    });
  }

  function adjust(next: PlaybackSettings) {
    const hasOtherCaptions = next.captionsUri !== settings?.captionsUri;
    const hasOtherOrder = next.paused !== settings?.paused;
    update(() => (settings = next));
    if (hasOtherOrder) setPaused(next.paused);
    if (hasOtherCaptions) void changeCaptions(next.captionsUri);
  }

  return {
    uri,
    /** The settings for the next clip. An iPhone begins it as the application has said last. */
    settings: () => settings && { ...settings, paused: isAndroid() ? isStopped : isPaused },
    describe: () => ({ uri, status, position, duration, caption, ...settings }),
    adjust,
    setPaused,
    seek,
    /** Follows the application to the background and back, where a clip that isn't paused goes on. */
    followApplication() {
      const isAway = appState.current() === 'background';
      const isBack = wasAway && !isAway;
      const isTalking = call.status() === 'talking';
      wasAway = isAway;
      if (isAndroid() && isTalking && wantsSound) send({ kind: 'focusLost' });
      update(() => {
        // Android leaves a clip that may play in the background as it is.
        if (isBack && !(isAndroid() && settings?.playInBackground)) isStopped = isPaused;
        // During a call, an iPhone stops a film. Android only mutes it.
        if (isTalking && !isAndroid()) isStopped = true;
      });
    },
    /** Stops the player if it can't be heard beside what has just begun. */
    loseSound() {
      if (!wantsSound || !isRunning()) return;
      update(() => (isStopped = true));
      if (isAndroid()) send({ kind: 'focusLost' });
    },
    /** Only an iPhone stops a clip that is suddenly heard by everybody. */
    loseHeadphones() {
      if (isAndroid()) send({ kind: 'noisy' });
      else update(() => (isStopped = true));
    },
    /** What the phone's own controls do, and the button of a headset. */
    toggle() {
      if (settings?.showNotificationControls) update(() => (isStopped = !isStopped));
    },
    /** An iPhone tells every player of a clip that breaks off, as if it were its own. */
    hearOfBreak(reason: string) {
      if (isUsable() && !isAndroid()) send({ kind: 'failed', reason });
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
