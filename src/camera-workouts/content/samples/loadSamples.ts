import { storage } from '#camera-workouts/base';
import type { MockCamCatalog, VideoCollectionEntry } from '#camera-workouts/samples';

import type { LoadedWorkout } from '../LoadedWorkout';
import { CatalogWorkoutFromJS } from './CatalogWorkoutFromJS';
import { convertStringToMap, exerciseTypeMap } from './workoutMap';

/** All samples, for developers. */
export const loadForDev = () => import('#camera-workouts/samples');

/** The clips for newcomers, which every workout has. */
export const loadStaticCollection = async (): Promise<readonly VideoCollectionEntry[]> =>
  (await loadForDev()).staticVideoCollection;

export const loadTestWorkout = async (): Promise<LoadedWorkout> =>
  new CatalogWorkoutFromJS().load((await loadForDev()).mockCatalogWorkoutJS);

/** The films that can stand in for the person. */
export const getMockCameraVideos = async (): Promise<MockCamCatalog> =>
  (await loadForDev()).mockCamCatalogJS;

/** The test workout, without what the developer's options leave out. A round stays when it's empty. */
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
