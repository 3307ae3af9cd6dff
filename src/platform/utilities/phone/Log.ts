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
 * Writing never throws. Support reads these lines: no token, cookie or code belongs in one, and what
 * tells about a body, a mood or a plan is for "debug" and "verbose", which a store build leaves out.
 */
export const Log = {
  ...atEveryLevel((level) => (tag: string, message: string) => {
    if (!isForDevelopers(level) || !isStoreBuild()) writeToNativeLog(level, tag, message);
  }),

  /** Sends the lines that the phone has collected to support, labelled with a session's id. */
  uploadLogs: async (sessionId?: string): Promise<void> => NativeLog.uploadLogs(sessionId ?? null),
};

export type Logger = Record<LogLevel, (message: string) => void>;

/** `Log`, bound to one tag. */
export function createLogger(tag: string): Logger {
  return atEveryLevel((level) => (message: string) => Log[level](tag, message));
}
