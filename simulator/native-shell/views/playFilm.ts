import type { PlaybackReport, PlaybackSettings, VideoPlaybackEvents } from '#native';

import { callPhone } from '../modules/callPhone';
import type { Device } from '../modules/Device';
import type { Activity, Send } from './Behaviour';
import { addressOf, type ViewNode } from './ViewNode';

const NATURAL_SIZE = { width: 1920, height: 1080, orientation: 'landscape' };
const NO_TRACKS = { audioTracks: [], textTracks: [], videoTracks: [] };

const settingsOf = ({ props }: ViewNode): PlaybackSettings => ({
  paused: props.paused === true,
  repeat: props.repeat === true,
  rate: Number(props.rate ?? 1),
  volume: Number(props.volume ?? 1),
  muted: props.muted === true,
  playInBackground: props.playInBackground === true,
  showNotificationControls: props.showNotificationControls === true,
  mixWithOthers: typeof props.mixWithOthers === 'string',
  disableFocus: props.disableFocus === true,
});

/**
 * Plays a view's film on the simulated phone's own player, and sends the same events as the
 * library.
 */
export function playFilm(view: ViewNode, send: Send, { phone }: Device): Activity | undefined {
  const uri = addressOf(view);
  if (uri === '') return undefined;

  const playerId = String(view.tag);
  let duration = 0;
  let settings = settingsOf(view);

  function tell(report: PlaybackReport) {
    switch (report.kind) {
      case 'loaded':
        duration = report.duration;
        send('topVideoLoad', { currentTime: 0, duration, naturalSize: NATURAL_SIZE, ...NO_TRACKS });
        return send('topReadyForDisplay');
      case 'buffering':
        return send('topVideoBuffer', { isBuffering: report.isBuffering });
      case 'playing': {
        const { isPlaying, isSeeking } = report;
        send('topPlaybackRateChange', { playbackRate: isPlaying ? settings.rate : 0 });
        return send('topVideoPlaybackStateChanged', { isPlaying, isSeeking });
      }
      case 'progress': {
        const { currentTime } = report;
        const loaded = { playableDuration: duration, seekableDuration: duration };
        return send('topVideoProgress', { currentTime, ...loaded });
      }
      case 'sought': {
        const { currentTime } = report;
        return send('topVideoSeek', { currentTime, seekTime: currentTime });
      }
      case 'focusLost':
        return send('topAudioFocusChanged', { hasAudioFocus: false });
      case 'ready':
        return send('topReadyForDisplay');
      case 'noisy':
        return send('topVideoAudioBecomingNoisy');
      case 'ended':
        return send('topVideoEnd');
      case 'failed':
        return send('topVideoError', { error: { errorString: report.reason } });
      case 'caption':
        return undefined;
    }
  }

  const stopListening = phone.listen('VideoPlayback', 'report', (payload) => {
    const event: VideoPlaybackEvents['report'] = Object(payload);
    if (event.playerId === playerId) tell(event.report);
  });
  send('topVideoLoadStart');
  callPhone(phone, 'VideoPlayback.open', playerId, uri);
  callPhone(phone, 'VideoPlayback.adjust', playerId, settings);

  return {
    follow(latest) {
      const next = settingsOf(latest);
      if (JSON.stringify(next) === JSON.stringify(settings)) return;
      settings = next;
      callPhone(phone, 'VideoPlayback.adjust', playerId, settings);
    },
    end() {
      stopListening();
      callPhone(phone, 'VideoPlayback.close', playerId);
    },
  };
}
