import type { DomainManifest, LifecycleHandler } from '#core/manifest';
import { StandardMetricNames } from '#platform/metrics';
import { Log, ONE_SECOND_MS, sleep } from '#platform/utilities';

import type { LifecycleEvent } from './lifecycleTransitions';
import { lifecycleMetricRecorder, LOG_TAG } from './telemetry';

const HOOK_NAMES: Record<LifecycleEvent, keyof LifecycleHandler> = {
  onAppMount: 'onShellAppMount',
  onLoginStart: 'onLoginStart',
  onAccountAuthenticated: 'onAccountAuthenticated',
  onOobeStart: 'onOobeStart',
  onMainExperience: 'onMainExperience',
  onNewDay: 'onNewDay',
  onLogOut: 'onLogout',
};

function findHook(event: LifecycleEvent, { name, lifecycleHandler, onLogout }: DomainManifest) {
  const hook = lifecycleHandler?.[HOOK_NAMES[event]];
  if (typeof hook === 'function') return hook;
  if (event !== 'onLogOut' || typeof onLogout !== 'function') return undefined;

  Log.warn(
    LOG_TAG,
    `${name} should remove 'onLogOut' in favor of implementing the manifest LifecycleHandler`,
  );
  return onLogout;
}

/**
 * Runs the manifest's hook for an event, if it has one, and measures its time. Failures are only
 * logged. After a failed sign-out hook, it runs that once more, because the next account must find
 * nothing of this one.
 */
export async function runHook(
  event: LifecycleEvent,
  manifest: DomainManifest,
  mayRepeat = event === 'onLogOut',
): Promise<void> {
  const hook = findHook(event, manifest);
  if (!hook) return;

  const { name } = manifest;
  const handler = `'${event}' handler for ${name}`;
  Log.debug(LOG_TAG, `Executing lifecycle ${handler}`);
  const startedAt = Date.now();

  function recordTime(outcome: string, metric: string) {
    const duration = Date.now() - startedAt;
    Log.debug(LOG_TAG, `${outcome} ${handler} duration is ${duration}ms`);
    lifecycleMetricRecorder.recordDuration(`Lifecycle.${event}`, metric, duration);
    lifecycleMetricRecorder.recordDuration(`Lifecycle.${event}.${name}`, metric, duration);
  }

  try {
    await hook();
    recordTime('Lifecycle', StandardMetricNames.ExecutionTime);
  } catch (error) {
    recordTime('Caught lifecycle', StandardMetricNames.FailedExecutionTime);
    Log.error(
      LOG_TAG,
      `Error thrown for lifecycle event=${event} manifest=${name}: ${String(error)}`,
    );
    lifecycleMetricRecorder.recordError('LifecycleManager', 'LifecycleError.ExceptionInHandler');
    // The next account waits 10 seconds at most, and a later repeat would delete what is theirs.
    if (!mayRepeat || Date.now() - startedAt > 7 * ONE_SECOND_MS) return;
    await sleep(2 * ONE_SECOND_MS);
    await runHook(event, manifest, false);
  }
}
