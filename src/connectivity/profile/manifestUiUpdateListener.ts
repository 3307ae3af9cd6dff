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

/** Never rejects: what fails is tried again after the next sync. */
function refreshAccessoryProfile(): Promise<void> {
  return inTurn(async () => {
    await updateBandProfile().catch((error: unknown) =>
      log.warn(`Refreshing the profile failed: ${describeError(error)}`),
    );
    uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshAndInvalidate');
  });
}

/** Refreshes the band's profile after each sync. No screen shows that, so the sync doesn't wait. */
export const manifestUiUpdateListener: UIUpdateListener = {
  name: 'RivuzeAppShell',
  async update() {
    uiUpdateListenerMetrics.startLatencyTimer('RefreshAndInvalidate');
    uiUpdateListenerMetrics.startLatencyTimer('RefreshAccessoryProfile');
    void refreshAccessoryProfile();
    uiUpdateListenerMetrics.stopTimerAndRecordForegroundOnlyLatency('RefreshAccessoryProfile');
  },
};
