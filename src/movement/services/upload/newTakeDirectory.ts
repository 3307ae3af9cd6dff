import { openDirectory } from '#native/files';
import { createPersonDirectory } from '#platform/authentication';

const findFilms = createPersonDirectory('movementTakes');

/**
 * Opens the directory with everything that was filmed of the current person. Files stay there until
 * they're sent, even after a sign-out.
 */
export const openFilms = async (): Promise<string> => openDirectory(await findFilms());

let takes = 0;

/** Creates a new directory for a take of that exercise. */
export async function newTakeDirectory(index: number): Promise<string> {
  takes += 1;
  // The time makes the name unique, as the number starts over after a restart.
  const name = `${Date.now()}-${takes}`;
  return `${await openFilms()}/exercise_${index}/${name}`;
}

/** Gives when the take began, in epoch milliseconds, or NaN. */
export const getTakeTime = (directory: string): number =>
  Number.parseInt(directory.split('/').at(-1) ?? '', 10);
