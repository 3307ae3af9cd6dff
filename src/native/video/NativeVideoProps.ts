import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface NativeVideoHandle {
  /**
   * Jumps to a position, once the clip has loaded. A clip that has ended continues from there,
   * unless it's paused.
   */
  seek(seconds: number): void;
}

/** A playback error. Android fills in the first two fields, and iOS the others. */
export interface VideoError {
  errorString?: string;
  errorCode?: string;
  code?: number;
  domain?: string;
  localizedDescription?: string;
}

/**
 * The props of a video. All times are in seconds. After an error, a new `source` or `key` starts
 * again.
 */
export interface NativeVideoProps {
  ref?: Ref<NativeVideoHandle>;
  source: {
    /** The clip's address, or a file on the phone. While it's empty, nothing loads. */
    uri: string;
    /**
     * The captions, as a WebVTT file. If they can't be loaded, the clip plays without them, and no
     * error is reported.
     */
    captionsUri?: string;
    /** The title in the phone's own controls. */
    title?: string;
    /** Counts from 1. With another number, the same clip loads again. */
    take?: number;
  };
  showCaptions?: boolean;
  /** The address of a picture that shows until the first frame. */
  poster?: string;
  /** How the clip fills the view. By default, "contain". */
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'none';
  /** Whether to play only the sound. The view then takes no space. */
  audioOnly?: boolean;

  paused?: boolean;
  repeat?: boolean;
  rate?: number;
  /** The volume, from 0 to 1. */
  volume?: number;
  muted?: boolean;
  /**
   * Whether the clip continues in the background. The phone then shows its own controls, so the
   * clip may pause and continue without `paused`.
   */
  playInBackground?: boolean;
  ignoreSilentSwitch?: 'ignore' | 'obey';
  mixWithOthers?: 'mix' | 'duck';
  allowsExternalPlayback?: boolean;

  onLoadStart?: () => void;
  onLoad?: (clip: {
    duration: number;
    currentTime: number;
    naturalSize: { width: number; height: number };
  }) => void;
  /** Called when the first picture can show. Android also calls this at each start and pause. */
  onReadyForDisplay?: () => void;
  /** The milliseconds between two calls of `onProgress`. By default, 250. */
  progressUpdateInterval?: number;
  /** Called regularly while the clip is playing. */
  onProgress?: (progress: { currentTime: number; playableDuration: number }) => void;
  onBuffer?: (state: { isBuffering: boolean }) => void;
  /**
   * Called when the clip starts or stops. With `isSeeking`, it has only stopped for a jump. At the
   * end of the clip, Android calls this before `onEnd`, and an iPhone afterwards.
   */
  onPlaybackStateChanged?: (state: { isPlaying: boolean; isSeeking: boolean }) => void;
  /** Called with the new speed, which is 0 while the clip isn't playing. */
  onPlaybackRateChange?: (state: { playbackRate: number }) => void;
  onSeek?: (seek: { currentTime: number; seekTime: number }) => void;
  /** Called at the end of the clip. If it repeats, this is called each time. */
  onEnd?: () => void;
  onError?: (failure: { error: VideoError }) => void;
  /**
   * Called when the headphones are gone, and everybody would hear the clip. An iPhone has paused it
   * by itself.
   */
  onAudioBecomingNoisy?: () => void;

  style?: StyleProp<ViewStyle>;
  testID?: string;
}
