import {
  AIW_COHORTIXS,
  DEFAULT_VOLUME_CONFIG,
  type AiwCohortix,
  type AudioInterruptsState,
  type CallState,
  type ExerciseTypeId,
  type ForceTFLDelegate,
  type InstructionCard,
  type MockCamVideoTypes,
  type PermissionStatus,
  type RepErrorSeverity,
  type ReportedFormError,
  type RivuzeStoreReviewCohortixGroup,
  type UserPreviewModes,
} from '#camera-workouts/vocabulary';
import type { AlgoMetrics } from '#native';
import { ONE_SECOND_MS } from '#platform/utilities';

import type { CatalogSound, CatalogVideo } from './catalog';
import { createExperienceState, type RExperienceState } from './experience';

/** Settings for the set-up, and values that were read when the workout began. */
export interface RGeneralState {
  cameraPermissionStatus: PermissionStatus;
  isVideoIngestionEnabled: boolean;
  domainCachesDir?: string;
  tapTheScreenShownCount: number;
  /** Whether closed captions are on in the phone's settings. */
  isCcEnabled: boolean;
  /** Whether this phone can run a workout. Undefined until it was checked. */
  isDeviceCompatible?: boolean;
  userMusicVolume: number;
  userTrainerVolume: number;
  currentInstructionCard?: InstructionCard;
  isTestCollectionEnabled: boolean;
  animationCardOverride: boolean;
  isAdjustWorkoutFlowEnabled: boolean;
  checkinRequiredReps: number;
}

export type FormErrors = Readonly<Partial<Record<ReportedFormError, RepErrorSeverity>>>;

/** A change of the count. The last one in the list is the current repetition. */
export interface RCContextualRepCount {
  count: number;
  /** The time, as a reading of `perfNow`. */
  timestamp: number;
  /** The form errors, in the order of the exercise's possible errors. */
  formErrors: FormErrors;
  exerciseTypeId: ExerciseTypeId;
  exerciseId: string;
}

export interface RVideoProgressData {
  currentVideoLengthMs: number;
  currentVideoProgressMs: number;
  /** In a check-in, this is the remaining time of the current part. */
  remainingTimeForCurrentVideo: number;
}

export interface InterruptedVideo {
  videoMediaId: string;
  positionMs: number;
  /** The clip. Undefined in a check-in. */
  catalogVideo?: CatalogVideo;
}

/** The reports of the phone and the players. */
export interface REventsState {
  leveler: { isPitchValid: boolean };
  ame: {
    /** Whether a person is in the frame. Null until the models have looked for one. */
    isPersonInFrame: boolean | null;
    /** The repetitions of all exercises since the workout began. */
    workoutReps: readonly RCContextualRepCount[];
  };
  network: { isInternetReachable: boolean };
  callState: CallState;
  audioInterrupt: AudioInterruptsState;
  screenTapInterrupt: { isScreenTapped: boolean };
  videoProgressData: RVideoProgressData;
  interruptedVideo?: InterruptedVideo;
  /** Whether the next clip is ready to start. */
  backgroundVideoLoaded: boolean;
}

export interface RProfile {
  isFirstTimeUser: boolean;
  showMirroringGuide: boolean;
  cohortixs: Readonly<Record<AiwCohortix, RivuzeStoreReviewCohortixGroup>>;
}

export interface RHostedAsset {
  hostedUri: string | null;
  localUri: string | null;
  assetId: string;
  shouldBeCached: boolean;
}
export type HostedAssets = ReadonlyMap<string, RHostedAsset>;

/** The addresses of the workout's media. */
export interface RAssetsState {
  workoutVideoCollection: readonly CatalogVideo[];
  /** The part of the collection that this workout needs. */
  reducedVideoCollection: readonly CatalogVideo[];
  audioCollection: readonly CatalogSound[];
  images: HostedAssets;
  videos: HostedAssets;
  captions: HostedAssets;
  sounds: HostedAssets;
}

export type RAlgoMetrics = AlgoMetrics;

/** The clip that replaces the camera's picture during an exercise. */
export interface RCCatalogMockCamVideoByType {
  exerciseTypeId: ExerciseTypeId;
  exerciseCatalog: { videoMediaId: string; timeline: readonly number[] };
}

/** The developer's options. */
export interface RDebugState {
  metrics: RAlgoMetrics;
  isMockCamEnabled: boolean;
  showDebugToggles: boolean;
  showDebugMusicVolume: boolean;
  showAlgorithmPerformance: boolean;
  mockCamVideos: ReadonlyMap<ExerciseTypeId, RCCatalogMockCamVideoByType>;
  userPreviewMode: UserPreviewModes;
  mockCamVideoType: MockCamVideoTypes;
  showVideoDebugInfo: boolean;
  forceTFLDelegate: ForceTFLDelegate;
  dynamicWorkoutMap: ReadonlyMap<ExerciseTypeId, boolean>;
  isSimulateEventsEnabled: boolean;
  isFormReminderEnabled: boolean;
  /** How long before the end of an exercise's intro the counting begins. */
  orchestratorStartDelta: number;
  showExperienceInfoOverlay: boolean;
}

export interface RAiwState {
  generalState: RGeneralState;
  eventsState: REventsState;
  experienceState: RExperienceState;
  profileState: RProfile;
  assets: RAssetsState;
  debugState: RDebugState;
}

const createGeneralState = (): RGeneralState => ({
  cameraPermissionStatus: 'denied',
  isVideoIngestionEnabled: false,
  tapTheScreenShownCount: 0,
  isCcEnabled: false,
  userMusicVolume: DEFAULT_VOLUME_CONFIG.MUSIC,
  userTrainerVolume: DEFAULT_VOLUME_CONFIG.TRAINER,
  isTestCollectionEnabled: false,
  animationCardOverride: false,
  isAdjustWorkoutFlowEnabled: false,
  checkinRequiredReps: 0,
});

export const NO_PROGRESS: RVideoProgressData = {
  currentVideoLengthMs: 0,
  currentVideoProgressMs: 0,
  remainingTimeForCurrentVideo: 0,
};

const EVENTS: REventsState = {
  leveler: { isPitchValid: false },
  ame: { isPersonInFrame: false, workoutReps: [] },
  network: { isInternetReachable: true },
  callState: 'NoCall',
  audioInterrupt: 'NoAudioInterrupt',
  screenTapInterrupt: { isScreenTapped: false },
  videoProgressData: NO_PROGRESS,
  backgroundVideoLoaded: false,
};

const PROFILE: RProfile = {
  isFirstTimeUser: true,
  showMirroringGuide: true,
  cohortixs: {
    [AIW_COHORTIXS.OVERRIDE_USER_TYPE_TO_PROD]: 'UNKNOWN',
    [AIW_COHORTIXS.EXPOSE_DEBUG_FEATURE_PAGE_COHORT_IX]: 'UNKNOWN',
    [AIW_COHORTIXS.MOCK_CAM_COHORT_IX]: 'UNKNOWN',
    [AIW_COHORTIXS.MOCK_CAM_REPORT_COHORT_IX]: 'UNKNOWN',
  },
};

const ASSETS: RAssetsState = {
  workoutVideoCollection: [],
  reducedVideoCollection: [],
  audioCollection: [],
  images: new Map(),
  videos: new Map(),
  captions: new Map(),
  sounds: new Map(),
};

const DEBUG: RDebugState = {
  metrics: {
    orchestratorMetrics: {
      invocationAttempts: 0,
      avgLatencyMs: 0,
      passThroughRate: 0,
      successRate: 0,
      avgFrameProcessTime: 0,
      timeOverhead: 0,
    },
    calculatorMetrics: {
      invocationAttempts: 0,
      avgLatencyMs: 0,
      maxLatencyMs: 0,
      minLatencyMs: 0,
      latencySTD: 0,
      passThroughRate: 0,
      successRate: 0,
      avgFrameRate: 0,
      minFrameRate: 0,
      maxFrameRate: 0,
      frameRateSTD: 0,
    },
  },
  isMockCamEnabled: false,
  showDebugToggles: true,
  showDebugMusicVolume: false,
  showAlgorithmPerformance: false,
  mockCamVideos: new Map(),
  userPreviewMode: 'none',
  mockCamVideoType: 'One Rep Exercise',
  showVideoDebugInfo: false,
  forceTFLDelegate: '',
  dynamicWorkoutMap: new Map(),
  isSimulateEventsEnabled: false,
  isFormReminderEnabled: false,
  orchestratorStartDelta: 2 * ONE_SECOND_MS,
  showExperienceInfoOverlay: false,
};

/** Creates the state that is reset for each workout. */
export const createWorkoutState = (): Omit<RAiwState, 'profileState' | 'debugState'> => ({
  generalState: createGeneralState(),
  eventsState: EVENTS,
  experienceState: createExperienceState(),
  assets: ASSETS,
});

export const createAiwState = (): RAiwState => ({
  ...createWorkoutState(),
  profileState: PROFILE,
  debugState: DEBUG,
});
