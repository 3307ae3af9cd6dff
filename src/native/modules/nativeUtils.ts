import { nativeModule } from '../nativeModule';

/** What the camera features ask of the shell. Its files are those of `#native/files`. */
export interface NativeUtilsModule {
  /** A directory for camera workouts, which exists. Without this, they make one of their own. */
  getAiwCachesDirectoryPath?(): Promise<string>;
  exists(path: string): Promise<boolean>;
  /** Succeeds for a directory that exists. */
  mkdir(path: string): Promise<void>;
  /** In seconds: how long one recording is, or all in that directory together. */
  getVideoDuration(path: string): Promise<number>;

  /** In lower-case hexadecimal digits. */
  getFileMD5Checksum(path: string): Promise<string>;
  /** Makes the directory. An archive that is damaged, or wants to write outside of it, is refused. */
  unzipFile(archivePath: string, directory: string): Promise<void>;

  isCharging(): Promise<boolean>;
  /** In percent. */
  getBatteryLevel(): Promise<number>;

  /** Whether the phone's own settings ask for captions. */
  areClosedCaptionsEnabled?(): Promise<boolean>;

  /** Android alone has that bar. */
  hideNavigationBar(): Promise<void>;
  showNavigationBar(): Promise<void>;
  /** iOS has this in the place of a navigation bar. */
  setPrefersHomeIndicatorAutoHidden(isHidden: boolean): Promise<void>;

  // Nobody calls these yet: `#native/files`, `#native/keep-awake` and `DeviceOrientationManager` do it.
  getDocumentDirectoryPath(): Promise<string>;
  /** Where movement assessments may keep their files. */
  getDomainAbsoluteStoragePath(): Promise<string>;
  /** The content is Base64. */
  writeFile(path: string, content: string): Promise<void>;
  /** Deletes a file, or a directory with its content. */
  unlink(path: string): Promise<void>;
  /** Deletes what the camera has recorded into that directory. */
  deleteRecordedVideos(directory: string): Promise<boolean | undefined>;
  toggleScreenWake(isKeptAwake: boolean): Promise<void>;
  lockOrientationLandscape(): Promise<void>;
  lockOrientationPortrait(): Promise<void>;
}

export const NativeUtils = nativeModule<NativeUtilsModule>('NativeUtils');
