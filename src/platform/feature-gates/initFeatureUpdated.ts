import { onAppStateChange, onFeatureUpdated } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import {
  describeError,
  isAppActive,
  ONE_MINUTE_MS,
  onInternetReachable,
} from '#platform/utilities';

import { askServiceAnew, forgetAssignments, loadAssignments } from './assignments';
import { log } from './log';

const RETRY_AFTER_MS = ONE_MINUTE_MS;

let hasStarted = false;
let retryTimer: ReturnType<typeof setTimeout> | undefined;

/** Screens that only watch their treatments never ask, so a failed fetch is repeated for them. */
function update(): void {
  clearTimeout(retryTimer);
  loadAssignments().catch((error: unknown) => {
    log.warn(`The treatments weren't updated: ${describeError(error)}`);
    clearTimeout(retryTimer);
    retryTimer = setTimeout(updateInForeground, RETRY_AFTER_MS);
  });
}

function updateInForeground(): void {
  if (isAppActive()) update();
}

function updateAfterPush(): void {
  forgetAssignments();
  update();
}

function updateWithNetwork(): void {
  askServiceAnew();
  update();
}

/** Fetches the treatments, and keeps them up to date from now on. Asking again does nothing. */
export function initFeatureUpdated(): void {
  if (hasStarted) return;
  hasStarted = true;

  subscribeToPersonChange(update);
  onAppStateChange(updateInForeground);
  onFeatureUpdated(updateAfterPush);
  // A push may have been missed meanwhile.
  onInternetReachable(updateWithNetwork);
  update();
}
