import { NativeLog, writeToNativeLog, type LogLevel } from '#native';

function atEveryLevel<Write>(create: (level: LogLevel) => Write): Record<LogLevel, Write> {
  return {
    verbose: create('verbose'),
    debug: create('debug'),
    info: create('info'),
    warn: create('warn'),
    error: create('error'),
  };
}

/** Writing never throws. Support reads these lines: no token, cookie or code belongs in one. */
export const Log = {
  ...atEveryLevel(
    (level) => (tag: string, message: string) => writeToNativeLog(level, tag, message),
  ),

  /** Sends the lines that the phone has collected to support, labelled with a session's id. */
  uploadLogs: async (sessionId?: string): Promise<void> => NativeLog.uploadLogs(sessionId ?? null),
};

export type Logger = Record<LogLevel, (message: string) => void>;

/** `Log`, bound to one tag. */
export function createLogger(tag: string): Logger {
  return atEveryLevel((level) => (message: string) => Log[level](tag, message));
}
