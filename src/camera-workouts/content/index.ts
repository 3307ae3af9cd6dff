// Clips, sounds and models: finds out which exist, and loads them.

export type { ContentServices } from './services';
export type { LoadedWorkout } from './LoadedWorkout';

// The catalog's content, and samples of it.
export { CatalogWorkoutFromJS } from './samples/CatalogWorkoutFromJS';
export { toCheckInCatalog } from './samples/toCheckInCatalog';
export { getMockExperience, loadForDev, loadTestWorkout } from './samples/loadSamples';
export { convertMapToString, convertStringToMap, exerciseTypeMap } from './samples/workoutMap';

export {
  AiwModelKey,
  ArvexArtifacts,
  ExerciseTypeIdToFormArvexKey,
  type ArvexArtifact,
} from './downloads/artifacts';
export { ArvexClient } from './downloads/ArvexClient';
export { createArvexCache } from './downloads/ArvexCache';
export { createAssetDownloader, type AssetDownloader } from './downloads/AssetDownloader';
export { MediaResolver } from './downloads/MediaResolver';

export { assetUriOf, localAssetReadUri } from './assets/addresses';
export { createAssetCache } from './assets/AssetCache';
export { waitForNetwork } from './assets/callPatiently';
export { deleteModels } from './assets/deleteModels';
export { MOCK_CAM_POSE_CLIP } from './assets/downloadMockCamVideos';
export { createStoreManagement, type StoreManagement } from './assets/StoreManagement';
