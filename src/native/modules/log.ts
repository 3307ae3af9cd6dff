import { nativeModule } from '../nativeModule';

export type LogLevel = 'verbose' | 'debug' | 'info' | 'warn' | 'error';

/** The phone's log. It keeps lines for a while, and can send them to support. */
export interface LogModule {
  write(level: LogLevel, tag: string, message: string): void;
  uploadLogs(sessionId: string | null): Promise<void>;
}

export const NativeLog = nativeModule<LogModule>('Log');

/** Writes a line to the log. Never throws, as it's often called while handling a failure. */
export function writeToNativeLog(level: LogLevel, tag: string, message: string): void {
  try {
    NativeLog.write(level, tag, message);
  } catch {
    console.warn(`${level} ${tag}: ${message}`);
  }
}
