import {
  Connectivity,
  getLastConnectionTime,
  setLastConnectionTime,
  type Accessory,
} from '#connectivity/accessory';
import { ConnectivityMetrics } from '#native';

import { log, logFailureOf } from '../log';
import { CONNECTIVITY_SERVICE } from '../metrics';

const METHOD = 'SyncGapDurationInMillis';

async function recordGap(band: Accessory, now: number) {
  const previous = await getLastConnectionTime(band);
  if (previous === null) return;
  if (previous > now) {
    throw new RangeError(`previous sync time ${previous} exceeds current sync time ${now}`);
  }

  const gap = now - previous;
  log.info(`Sync gap duration was ${gap} milliseconds`);
  ConnectivityMetrics.recordDuration(CONNECTIVITY_SERVICE, METHOD, gap);

  if (!(await Connectivity.supportsCompanionDevicePairing())) return;
  const kind = (await Connectivity.isCompanionDevice(band)) ? 'Companion' : 'NotCompanion';
  ConnectivityMetrics.recordDuration(CONNECTIVITY_SERVICE, `${METHOD}.${kind}`, gap);
}

/** Records the time since the band's last connection. It never rejects. */
export async function recordSyncGapDurationMetric(band: Accessory): Promise<void> {
  const now = Date.now();
  await logFailureOf('recordSyncGapDurationMetric', () => recordGap(band, now));
  // This also runs after a failure, so that a clock that was set back affects only one measurement.
  await logFailureOf('setLastConnectionTime', () => setLastConnectionTime(band, now));
}
