// The basis of all parts of a camera workout.

export type { BaseServices } from './services';

// The running workout.
export {
  domainState,
  ErrorCodes,
  FinishedSubFlowStatus,
  type FatalErrorHandler,
  type SessionMetadata,
  type SubFlow,
} from './session/workout';
export { createDeviceState } from './session/DeviceState';
export { createExperiencePreconditions } from './session/ExperiencePreconditions';
export { createStatumState } from './session/StatumState';
export { createTimeouts, type Timeouts } from './session/Timeouts';
export { showErrorToast, showNetworkErrorToast } from './session/toasts';

// The workout's screens.
export {
  apisContext,
  useApisContext,
  useEventLoggers,
  withConsumingDefaultPageContext,
} from './screen/apisContext';
export { askForCameraPermission, useCameraPermissions } from './screen/cameraPermission';
export type {
  AudioPlayerHandle,
  AudioPlayerName,
  AudioTrack,
  Caption,
  CaptionsParser,
  MockCameraExperience,
  ScreenApis,
  ScreenAudio,
  TrackStopListener,
} from './screen/ScreenApis';
export type { PlayerOrders, WorkoutPlayback } from './screen/WorkoutPlayback';

// Files and configuration.
export { fileSystem, pathFrom, type FileSystem } from './files/FileSystem';
export {
  getArtifactsAddress,
  getDataIngestionDomain,
  initAiwRemoteConfiguration,
  isOldIOS,
  remoteConfig,
} from './configuration/remoteConfig';
export { createDeviceCompatibility } from './configuration/DeviceCompatibility';
export { populateNeededStatumStates, setUserAsReturnUser } from './configuration/populate';
export { deleteDebugStorageItems, storage, type StoredEntry } from './configuration/storage';
export {
  getDataUserType,
  getUserCohortixs,
  isUserInCohortix,
  isUserInCorsaPool,
  isUserInOrovalPool,
} from './configuration/treatments';

// Metrics and analytics.
export { aiwMetricsClient, type AiwMetricsClient } from './files/AiwMetricsClient';
export { ComponentTag } from './files/ComponentTag';
export { AlgoIngestionMetrics, SetupPagesMetrics, type AiwMetricName } from './files/metricNames';
export type { AssetMetricName } from './reports/AssetsMetrics';
export { analyticsDebugRecording } from './reports/analyticsDebugRecorder';
export { createMetricClients, type MetricClients } from './reports/MetricClients';
export {
  createAnalyticsEventLogger,
  type AnalyticsEventLogger,
} from './reports/AnalyticsEventLogger';
export { getTraining, hasTrainingChanged, type Training } from './reports/followRepetitions';
export { genStarted } from './reports/StopWatch';
export { BIPageId, BIWorkflow, MediaPlaybackErrorCodes } from './reports/analyticsVocabulary';
