import { cleanup, configure, render, within } from '@testing-library/react';
import { createElement } from 'react';
import { vi } from 'vitest';

import { hasConnected, saveConnection, simulatedPhone } from '#simulator/phone';

import { leaveModules, saveModules } from './runModules';

/** Set while the test file's own imports and their connection are put aside for a launch. */
let restoreOwnRun: (() => Promise<void>) | undefined;
let kills = 0;

/**
 * How long queries and `vi.waitFor` wait, on a machine that others use too: no test needs a limit of its
 * own. A start of the application loads nearly all code, which takes longer than any page.
 */
const PATIENCE_MS = { usual: 30_000, inApplication: 60_000 };
configure({ asyncUtilTimeout: PATIENCE_MS.usual });

/** Cuts the connection first, so that nothing gets saved on the way out. */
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
    // What a killed run still loads would go on within the file's own application.
    if (hasApplication) await vi.dynamicImportSettled();
    restoreModules();
    restoreConnection();
  };
}

/**
 * Kills what runs and loads a module as a new start of the application would: afresh with all that
 * it imports, on a new connection. Until the test ends, the file's own imports are cut off.
 */
export async function launch<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  restoreOwnRun ??= saveOwnRun();
  killApplication();
  leaveModules();

  const killsBefore = kills;
  const loaded = await load();
  // Killed while it loaded, it must not go on to start.
  return kills === killsBefore ? loaded : new Promise(() => {});
}

/** Starts the whole application. Answers queries like `screen`'s that see this run alone. */
export async function startApplication() {
  return runApplication(await launch(() => import('#app')));
}

/** The second half of a start, for a test that changes something in what it has launched. */
export function runApplication({ App, initializeApp }: typeof import('#app')) {
  configure({ asyncUtilTimeout: PATIENCE_MS.inApplication });
  initializeApp();
  return within(render(createElement(App)).container);
}

/** Every start kills the run before it: this name is for the test's reader. */
export const restartApplication = startApplication;

/** Ends what a test has launched. The file's own imports work again, and a lazy `import()` finds them. */
export async function endLaunches(): Promise<void> {
  if (restoreOwnRun) {
    killApplication();
    await restoreOwnRun();
    restoreOwnRun = undefined;
  } else {
    cleanup();
    // The test itself may have killed them.
    saveConnection()();
  }
  configure({ asyncUtilTimeout: PATIENCE_MS.usual });
}
