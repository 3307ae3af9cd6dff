import { nativeModule } from '../nativeModule';

export interface LogFile {
  /** Unique among all phones. */
  id: string;
  /** The band that wrote it; null for the application's own log. */
  band: { deviceType: string; serialNumber: string } | null;
  /** The support session that it was collected for. */
  sessionId: string | null;
}

/** Logs as files, ready to be uploaded. The phone keeps one until it is deleted, or for a week. */
export interface DeviceLogsModule {
  /**
   * Fetches the paired band's log, for the next collection. Rejects with "NOT_CONNECTED" while the
   * band is away. Without a band there is nothing to fetch.
   */
  requestBandLog(): Promise<void>;
  /** Makes files of the application's log, and of the band's if one has been fetched since. */
  collectLogFiles(sessionId: string | null): Promise<LogFile[]>;
  /** All that it keeps, the oldest first. */
  listLogFiles(): Promise<LogFile[]>;
  readLogFile(id: string): Promise<string>;
  deleteLogFile(id: string): Promise<void>;
}

export const NativeDeviceLogs = nativeModule<DeviceLogsModule>('DeviceLogs');
