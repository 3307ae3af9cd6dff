export { IdenzaAuthentication } from '#native';

export { AccountAuthentication } from './AccountAuthentication';
export { Authentication } from './Authentication';
export { failureAsJson, handleErrorAsync, mapErrorCode, type AuthError } from './errors/authError';
export { registerAuthErrorHandlerListener } from './errors/authErrorListeners';
export { initAuthErrorHandlerListener } from './errors/initAuthErrorHandlerListener';
export { QsnIdenzaCredentials } from './identity-pool/QsnIdenzaCredentials';
export { createPersonCheck, PersonChangedError, rememberPerson } from './person/createPersonCheck';
export {
  AnswerDroppedError,
  createPersonMemory,
  type PersonMemory,
} from './person/createPersonMemory';
export {
  createPersonDirectory,
  findOnlyCopies,
  forgetCopies,
  noteCopies,
} from './person/createPersonDirectory';
export {
  createPersonRecord,
  removeForsakenAccounts,
  removeLateData,
  removeOnlyCopies,
  removePersonRecords,
  UnreadableRecordError,
} from './person/createPersonRecord';
export { keepPersonDuring } from './person/currentPerson';
export { subscribeToPersonChange } from './person/personChange';
export { usePersonChanges } from './person/usePersonChanges';
export { installBandDeregistration, SlowLogOutError } from './session/logOut';
export { LogoutListener } from './session/LogoutListener';
