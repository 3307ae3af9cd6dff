/*
 * Works out what an event does to a player's state, without carrying it out. `advance` picks a
 * branch or handler, which returns a `Step` with the changed fields, the notices and perhaps a
 * jump. `dispatch` in `createPlayer` then stores the change, moves the phone's player and sends
 * the notices, in that order. Where an event doesn't fit the phase or the clip, the answer is
 * often `NOTHING`, so that late reports change nothing.
 */
import { isPlaybackActive, type Notice, type Playback, type PlaybackEvent } from './Playback';

interface Step {
  change?: Partial<Playback>;
  notices?: Notice[];
  /** The position to which the phone's player has to jump. */
  seekTo?: number;
}

const NOTHING: Step = {};

/**
 * A higher `take` asks the phone for a new load. Until "loaded" arrives, "loading" keeps reports
 * about the old clip, such as progress or buffering, from having an effect.
 */
const reload = ({ take }: Playback) => ({ take: take + 1, clip: 'loading' }) as const;

/** Selects the clip at `index`, without playing it yet. */
function moveTo(state: Playback, index: number): Step {
  return {
    change: {
      ...reload(state),
      phase: 'idle',
      index,
      position: 0,
      duration: 0,
      hasPlaybackStarted: false,
    },
    notices: [{ type: 'item' }],
  };
}

/**
 * A second failure is dropped, so the page hears of it once, and a finished playlist stays
 * complete.
 */
function fail({ phase, isSetUp }: Playback, reason: string): Step {
  if (phase === 'failed' || phase === 'complete') return NOTHING;
  return {
    change: { phase: 'failed' },
    notices: [{ type: isSetUp ? 'playbackFailed' : 'setupFailed', reason }],
  };
}

/**
 * Only the step from "starting" to "playing" gives a "played" notice. A report while already
 * playing just makes the clip ready again, for example after buffering.
 */
function run(state: Playback): Step {
  if (!isPlaybackActive(state) || state.clip === 'loading') return NOTHING;
  if (state.phase === 'playing') return { change: { clip: 'ready' } };
  return {
    change: { phase: 'playing', clip: 'ready', hasPlaybackStarted: true },
    notices: [{ type: 'played', isFirst: !state.hasPlaybackStarted }],
  };
}

function load(state: Playback, { duration, size }: PlaybackEvent & { type: 'loaded' }): Step {
  const notices: Notice[] = state.isSetUp ? [] : [{ type: 'ready' }];
  // `moveTo` sets the duration to 0, while a reload keeps it, so a clip with a known duration
  // reports its quality once. A duration that isn't positive is stored as 0, and `seek` then does
  // nothing.
  if (state.duration === 0) notices.push({ type: 'quality', size });
  return {
    change: { clip: 'ready', isSetUp: true, duration: duration > 0 ? duration : 0 },
    notices,
    // The position is kept after a failure, and when full screen begins or ends.
    seekTo: state.position > 0 ? state.position : undefined,
  };
}

function progress(state: Playback, position: number): Step {
  // A late report must not undo a stop.
  if (!isPlaybackActive(state) || state.clip === 'loading') return NOTHING;
  // If the clip was paused and started again within one draw, the phone never stopped and won't
  // report that it's running.
  const { change, notices = [] } = state.clip === 'ready' ? run(state) : NOTHING;
  return { change: { ...change, position }, notices: [...notices, { type: 'time' }] };
}

function seek(state: Playback, wanted: number): Step {
  if (state.duration === 0 || state.phase === 'failed') return NOTHING;
  // With a duration of 60, a wish for 75 becomes 60 and one for -5 becomes 0.
  const to = Math.max(0, Math.min(state.duration, wanted));
  // A completed clip has to load again first. `dispatch` skips the jump while it loads, and `load`
  // makes it later from the kept position.
  return {
    change: {
      ...(state.phase === 'complete' && reload(state)),
      position: to,
      phase: isPlaybackActive(state) ? state.phase : 'paused',
    },
    notices: [{ type: 'sought', from: state.position, to }],
    seekTo: to,
  };
}

/**
 * Before the last clip the phase stays as it is, because `finishClip` reads it to decide whether
 * the next clip plays. Of three clips, only index 2 completes the playlist.
 */
function end(state: Playback): Step {
  const position = state.duration;
  if (state.index < state.clipCount - 1) {
    return { change: { position }, notices: [{ type: 'completed' }] };
  }
  return {
    change: { position, phase: 'complete' },
    notices: [{ type: 'completed' }, { type: 'playlistCompleted' }],
  };
}

/** The effect of an event on a player. */
export function advance(state: Playback, event: PlaybackEvent): Step {
  const { phase } = state;

  switch (event.type) {
    case 'open':
      return state.clipCount > 0 ? moveTo(state, 0) : fail(state, 'The playlist is empty.');
    case 'next':
      // The index isn't checked here. `finishClip` sends this only when another clip follows.
      return moveTo(state, state.index + 1);
    case 'prepare':
      if (phase === 'complete') return moveTo(state, 0);
      if (phase !== 'failed' || state.clipCount === 0) return NOTHING;
      // A clip that failed at 20 seconds becomes paused at 20 and continues there. Both phases are
      // ones that "play" accepts.
      return { change: { ...reload(state), phase: state.position > 0 ? 'paused' : 'idle' } };
    case 'play':
      if (phase !== 'idle' && phase !== 'paused') return NOTHING;
      // A halted clip becomes ready, because `progress` takes a report as a sign of running only
      // for a ready clip.
      return {
        change: { phase: 'starting', clip: state.clip === 'halted' ? 'ready' : state.clip },
      };
    case 'pause':
    case 'interrupt':
      if (!isPlaybackActive(state)) return NOTHING;
      // Before the first load nothing has played, so the request to play is withdrawn without a
      // notice.
      if (!state.isSetUp) return { change: { phase: 'idle' } };
      return {
        change: { phase: 'paused' },
        notices: [{ type: event.type === 'pause' ? 'paused' : 'interrupted' }],
      };
    case 'stop':
      if (!isPlaybackActive(state) && phase !== 'paused') return NOTHING;
      return {
        change: { phase: 'idle', position: 0 },
        notices: [{ type: 'stopped', at: state.position }],
        seekTo: 0,
      };
    case 'seek':
      return seek(state, event.to);
    case 'reload':
      return { change: reload(state) };
    case 'setFullscreen':
      // Full screen is another window, and the phone can't move a running clip there.
      return {
        change: { ...reload(state), isFullscreen: event.isFullscreen },
        notices: [{ type: 'fullscreen', isFullscreen: event.isFullscreen }],
      };
    case 'loaded':
      return load(state, event);
    case 'running':
      return run(state);
    case 'standing':
      return (phase === 'playing' || phase === 'paused') && state.clip === 'ready'
        ? { change: { clip: 'halted' } }
        : NOTHING;
    case 'progress':
      return progress(state, event.position);
    case 'buffering':
      if (state.clip === 'loading') return NOTHING;
      // A paused clip stands still once its buffer is full, so it becomes halted instead of ready.
      if (!event.isBuffering) return { change: { clip: phase === 'paused' ? 'halted' : 'ready' } };
      // Repeated reports give no further notice, so `createPlayer` counts one wait once.
      return {
        change: { clip: 'buffering' },
        notices:
          isPlaybackActive(state) && state.clip !== 'buffering' ? [{ type: 'buffering' }] : [],
      };
    case 'ended':
      return end(state);
    case 'captionsFailed':
      return { notices: [{ type: 'captionsFailed' }] };
    case 'failed':
      return fail(state, event.reason);
  }
}
