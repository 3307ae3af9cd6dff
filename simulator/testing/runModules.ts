// The modules of each run of the application. One that was killed can load no more code on a phone.
// Here its timers and answers still come, and their `import()` would lead into the run that lives.

import { join } from 'node:path';

import type { ModuleEvaluator } from 'vite/module-runner';
import { vi, type WorkerGlobalState } from 'vitest';

/** Vitest can empty the memory of its loaded modules, but has no way to bring it back. */
declare const __vitest_worker__: Pick<WorkerGlobalState, 'evaluatedModules'>;
declare const __vitest_mocker__: { moduleRunner: { evaluator: ModuleEvaluator } };

/** The simulator outlives every run, also where the whole project lies in a folder named "src". */
const APPLICATION_FOLDER = join(import.meta.dirname, '../../src/');
const IS_FOR_TESTS = /\.(test|fixtures)\.\w+(:|$)|\/simulator\/testing\//;
/** Before each module of the application. `holdTimers` provides them. */
const OWN_TIMERS =
  'const { setTimeout, setInterval, clearTimeout, clearInterval } = globalThis.applicationTimers;';
const LAZY_IMPORT = '__vite_ssr_dynamic_import__';

/** Not the files of tests: what they import is always that of the run that lives. */
const isApplication = (file: string) =>
  file.startsWith(APPLICATION_FOLDER) && !IS_FOR_TESTS.test(file);

interface Run {
  /** While another one lives. Most never come back. */
  pause?: { isOver: Promise<void>; end: () => void };
}

let living: Run = {};

/** Whether the function that imports, in this file, was called by a test or by what starts its runs. */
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
 * From now on an `import()` within the application waits while its run doesn't live. Answers how to end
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
        // The test would wait for its own end.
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

/** Whatever is imported from now on is loaded afresh, for a new run. */
export function leaveModules(): void {
  live({});
  vi.resetModules();
}

/** Notes which modules are loaded. After the returned function, an `import()` gives these again. */
export function saveModules(): () => void {
  const run = living;
  const saved = [...__vitest_worker__.evaluatedModules.idToModuleMap.values()]
    // One that still loads would get its imports from the next run.
    .filter(({ evaluated }) => evaluated)
    .map((module) => ({ module, loaded: { promise: module.promise, exports: module.exports } }));

  return () => {
    vi.resetModules();
    for (const { module, loaded } of saved) Object.assign(module, loaded, { evaluated: true });
    live(run);
  };
}
