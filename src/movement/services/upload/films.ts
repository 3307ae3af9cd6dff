import { braskMetrics } from '#movement/for-workouts';
import { deleteFile, listFiles } from '#native/files';
import { ONE_DAY_MS } from '#platform/utilities';

import { clearVideos } from '../catalog';
import { type FilmedAssessment, readFilmedAssessments } from './filmedAssessments';
import { getTakeTime, openFilms } from './newTakeDirectory';
import { abandonAllFilms } from './uploadFilm';

async function deleteRecordedVideos(): Promise<void> {
  try {
    await deleteFile(await openFilms());
  } catch (error) {
    braskMetrics.recordCounter('NativeUtils.deleteRecordedVideos', 'Failure', 1);
    throw error;
  }
}

/**
 * Deletes everything that was filmed of the current person, and the guide videos. Part of a
 * deletion of their data. It also stops uploads. Rejects if something is left on the phone.
 */
export async function clearVideoContent(): Promise<void> {
  await abandonAllFilms();
  const outcomes = await Promise.allSettled([deleteRecordedVideos(), clearVideos()]);
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;
}

async function listTakes(root: string): Promise<string[]> {
  const exercises = (await listFiles(root)).filter(({ isDirectory }) => isDirectory);
  const takes = await Promise.all(
    exercises.map(async ({ name: exercise }) =>
      (await listFiles(`${root}/${exercise}`)).map(({ name }) => `${root}/${exercise}/${name}`),
    ),
  );
  return takes.flat();
}

/**
 * How long films stay that may belong to an unreadable note. A later version may be able to read
 * it, but the films show a body, and nobody sees that they are there.
 */
const UNREADABLE_MS = 14 * ONE_DAY_MS;

const isRecent = (directory: string) => Date.now() - getTakeTime(directory) < UNREADABLE_MS;

/**
 * Deletes what a killed run has left. Gives the assessments that were filmed to their end, whose
 * films stay, as they are the only copies.
 */
export async function clearLeftovers(): Promise<readonly FilmedAssessment[]> {
  const root = await openFilms();
  const { assessments, unreadable } = await readFilmedAssessments(root);
  const kept = new Set(assessments.flatMap(({ films }) => films.map(({ directory }) => directory)));
  const others = (await listTakes(root)).filter((directory) => !kept.has(directory));
  const spared = unreadable.length > 0 ? others.filter(isRecent) : [];
  const leftovers = others.filter((directory) => !spared.includes(directory));
  // Without films, an unreadable note is of no use.
  if (spared.length === 0) leftovers.push(...unreadable);
  await Promise.all([...leftovers.map(deleteFile), clearVideos()]);
  return assessments;
}
