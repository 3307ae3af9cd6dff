import type { UISyncResult } from '#connectivity/sync-state';
import type { UISyncEvent, UIUpdateListener } from '#core/manifest';
import { describeError, isKnownToBeOffline } from '#platform/utilities';

import { log } from './log';
import { isInMainExperience } from './visibility';

/**
 * Starts all listeners at once, and never rejects. `running` contains those that aren't finished.
 */
export async function runUIUpdate(
  listeners: readonly UIUpdateListener[],
  event: UISyncEvent,
  running: Set<UIUpdateListener>,
): Promise<UISyncResult> {
  const { traceId } = event;
  // If an upload ends after a sign-out, there's no page to refresh and nobody to load data for.
  if (!isInMainExperience()) return { type: 'Success', traceId };

  async function succeeds(listener: UIUpdateListener) {
    running.add(listener);
    try {
      await listener.update(event);
      return true;
    } catch (error) {
      log.error(`The update of ${listener.name} failed: ${describeError(error)}`);
      return false;
    } finally {
      running.delete(listener);
    }
  }

  const outcomes = await Promise.all(listeners.map(succeeds));
  if (outcomes.every(Boolean)) return { type: 'Success', traceId };
  return { type: 'Failure', traceId, isOffline: await isKnownToBeOffline() };
}
