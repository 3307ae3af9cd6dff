import { cleanup, configure, render, within } from '@testing-library/react';
import { createElement } from 'react';
import { vi } from 'vitest';

import { saveConnection, simulatedPhone } from '#simulator/phone';

/** Set while the connection of the test file's own imports is put aside for a launch. */
let restoreOwnConnection: (() => void) | undefined;
let kills = 0;

/** How long a query waits. In a new run every screen's code loads afresh, which takes its time. */
const PATIENCE_MS = { usual: 3000, inApplication: 20_000 };
configure({ asyncUtilTimeout: PATIENCE_MS.usual });

/** Cuts the connection first, so that nothing gets saved on the way out. */
export function killApplication(): void {
  kills += 1;
  simulatedPhone.kill();
  cleanup();
}

/**
 * Kills what runs and loads a module as a new start of the application would: afresh with all that
 * it imports, on a new connection. Until the test ends, the file's own imports are cut off.
 */
export async function launch<Loaded>(load: () => Promise<Loaded>): Promise<Loaded> {
  restoreOwnConnection ??= saveConnection();
  killApplication();
  vi.resetModules();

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

/** Ends what a test has launched, and gives the file's own imports their connection back. */
export function endLaunches(): void {
  if (restoreOwnConnection) killApplication();
  cleanup();
  (restoreOwnConnection ?? saveConnection())();
  restoreOwnConnection = undefined;
  configure({ asyncUtilTimeout: PATIENCE_MS.usual });
}
