import { NativeFiles, type FileEntry } from '#native';

import { toPath } from './toPath';

let writesBegun = 0;

/**
 * The path of that directory among the application's documents, which it makes if need be. Ask for it
 * in each run: iOS moves the documents with every update.
 */
export async function openDirectory(name: string): Promise<string> {
  const path = toPath(`${NativeFiles.documentsDirectory}/${name}`);
  await NativeFiles.makeDirectory(path);
  return path;
}

/**
 * Under its own name a file is always whole. What a kill interrupts stays beside it, under a name that
 * ends in ".part", for whoever tidies the directory.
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

/** In Base64. */
export async function readFile(path: string): Promise<string> {
  return NativeFiles.read(toPath(path));
}

/** In Base64. It rejects when the phone is full, and what was there before stays. */
export async function writeFile(path: string, content: string): Promise<void> {
  return writeWhole(path, (spare) => NativeFiles.write(spare, content));
}

/** Moves a file or a directory, and replaces what lies at the new place. */
export async function moveFile(from: string, to: string): Promise<void> {
  return NativeFiles.move(toPath(from), toPath(to));
}

/** What lies in that directory: nothing, if it doesn't exist. */
export async function listFiles(directory: string): Promise<FileEntry[]> {
  return NativeFiles.list(toPath(directory));
}

/** Deletes a file, or a directory with all that it holds. Deleting nothing succeeds. */
export async function deleteFile(path: string): Promise<void> {
  return NativeFiles.remove(toPath(path));
}

/** How many bytes a file has, or a directory with all that it holds. Null if there is neither. */
export async function getFileSize(path: string): Promise<number | null> {
  const found = await NativeFiles.find(toPath(path));
  if (!found?.isDirectory) return found?.size ?? null;

  const entries = await listFiles(path);
  const sizes = await Promise.all(entries.map(({ name }) => getFileSize(`${path}/${name}`)));
  return sizes.reduce<number>((sum, size) => sum + (size ?? 0), 0);
}
