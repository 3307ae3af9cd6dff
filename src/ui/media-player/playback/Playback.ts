import { JWPlayerState } from '../MediaPlayerProps';

/** The state of a player within its playlist. Times are in seconds. */
export interface Playback {
  /** The phase. "starting" lasts from the request to play until the phone reports that it does. */
  phase: 'idle' | 'starting' | 'playing' | 'paused' | 'complete' | 'failed';
  /**
   * The present clip's state. "halted" means that the phone says it stands still. If nobody has
   * paused it here, the phone has stopped it by itself: for a call, or with its own controls.
   */
  clip: 'loading' | 'ready' | 'buffering' | 'halted';
  clipCount: number;
  index: number;
  /** Increases whenever the phone has to load a clip again. */
  take: number;
  position: number;
  duration: number;
  /** Whether any clip has loaded yet. */
  isSetUp: boolean;
  /** Whether the present clip has played yet. */
  hasPlaybackStarted: boolean;
  isFullscreen: boolean;
}

export interface PictureSize {
  width: number;
  height: number;
}

export type PlaybackEvent =
  // The person's or the page's requests.
  | { type: 'open' | 'next' | 'play' | 'pause' | 'stop' }
  /** Prepares a player that has ended or failed for another start. */
  | { type: 'prepare' }
  /** Has the phone load the present clip again, at the same position. */
  | { type: 'reload' }
  | { type: 'seek'; to: number }
  | { type: 'setFullscreen'; isFullscreen: boolean }
  /** Something else interrupts the player: a call, another page or player, another application. */
  | { type: 'interrupt' }
  // The phone's reports.
  | { type: 'loaded'; duration: number; size: PictureSize }
  | { type: 'running' | 'standing' | 'ended' | 'captionsFailed' }
  | { type: 'progress'; position: number }
  | { type: 'buffering'; isBuffering: boolean }
  | { type: 'failed'; reason: string };

/** Reports for analytics and the page. */
export type Notice =
  | { type: 'ready' | 'item' | 'paused' | 'interrupted' | 'buffering' | 'time' }
  | { type: 'completed' | 'playlistCompleted' | 'captionsFailed' }
  | { type: 'played'; isFirst: boolean }
  | { type: 'stopped'; at: number }
  | { type: 'sought'; from: number; to: number }
  | { type: 'quality'; size: PictureSize }
  | { type: 'fullscreen'; isFullscreen: boolean }
  | { type: 'setupFailed' | 'playbackFailed'; reason: string };

export function createPlaybackState(clipCount: number): Playback {
  return {
    phase: 'idle',
    clip: 'loading',
    clipCount,
    index: 0,
    take: 0,
    position: 0,
    duration: 0,
    isSetUp: false,
    hasPlaybackStarted: false,
    isFullscreen: false,
  };
}

export const isPlaybackActive = ({ phase }: Playback): boolean =>
  phase === 'starting' || phase === 'playing';

/** Whether the player should play, but the phone doesn't yet. */
export const isWaiting = ({ phase, clip }: Playback): boolean =>
  phase === 'starting' || (phase === 'playing' && (clip === 'loading' || clip === 'buffering'));

const PLAYER_STATES = {
  idle: JWPlayerState.JWPlayerStateIdle,
  starting: JWPlayerState.JWPlayerStateBuffering,
  playing: JWPlayerState.JWPlayerStatePlaying,
  paused: JWPlayerState.JWPlayerStatePaused,
  complete: JWPlayerState.JWPlayerStateComplete,
  failed: JWPlayerState.JWPlayerStateError,
};

export const playerStateOf = (state: Playback): JWPlayerState =>
  isWaiting(state) ? JWPlayerState.JWPlayerStateBuffering : PLAYER_STATES[state.phase];
