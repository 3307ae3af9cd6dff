import type { UIUpdateListener } from '#core/manifest';
import { createMetrics } from '#platform/metrics';
import { createLogger, createSerialQueue, describeError } from '#platform/utilities';

import { updateBandProfile } from './band/updateBandProfile';

const log = createLogger('AccessoryProfile');

const uiUpdateListenerMetrics = createMetrics({
  serviceName: 'RivuzeAppShellUIUpdateListener',
  metrics: { RefreshAndInvalidate: ['Latency'], RefreshAccessoryProfile: ['Latency'] },
});

const inTurn = createSerialQueue();

/** Updates the band's profile. Never rejects: after a failure, the next sync tries again. */
function refreshAccessoryProfile(): Promise<void> {
  return inTurn(async () => {
    await updateBandProfile().catch((error: unknown) =>
      log.warn(`Refreshing the profile failed: ${describeError(error)}`),
    );
    uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshAndInvalidate');
  });
}

/**
 * Updates the band's profile after each sync. No screen shows it, so the sync doesn't wait for it.
 */
export const manifestUiUpdateListener: UIUpdateListener = {
  name: 'RivuzeAppShell',
  async update() {
    uiUpdateListenerMetrics.startLatencyTimer('RefreshAndInvalidate');
    uiUpdateListenerMetrics.startLatencyTimer('RefreshAccessoryProfile');
    void refreshAccessoryProfile();
    uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshAccessoryProfile');
  },
};
