import { cleanup, configure, render, within } from '@testing-library/react';
import { createElement } from 'react';
import { vi } from 'vitest';

import { hasConnected, saveConnection, simulatedPhone } from '#simulator/phone';

import { leaveModules, saveModules } from './runModules';

/** Restores the test file's own imports and connection. Set while a launch has replaced them. */
let restoreOwnRun: (() => Promise<void>) | undefined;
let kills = 0;

/**
 * How long queries and `vi.waitFor` wait. It's enough for a busy machine, so no test needs its own
 * limit. Starting the application loads nearly all code, which takes longer than any page.
 */
const PATIENCE_MS = { usual: 30_000, inApplication: 60_000 };
configure({ asyncUtilTimeout: PATIENCE_MS.usual });

/**
 * Kills the application. The connection is cut first, so that nothing gets saved on the way out.
 */
export function killApplication(): void {
  kills += 1;
  simulatedPhone.kill();
  cleanup();
}

function saveOwnRun(): () => Promise<void> {
  const hasApplication = hasConnected();
  const restoreModules = saveModules();
  const restoreConnection = saveConnection();
  return async () => {
    // Imports that a killed run still waits for would otherwise continue within the file's own
    // application.
    if (hasApplication) await vi.dynamicImportSettled();
    restoreModules();
    restoreConnection();
  };
}

/**
 * Kills the running application and loads a module as a new start would: afresh with all that it
 * imports, on a new connection. Until the test ends, the file's own imports are cut off.
 */
export async function launch<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  restoreOwnRun ??= saveOwnRun();
  killApplication();
  leaveModules();

  const killsBefore = kills;
  const loaded = await load();
  // A run that was killed while it loaded must not continue to start.
  return kills === killsBefore ? loaded : new Promise(() => {});
}

/**
 * Starts the whole application. Answers queries like those of `screen`, which only see this run.
 */
export async function startApplication() {
  return runApplication(await launch(() => import('#app')));
}

/** The second half of a start. Tests use it after changing something in a launched module. */
export function runApplication({ App, initializeApp }: typeof import('#app')) {
  configure({ asyncUtilTimeout: PATIENCE_MS.inApplication });
  initializeApp();
  return within(render(createElement(App)).container);
}

/**
 * The same function under another name, which makes tests easier to read: every start kills the run
 * before it.
 */
export const restartApplication = startApplication;

/**
 * Ends all launches of a test. The file's own imports work again, and so does a lazy `import()`.
 */
export async function endLaunches(): Promise<void> {
  if (restoreOwnRun) {
    killApplication();
    await restoreOwnRun();
    restoreOwnRun = undefined;
  } else {
    cleanup();
    // The file's own connection may be gone, if the test has killed it.
    saveConnection()();
  }
  configure({ asyncUtilTimeout: PATIENCE_MS.usual });
}
