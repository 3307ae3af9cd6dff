export {
  DataSource,
  DeletionScope,
  ExecutionStatus,
  isDeletionInProgress,
  type DataDeletionExecution,
} from './dataDeletion';
export {
  ClientSideAPIExecutionTimeoutError,
  NetworkDisconnectedError,
  UnknownApiClientError,
} from './errors';
export { MorvaClient } from './MorvaClient';
export type { PrivacySettings } from './privacySettings';
