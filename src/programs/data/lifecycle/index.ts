export { deleteLabs, forgetLabs, startLabs, toggleSkipPrefetch } from './lifecycle';
export { registerPromiseWaitingOnUIUpdateListener, updateAfterSync } from './syncUpdate';
export { completeHealthSession } from './waitingHealthSessions';
