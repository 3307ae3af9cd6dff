import { nativeModule } from '../nativeModule';

export type LogLevel = 'verbose' | 'debug' | 'info' | 'warn' | 'error';

/** The phone's log, which keeps its lines for a while and can send them to support. */
export interface LogModule {
  write(level: LogLevel, tag: string, message: string): void;
  uploadLogs(sessionId: string | null): Promise<void>;
}

export const NativeLog = nativeModule<LogModule>('Log');

/** Never throws: whoever logs is often handling a failure already. */
export function writeToNativeLog(level: LogLevel, tag: string, message: string): void {
  try {
    NativeLog.write(level, tag, message);
  } catch {
    console.warn(`${level} ${tag}: ${message}`);
  }
}
