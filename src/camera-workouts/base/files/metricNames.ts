/*
 * Defines the names under which camera workouts record metrics, and joins them into one type that
 * the metrics client accepts. The names stand in groups, some inside `met` and some as constants
 * of their own. Only the name is passed on when a metric is recorded, not its group, so equal
 * names in two groups would be counted as one metric.
 */
import type { WaiPrecondition } from '#camera-workouts/vocabulary';
import { enumOf } from '#platform/utilities';

// The names of all metrics of camera workouts, exactly as they are sent.

/** The metrics of each component. */
export const met = {
  AlgOrchestration: enumOf([
    'activate',
    'start',
    'stop',
    'reportResults',
    'releaseSessionInfo',
    'getAlgoMetricsSinceStart',
    'dispose',
    'initDebugRenderer',
  ]),
  BenchmarkModelMetrics: enumOf(['setAlgoProcessor']),
  CameraMetrics: enumOf([
    'CameraStartRecord',
    'CameraStopRecord',
    'CameraGetOutputUrl',
    'CameraSupportedStreaming',
    'CameraGetMetadata',
    'CameraIsInitialized',
    'CameraIsRecording',
    'CameraGetFrameInfo',
    'CameraSaveFrame',
    'CameraStreamingSimuFrames',
    'CameraStopModule',
  ]),
  AssetDownloader: enumOf([
    'assetExist',
    'assetLocation',
    'downloadAsset',
    'deleteAsset',
    'cancelActiveAssetDownloads',
  ]),
  Assets: enumOf([
    'imageLoadFromCache',
    'imageLoadStream',
    'videoLoadFromCache',
    'videoLoadStream',
    'videoLoadedAfterSkip',
    'audioLoad',
  ]),
  ArvexCacheMetrics: enumOf(['cacheLatestArtifactByKey', 'validateArtifactChecksum']),
  CatalogMetrics: enumOf(['catalogWorkoutCompleted', 'catalogWorkoutCanceled']),
  Experience: enumOf(['experienceStarted', 'e2eExperience']),
  AppDataDeletion: enumOf(['RemoveVideoRecordsOnAppStart']),
  Leveler: enumOf(['LevelerHelpOpen']),
  TelvoSessionControllerMetrics: enumOf(['WorkoutsAIMovementsV2FeatureInputValidation']),
};

/**
 * These names follow no common spelling, and a change of case alone would already make another
 * metric.
 */
export const MetricTypes = enumOf([
  'CameraInitialization',
  'exitPressed',
  'ingressPageMounted',
  'workoutFromIngressPageStarted',
  'audioCollectionFetch',
  'videoCollectionFetch',
]);

export const ExperienceMetrics = enumOf(['experienceExited', 'experienceCompleted']);

/**
 * `controlScreenShowed` suits the client's hook `useRecordCountMetric`, which doesn't count again
 * when a screen is merely redrawn.
 */
export const ControlScreenMetrics = enumOf([
  'controlScreenShowed',
  'continuePressed',
  'nextPressed',
]);

/**
 * Spelled differently from the stages that the analytics logger takes, such as `WARMUP` and
 * `TRAINER_OUTRO`, so a stage can't simply be passed on as a metric name.
 */
export const ExperienceStagesMetrics = enumOf([
  'Initialize',
  'Setup_Page',
  'Leveler',
  'Positioning',
  'Trainer_Intro',
  'Workout_Overview',
  'Warmup',
  'Warmup_Complete',
  'Workout',
  'Cooldown',
  'Cooldown_Complete',
  'Trainer_Outro',
  'Congratulation',
]);

/**
 * `NotInterrupted` is a name like the others, so the absence of an interruption can be counted
 * too.
 */
export const InterruptMetrics = enumOf([
  'Interrupted',
  'PersonOutOfFrame',
  'InsufficientNetwork',
  'Banner',
  'Pause',
  'PauseOnTap',
  'NotInterrupted',
]);

/**
 * Kinds of figures, not metric names. `recordCounter` takes one beside a name, and so they are
 * missing from `AiwMetricName`.
 */
export const CounterMetricTypes = enumOf([
  'UploadSize',
  'UploadSpeed',
  // Sizes in bytes.
  'AssetSize',
  // Battery use in percent.
  'BatteryConsumption',
]);
export type CounterMetricTypes = keyof typeof CounterMetricTypes;

export const ArvexManagerMetrics = enumOf(['getColdraDownloadUrl']);

/**
 * Not the group of the same name in `met`, which holds another metric. Both groups are part of
 * `AiwMetricName`.
 */
export const TelvoSessionControllerMetrics = enumOf(['GetWorkoutsAIMovementsBetweenDates']);

export const AssetResolveMetrics = enumOf([
  'videoResolve',
  'imageResolve',
  'captionsResolve',
  'soundResolve',
]);

/** Names of pages in analytics. They aren't recorded as metrics. */
export const SetupPagesMetrics = enumOf([
  'InstructionsFtueChecklistPage',
  'InstructionsMirroringPage',
]);

/**
 * The credentials have one name for each use rather than a shared name with a qualifier, so a new
 * use needs an entry here before it can be recorded.
 */
export const AlgoIngestionMetrics = enumOf([
  'IngestionPoseResultsReported',
  'IngestionPoseVideoUploaded',
  'IngestionPoseMetadataUploaded',
  'IngestionExerciseResultsReported',
  'IngestionExerciseVideoUploaded',
  'IngestionExerciseMetadataUploaded',
  'IngestionVideoSequencingRecordUploaded',
  'IngestionExerciseAdaptionMetadataUploaded',
  'IngestionInteractivePWSMetadataUploaded',
  'IngestionRemoveRecordedVideo',
  'IngestionRemoveAllVideosOnError',
  'IngestionNoClipMetadataBuilder',
  'InvalidCredentialsResponse',
  'ExerciseOrchestratorCredentialsObtained',
  'PoseExtractorCredentialsObtained',
  'PositioningOrchestratorCredentialsObtained',
  'VideoSequencingCredentialsObtained',
  'RepCountCredentialsObtained',
  'PositioningVideoCredentialsObtained',
  'PositioningMetadataCredentialsObtained',
  'ErrorDetectionCredentialsObtained',
  'KeypointsCredentialsObtained',
  'ExerciseMetadataCredentialsObtained',
  'ExerciseVideoCredentialsObtained',
  'ExerciseAdaptionCredentialsObtained',
  'InteractivePWSCredentialsObtained',
  'AutoPauseCredentialsObtained',
]);
/**
 * Lets a function accept just these names, which is narrower than `AiwMetricName`.
 */
export type AlgoIngestionMetrics = keyof typeof AlgoIngestionMetrics;

/**
 * Some names have a partner that ends in `Later`, such as `playedVideoTypeBreathe` and
 * `playedVideoTypeBreatheLater`. They are separate metrics, so a total needs both.
 */
export const VideoSequencerMetricNames = enumOf([
  'insertToPlaylist',
  'lastRepToOutro',
  'mandatoryVideoNotFound',
  'playedVideoTypeExerciseOutro',
  'playedVideoTypeEmptyReps',
  'playedVideoTypeSetUpInitial',
  'playedVideoTypeSetUpSubsequent',
  'playedVideoTypeSetUpFirstRound',
  'playedVideoTypeSetUpSecondRound',
  'playedVideoTypeSetUpLaterRounds',
  'playedVideoTypeSetUpSwitchSides',
  'playedVideoTypeSetUpReps',
  'playedVideoTypeExerciseIntro',
  'playedVideoTypeRepCounting',
  'playedVideoTypeBreathe',
  'playedVideoTypeMotivationShort',
  'playedVideoTypePersonality',
  'playedVideoTypeValue',
  'playedVideoTypeFormConfirmation',
  'playedVideoTypeFormReminder',
  'playedVideoTypeFormFeedback',
  'playedVideoTypeFormFiller',
  'playedVideoTypeRest',
  'playedVideoTypeOutOfFrame',
  'playedVideoTypePaceFast',
  'playedVideoTypePaceGood',
  'playedVideoTypePaceSlow',
  'playedVideoTypePaceFiller',
  'playedVideoTypeOther',
  'playedVideoTypeExerciseOutroLater',
  'playedVideoTypeBreatheLater',
  'playedVideoTypeMotivationLater',
  'playedVideoTypeMotivationNoErrors',
  'playedVideoTypeMotivationErrors',
  'playedVideoTypePersonalityLater',
  'playedVideoTypeValueLater',
  'playedVideoTypeWaiting',
  'playedVideoTypePlaceholder',
  'playedVideo',
  'playedFillerCue',
]);

/**
 * The union of a group's values: for `CatalogMetrics` it is `'catalogWorkoutCompleted' |
 * 'catalogWorkoutCanceled'`. Here `Set` is a type parameter and hides the built-in class.
 */
type NameIn<Set> = Set[keyof Set];

/**
 * The first member maps each group of `met` to its names and then joins them, so a new group there
 * is accepted at once. A new constant outside `met` needs its own line here, or its names won't
 * compile as metrics. `SetupPagesMetrics` is left out because its names are for analytics pages.
 */
export type AiwMetricName =
  | { [Group in keyof typeof met]: NameIn<(typeof met)[Group]> }[keyof typeof met]
  | keyof typeof MetricTypes
  | keyof typeof ExperienceMetrics
  | keyof typeof ControlScreenMetrics
  | keyof typeof ExperienceStagesMetrics
  | keyof typeof InterruptMetrics
  | keyof typeof AlgoIngestionMetrics
  | keyof typeof ArvexManagerMetrics
  | keyof typeof TelvoSessionControllerMetrics
  | keyof typeof AssetResolveMetrics
  | keyof typeof VideoSequencerMetricNames
  | WaiPrecondition;
