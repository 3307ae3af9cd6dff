import { vi, type WorkerGlobalState } from 'vitest';

/** Vitest can empty the memory of its loaded modules, but has no way to bring it back. */
declare const __vitest_worker__: Pick<WorkerGlobalState, 'evaluatedModules'>;

/** Notes which modules are loaded. After the returned function, an `import()` gives these again. */
export function saveModules(): () => void {
  const saved = [...__vitest_worker__.evaluatedModules.idToModuleMap.values()]
    // One that still loads would get its imports from the next run.
    .filter(({ evaluated }) => evaluated)
    .map((module) => ({ module, loaded: { promise: module.promise, exports: module.exports } }));

  return () => {
    vi.resetModules();
    for (const { module, loaded } of saved) Object.assign(module, loaded, { evaluated: true });
  };
}
