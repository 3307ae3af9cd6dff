/*
 * Turns the player's callbacks into log entries and a success rate for setup and for playback. A
 * success counts as 1 and a failure as 0, so the values 1, 1, 1 and 0 average 0.75.
 */
import { createMetrics } from '#platform/metrics';
import { createLogger, isKnownToBeOffline } from '#platform/utilities';

type Step = 'Setup' | 'Play';

const log = createLogger('Sleep-Media-Player');
const mediaPlayerMetrics = createMetrics({
  serviceName: 'SleepMediaPlayer',
  metrics: { Setup: ['SuccessRate'], Play: ['SuccessRate'] },
});

function recordSuccess(step: Step, message: string): void {
  log.info(message);
  mediaPlayerMetrics.recordCounter(step, 'SuccessRate', 1);
}

/** Without a network, a failure isn't the player's fault. */
async function recordFailure(step: Step, message: string): Promise<void> {
  // Logged with or without a network; only the 0 below depends on the answer.
  log.error(message);
  if (!(await isKnownToBeOffline())) mediaPlayerMetrics.recordCounter(step, 'SuccessRate', 0);
}

/** Named like the player's callbacks. */
export const mediaPlayerMetricsRecorder = {
  onPlayerReady: () => recordSuccess('Setup', 'Successfully setup player.'),
  onSetupPlayerError: () => void recordFailure('Setup', 'Encountered error setting up player.'),
  // A piece that starts and then breaks off online leaves both a 1 and a 0.
  onPlay: () => recordSuccess('Play', 'Successfully started playback.'),
  onPlayerError: () => void recordFailure('Play', 'Encountered error during playback.'),
};
