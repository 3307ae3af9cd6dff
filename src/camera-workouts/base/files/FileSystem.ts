import { decode, encode } from 'js-base64';

import { DirNames } from '#camera-workouts/vocabulary';
import { NativeUtils } from '#native';
import {
  deleteFile,
  getFileSize,
  listFiles,
  moveFile,
  openDirectory,
  readFile,
  writeFile,
} from '#native/files';

/** The files of camera workouts. All are in one directory of the phone's cache. */
export interface FileSystem {
  /** Returns the directory of camera workouts, which always exists. */
  getDomainCachesDir(): Promise<string>;
  /** Creates a directory, and returns its path. It's no error if it exists. */
  mkdir(path: string): Promise<string>;
  exists(path: string): Promise<boolean>;
  filesExist(paths: readonly string[]): Promise<ReadonlyMap<string, boolean>>;
  /** Returns the file's size in bytes. */
  getFileSize(path: string): Promise<number>;
  /** Returns the size in bytes of a directory with everything in it. */
  getDirSize(path: string): Promise<number>;
  /** Returns names, not paths. */
  getFileListInDir(path: string): Promise<readonly string[]>;
  /** Deletes a file, or a directory with its content. */
  unlink(path: string): Promise<void>;
  renameFile(from: string, to: string): Promise<void>;
  unzipFile(archivePath: string, directory: string): Promise<void>;
  /** Returns the checksum in lower-case hexadecimal digits. */
  getFileMD5Checksum(path: string): Promise<string>;
  fetchLocalJsonFile(path: string): Promise<unknown>;
  /** Writes a file for developers, and returns its path. */
  writeDebugStringAsJson(name: string, text: string): Promise<string>;
}

export const pathFrom = (directory: string, name: string) => `${directory}/${name}`;

async function measure(path: string): Promise<number> {
  const size = await getFileSize(path);
  if (size === null) throw new Error(`There is no file at ${path}`);
  return size;
}

async function getFileListInDir(path: string): Promise<readonly string[]> {
  const entries = await listFiles(path);
  return entries.map(({ name }) => name);
}

/** Asks the phone only once for each directory, as a workout has hundreds of clips. */
async function filesExist(paths: readonly string[]): Promise<ReadonlyMap<string, boolean>> {
  const directories = new Set(paths.map((path) => path.slice(0, path.lastIndexOf('/'))));
  const found = await Promise.all(
    [...directories].map(async (directory) => {
      const names = await getFileListInDir(directory);
      return names.map((name) => pathFrom(directory, name));
    }),
  );
  const existing = new Set(found.flat());
  return new Map(paths.map((path) => [path, existing.has(path)]));
}

async function mkdir(path: string): Promise<string> {
  await NativeUtils.mkdir(path);
  return path;
}

/** Some phones have no cache directory. There, the files are among the application's documents. */
async function getDomainCachesDir(): Promise<string> {
  return (await NativeUtils.getAiwCachesDirectoryPath?.()) ?? openDirectory('camera-workouts');
}

async function writeDebugStringAsJson(name: string, text: string): Promise<string> {
  const directory = await mkdir(pathFrom(await getDomainCachesDir(), DirNames.DEBUG));
  const path = pathFrom(directory, `${name}.json`);
  await writeFile(path, encode(text));
  return path;
}

export const fileSystem: FileSystem = {
  getDomainCachesDir,
  mkdir,
  exists: (path) => NativeUtils.exists(path),
  filesExist,
  getFileSize: measure,
  getDirSize: measure,
  getFileListInDir,
  unlink: deleteFile,
  renameFile: moveFile,
  unzipFile: (archivePath, directory) => NativeUtils.unzipFile(archivePath, directory),
  getFileMD5Checksum: (path) => NativeUtils.getFileMD5Checksum(path),
  fetchLocalJsonFile: async (path) => JSON.parse(decode(await readFile(path))) as unknown,
  writeDebugStringAsJson,
};
