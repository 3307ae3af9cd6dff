import {
  Connectivity,
  getAccessoryStatusAndUpdateStatum,
  isStoredAccessory,
  sessionStatusToHealth,
  setStoredSessionHealth,
  unhealthyReasons,
  type Accessory,
} from '#connectivity/accessory';
import { dispatch, toggleFullPageModalAction } from '#core/store';

import { logFailureOf, TAG } from '../log';
import { deviceMonitoringMetrics } from '../metrics';

function countUnhealthyReason(reason: string | undefined) {
  for (const name of unhealthyReasons) {
    deviceMonitoringMetrics.recordCounter('SessionUnhealthyReason', name, name === reason ? 1 : 0);
  }
}

/** Stores the session's health, and shows or hides the full-page message accordingly. */
function handleAccessorySessionEvent(sessionStatus: string) {
  const health = sessionStatusToHealth(sessionStatus);
  if (health.state === 'Unknown') return;

  void logFailureOf('setStoredSessionHealth', () => setStoredSessionHealth(health));

  if (health.state === 'Healthy') {
    dispatch(toggleFullPageModalAction(false));
  } else if (health.state === 'Unhealthy') {
    countUnhealthyReason(health.reason);
    dispatch(
      toggleFullPageModalAction(true, { reason: 'SessionUnhealthy', allowAppUsage: 'Allowed' }),
    );
  } else {
    dispatch(
      toggleFullPageModalAction(true, { reason: 'AttentionRequired', allowAppUsage: 'Blocked' }),
    );
  }
}

/**
 * Applies a session's status. The connection status changes too, as a band whose session is in
 * trouble counts as disconnected.
 */
export async function applySessionStatus(band: Accessory, sessionStatus: string): Promise<void> {
  handleAccessorySessionEvent(sessionStatus);
  await getAccessoryStatusAndUpdateStatum(band, sessionStatus);
}

export async function checkSession(band: Accessory): Promise<void> {
  const sessionStatus = await Connectivity.getAccessorySessionStatus(band);
  // The band may have been removed or replaced while the phone was asked.
  if (await isStoredAccessory(band, TAG)) await applySessionStatus(band, sessionStatus);
}
