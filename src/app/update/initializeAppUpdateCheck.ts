import { onAppStateChange } from '#native';
import { ONE_SECOND_MS } from '#platform/utilities';

import { runUnawaited } from '../runUnawaited';
import { AppUpdateModule } from './AppUpdateModule';

/** The first screen and its requests go first. */
const FIRST_CHECK_DELAY_MS = 2 * ONE_SECOND_MS;

let hasStarted = false;

function check(): void {
  runUnawaited('The update check', AppUpdateModule.checkAndNotify);
}

/** Checks in a moment, and at each return to the foreground. Asking again does nothing. */
export function initializeAppUpdateCheck(): void {
  if (hasStarted) return;
  hasStarted = true;

  setTimeout(() => {
    check();
    onAppStateChange((status) => {
      if (status === 'active') check();
    });
  }, FIRST_CHECK_DELAY_MS);
}
