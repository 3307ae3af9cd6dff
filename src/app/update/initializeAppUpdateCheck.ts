import { afterFirstFigures } from '#core/lifecycle';
import { onAppStateChange } from '#native';

import { runUnawaited } from '../runUnawaited';
import { AppUpdateModule } from './AppUpdateModule';

let hasStarted = false;

function check(): void {
  runUnawaited('The update check', AppUpdateModule.checkAndNotify);
}

/** Checks in a moment, and at each return to the foreground. Asking again does nothing. */
export function initializeAppUpdateCheck(): void {
  if (hasStarted) return;
  hasStarted = true;

  void afterFirstFigures().then(() => {
    check();
    onAppStateChange((status) => {
      if (status === 'active') check();
    });
  });
}
