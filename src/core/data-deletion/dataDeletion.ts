import type { DomainManifest } from '#core/manifest';
import { keepPersonDuring } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';

import type { AppDeletionScope } from './AppDeletionScope';

const metrics = createMetrics({ serviceName: 'DataDeletion' });

/** For each hook, how a request that comes before start-up is counted and described. */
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
    // Made asynchronous, or a hook that throws at once would keep the later domains from deleting.
    return metrics.decorateAsync(`${name}.${hookName}.${scope}`)(async () => hook(scope))();
  });
  if (calls.length === 0) metrics.recordCounter(`${hookName}.${scope}`, 'NoCallbacks');
  return Promise.all(calls);
}

/**
 * Runs the hook of all domains at once, and gives their results in the manifests' order. The first
 * failure fails the whole; the other domains go on deleting. Each hook means whoever is current, so a
 * change of person waits for them.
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

/** Has every domain stop what would bring the scope's data back. */
export function prepareForAppDataDeletion(scope: AppDeletionScope): Promise<unknown[]> {
  return fanOut('onPrepareForAppDataDeletionRequested', scope);
}

/**
 * Has every domain delete what the phone holds of the scope. If a kill comes before, the next start does
 * so ahead of home, so no hook waits for a service or a screen.
 */
export function deleteAppData(scope: AppDeletionScope): Promise<unknown[]> {
  return fanOut('onAppDataDeletionRequested', scope);
}

/** Has every domain delete what its services hold of the scope. No page asks for it so far. */
export function deleteCloudData(scope: AppDeletionScope): Promise<unknown[]> {
  return fanOut('onCloudDataDeletionRequested', scope);
}
