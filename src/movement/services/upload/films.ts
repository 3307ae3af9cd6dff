import { braskMetrics } from '#movement/shared';
import { deleteFile, openDirectory } from '#native/files';

import { clearVideos } from '../catalog';
import { abandonAllFilms } from './uploadFilm';

/** The camera films into it. It lies among the application's own documents. */
const CAMERA_OUTPUT_DIRECTORY = 'movementTakes';

let takes = 0;

/** A take of that exercise is filmed into it. It was never used before. */
export async function newTakeDirectory(index: number): Promise<string> {
  takes += 1;
  // The number alone would come again after a restart.
  const name = `${Date.now()}-${takes}`;
  return `${await openDirectory(CAMERA_OUTPUT_DIRECTORY)}/exercise_${index}/${name}`;
}

async function deleteRecordedVideos(): Promise<void> {
  try {
    await deleteFile(await openDirectory(CAMERA_OUTPUT_DIRECTORY));
  } catch (error) {
    braskMetrics.recordCounter('NativeUtils.deleteRecordedVideos', 'Failure', 1);
    throw error;
  }
}

/**
 * Deletes all that was filmed, and the guide videos: for a start, a sign-out and a deletion. Whatever is
 * still on its way to the cloud stops. It rejects if something is left on the phone.
 */
export async function clearVideoContent(): Promise<void> {
  await abandonAllFilms();
  const outcomes = await Promise.allSettled([deleteRecordedVideos(), clearVideos()]);
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;
}
