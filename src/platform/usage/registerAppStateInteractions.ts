import { onAppStateChange, type AppStateStatus } from '#native';
import { describeError, getAppState, Log } from '#platform/utilities';

import { logUserInteraction } from './lastInteraction';
import { recordActiveUserInteraction } from './recordActiveUserInteraction';

function logFailure(error: unknown) {
  Log.warn('InteractionTracking', `An interaction wasn't recorded: ${describeError(error)}`);
}

function handleAppState(state: AppStateStatus) {
  if (state !== 'active') return;
  logUserInteraction({ type: 'AppForeground', timestamp: Date.now() }).catch(logFailure);
  recordActiveUserInteraction().catch(logFailure);
}

/**
 * Counts each start in the foreground, and every return to it, as a use. Returns a function that
 * stops this.
 */
export function registerAppStateInteractions(): () => void {
  handleAppState(getAppState());
  return onAppStateChange(handleAppState);
}
