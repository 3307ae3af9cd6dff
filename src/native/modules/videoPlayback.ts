import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

// For the browser's form of `#native/video`: on a phone a library does all of this.

export interface PlaybackSettings {
  paused: boolean;
  repeat: boolean;
  rate: number;
  volume: number;
  muted: boolean;
  playInBackground: boolean;
  captionsUri?: string;
}

export interface VideoPlaybackModule {
  open(playerId: string, uri: string): void;
  /** A player waits for its first settings. */
  adjust(playerId: string, settings: PlaybackSettings): void;
  seek(playerId: string, seconds: number): void;
  close(playerId: string): void;
}

const Report = v.variant('kind', [
  v.object({ kind: v.literal('loaded'), duration: v.number(), dataUrl: v.optional(v.string()) }),
  v.object({ kind: v.literal('buffering'), isBuffering: v.boolean() }),
  v.object({ kind: v.literal('playing'), isPlaying: v.boolean(), isSeeking: v.boolean() }),
  v.object({ kind: v.picklist(['progress', 'sought']), currentTime: v.number() }),
  v.object({ kind: v.literal('caption'), text: v.string() }),
  v.object({ kind: v.literal('ended') }),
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
