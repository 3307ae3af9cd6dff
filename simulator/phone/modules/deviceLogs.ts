import type { DeviceLogsModule, LogFile } from '#native';
import { simulatedState } from '#simulator/state';

import * as bands from '../band/bands';
import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { log } from './log';

const KEPT_FOR_MS = 7 * 24 * 60 * 60 * 1000;
/** The length of a log file. It is short, because the preview stores the files in the browser. */
const LINES_IN_A_FILE = 200;

type Band = NonNullable<LogFile['band']>;

interface StoredFile {
  file: LogFile;
  text: string;
  madeAt: number;
}

const stored = simulatedState<StoredFile[]>('phone.deviceLogs', () => []);
const filesMade = simulatedState('phone.deviceLogs.made', () => 0);
/** The band whose log waits for the next collection. */
const fetchedFrom = simulatedState<Band | null>('phone.deviceLogs.fetched', () => null);

const kept = () => stored.get().filter(({ madeAt }) => Date.now() - madeAt < KEPT_FOR_MS);
const files = () => kept().map(({ file }) => file);

function makeFile(band: Band | null, sessionId: string | null, text: string): LogFile {
  filesMade.update((count) => count + 1);
  const file = { id: `log-${filesMade.get()}`, band, sessionId };
  stored.set([...kept(), { file, text, madeAt: Date.now() }]);
  return file;
}

function applicationLog(): string {
  const lines = log.lines().slice(-LINES_IN_A_FILE);
  return lines.map(({ level, tag, message }) => `${level} ${tag}: ${message}`).join('\n');
}

simulateModule<DeviceLogsModule>('DeviceLogs', {
  async requestBandLog() {
    const paired = Object.values(bands).find(({ isPaired }) => isPaired());
    if (paired && !paired.isConnected()) throw nativeError('NOT_CONNECTED');
    fetchedFrom.set(
      paired ? { deviceType: paired.deviceType, serialNumber: paired.serialNumber } : null,
    );
  },

  async collectLogFiles(sessionId) {
    const band = fetchedFrom.get();
    fetchedFrom.set(null);
    const own = makeFile(null, sessionId, applicationLog());
    return band ? [own, makeFile(band, sessionId, `The log of ${band.serialNumber}`)] : [own];
  },

  listLogFiles: async () => files(),

  async readLogFile(id) {
    const found = kept().find(({ file }) => file.id === id);
    if (!found) throw nativeError('FILE_NOT_FOUND');
    return found.text;
  },

  deleteLogFile: async (id) => stored.set(kept().filter(({ file }) => file.id !== id)),
});

export const deviceLogs = {
  /** The logs that wait for their upload. */
  files,
};
