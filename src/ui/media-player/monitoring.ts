/*
 * Creates the loggers and the metrics recorder that the player's modules share. The keys under
 * `metrics` are the names that callers pass to the recorder, and each lists the kinds of value
 * recorded for it, such as `pause` with `Count`.
 */
import { createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const playerLog = createLogger('RivuzeSHJWMediaPlayer');

const CLOUD_LOG_TAG = 'RivuzeMediaPlayer';

/** The log for errors. */
export const cloudLog = createLogger(CLOUD_LOG_TAG);

const RATE = ['SuccessRate'] as const;
const COUNT = ['Count'] as const;

export const mediaPlayerMetricsRecorder = createMetrics({
  serviceName: 'Rivuze.SH.MediaPlayer',
  metrics: {
    playerSetup: RATE,
    playback: RATE,
    setFullscreen: RATE,
    getPlayerState: RATE,
    getLastKnownEndTimeForLiveWorkoutPlaybackSession: RATE,
    firstPlay: ['Latency'],
    backgrounded: COUNT,
    totalBuffersPerSession: COUNT,
    play: COUNT,
    pause: COUNT,
    stop: COUNT,
    seekTo: COUNT,
  },
});
