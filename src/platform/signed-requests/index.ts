export { apiToImplementation } from './apiToImplementation';
export {
  BuildRequestError,
  FetchNetworkError,
  FetchUnknownError,
  GetAccessTokenError,
  GetQsnIdenzaCredentialsError,
  ResponseNotOkError,
  ResponseParseError,
} from './errors';
export { networkDebugConfiguration } from './injectFaults';
export { CLOUD_LAB_TAG } from './log';
export { requestMethods, type RequestParts } from './OperationDescription';
export { signRequest } from './signing/signRequest';
