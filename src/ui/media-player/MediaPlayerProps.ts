import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PlaylistItem {
  mediaId: string;
  /** The asset id for analytics. */
  assetId?: string;
  /** The clip's address. */
  file: string;
  title?: string;
  /** The address of a picture that shows until the clip plays. */
  image?: string;
  /** The captions' address, for a WebVTT file. */
  captions?: string;
}

/** Whether other applications' sound stops, or continues during the clip. */
export const AudioMode = {
  ExclusivePlayback: 'ExclusivePlayback',
  MixinPlayback: 'MixinPlayback',
} as const;
export type AudioMode = keyof typeof AudioMode;

export const JWPlayerState = {
  JWPlayerStateIdle: 'idle',
  JWPlayerStateBuffering: 'buffering',
  JWPlayerStatePlaying: 'playing',
  JWPlayerStatePaused: 'paused',
  JWPlayerStateComplete: 'complete',
  JWPlayerStateError: 'error',
} as const;
export type JWPlayerState = (typeof JWPlayerState)[keyof typeof JWPlayerState];

export interface MediaPlayerHandle {
  /**
   * Starts the playlist. After its end it begins again, and after a failure it continues where it
   * was.
   */
  play(): void;
  pause(): void;
  /** Returns to the beginning of the present clip. */
  stop(): void;
  playerState(): Promise<JWPlayerState>;
  setFullscreen(isFullscreen: boolean): void;
}

type Listener<Details = object> = (event: { nativeEvent: Details }) => void;

/** Callbacks of the player. All times are in seconds. */
export interface MediaPlayerCallbacks {
  /** Called when the first clip has loaded. Earlier failures are set-up errors. */
  onPlayerReady?: Listener;
  onSetupPlayerError?: Listener<{ error: string }>;
  onPlayerError?: Listener<{ error: string }>;
  onClosedCaptionsError?: Listener;

  /**
   * Called when a clip becomes the present one. `playlistItem` is the item with its `index`, as
   * JSON text.
   */
  onPlaylistItem?: Listener<{ index: number; playlistItem: string }>;
  /**
   * Called before each start. Calling `pause` here prevents the start, unless the player's own
   * button caused it.
   */
  onBeforePlay?: Listener;
  onPlay?: Listener;
  onPause?: Listener;
  onBuffer?: Listener;
  onTime?: Listener<{ position: number; duration: number }>;
  /** Called for a jump from `position` to `offset`. */
  onSeek?: Listener<{ position: number; offset: number }>;
  /** Called after every clip. */
  onComplete?: Listener;
  onPlaylistComplete?: Listener;
  /** Called when another player has started, and this one has paused. */
  onPlayerChanged?: Listener<{ activePlayerId: string }>;

  onFullScreenRequested?: Listener;
  onFullScreen?: Listener;
  onFullScreenExitRequested?: Listener;
  onFullScreenExit?: Listener;

  /**
   * Called with a JSON list of widths and heights. The phone only reports the size in which a clip
   * has loaded.
   */
  onLevels?: Listener<{ levels: string }>;
  onVisualQuality?: Listener<{ width: number; height: number }>;
  /** Never called, because the player offers no choice of quality. */
  onLevelsChanged?: Listener;
}

export interface MediaPlayerProps extends MediaPlayerCallbacks {
  ref?: Ref<MediaPlayerHandle>;
  /** The clips. Different ones restart the player, but an equal list doesn't. */
  playlist: readonly PlaylistItem[];
  /** The calling feature's name in metrics and analytics. */
  contentType: string;
  contentId?: string;
  /** Whether the player starts as soon as it is shown. It's on by default. */
  autostart?: boolean;
  audioMode?: AudioMode;
  /** Whether the system can send the picture to another screen. */
  enableCasting?: boolean;
  /**
   * Whether the page shows overlays with live figures. This is only for analytics, because the page
   * draws them itself.
   */
  enableBiometricOverlays?: boolean;
  /**
   * Whether the screen may turn off, while the sound continues. False keeps it on while the player
   * is shown. By default, it stays on while a clip plays.
   */
  allowScreenToTurnOff?: boolean;
  /**
   * Whether the clip only accompanies an activity. The sound then continues with the screen off,
   * and beside other applications, and an interruption causes no `onPause`. By default, an
   * interrupted clip is paused until the person continues it.
   */
  playInBackground?: boolean;
  /** The player's style. By default, it fills its parent's width, with a ratio of 16 to 9. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
