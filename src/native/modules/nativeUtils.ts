import { nativeModule } from '../nativeModule';

/** What the camera features ask of the shell. Its files are those of `#native/files`. */
export interface NativeUtilsModule {
  getDocumentDirectoryPath(): Promise<string>;
  /** Where the movement assessment keeps its files. */
  getDomainAbsoluteStoragePath(): Promise<string>;
  /** Where camera workouts keep theirs. It exists. Without this, they have a place of their own. */
  getAiwCachesDirectoryPath?(): Promise<string>;
  exists(path: string): Promise<boolean>;
  /** Succeeds for a directory that exists. */
  mkdir(path: string): Promise<void>;
  /** The content is Base64. */
  writeFile(path: string, content: string): Promise<void>;
  /** Also a directory with its content. */
  unlink(path: string): Promise<void>;
  /** The camera's, in that directory. */
  deleteRecordedVideos(directory: string): Promise<boolean | undefined>;
  /** In seconds: of one recording, or of all in that directory. */
  getVideoDuration(path: string): Promise<number>;

  /** In lower-case hexadecimal digits. */
  getFileMD5Checksum(path: string): Promise<string>;
  /** Makes the directory. An archive that is damaged, or wants to write outside of it, is refused. */
  unzipFile(archivePath: string, directory: string): Promise<void>;

  isCharging(): Promise<boolean>;
  /** In percent. */
  getBatteryLevel(): Promise<number>;

  /** As the person has set it for the whole phone, if that tells. */
  areClosedCaptionsEnabled?(): Promise<boolean>;

  /** The phone has one switch for all: `#native/keep-awake` lets several hold it. */
  toggleScreenWake(isKeptAwake: boolean): Promise<void>;
  lockOrientationLandscape(): Promise<void>;
  lockOrientationPortrait(): Promise<void>;
  /** Android alone has that bar. */
  hideNavigationBar(): Promise<void>;
  showNavigationBar(): Promise<void>;
  /** What iOS has in its place. */
  setPrefersHomeIndicatorAutoHidden(isHidden: boolean): Promise<void>;
}

export const NativeUtils = nativeModule<NativeUtilsModule>('NativeUtils');
