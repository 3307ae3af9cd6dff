import { nativeModule } from '../nativeModule';

export interface FileEntry {
  name: string;
  /** The file's size in bytes. For a directory, this doesn't include its content. */
  size: number;
  isDirectory: boolean;
}

export interface FileTransfer {
  /** The transfer's id for `cancelTransfer`, which is unique in this run. */
  id: number;
  url: string;
  headers: Record<string, string>;
}

/**
 * The application's private files, for `#native/files`. Contents are Base64 texts, and paths are
 * absolute. Every operation rejects when the phone's storage fails or is full.
 */
export interface FilesModule {
  /** The directory for files that must be kept. The path has no slash at its end. */
  readonly documentsDirectory: string;
  /** Describes a file or directory. Null if there is none at this path. */
  find(path: string): Promise<Omit<FileEntry, 'name'> | null>;
  /** Lists a directory. If it doesn't exist, the list is empty. */
  list(directory: string): Promise<FileEntry[]>;
  read(path: string): Promise<string>;
  /** Creates or replaces a file. After a failure or a kill, the file may be incomplete. */
  write(path: string, content: string): Promise<void>;
  /** Moves a file or a directory. If `to` exists, it's replaced. */
  move(from: string, to: string): Promise<void>;
  /** Removes a file, or a directory with its content. If there is none, that's no failure. */
  remove(path: string): Promise<void>;
  /**
   * Creates a directory, including its parents. It isn't part of the phone's backups: on Android,
   * the shell's rules have to exclude it.
   */
  makeDirectory(path: string): Promise<void>;
  /**
   * Downloads a file, but only if the status is a success. The announced size is null if the host
   * didn't send it.
   */
  download(
    path: string,
    transfer: FileTransfer,
  ): Promise<{ status: number; announcedSize: number | null }>;
  upload(path: string, transfer: FileTransfer & { method: string }): Promise<{ status: number }>;
  /** Cancels a transfer, which then fails if it hasn't ended yet. */
  cancelTransfer(id: number): void;
}

export const NativeFiles = nativeModule<FilesModule>('Files');
