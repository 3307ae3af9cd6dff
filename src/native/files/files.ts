import { NativeFiles, type FileEntry } from '#native';

import { toPath } from './toPath';

let writesBegun = 0;

/**
 * Returns the path of a directory among the application's documents, and creates it if necessary.
 * Call this in each run, as iOS moves the documents with every update.
 */
export async function openDirectory(name: string): Promise<string> {
  const path = toPath(`${NativeFiles.documentsDirectory}/${name}`);
  await NativeFiles.makeDirectory(path);
  return path;
}

/**
 * Writes a file so that it's never incomplete under its own name. After a kill, the incomplete file
 * is beside it with a name that ends in ".part", and whoever cleans up the directory can delete it.
 */
export async function writeWhole(
  path: string,
  write: (spare: string) => Promise<void>,
): Promise<void> {
  writesBegun += 1;
  const spare = `${toPath(path)}.${writesBegun}.part`;
  try {
    await write(spare);
    await NativeFiles.move(spare, toPath(path));
  } catch (error) {
    await NativeFiles.remove(spare).catch(() => {});
    throw error;
  }
}

/** Reads a file. The result is in Base64. */
export async function readFile(path: string): Promise<string> {
  return NativeFiles.read(toPath(path));
}

/** Writes a file from Base64. If the phone is full, it rejects, and the old content stays. */
export async function writeFile(path: string, content: string): Promise<void> {
  return writeWhole(path, (spare) => NativeFiles.write(spare, content));
}

/** Moves a file or a directory. If the new path exists, it's replaced. */
export async function moveFile(from: string, to: string): Promise<void> {
  return NativeFiles.move(toPath(from), toPath(to));
}

/** Lists the files in a directory. If it doesn't exist, the list is empty. */
export async function listFiles(directory: string): Promise<FileEntry[]> {
  return NativeFiles.list(toPath(directory));
}

/** Deletes a file, or a directory with its content. If there is none, that's no failure. */
export async function deleteFile(path: string): Promise<void> {
  return NativeFiles.remove(toPath(path));
}

/** The size in bytes of a file, or of a directory with its content. Null if there is neither. */
export async function getFileSize(path: string): Promise<number | null> {
  const found = await NativeFiles.find(toPath(path));
  if (!found?.isDirectory) return found?.size ?? null;

  const entries = await listFiles(path);
  const sizes = await Promise.all(entries.map(({ name }) => getFileSize(`${path}/${name}`)));
  return sizes.reduce<number>((sum, size) => sum + (size ?? 0), 0);
}
