// What the catalog and its collections deliver, and samples of it: plain data, which the simulated
// services serve and the developer pages start. Load it lazily.

import type { CheckInCatalogWorkout } from '#camera-workouts/slice';

import type { AudioCollectionEntry, CatalogWorkoutSchema, VideoCollectionEntry } from './forms';

export type { AudioCollectionEntry, CatalogWorkoutSchema, VideoCollectionEntry } from './forms';

/** Not built yet. */
export const mockCatalogWorkoutJS: CatalogWorkoutSchema | undefined = undefined;
export const mockCheckInCatalog: CheckInCatalogWorkout | undefined = undefined;
export const localVideoCollection: readonly VideoCollectionEntry[] = [];
export const localAudioCollection: readonly AudioCollectionEntry[] = [];
/** The clips for newcomers, one for each system. */
export const staticVideoCollection: readonly VideoCollectionEntry[] = [];
