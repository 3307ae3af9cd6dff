import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PlaylistItem {
  mediaId: string;
  /** Reported in analytics. */
  assetId?: string;
  /** The clip's address. */
  file: string;
  title?: string;
  /** The address of a picture that stands in until the clip plays. */
  image?: string;
  /** The address of a WebVTT file. */
  captions?: string;
}

/** Whether the sound of other applications stops, or goes on beside the clip's. */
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
  /** After the playlist's end it starts over; after a failure it tries again where it was. */
  play(): void;
  pause(): void;
  /** Goes back to the beginning of the present clip. */
  stop(): void;
  playerState(): Promise<JWPlayerState>;
  setFullscreen(isFullscreen: boolean): void;
}

type Listener<Details = object> = (event: { nativeEvent: Details }) => void;

/** All times are seconds. */
export interface MediaPlayerCallbacks {
  /** The first clip has loaded. What fails before that is a set-up error. */
  onPlayerReady?: Listener;
  onSetupPlayerError?: Listener<{ error: string }>;
  onPlayerError?: Listener<{ error: string }>;
  onClosedCaptionsError?: Listener;

  /** `playlistItem` is the item with its `index`, as JSON text. */
  onPlaylistItem?: Listener<{ index: number; playlistItem: string }>;
  /** Calling `pause` from here holds back every start but one by the player's own button. */
  onBeforePlay?: Listener;
  onPlay?: Listener;
  onPause?: Listener;
  onBuffer?: Listener;
  onTime?: Listener<{ position: number; duration: number }>;
  /** From `position` to `offset`. */
  onSeek?: Listener<{ position: number; offset: number }>;
  /** After every clip. */
  onComplete?: Listener;
  onPlaylistComplete?: Listener;
  /** Another player has started, and this one has paused. */
  onPlayerChanged?: Listener<{ activePlayerId: string }>;

  onFullScreenRequested?: Listener;
  onFullScreen?: Listener;
  onFullScreenExitRequested?: Listener;
  onFullScreenExit?: Listener;

  /** A JSON list of widths and heights. The phone tells only the one in which a clip has loaded. */
  onLevels?: Listener<{ levels: string }>;
  onVisualQuality?: Listener<{ width: number; height: number }>;
  /** The player offers no choice of quality, so this is never called. */
  onLevelsChanged?: Listener;
}

export interface MediaPlayerProps extends MediaPlayerCallbacks {
  ref?: Ref<MediaPlayerHandle>;
  /** Other clips start the player anew; an equal list doesn't. */
  playlist: readonly PlaylistItem[];
  /** Names the calling feature in metrics and analytics. */
  contentType: string;
  contentId?: string;
  /** Whether it plays as soon as it is shown. Yes unless false. */
  autostart?: boolean;
  audioMode?: AudioMode;
  /** Lets the system send the picture to another screen. */
  enableCasting?: boolean;
  /** Reported in analytics. The overlays are the page's to draw. */
  enableBiometricOverlays?: boolean;
  /**
   * True: the screen may sleep, and the sound goes on. False: it stays on while the player is
   * shown. Unless given, it stays on while a clip plays.
   */
  allowScreenToTurnOff?: boolean;
  /**
   * For a clip that only accompanies what somebody does: the sound goes on with the screen off, and
   * beside other applications, and what interrupts it is no `onPause`. Otherwise the clip is paused
   * there, and goes on when the person says so.
   */
  playInBackground?: boolean;
  /** Without one, it is as wide as its parent, 16 to 9. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
