import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

// For the browser's form of the video library, which does all of this on a phone.

export interface PlaybackSettings {
  paused: boolean;
  repeat: boolean;
  rate: number;
  volume: number;
  muted: boolean;
  playInBackground: boolean;
  showNotificationControls: boolean;
  /** Whether an iPhone plays other applications' sound beside this. */
  mixWithOthers: boolean;
  /** Whether Android does. */
  disableFocus: boolean;
  captionsUri?: string;
}

export interface VideoPlaybackModule {
  // What a view does. On Android, nothing of this happens in the background.
  open(playerId: string, uri: string): void;
  /** A player waits for its first settings. */
  adjust(playerId: string, settings: PlaybackSettings): void;
  close(playerId: string): void;

  // Orders to the player itself.
  seek(playerId: string, seconds: number): void;
  setPaused(playerId: string, paused: boolean): void;
  setSource(playerId: string, uri: string): void;
}

const Report = v.variant('kind', [
  v.object({ kind: v.literal('loaded'), duration: v.number(), dataUrl: v.optional(v.string()) }),
  v.object({ kind: v.literal('buffering'), isBuffering: v.boolean() }),
  v.object({ kind: v.literal('playing'), isPlaying: v.boolean(), isSeeking: v.boolean() }),
  v.object({ kind: v.picklist(['progress', 'sought']), currentTime: v.number() }),
  v.object({ kind: v.literal('caption'), text: v.string() }),
  v.object({ kind: v.picklist(['ready', 'ended', 'focusLost', 'noisy']) }),
  v.object({ kind: v.literal('failed'), reason: v.string() }),
]);

export type PlaybackReport = v.InferOutput<typeof Report>;

export interface VideoPlaybackEvents {
  report: { playerId: string; report: PlaybackReport };
}

export const VideoPlayback = nativeModule<VideoPlaybackModule>('VideoPlayback');

export const onPlaybackReport = nativeEvent<VideoPlaybackEvents['report']>(
  'VideoPlayback',
  'report',
  v.object({ playerId: v.string(), report: Report }),
);
