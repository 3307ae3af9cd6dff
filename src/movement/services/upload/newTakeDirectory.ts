import { openDirectory } from '#native/files';
import { createPersonDirectory } from '#platform/authentication';

const findFilms = createPersonDirectory('movementTakes');

/** All that was filmed of the current person lies there, until it's sent: also after a sign-out. */
export const openFilms = async (part = ''): Promise<string> =>
  openDirectory(`${await findFilms()}${part}`);

let takes = 0;

/** A take of that exercise is filmed into it. It was never used before. */
export async function newTakeDirectory(index: number): Promise<string> {
  takes += 1;
  // The number alone would come again after a restart.
  const name = `${Date.now()}-${takes}`;
  return `${await openFilms()}/exercise_${index}/${name}`;
}

/** In milliseconds, or NaN. */
export const getTakeTime = (directory: string): number =>
  Number.parseInt(directory.split('/').at(-1) ?? '', 10);
