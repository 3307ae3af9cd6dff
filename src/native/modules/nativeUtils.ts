import { nativeModule } from '../nativeModule';

/** Functions of the shell for the camera features. Its files are those of `#native/files`. */
export interface NativeUtilsModule {
  /**
   * An existing directory for camera workouts. On phones without this, the application creates one.
   */
  getAiwCachesDirectoryPath?(): Promise<string>;
  exists(path: string): Promise<boolean>;
  /** Creates a directory. If it exists, that's no failure. */
  mkdir(path: string): Promise<void>;
  /** The length of a recording, or of all recordings in a directory together, in seconds. */
  getVideoDuration(path: string): Promise<number>;

  /** A file's MD5 checksum in lower-case hexadecimal digits. */
  getFileMD5Checksum(path: string): Promise<string>;
  /**
   * Extracts an archive, and creates the directory. It refuses archives that are damaged, or that
   * would write outside of the directory.
   */
  unzipFile(archivePath: string, directory: string): Promise<void>;

  isCharging(): Promise<boolean>;
  /** The phone's battery level in percent. */
  getBatteryLevel(): Promise<number>;

  /** Whether captions are on in the phone's own settings. */
  areClosedCaptionsEnabled?(): Promise<boolean>;

  /** Hides the navigation bar, which only Android has. */
  hideNavigationBar(): Promise<void>;
  showNavigationBar(): Promise<void>;
  /** Hides the home indicator, which iOS has instead of a navigation bar. */
  setPrefersHomeIndicatorAutoHidden(isHidden: boolean): Promise<void>;

  // Nobody calls the following functions yet, as `#native/files`, `#native/keep-awake` and
  // `DeviceOrientationManager` do the same.
  getDocumentDirectoryPath(): Promise<string>;
  /** The directory for files of movement assessments. */
  getDomainAbsoluteStoragePath(): Promise<string>;
  /** Writes a file. The content is in Base64. */
  writeFile(path: string, content: string): Promise<void>;
  /** Deletes a file, or a directory with its content. */
  unlink(path: string): Promise<void>;
  /** Deletes the camera's recordings in a directory. */
  deleteRecordedVideos(directory: string): Promise<boolean | undefined>;
  toggleScreenWake(isKeptAwake: boolean): Promise<void>;
  lockOrientationLandscape(): Promise<void>;
  lockOrientationPortrait(): Promise<void>;
}

export const NativeUtils = nativeModule<NativeUtilsModule>('NativeUtils');
