import type { AnalyticsAttributes } from '#platform/analytics';
import { isKnownToBeOffline, withoutQuery } from '#platform/utilities';

import { signsOfLife } from '../heartbeat/heartbeat';
import type { MediaPlayerProps, PlaylistItem } from '../MediaPlayerProps';
import { cloudLog, mediaPlayerMetricsRecorder as metrics, playerLog } from '../monitoring';
import type { Notice, Playback } from './Playback';
import {
  commonAttributesOf,
  FAILURE_REASONS,
  formatSeconds,
  PlaybackAction,
  sendPlaybackDomainLogEvent,
  UNKNOWN_PAUSE_REASON,
} from './playbackAnalytics';

interface Reporting {
  playerId: string;
  state: Playback;
  /** Gets the latest props, even after a wait. */
  getProps(): MediaPlayerProps;
}

export const PLAIN_EVENT = { nativeEvent: {} };

function send(from: Reporting, eventAction: PlaybackAction, attributes?: AnalyticsAttributes) {
  sendPlaybackDomainLogEvent({
    ...commonAttributesOf(from.state, from.getProps()),
    eventAction,
    position: formatSeconds(from.state.position),
    ...attributes,
  });
}

function recordPlayback({ contentType }: MediaPlayerProps, value: 0 | 1) {
  metrics.recordCounter('playback', 'SuccessRate', value);
  metrics.recordCounter('playback', `SuccessRate.with${contentType}`, value);
}

/** Describes a clip without the queries of its addresses, which contain their signatures. */
function describeItem({ mediaId, assetId, title, file }: PlaylistItem): string {
  return JSON.stringify({ mediaId, assetId, title, file: withoutQuery(file) });
}

function reportSeek({ state, getProps }: Reporting, position: number, offset: number) {
  playerLog.info(`onSeek called and seeking from ${position} to ${offset}`);
  sendPlaybackDomainLogEvent(
    {
      ...commonAttributesOf(state, getProps()),
      eventAction: offset > position ? PlaybackAction.seekForward : PlaybackAction.seekBackward,
      startPosition: formatSeconds(position),
      stopPosition: formatSeconds(offset),
    },
    { duration: Math.abs(offset - position) },
  );
  getProps().onSeek?.({ nativeEvent: { position, offset } });
}

/**
 * Reports a failure. Without the internet, it isn't the player's fault, and doesn't affect any
 * success rate.
 */
async function reportFailure(from: Reporting, isSetup: boolean, error: string) {
  const isOnline = !(await isKnownToBeOffline());
  const callback = isSetup ? 'onSetupPlayerError' : 'onPlayerError';
  playerLog.warn(error);
  cloudLog.error(`${callback} ${isOnline ? 'with' : 'without'} network connection`);

  if (isOnline && isSetup) metrics.recordCounter('playerSetup', 'SuccessRate', 0);
  if (isOnline && !isSetup) recordPlayback(from.getProps(), 0);
  send(
    from,
    isSetup ? PlaybackAction.setupError : PlaybackAction.playerError,
    isOnline ? FAILURE_REASONS.unknown : FAILURE_REASONS.noInternet,
  );
  from.getProps()[callback]?.({ nativeEvent: { error } });
}

/** Logs, counts and sends a report, and then calls the page. */
export function reportNotice(notice: Notice, from: Reporting): void {
  const props = from.getProps();
  const { index, position, duration } = from.state;

  switch (notice.type) {
    case 'ready':
      metrics.recordCounter('playerSetup', 'SuccessRate', 1);
      return props.onPlayerReady?.(PLAIN_EVENT);
    case 'item': {
      const item = props.playlist[index];
      if (item) playerLog.debug(`onPlaylistItem: ${describeItem(item)}`);
      const playlistItem = JSON.stringify({ ...item, index });
      return props.onPlaylistItem?.({ nativeEvent: { index, playlistItem } });
    }
    case 'played':
      playerLog.debug('onPlay');
      recordPlayback(props, 1);
      if (notice.isFirst) {
        metrics.stopTimerAndRecordForegroundOnlyLatency('firstPlay', false, from.playerId);
      }
      send(from, notice.isFirst ? PlaybackAction.start : PlaybackAction.play);
      return props.onPlay?.(PLAIN_EVENT);
    case 'paused':
    case 'interrupted':
      playerLog.debug('onPause');
      send(from, PlaybackAction.pause, { pauseReason: UNKNOWN_PAUSE_REASON });
      // An activity continues without the clip that only accompanies it, so this is no pause.
      if (notice.type === 'interrupted' && props.playInBackground) return undefined;
      return props.onPause?.(PLAIN_EVENT);
    case 'stopped':
      return send(from, PlaybackAction.stop, { position: formatSeconds(notice.at) });
    case 'buffering':
      send(from, PlaybackAction.buffer);
      return props.onBuffer?.(PLAIN_EVENT);
    case 'time':
      signsOfLife.next();
      return props.onTime?.({ nativeEvent: { position, duration } });
    case 'sought':
      return reportSeek(from, notice.from, notice.to);
    case 'completed':
      playerLog.debug('onComplete');
      send(from, PlaybackAction.complete, { videoLength: String(duration) });
      return props.onComplete?.(PLAIN_EVENT);
    case 'playlistCompleted':
      playerLog.debug('onPlaylistComplete');
      send(from, PlaybackAction.playlistComplete);
      return props.onPlaylistComplete?.(PLAIN_EVENT);
    case 'quality':
      props.onLevels?.({ nativeEvent: { levels: JSON.stringify([notice.size]) } });
      return props.onVisualQuality?.({ nativeEvent: notice.size });
    case 'fullscreen':
      send(from, PlaybackAction[notice.isFullscreen ? 'enterFullscreen' : 'exitFullscreen']);
      return props[notice.isFullscreen ? 'onFullScreen' : 'onFullScreenExit']?.(PLAIN_EVENT);
    case 'captionsFailed':
      playerLog.debug('onClosedCaptionsError');
      send(from, PlaybackAction.closedCaptionsError, FAILURE_REASONS.captions);
      return props.onClosedCaptionsError?.(PLAIN_EVENT);
    case 'setupFailed':
    case 'playbackFailed':
      return void reportFailure(from, notice.type === 'setupFailed', notice.reason);
  }
}
