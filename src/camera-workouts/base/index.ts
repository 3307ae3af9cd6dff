// What every part of a camera workout stands on.

export type { BaseServices } from './services';

// The workout that runs.
export {
  domainState,
  ErrorCodes,
  FinishedSubFlowStatus,
  type DomainState,
  type FatalErrorHandler,
  type SessionMetadata,
  type SubFlow,
} from './session/workout';
export { createDeviceState, type DeviceState } from './session/DeviceState';
export {
  createExperiencePreconditions,
  type ExperiencePreconditions,
} from './session/ExperiencePreconditions';
export { createStatumState, type StatumState } from './session/StatumState';
export { createTimeouts, type Timeouts } from './session/Timeouts';
export { showErrorToast, showNetworkErrorToast } from './session/toasts';

// Its screens.
export {
  apisContext,
  useApisContext,
  useEventLoggers,
  withConsumingDefaultPageContext,
} from './screen/apisContext';
export {
  askForCameraPermission,
  updateCameraPermission,
  useCameraPermissions,
} from './screen/cameraPermission';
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
  type AiwConfiguration,
  type IngestionEndpoint,
} from './configuration/remoteConfig';
export {
  createDeviceCompatibility,
  type DeviceCompatibility,
} from './configuration/DeviceCompatibility';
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
export {
  AlgoIngestionMetrics,
  ArvexManagerMetrics,
  AssetResolveMetrics,
  ControlScreenMetrics,
  CounterMetricTypes,
  ExperienceMetrics,
  met,
  MetricTypes,
  SetupPagesMetrics,
  TelvoSessionControllerMetrics,
  type AiwMetricName,
} from './files/metricNames';
export type { AssetMetricName, AssetsMetrics } from './reports/AssetsMetrics';
export { analyticsDebugRecording } from './reports/analyticsDebugRecorder';
export { createMetricClients, type MetricClients } from './reports/MetricClients';
export {
  createAnalyticsEventLogger,
  type AnalyticsEventLogger,
} from './reports/AnalyticsEventLogger';
export { getTraining, hasTrainingChanged, type Training } from './reports/followRepetitions';
export { genStarted } from './reports/StopWatch';
export {
  BIPageId,
  BIWorkflow,
  MediaPlaybackErrorCodes,
  type MediaContentType,
  type StatusName,
  type StatusType,
} from './reports/analyticsVocabulary';
