import type { DomainManifest } from '#core/manifest';

type Contribution = Pick<
  DomainManifest,
  'pages' | 'debugPages' | 'livePages' | 'lifecycleHandler' | 'onAppDataDeletionRequested'
>;

type Hook<Arguments extends unknown[]> = (...given: Arguments) => unknown;

/** Runs hooks at the same time. If one fails, the others still run. */
function runAll<Arguments extends unknown[]>(...hooks: (Hook<Arguments> | undefined)[]) {
  return async (...given: Arguments): Promise<void> => {
    const results = await Promise.allSettled(hooks.map(async (hook) => hook?.(...given)));
    const failures = results.flatMap((result) =>
      result.status === 'rejected' ? [result.reason as unknown] : [],
    );
    if (failures.length > 1) throw new AggregateError(failures, failures.map(String).join('; '));
    if (failures.length === 1) throw failures[0];
  };
}

/**
 * Adds pages and hooks to a domain's manifest, if they come from a module that the domain can't
 * import. If both have a hook, both run.
 */
export function joinContribution(manifest: DomainManifest, more: Contribution): DomainManifest {
  const [own, added] = [manifest.lifecycleHandler ?? {}, more.lifecycleHandler ?? {}];
  return {
    ...manifest,
    pages: { ...manifest.pages, ...more.pages },
    debugPages: { ...manifest.debugPages, ...more.debugPages },
    livePages: [...(manifest.livePages ?? []), ...(more.livePages ?? [])],
    lifecycleHandler: {
      ...own,
      ...added,
      onLogout: runAll(own.onLogout, added.onLogout),
    },
    onAppDataDeletionRequested: runAll(
      manifest.onAppDataDeletionRequested,
      more.onAppDataDeletionRequested,
    ),
  };
}
