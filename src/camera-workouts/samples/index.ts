// What the catalog and its collections deliver, and samples of it: plain data, which the simulated
// services serve and the developer pages start. Load it lazily.

export type {
  CatalogWorkoutSchema,
  MockCamCatalog,
  MockCamVideoType,
  VideoCollectionEntry,
} from './forms';

export { mockCamCatalogJS } from './mockCam';
export { localAudioCollection } from './sounds';
export {
  localVideoCollection,
  staticVideoCollection,
  testVideoCollection,
  waiVideoAssets,
} from './videos';
export { mockCatalogWorkoutJS, mockCheckInCatalog } from './workouts';
