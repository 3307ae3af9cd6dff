export { askAgainLater } from './async/askAgainLater';
export { cache } from './async/cache';
export { createPersistentWork } from './async/createPersistentWork';
export { createSerialQueue } from './async/createSerialQueue';
export { ensureDone } from './async/ensureDone';
export { retry, type Bail, type RetryOptions } from './async/retry';
export {
  defaultRetryCount,
  defaultRetryTimeout,
  retryableAsync,
  RetryableError,
} from './async/retryableAsync';
export { sleep } from './async/sleep';
export {
  executeWithTimeout,
  giveUpAfter,
  NonInterval,
  NonTimeout,
  rejectAfterDelay,
  TIME_OUT,
  timeout,
  withTimeLimit,
} from './async/timeLimits';
export {
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  retryWithTimeout,
  withRetryAndTimeout,
} from './async/withRetryAndTimeout';
export { installCallRecorder } from './callRecorder';
export {
  createRivuzeFiniteStateMachine,
  InvalidStateMachineTransitionError,
  type StateMachineTransition,
} from './createRivuzeFiniteStateMachine';
export { createCustomError, type CustomErrorClass } from './errors/createCustomError';
export { describeError, getErrorCode, toError } from './errors/describeError';
export { describeObject } from './errors/describeObject';
export { describeStorageError } from './errors/describeStorageError';
export { TimeoutError } from './errors/TimeoutError';
export { useAppState } from './hooks/useAppState';
export { useBehaviorSubject } from './hooks/useBehaviorSubject';
export { useInterval } from './hooks/useInterval';
export { useNetworkStatus } from './hooks/useNetworkStatus';
export { useObservable } from './hooks/useObservable';
export { useReturnToForeground } from './hooks/useReturnToForeground';
export {
  ANSWER_LIMIT_MS,
  askService,
  earnRepeats,
  MOST_ATTEMPTS,
  noteSuccess,
  waitToSendAgain,
} from './http/askService';
export { fetchResponseSizeInBytes } from './http/fetchResponseSizeInBytes';
export {
  ARVEX_TIMEOUT_MILLIS,
  FetchConsts,
  fetchWithTimeoutAndRetry,
  HttpStatusError,
} from './http/fetchWithTimeoutAndRetry';
export { HttpStatusCode } from './http/HttpStatusCode';
export { isRefusalForGood } from './http/isRefusalForGood';
export { readBlobAsBase64 } from './http/readBlobAsBase64';
export { withoutQuery } from './http/withoutQuery';
export {
  getAppState,
  isAppActive,
  isTimeBetweenAppStateChange,
  monotonicNow,
  trackAppStateChanges,
} from './phone/appState';
export {
  BuildInfo,
  getAppBuildType,
  getApplicationVersion,
  isDebugBuild,
  isPreReleaseBuild,
  isReleaseBuild,
  isStoreBuild,
} from './phone/BuildInfo';
export {
  buildSettings,
  MissingBuildSettingError,
  reportBuildSettings,
} from './phone/buildSettings';
export { createLogger, Log, type Logger } from './phone/Log';
export {
  followNetworkStatus,
  getNetworkStatus,
  initRivuzeNetwork,
  isKnownToBeOffline,
  Network,
  networkStatusSubject,
  onInternetReachable,
  type NetworkStatus,
} from './phone/Network';
export { isGrantedBy, readPermission, requestPermission } from './phone/permissions';
export { createRetryingStorage } from './storage/createRetryingStorage';
export { persistentDebounce } from './storage/persistentDebounce';
export { readStoredJson } from './storage/readStoredJson';
export { RivuzePersistentStorage } from './storage/RivuzePersistentStorage';
export {
  debounce,
  debounceIfSet,
  debounceWrapper,
  DEFAULT_DEBOUNCE_DURATION,
} from './time/debounce';
export { isYoungerThan } from './time/isYoungerThan';
export { localTimeOffsetAt } from './time/localTimeOffsetAt';
export {
  MINUTES_IN_HOUR,
  ONE_DAY_MS,
  ONE_HOUR_MS,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  ONE_WEEK_MS,
  THIRTY_MINUTES_MS,
} from './time/timeConstants';
export { createLinearScale } from './values/createLinearScale';
export { enumOf } from './values/enumOf';
export { ensureNonNull, filterMap, flatMap, guardNotNull, range } from './values/lists';
export { parseJson } from './values/parseJson';
export { randomString } from './values/randomString';
export { ifReadable, type FieldsOf } from './values/ifReadable';
export { readableItemsOf } from './values/readableItemsOf';
export { toLatinDigits } from './values/toLatinDigits';
