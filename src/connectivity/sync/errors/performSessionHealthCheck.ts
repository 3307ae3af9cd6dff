import { getStoredSessionHealth } from '#connectivity/accessory';
import { dispatch, toggleFullPageModalAction } from '#core/store';

import type { SyncCause } from '../machine/SyncState';

export async function isSessionUnhealthy(): Promise<boolean> {
  return (await getStoredSessionHealth()).state === 'Unhealthy';
}

/**
 * Shows the full-page message only after the person has done something, so that it never interrupts
 * a workout.
 */
export async function performSessionHealthCheck(cause: SyncCause): Promise<void> {
  if (cause !== 'PULL_TO_REFRESH' && cause !== 'APP_FOREGROUNDED') return;
  if (await isSessionUnhealthy()) dispatch(toggleFullPageModalAction(true));
}
