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

/**
 * Loads the treatments. It's repeated after a failure, because screens only watch their treatments
 * and never request them.
 */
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

/** Loads the treatments, and keeps them up to date from now on. Repeated calls do nothing. */
export function initFeatureUpdated(): void {
  if (hasStarted) return;
  hasStarted = true;

  subscribeToPersonChange(() => void update());
  onAppStateChange(() => isAppActive() && void update());
  onFeatureUpdated(updateAfterPush);
  // The phone may have missed a push while it was offline.
  onInternetReachable(updateWithNetwork);
  void update();
}
