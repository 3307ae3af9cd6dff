export { deleteLabs, forgetLabs, startLabs } from './lifecycle';
export { registerPromiseWaitingOnUIUpdateListener, updateAfterSync } from './syncUpdate';
export { completeHealthSession } from './waitingHealthSessions';
