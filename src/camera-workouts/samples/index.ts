// The data of the catalog and its collections, with samples. The simulated services deliver them,
// and the developer pages start them. Import this lazily.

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
