import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface NativeVideoHandle {
  /** Counts once the clip has loaded. One that has ended plays on from there, unless paused. */
  seek(seconds: number): void;
}

/** Android fills in the first two, iOS the others. */
export interface VideoError {
  errorString?: string;
  errorCode?: string;
  code?: number;
  domain?: string;
  localizedDescription?: string;
}

/** All times are seconds. After an error, another `source` or `key` starts anew. */
export interface NativeVideoProps {
  ref?: Ref<NativeVideoHandle>;
  source: {
    /** An address, or a file on the phone. While it's empty, nothing loads. */
    uri: string;
    /** A WebVTT file. If it can't be had, the clip plays without, and no error is reported. */
    captionsUri?: string;
    /** For the phone's own controls. */
    title?: string;
  };
  showCaptions?: boolean;
  /** The address of a picture that stands in until the first frame. */
  poster?: string;
  /** "contain" unless given. */
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'none';
  /** Sound alone: the view takes no room. */
  audioOnly?: boolean;

  paused?: boolean;
  repeat?: boolean;
  rate?: number;
  /** From 0 to 1. */
  volume?: number;
  muted?: boolean;
  /** With the phone's own controls, so it may pause and go on without having been told to here. */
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
  onReadyForDisplay?: () => void;
  /** Four times a second, while it plays. */
  onProgress?: (progress: { currentTime: number; playableDuration: number }) => void;
  onBuffer?: (state: { isBuffering: boolean }) => void;
  /** While it's `isSeeking`, it stands still for a jump alone. Android says so of its end, too. */
  onPlaybackStateChanged?: (state: { isPlaying: boolean; isSeeking: boolean }) => void;
  /** 0 while it stands still. */
  onPlaybackRateChange?: (state: { playbackRate: number }) => void;
  onSeek?: (seek: { currentTime: number; seekTime: number }) => void;
  /** Also at the end of each round of a clip that repeats. */
  onEnd?: () => void;
  onError?: (failure: { error: VideoError }) => void;

  style?: StyleProp<ViewStyle>;
  testID?: string;
}
