import { JWPlayerState } from '../MediaPlayerProps';

/** Where a player stands in its playlist. Times are seconds. */
export interface Playback {
  /** "starting" is from the wish to play until the phone reports that it does. */
  phase: 'idle' | 'starting' | 'playing' | 'paused' | 'complete' | 'failed';
  /** "halted" is what the phone has stopped by itself: for a call, or by its own controls. */
  clip: 'loading' | 'ready' | 'buffering' | 'halted';
  clipCount: number;
  index: number;
  /** Counts up whenever the phone has to load a clip anew. */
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
  // What a person or the page wants.
  | { type: 'open' | 'next' | 'play' | 'pause' | 'stop' }
  /** Makes a player that has ended or failed fit to play. */
  | { type: 'prepare' }
  | { type: 'seek'; to: number }
  | { type: 'setFullscreen'; isFullscreen: boolean }
  /** Something else has come between: a call, another page or player, another application. */
  | { type: 'interrupt' }
  // What the phone reports.
  | { type: 'loaded'; duration: number; size: PictureSize }
  | { type: 'running' | 'standing' | 'ended' | 'captionsFailed' }
  | { type: 'progress'; position: number }
  | { type: 'buffering'; isBuffering: boolean }
  | { type: 'failed'; reason: string };

/** What has happened, for analytics and the page. */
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

/** It should play, and has nothing to play yet. */
export const isWaiting = (state: Playback): boolean =>
  isPlaybackActive(state) && (state.clip === 'loading' || state.clip === 'buffering');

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
