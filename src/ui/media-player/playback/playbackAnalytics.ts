import {
  type AnalyticsAttributes,
  type AnalyticsMetrics,
  platformLogEvent,
} from '#platform/analytics';
import { Log } from '#platform/utilities';

import type { MediaPlayerProps } from '../MediaPlayerProps';
import type { Playback } from './Playback';

const PLAYBACK_BI_EVENT_NAME = 'media_playback';

export const PlaybackAction = {
  start: 'START',
  play: 'PLAY',
  pause: 'PAUSE',
  complete: 'COMPLETE',
  stop: 'STOP',
  playlistComplete: 'PLAYLIST_COMPLETE',
  buffer: 'BUFFER',
  seekForward: 'SEEK_FORWARD',
  seekBackward: 'SEEK_BACKWARD',
  enterFullscreen: 'ENTER_FULLSCREEN',
  exitFullscreen: 'EXIT_FULLSCREEN',
  setupError: 'SETUP_ERROR',
  playerError: 'PLAYER_ERROR',
  closedCaptionsError: 'CC_ERROR',
} as const;
export type PlaybackAction = (typeof PlaybackAction)[keyof typeof PlaybackAction];

export const UNKNOWN_PAUSE_REASON = '';

const NO_INTERNET_CONNECTION_ERROR_CODE = '800';
const NO_INTERNET_CONNECTION_ERROR_MESSAGE = 'NO INTERNET';
const UNKNOWN_ERROR_NOT_INTERNET_RELATED_ERROR_CODE = '';
const UNKNOWN_ERROR_NOT_INTERNET_RELATED_ERROR_MESSAGE = 'UNKNOWN ERROR NOT INTERNET RELATED';
const CLOSED_CAPTIONS_ERROR_CODE = '708';
const CLOSED_CAPTIONS_ERROR_MESSAGE = 'CLOSED CAPTIONS NOT AVAILABLE';

const reason = (reasonCode: string, reasonMessage: string) => ({ reasonCode, reasonMessage });

export const FAILURE_REASONS = {
  noInternet: reason(NO_INTERNET_CONNECTION_ERROR_CODE, NO_INTERNET_CONNECTION_ERROR_MESSAGE),
  unknown: reason(
    UNKNOWN_ERROR_NOT_INTERNET_RELATED_ERROR_CODE,
    UNKNOWN_ERROR_NOT_INTERNET_RELATED_ERROR_MESSAGE,
  ),
  captions: reason(CLOSED_CAPTIONS_ERROR_CODE, CLOSED_CAPTIONS_ERROR_MESSAGE),
};

export const formatSeconds = (seconds: number): string => seconds.toFixed(2);

/** The attributes that all events of a player share. */
export function commonAttributesOf({ index }: Playback, props: MediaPlayerProps) {
  return {
    mediaAssetId: props.playlist[index]?.assetId || 'unspecified',
    contentType: props.contentType,
    contentId: props.contentId,
    biometricOverlays: String(props.enableBiometricOverlays ?? false),
  };
}

export function sendPlaybackDomainLogEvent(
  attributes: AnalyticsAttributes & { eventAction: PlaybackAction },
  metrics: AnalyticsMetrics = {},
): void {
  const event = { name: PLAYBACK_BI_EVENT_NAME, attributes, metrics };
  Log.debug('MediaPlaybackBIEvent', `sending Playback BI event ${JSON.stringify(event)}`);
  void platformLogEvent(event);
}
