import { Log, type Logger } from '#platform/utilities';

import { DomainStats } from './DomainStats';

/** The default tag of all log lines about camera workouts. */
export const LogTag = { AIW: 'AIW' } as const;

export interface TaggedLogger extends Logger {
  /** Returns a log whose lines begin with the tag. Tags can be nested, with the outermost first. */
  withTag: (tag: string) => TaggedLogger;
}

let currentTag: string = LogTag.AIW;

function tagged(tag: string, parent: Logger): TaggedLogger {
  const write = (level: keyof Logger) => (message: string) => parent[level](`<${tag}>: ${message}`);
  const logger: Logger = {
    verbose: write('verbose'),
    debug: write('debug'),
    info: write('info'),
    warn: write('warn'),
    error: write('error'),
  };
  return { ...logger, withTag: (inner) => tagged(inner, logger) };
}

const root: Logger = {
  verbose: (message) => Log.verbose(currentTag, message),
  debug: (message) => Log.debug(currentTag, message),
  info: (message) => Log.info(currentTag, message),
  warn: (message) => Log.warn(currentTag, message),
  error(message) {
    DomainStats.errorStats.countLogError();
    Log.error(currentTag, message);
  },
};

/** The log of camera workouts. Each component creates its own with `withTag`. */
export const AiwLogger = {
  ...root,
  withTag: (tag: string) => tagged(tag, root),
  setLogTag(tag: string) {
    currentTag = tag;
  },
  dispose() {
    root.info('Disposing AiwLogger');
    currentTag = LogTag.AIW;
  },
};
