import { storage } from '#camera-workouts/base';
import type { MockCamCatalog, VideoCollectionEntry } from '#camera-workouts/samples';

import type { LoadedWorkout } from '../LoadedWorkout';
import { CatalogWorkoutFromJS } from './CatalogWorkoutFromJS';
import { convertStringToMap, exerciseTypeMap } from './workoutMap';

/** Loads all samples, for developers. */
export const loadForDev = () => import('#camera-workouts/samples');

/** Loads the clips for newcomers, which are part of every workout. */
export const loadStaticCollection = async (): Promise<readonly VideoCollectionEntry[]> =>
  (await loadForDev()).staticVideoCollection;

export const loadTestWorkout = async (): Promise<LoadedWorkout> =>
  new CatalogWorkoutFromJS().load((await loadForDev()).mockCatalogWorkoutJS);

/** Loads the videos that can replace the camera's picture. */
export const getMockCameraVideos = async (): Promise<MockCamCatalog> =>
  (await loadForDev()).mockCamCatalogJS;

/** The test workout, reduced by the developer's options. Empty rounds stay. */
export async function getMockExperience(): Promise<LoadedWorkout> {
  const { roundCountOverride, maxRepCount, dynamicWorkoutMap } = storage.debug;
  const [maxRoundsCount, maxRepetitions, storedMap] = await Promise.all([
    roundCountOverride.read(),
    maxRepCount.read(),
    dynamicWorkoutMap.read(),
  ]);
  const isIncluded = storedMap ? convertStringToMap(storedMap) : exerciseTypeMap;
  const { workoutProperties, rounds } = (await loadForDev()).mockCatalogWorkoutJS;
  const level = workoutProperties.workoutStartLevel;

  const builder = new CatalogWorkoutFromJS({ maxRoundsCount, maxRepCount: maxRepetitions });
  return builder.load({
    workoutProperties,
    rounds: rounds.map(({ roundProperties, adaptationExercises }) => ({
      roundProperties,
      adaptationExercises: adaptationExercises.filter((exercise) =>
        isIncluded.get(exercise[level].exerciseTypeId),
      ),
    })),
  });
}
