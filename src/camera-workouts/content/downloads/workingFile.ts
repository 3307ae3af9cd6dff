import { v4 as uuid } from 'uuid';

import { pathFrom, type FileSystem } from '#camera-workouts/base';
import { DirNames } from '#camera-workouts/vocabulary';

/** The prefix of unfinished files. No artifact or clip has a name that begins with it. */
const MARK = 'unfinished_';

const inUse = new Set<string>();

/** A file or directory that is still being written, in a place where no cache looks for it. */
export interface WorkingFile {
  name: string;
  path: string;
  /** Deletes what is left there, or in the place that the phone has chosen. */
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
      // A file that can't be deleted now is removed before the next workout.
      await fileSystem.unlink(actualPath).catch(() => {});
      inUse.delete(name);
    },
  };
}

/** Removes the files of earlier workouts that were killed. */
export async function removeLeftovers(fileSystem: FileSystem): Promise<void> {
  const caches = await fileSystem.getDomainCachesDir();
  for (const dirName of Object.values(DirNames)) {
    const directory = pathFrom(caches, dirName);
    const names = await fileSystem.getFileListInDir(directory);
    const leftovers = names.filter((name) => name.startsWith(MARK) && !inUse.has(name));
    await Promise.all(leftovers.map((name) => fileSystem.unlink(pathFrom(directory, name))));
  }
}
