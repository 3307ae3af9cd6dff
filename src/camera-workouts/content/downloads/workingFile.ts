import { v4 as uuid } from 'uuid';

import { pathFrom, type FileSystem } from '#camera-workouts/base';
import { DirNames } from '#camera-workouts/vocabulary';

/** No artifact's key and no clip's name begins with it. */
const MARK = 'unfinished_';

const inUse = new Set<string>();

/** A file or a directory that is still being made, where no cache looks for one. */
export interface WorkingFile {
  name: string;
  path: string;
  /** Whatever still lies there goes, or where the phone has put it. */
  discard(actualPath?: string): Promise<void>;
}

export function openWorkingFile(fileSystem: FileSystem, directory: string): WorkingFile {
  const name = `${MARK}${uuid()}`;
  const path = pathFrom(directory, name);
  inUse.add(name);
  return {
    name,
    path,
    async discard(actualPath = path) {
      // What can't be deleted now is a leftover for the next workout.
      await fileSystem.unlink(actualPath).catch(() => {});
      inUse.delete(name);
    },
  };
}

/** What earlier workouts left when they were killed. */
export async function removeLeftovers(fileSystem: FileSystem): Promise<void> {
  const caches = await fileSystem.getDomainCachesDir();
  for (const dirName of Object.values(DirNames)) {
    const directory = pathFrom(caches, dirName);
    const names = await fileSystem.getFileListInDir(directory);
    const leftovers = names.filter((name) => name.startsWith(MARK) && !inUse.has(name));
    await Promise.all(leftovers.map((name) => fileSystem.unlink(pathFrom(directory, name))));
  }
}
