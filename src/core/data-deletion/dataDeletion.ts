import type { DomainManifest } from '#core/manifest';
import { keepPersonDuring } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';

import type { AppDeletionScope } from './AppDeletionScope';

const metrics = createMetrics({ serviceName: 'DataDeletion' });

/** How to count and describe a request that comes before start-up, for each hook. */
const TOO_EARLY = {
  onPrepareForAppDataDeletionRequested: {
    method: 'PrepareForDelete',
    attempt: 'prepare for deletion',
  },
  onAppDataDeletionRequested: { method: 'DeleteAppData', attempt: 'delete app data' },
  onCloudDataDeletionRequested: { method: 'DeleteCloudData', attempt: 'delete cloud data' },
};

type HookName = keyof typeof TOO_EARLY;

let manifests: readonly DomainManifest[] | undefined;

export function initializeDataDeletion(list: Iterable<DomainManifest>): void {
  manifests = [...list];
}

function callHooks(
  domains: readonly DomainManifest[],
  hookName: HookName,
  scope: AppDeletionScope,
) {
  const calls = domains.flatMap(({ name, [hookName]: hook }) => {
    if (typeof hook !== 'function') return [];
    // This makes the hook asynchronous. If it threw at once, the later domains wouldn't delete.
    return metrics.decorateAsync(`${name}.${hookName}.${scope}`)(async () => hook(scope))();
  });
  if (calls.length === 0) metrics.recordCounter(`${hookName}.${scope}`, 'NoCallbacks');
  return Promise.all(calls);
}

/**
 * Runs the hook of all domains at once, and returns their results in the manifests' order. If one
 * fails, this rejects, but the other domains go on deleting. The hooks are for the current person,
 * so a change of person waits for them.
 */
async function fanOut(hookName: HookName, scope: AppDeletionScope): Promise<unknown[]> {
  if (!manifests) {
    const { method, attempt } = TOO_EARLY[hookName];
    metrics.recordError(`${method}.${scope}`, 'InitializationError');
    throw new Error(`Attempt to ${attempt} ${scope} before data deletion is initialized`);
  }
  const domains = manifests;
  return keepPersonDuring(() =>
    metrics.decorateAsync(`${hookName}.${scope}`)(callHooks)(domains, hookName, scope),
  );
}

/** Makes every domain stop whatever could bring the deleted data back. */
export function prepareForAppDataDeletion(scope: AppDeletionScope): Promise<unknown[]> {
  return fanOut('onPrepareForAppDataDeletionRequested', scope);
}

/**
 * Makes every domain delete the phone's data of this scope. After a kill, the next start repeats
 * this before home shows, so no hook may wait for a service or a screen.
 */
export function deleteAppData(scope: AppDeletionScope): Promise<unknown[]> {
  return fanOut('onAppDataDeletionRequested', scope);
}

/** Makes every domain delete its services' data of this scope. So far, no page asks for it. */
export function deleteCloudData(scope: AppDeletionScope): Promise<unknown[]> {
  return fanOut('onCloudDataDeletionRequested', scope);
}
