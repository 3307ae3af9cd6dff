import { nativeModule } from '../nativeModule';

export interface FileEntry {
  name: string;
  /** In bytes. For a directory it says nothing of what that holds. */
  size: number;
  isDirectory: boolean;
}

export interface FileTransfer {
  /** Unique in this run, for `cancelTransfer`. */
  id: number;
  url: string;
  headers: Record<string, string>;
}

/**
 * The application's private files, for `#native/files`. Contents are Base64 texts, and paths are
 * absolute. Each operation rejects when the phone's storage fails or is full.
 */
export interface FilesModule {
  /** Where what must last belongs. Without a slash at its end. */
  readonly documentsDirectory: string;
  /** What lies at a path. Null if it leads nowhere. */
  find(path: string): Promise<Omit<FileEntry, 'name'> | null>;
  /** What lies in a directory: nothing, if it doesn't exist. */
  list(directory: string): Promise<FileEntry[]>;
  read(path: string): Promise<string>;
  /** Makes or replaces a file. What fails halfway leaves half a file, as a kill does. */
  write(path: string, content: string): Promise<void>;
  /** Moves a file or a directory, and replaces what lies at `to`. */
  move(from: string, to: string): Promise<void>;
  /** Removes a file, or a directory with all that it holds. Removing nothing succeeds. */
  remove(path: string): Promise<void>;
  /** Makes those above it, too. It's in no backup of the phone: on Android by the shell's rules. */
  makeDirectory(path: string): Promise<void>;
  /**
   * Writes a file only if the status is a success. The announced size is null where the host told
   * none.
   */
  download(
    path: string,
    transfer: FileTransfer,
  ): Promise<{ status: number; announcedSize: number | null }>;
  upload(path: string, transfer: FileTransfer & { method: string }): Promise<{ status: number }>;
  /** The transfer then fails, if it hasn't ended yet. */
  cancelTransfer(id: number): void;
}

export const NativeFiles = nativeModule<FilesModule>('Files');
