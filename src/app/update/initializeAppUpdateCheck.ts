import { afterFirstFigures } from '#core/lifecycle';
import { onAppStateChange } from '#native';

import { runUnawaited } from '../runUnawaited';
import { AppUpdateModule } from './AppUpdateModule';

let hasStarted = false;

function check(): void {
  runUnawaited('The update check', AppUpdateModule.checkAndNotify);
}

/** Checks for updates soon, and at each return to the foreground. Another call does nothing. */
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
