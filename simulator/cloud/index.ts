export { poolCredentialsFor } from './poolCredentials';
export { uploadedLogs } from './services/logUpload';
export type { ServiceName } from './services/services';
export type { ReceivedRequest, ServiceControls } from './serving/hostService';
export type { Trouble } from './serving/trouble';
export { simulatedCloud } from './simulatedCloud';
export { simulatedSettings } from './simulatedSettings';
export { issueToken, readToken, type TokenClaims } from './tokens';
