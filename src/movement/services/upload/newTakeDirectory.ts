import { openDirectory } from '#native/files';

/** All that is filmed lies there, among the application's own documents. */
export const openFilms = (): Promise<string> => openDirectory('movementTakes');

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
