/** The files of camera workouts, which all lie in one directory of the phone's cache. */
export interface FileSystem {
  /** That directory's path. It exists. */
  getDomainCachesDir(): Promise<string>;
  /** Succeeds for one that exists, and answers with its path. */
  mkdir(path: string): Promise<string>;
  exists(path: string): Promise<boolean>;
  filesExist(paths: readonly string[]): Promise<ReadonlyMap<string, boolean>>;
  /** In bytes. */
  getFileSize(path: string): Promise<number>;
  /** With all that lies below, in bytes. */
  getDirSize(path: string): Promise<number>;
  /** Names, not paths. */
  getFileListInDir(path: string): Promise<readonly string[]>;
  /** Also a directory with its content. */
  unlink(path: string): Promise<void>;
  renameFile(from: string, to: string): Promise<void>;
  unzipFile(archivePath: string, directory: string): Promise<void>;
  /** In lower-case hexadecimal digits. */
  getFileMD5Checksum(path: string): Promise<string>;
  fetchLocalJsonFile(path: string): Promise<unknown>;
  /** For developers. Answers with the file's path. */
  writeDebugStringAsJson(name: string, text: string): Promise<string>;
}

const notBuiltYet = () => Promise.reject(new Error('Not built yet'));

export const fileSystem: FileSystem = {
  getDomainCachesDir: notBuiltYet,
  mkdir: notBuiltYet,
  exists: notBuiltYet,
  filesExist: notBuiltYet,
  getFileSize: notBuiltYet,
  getDirSize: notBuiltYet,
  getFileListInDir: notBuiltYet,
  unlink: notBuiltYet,
  renameFile: notBuiltYet,
  unzipFile: notBuiltYet,
  getFileMD5Checksum: notBuiltYet,
  fetchLocalJsonFile: notBuiltYet,
  writeDebugStringAsJson: notBuiltYet,
};

export const pathFrom = (directory: string, name: string) => `${directory}/${name}`;
