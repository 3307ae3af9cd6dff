import { NativeLog, writeToNativeLog, type LogLevel } from '#native';

import { isStoreBuild } from './BuildInfo';

function atEveryLevel<Write>(create: (level: LogLevel) => Write): Record<LogLevel, Write> {
  return {
    verbose: create('verbose'),
    debug: create('debug'),
    info: create('info'),
    warn: create('warn'),
    error: create('error'),
  };
}

const isForDevelopers = (level: LogLevel) => level === 'verbose' || level === 'debug';

/**
 * The application's log. Writing never throws. Support reads these lines, so never log a token,
 * cookie or code. Details on a person's body, mood or plans may only use "debug" and "verbose",
 * which a store build leaves out.
 */
export const Log = {
  ...atEveryLevel((level) => (tag: string, message: string) => {
    if (!isForDevelopers(level) || !isStoreBuild()) writeToNativeLog(level, tag, message);
  }),

  /** Sends the collected log to support, labeled with a session's id. */
  uploadLogs: async (sessionId?: string): Promise<void> => NativeLog.uploadLogs(sessionId ?? null),
};

export type Logger = Record<LogLevel, (message: string) => void>;

/** Creates a `Log` with a fixed tag. */
export function createLogger(tag: string): Logger {
  return atEveryLevel((level) => (message: string) => Log[level](tag, message));
}
