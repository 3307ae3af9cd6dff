import { domainState, fileSystem, pathFrom } from '#camera-workouts/base';
import { aiwActionCreators, forgetProfile } from '#camera-workouts/slice';
import { DirNames, PROD_STORAGE_KEYS, STORAGE_KEY } from '#camera-workouts/vocabulary';
import type { DataDeletionScope } from '#core/manifest';
import { dispatch } from '#core/store';
import { RivuzePersistentStorage } from '#platform/utilities';

/** The keys under which earlier releases have stored the person's values. */
const PERSONAL_KEYS = Object.values(PROD_STORAGE_KEYS).filter(
  (key) => key !== PROD_STORAGE_KEYS.IS_DEVICE_COMPATIBLE,
);

/**
 * Ends the workout before anything is deleted, as its last steps still write data on the phone and
 * in the cloud.
 */
export async function endWorkout(): Promise<void> {
  if (domainState.value === 'inactive') return;
  const { FlowDirector } = await import('#camera-workouts/engine');
  await FlowDirector.instance?.exit('EXIT');
}

async function deleteFiles(dirName?: string): Promise<void> {
  const directory = await fileSystem.getDomainCachesDir();
  await fileSystem.unlink(dirName ? pathFrom(directory, dirName) : directory);
}

/**
 * Deletes the person's data. Models, clips and the result of this phone's check stay, as the next
 * person needs them too.
 */
export async function deleteOnLogout(): Promise<void> {
  await endWorkout();
  forgetProfile();
  await Promise.all([
    RivuzePersistentStorage.multiRemove(PERSONAL_KEYS),
    deleteFiles(DirNames.CAMERA_RECORDINGS),
  ]);
}

export async function deleteOnAppDataDeletionRequested(scope: DataDeletionScope): Promise<void> {
  if (scope !== 'All') return;
  dispatch(aiwActionCreators.clearAllState());
  forgetProfile();
  await Promise.all([
    RivuzePersistentStorage.multiRemove(Object.values(STORAGE_KEY)),
    deleteFiles(),
  ]);
}
