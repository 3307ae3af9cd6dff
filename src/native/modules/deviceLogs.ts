import { nativeModule } from '../nativeModule';

export interface LogFile {
  /** The file's id, which is unique among all phones. */
  id: string;
  /** The band that wrote the log. Null for the application's own log. */
  band: { deviceType: string; serialNumber: string } | null;
  /** The support session for which the log was collected. */
  sessionId: string | null;
}

/** Logs as files that can be uploaded. The phone keeps each until it's deleted, or for a week. */
export interface DeviceLogsModule {
  /**
   * Reads the paired band's log for the next collection. Rejects with "NOT_CONNECTED" while the
   * band is disconnected. Without a band, it does nothing.
   */
  requestBandLog(): Promise<void>;
  /** Creates files with the application's log, and with the band's if one has been read since. */
  collectLogFiles(sessionId: string | null): Promise<LogFile[]>;
  /** All stored files, the oldest first. */
  listLogFiles(): Promise<LogFile[]>;
  readLogFile(id: string): Promise<string>;
  deleteLogFile(id: string): Promise<void>;
}

export const NativeDeviceLogs = nativeModule<DeviceLogsModule>('DeviceLogs');
