export { DataSource, DeletionScope, isDeletionInProgress } from './dataDeletion';
export {
  ClientSideAPIExecutionTimeoutError,
  NetworkDisconnectedError,
  UnknownApiClientError,
} from './errors';
export { MorvaClient } from './MorvaClient';
export { PrivacySettings } from './privacySettings';
