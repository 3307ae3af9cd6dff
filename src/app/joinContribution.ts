import type { DomainManifest } from '#core/manifest';

type Contribution = Pick<
  DomainManifest,
  'pages' | 'debugPages' | 'livePages' | 'lifecycleHandler' | 'onAppDataDeletionRequested'
>;

type Hook<Arguments extends unknown[]> = (...given: Arguments) => unknown;

/** Side by side: one that fails stops no other. */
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

/** For a domain whose pages stand in a room that it can't import. Where both have a hook, both run. */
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
