import type {
  AiwCohortix,
  ExerciseLevel,
  ExerciseStage,
  ExerciseTag,
  ExerciseTypeId,
  ExperienceStage,
  InterruptType,
  OrchestratorState,
  RivuzeStoreReviewCohortixGroup,
  RoundStage,
  WaiPrecondition,
} from '#camera-workouts/vocabulary';

import type { CatalogSound, CatalogVideo, RCatalogFullStageVideos } from './catalog';
import type { RExperienceState, SequencedVideo } from './experience';
import type {
  FormErrors,
  HostedAssets,
  RDebugState,
  REventsState,
  RGeneralState,
  RProfile,
} from './state';

const action = <const Type extends string, Payload>(type: Type, payload: Payload) => ({
  type,
  payload,
});

/** Creates an action creator that sets one field. */
const setterIn =
  <Fields>() =>
  <const Type extends string, Field extends keyof Fields>(type: Type, field: Field) =>
  (value: Fields[Field]) =>
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- A computed key loses its name.
    action(type, { [field]: value } as unknown as Pick<Fields, Field>);

const general = setterIn<RGeneralState>();
const events = setterIn<REventsState>();
const profile = setterIn<RProfile>();
const debug = setterIn<RDebugState>();

const generalActionCreators = {
  /** Clears the state, except for the profile and the developer's options. */
  clearAllState: () => action('AIW_CLEAR_ALL_STATE', undefined),

  setCameraPermissionStatus: general('AIW_SET_CAMERA_PERMISSION_STATUS', 'cameraPermissionStatus'),
  setIsVideoIngestionEnabled: general(
    'AIW_SET_IS_VIDEO_INGESTION_ENABLED',
    'isVideoIngestionEnabled',
  ),
  setDomainCachesDir: general('AIW_SET_DOMAIN_CACHES_DIR', 'domainCachesDir'),
  setTapTheScreenShownCount: general(
    'AIW_SET_TAP_THE_SCREEN_SHOWN_COUNT',
    'tapTheScreenShownCount',
  ),
  setIsCcEnabled: general('AIW_SET_IS_CC_ENABLED', 'isCcEnabled'),
  setIsDeviceCompatible: general('AIW_SET_IS_DEVICE_COMPATIBLE', 'isDeviceCompatible'),
  setUserMusicVolume: general('AIW_SET_USER_MUSIC_VOLUME', 'userMusicVolume'),
  setUserTrainerVolume: general('AIW_SET_USER_TRAINER_VOLUME', 'userTrainerVolume'),
  setInstructionCard: general('AIW_SET_INSTRUCTION_CARD', 'currentInstructionCard'),
  setIsTestCollectionEnabled: general(
    'AIW_SET_IS_TEST_COLLECTION_ENABLED',
    'isTestCollectionEnabled',
  ),
  setAnimationCardOverride: general('AIW_SET_ANIMATION_CARD_OVERRIDE', 'animationCardOverride'),
  setIsAdjustWorkoutFlowEnabled: general(
    'AIW_SET_IS_ADJUST_WORKOUT_FLOW_ENABLED',
    'isAdjustWorkoutFlowEnabled',
  ),
  setCheckinRequiredReps: general('AIW_SET_CHECKIN_REQUIRED_REPS', 'checkinRequiredReps'),
};

const eventsActionCreators = {
  setVideoProgressData: events('AIW_SET_VIDEO_PROGRESS_DATA', 'videoProgressData'),
  setInterruptedVideo: events('AIW_SET_INTERRUPTED_VIDEO', 'interruptedVideo'),
  setBackgroundVideoLoaded: events('AIW_SET_BACKGROUND_VIDEO_LOADED', 'backgroundVideoLoaded'),
  setAudioInterruptState: events('AIW_SET_AUDIO_INTERRUPT_STATE', 'audioInterrupt'),
  setCallState: events('AIW_SET_CALL_STATE', 'callState'),
  setIsInternetReachable: (isInternetReachable: boolean) =>
    action('AIW_SET_IS_INTERNET_REACHABLE', { network: { isInternetReachable } }),
  setIsPitchValid: (isPitchValid: boolean) =>
    action('AIW_SET_IS_PITCH_VALID', { leveler: { isPitchValid } }),
  setIsScreenTapped: (isScreenTapped: boolean) =>
    action('AIW_SET_IS_SCREEN_TAPPED', { screenTapInterrupt: { isScreenTapped } }),
  setIsPersonInFrame: (isPersonInFrame: boolean) =>
    action('AIW_SET_IS_PERSON_IN_FRAME', { isPersonInFrame }),
  /** Forgets whether a person is in the frame, so that a later "no" counts as a change. */
  resetIsPersonInFrame: () => action('AIW_RESET_IS_PERSON_IN_FRAME', { isPersonInFrame: null }),
};

const repetitionActionCreators = {
  setRepetitionCount: (
    repetitionCount: number,
    exerciseId: string,
    exerciseTypeId: ExerciseTypeId,
    timestamp: number,
  ) =>
    action('AIW_SET_REPETITION_COUNT', { repetitionCount, exerciseId, exerciseTypeId, timestamp }),
  /** Sets the form errors of the latest repetition. */
  setFormErrors: (formErrors: FormErrors) => action('AIW_SET_FORM_ERRORS', { formErrors }),
};

const playlistActionCreators = {
  /** Sets the playlist. If its first clip changes, the position is reset. */
  setVideosInPlaylist: (videosInPlaylist: readonly SequencedVideo[]) =>
    action('AIW_SET_VIDEOS_IN_PLAYLIST', { videosInPlaylist }),
};

const profileActionCreators = {
  setIsFirstTimeUser: profile('AIW_SET_IS_FIRST_TIME_USER', 'isFirstTimeUser'),
  setShowMirroringGuide: profile('AIW_SET_SHOW_MIRRORING_GUIDE', 'showMirroringGuide'),
  setCohortixTreatment: (cohortix: AiwCohortix, treatment: RivuzeStoreReviewCohortixGroup) =>
    action('AIW_SET_COHORTIX_TREATMENT', { cohortix, treatment }),
  /** Resets the profile, as another person may sign in. */
  resetProfile: () => action('AIW_RESET_PROFILE', undefined),
};

// These add assets, and keep the ones with other ids.
const assetsActionCreators = {
  updateImageAssets: (images: HostedAssets) => action('AIW_UPDATE_IMAGE_ASSETS', { images }),
  updateVideoAssets: (videos: HostedAssets) => action('AIW_UPDATE_VIDEO_ASSETS', { videos }),
  updateCaptionsAssets: (captions: HostedAssets) =>
    action('AIW_UPDATE_CAPTIONS_ASSETS', { captions }),
  updateSoundAssets: (sounds: HostedAssets) => action('AIW_UPDATE_SOUND_ASSETS', { sounds }),
  setVideoCollections: (
    workoutVideoCollection: readonly CatalogVideo[],
    reducedVideoCollection: readonly CatalogVideo[],
  ) => action('AIW_SET_VIDEO_COLLECTIONS', { workoutVideoCollection, reducedVideoCollection }),
  setAudioCollection: (audioCollection: readonly CatalogSound[]) =>
    action('AIW_SET_AUDIO_COLLECTION', { audioCollection }),
  addToReducedVideoCollection: (catalogVideo: CatalogVideo) =>
    action('AIW_ADD_TO_REDUCED_VIDEO_COLLECTION', { catalogVideo }),
};

const debugActionCreators = {
  setAlgoMetrics: debug('AIW_SET_ALGO_METRICS', 'metrics'),
  setMockCamVideos: debug('AIW_SET_MOCK_CAM_VIDEOS', 'mockCamVideos'),
  setIsMockCamMode: debug('AIW_SET_IS_MOCK_CAM_ENABLED', 'isMockCamEnabled'),
  setShowDebugToggles: debug('AIW_SET_SHOW_DEBUG_TOGGLES', 'showDebugToggles'),
  setShowDebugMusicVolume: debug('AIW_SET_SHOW_DEBUG_MUSIC_VOLUME', 'showDebugMusicVolume'),
  setShowAlgorithmPerformance: debug(
    'AIW_SET_SHOW_ALGORITHM_PERFORMANCE',
    'showAlgorithmPerformance',
  ),
  setUserPreviewMode: debug('AIW_SET_USER_PREVIEW_MODE', 'userPreviewMode'),
  setMockCamVideoType: debug('AIW_SET_MOCK_CAM_VIDEO_TYPE', 'mockCamVideoType'),
  setForceTFLDelegate: debug('AIW_SET_FORCE_TFL_DELEGATE', 'forceTFLDelegate'),
  setDynamicWorkoutMap: debug('AIW_SET_DYNAMIC_WORKOUT_MAP', 'dynamicWorkoutMap'),
  setIsSimulateEventsEnabled: debug(
    'AIW_SET_IS_SIMULATE_EVENTS_ENABLED',
    'isSimulateEventsEnabled',
  ),
  setOrchestratorStartDelta: debug('AIW_SET_ORCHESTRATOR_START_DELTA', 'orchestratorStartDelta'),
  setShowVideoMediaId: debug('AIW_SET_SHOW_VIDEO_MEDIA_ID', 'showVideoDebugInfo'),
  setIsFormReminderCuesEnabled: debug(
    'AIW_SET_IS_FORM_REMINDER_CUES_ENABLED',
    'isFormReminderEnabled',
  ),
  setShowExperienceInfoOverlay: debug(
    'AIW_SET_SHOW_EXPERIENCE_INFO_OVERLAY',
    'showExperienceInfoOverlay',
  ),
};

export const experienceActionCreators = {
  setExperience: (experience: RExperienceState) => action('AIW_SET_EXPERIENCE', { experience }),
  setExperienceStage: (stage: ExperienceStage) => action('AIW_SET_EXPERIENCE_STAGE', { stage }),
  /** Changes the first round that isn't done. */
  setRoundStage: (roundStage: RoundStage) => action('AIW_SET_ROUND_STAGE', { roundStage }),
  setExerciseStage: (adaptationId: string, exerciseStage: ExerciseStage) =>
    action('AIW_SET_EXERCISE_STAGE', { adaptationId, exerciseStage }),
  setUserSkippedExercise: (adaptationId: string) =>
    action('AIW_SET_USER_SKIPPED_EXERCISE', { adaptationId }),
  setExerciseLevel: (roundIndex: number, adaptationId: string, exerciseLevel: ExerciseLevel) =>
    action('AIW_SET_EXERCISE_LEVEL', { roundIndex, adaptationId, exerciseLevel }),
  setLevelerPassed: (isLevelerPassed: boolean) =>
    action('AIW_SET_LEVELER_PASSED', { isLevelerPassed }),

  setInterrupt: (interruptType: InterruptType) => action('AIW_SET_INTERRUPT', { interruptType }),
  clearInterrupt: () => action('AIW_CLEAR_INTERRUPT', undefined),

  registerWaiPrecondition: (precondition: WaiPrecondition) =>
    action('AIW_REGISTER_PRECONDITION', { precondition }),
  resolveWaiPrecondition: (precondition: WaiPrecondition) =>
    action('AIW_RESOLVE_PRECONDITION', { precondition }),
  setPoseOrchestratorState: (state: OrchestratorState) =>
    action('AIW_SET_POSE_ORCHESTRATOR_STATE', { poseOrchestrator: state }),
  /** Changes the orchestrator's state. Pass the exercise when it starts. */
  setExerciseOrchestratorState: (state: OrchestratorState, adaptationId?: string) =>
    action('AIW_SET_EXERCISE_ORCHESTRATOR_STATE', {
      exerciseOrchestrator: state,
      ...(adaptationId !== undefined && { adaptationId }),
    }),

  incrementRepCount: (exerciseTag: ExerciseTag) =>
    action('AIW_INCREMENT_REP_COUNT', { exerciseTag }),
  progressExercise: (exerciseTypeId: ExerciseTypeId) =>
    action('AIW_PROGRESS_EXERCISE', { exerciseTypeId }),
  regressExercise: (exerciseTypeId: ExerciseTypeId) =>
    action('AIW_REGRESS_EXERCISE', { exerciseTypeId }),

  /** Sets the clips that were found. The outros are in the order of the rounds. */
  populateWorkoutVideos: (videos: {
    ftueVideo: CatalogVideo;
    stageVideos: RCatalogFullStageVideos;
    roundOutros: readonly CatalogVideo[];
  }) => action('AIW_POPULATE_WORKOUT_VIDEOS', videos),
  addPlayedVideo: (video: SequencedVideo) => action('AIW_ADD_PLAYED_VIDEO', { video }),
  roundOutroClipEnded: () => action('AIW_ROUND_OUTRO_CLIP_ENDED', undefined),
  adaptiveAudioCuesEnded: () => action('AIW_ADAPTIVE_AUDIO_CUES_ENDED', undefined),
};

export const aiwActionCreators = {
  ...generalActionCreators,
  ...eventsActionCreators,
  ...repetitionActionCreators,
  ...playlistActionCreators,
  ...profileActionCreators,
  ...assetsActionCreators,
  ...debugActionCreators,
  ...experienceActionCreators,
};
