// Separates the modules of the application's runs. On a phone, a killed run can load no more code.
// Here its timers and answers still come, and its `import()` would load modules of the new run.

import { join } from 'node:path';

import type { ModuleEvaluator } from 'vite/module-runner';
import { vi, type WorkerGlobalState } from 'vitest';

/** Vitest's record of loaded modules. Vitest can clear it, but has no way to restore it. */
declare const __vitest_worker__: Pick<WorkerGlobalState, 'evaluatedModules'>;
declare const __vitest_mocker__: { moduleRunner: { evaluator: ModuleEvaluator } };

/**
 * The folder of the application's code. It's an absolute path, because the whole project may lie in
 * another folder named "src".
 */
const APPLICATION_FOLDER = join(import.meta.dirname, '../../src/');
const IS_FOR_TESTS = /\.(test|fixtures)\.\w+(:|$)|\/simulator\/testing\//;
/**
 * Code that is put before each module of the application, with the timers that `holdTimers`
 * provides.
 */
const OWN_TIMERS =
  'const { setTimeout, setInterval, clearTimeout, clearInterval } = globalThis.applicationTimers;';
const LAZY_IMPORT = '__vite_ssr_dynamic_import__';

/**
 * Whether the file belongs to the application. Test files don't: their imports always belong to the
 * run that is alive.
 */
const isApplication = (file: string) =>
  file.startsWith(APPLICATION_FOLDER) && !IS_FOR_TESTS.test(file);

interface Run {
  /** Pauses the run while another one is alive. Most runs never continue. */
  pause?: { isOver: Promise<void>; end: () => void };
}

let living: Run = {};

/**
 * Whether the importing function in this file was called by a test or by the code that starts its
 * runs.
 */
function isCalledByTest(file: string): boolean {
  const places = new Error().stack?.split('\n').filter((line) => line.includes('/')) ?? [];
  const caller = places.find(
    (place) => !place.includes(file) && !place.includes(import.meta.filename),
  );
  return caller !== undefined && IS_FOR_TESTS.test(caller);
}

function live(run: Run) {
  let end = () => {};
  const isOver = new Promise<void>((resolve) => (end = resolve));
  living.pause = { isOver, end };
  run.pause?.end();
  delete run.pause;
  living = run;
}

/**
 * Makes each `import()` within the application wait while its run isn't alive. Answers how to end
 * every run of the file.
 */
export function bindImportsToRuns(): () => void {
  const ownRun = living;
  const { evaluator } = __vitest_mocker__.moduleRunner;
  const runModule = evaluator.runInlinedModule;

  evaluator.runInlinedModule = (context, code, module) => {
    const isOurs = isApplication(module.file);
    if (isOurs) {
      const run = living;
      const load = context[LAZY_IMPORT];
      context[LAZY_IMPORT] = async function loadWhileLiving(path): Promise<unknown> {
        // Otherwise, the test would wait for its own end.
        if (run.pause && run === ownRun && isCalledByTest(module.file)) {
          throw new Error(
            `${module.file} can load nothing while a launch lives. ` +
              'If it helps tests, name it *.fixtures.ts; else import it within the launch.',
          );
        }
        if (run.pause) await run.pause.isOver;
        const loaded: unknown = await load(path);
        return run.pause ? loadWhileLiving(path) : loaded;
      };
    }
    return runModule.call(evaluator, context, isOurs ? OWN_TIMERS + code : code, module);
  };
  return () => {
    live({});
    evaluator.runInlinedModule = runModule;
  };
}

/** Makes later imports load their modules afresh, for a new run. */
export function leaveModules(): void {
  live({});
  vi.resetModules();
}

/** Saves which modules are loaded. The returned function restores them for `import()`. */
export function saveModules(): () => void {
  const run = living;
  const saved = [...__vitest_worker__.evaluatedModules.idToModuleMap.values()]
    // A module that is still loading would get its imports from the next run.
    .filter(({ evaluated }) => evaluated)
    .map((module) => ({ module, loaded: { promise: module.promise, exports: module.exports } }));

  return () => {
    vi.resetModules();
    for (const { module, loaded } of saved) Object.assign(module, loaded, { evaluated: true });
    live(run);
  };
}
