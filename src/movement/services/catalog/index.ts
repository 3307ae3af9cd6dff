export {
  DEFAULT_EXERCISE_GROUP,
  getAllCorrectivesForDebugging,
  getCorrectiveExercises,
  getItemById,
  loadExerciseGroup,
} from './exerciseCatalog';
export { createMetadataJson, createUserPoseMetadataJson, type PoseOutcome } from './clipMetadata';
export { fullCorrectiveExerciseAsExerciseGroup } from './fullCorrectiveExerciseAsExerciseGroup';
export { getUserCohortixs } from './getUserCohortixs';
export { braskVideoManager, clearVideos } from './guideVideos';
export { convertAssetsToBraskVideos, fetchVideosByAssetIds, type BraskVideo } from './mediaLookup';
export { isMockCamera, isSideExercise, storeMockCameraTreatment } from './mockCamera';
