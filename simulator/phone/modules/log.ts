import type { LogLevel, LogModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { network } from './network';

export interface LogLine {
  level: LogLevel;
  tag: string;
  message: string;
}

const KEPT_LINES = 2000;

const written = simulatedState<LogLine[]>('phone.log', () => [], { fleeting: true });
const uploads = simulatedState<(string | null)[]>('phone.log.uploads', () => []);
const uploadsFail = simulatedState('phone.log.uploadsFail', () => false);

simulateModule<LogModule>(
  'Log',
  {
    write(level, tag, message) {
      written.update((lines) => [...lines.slice(1 - KEPT_LINES), { level, tag, message }]);
    },

    async uploadLogs(sessionId) {
      if (!network.isOnline()) throw nativeError('NETWORK_ERROR');
      if (uploadsFail.get()) throw nativeError('UPLOAD_FAILED');
      uploads.update((sessionIds) => [...sessionIds, sessionId]);
    },
  },
  { takesNoSteps: true },
);

function lines({ level, tag }: Partial<Omit<LogLine, 'message'>> = {}): LogLine[] {
  return written
    .get()
    .filter((line) => line.level === (level ?? line.level) && line.tag === (tag ?? line.tag));
}

export const log = {
  /** All lines or those of one level or tag, the oldest first. */
  lines,
  messages: (filter?: Parameters<typeof lines>[0]) => lines(filter).map(({ message }) => message),
  clear: () => written.set([]),
  /** The session id of each upload. */
  uploads: () => uploads.get(),
  setUploadsFailing: (areFailing: boolean) => uploadsFail.set(areFailing),
};
