// These functions reject if the storage fails. If that counted as "not completed", people who were
// set up long ago would go through onboarding again.

import { KeyValueStore } from '#native';
import { Authentication } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { RivuzePersistentStorage } from '#platform/utilities';

const SKIP_STATUS_KEY = 'oobe:skipOobeStatus';
const COMPLETED_KEY = 'oobe:hasUserCompletedLastOobe';

export type SkipOobeStatus = 'Skipped' | 'NotSkipped' | 'NotYetSelected';

const profileMetrics = createMetrics({
  serviceName: 'Profile',
  metrics: { HasUserCompletedLastOobe: DECORATED_METRICS },
});

export async function skipOobeStatus(): Promise<SkipOobeStatus> {
  const stored = await KeyValueStore.getItem(SKIP_STATUS_KEY);
  return stored === 'Skipped' || stored === 'NotSkipped' ? stored : 'NotYetSelected';
}

export async function setSkipOobeStatus(isSkipped: boolean): Promise<void> {
  await KeyValueStore.setItem(SKIP_STATUS_KEY, isSkipped ? 'Skipped' : 'NotSkipped');
}

/** Whether the last run of onboarding was completed. A new run resets it. */
export const hasUserCompletedLastOobe = profileMetrics.decorateAsync('HasUserCompletedLastOobe')(
  async () => (await RivuzePersistentStorage.getItem(COMPLETED_KEY)) === 'TRUE',
);

export async function setHasUserCompletedLastOobe(isCompleted: boolean): Promise<void> {
  await RivuzePersistentStorage.setItem(COMPLETED_KEY, isCompleted ? 'TRUE' : 'FALSE');
}

/**
 * Whether the current person has completed or skipped onboarding. False without a current person:
 * the storage may have been copied from another phone, without the session.
 */
export async function hasUserCompletedOobe(): Promise<boolean> {
  const isOver = (await hasUserCompletedLastOobe()) || (await skipOobeStatus()) === 'Skipped';
  return isOver && (await Authentication.getCurrentPersonId()) !== null;
}
