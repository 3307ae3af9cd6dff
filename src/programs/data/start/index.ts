export {
  changeLabsPerson,
  deleteLabs,
  forgetLabs,
  startLabs,
  toggleSkipPrefetch,
} from './startLabs';
export { registerPromiseWaitingOnUIUpdateListener, updateAfterSync } from './syncUpdate';
export { completeHealthSession } from './waitingHealthSessions';
