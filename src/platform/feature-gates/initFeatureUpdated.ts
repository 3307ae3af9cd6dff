import { onAppStateChange, onFeatureUpdated } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import {
  createPersistentWork,
  describeError,
  isAppActive,
  onInternetReachable,
} from '#platform/utilities';

import { askServiceAnew, forgetAssignments, loadAssignments } from './assignments';
import { log } from './log';

let hasStarted = false;

/** Screens that only watch their treatments never ask, so a failed fetch is repeated for them. */
const update = createPersistentWork(async () => {
  try {
    await loadAssignments();
    return true;
  } catch (error) {
    log.warn(`The treatments weren't updated: ${describeError(error)}`);
    return false;
  }
});

function updateAfterPush(): void {
  forgetAssignments();
  void update();
}

function updateWithNetwork(): void {
  askServiceAnew();
  void update();
}

/** Fetches the treatments, and keeps them up to date from now on. Asking again does nothing. */
export function initFeatureUpdated(): void {
  if (hasStarted) return;
  hasStarted = true;

  subscribeToPersonChange(() => void update());
  onAppStateChange(() => isAppActive() && void update());
  onFeatureUpdated(updateAfterPush);
  // A push may have been missed meanwhile.
  onInternetReachable(updateWithNetwork);
  void update();
}
