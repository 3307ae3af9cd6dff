import { toUint8Array } from 'js-base64';

import type { FilesModule, FileTransfer } from '#native';

import { requestAsPhone } from '../../bridge/phoneRequests';
import { onKill } from '../../bridge/runningApplication';
import { simulateModule } from '../../bridge/simulateModule';
import {
  DOCUMENTS,
  entryAt,
  fileAt,
  filesIn,
  freeSpace,
  fromBytes,
  listDirectory,
  makeDirectory,
  moveEntry,
  removeEntry,
  setFreeSpace,
  storeFile,
  type StoredFile,
} from './fileStore';

// Running transfers. They aren't simulated state, because a kill ends them.
const transfers = new Map<number, AbortController>();

onKill(() => {
  const underWay = [...transfers.values()];
  transfers.clear();
  for (const transfer of underWay) transfer.abort();
});

async function request({ id, url, headers }: FileTransfer, init: RequestInit = {}) {
  const transfer = new AbortController();
  transfers.set(id, transfer);
  return requestAsPhone(url, { ...init, headers, signal: transfer.signal });
}

export async function download(path: string, transfer: FileTransfer) {
  // An interrupted transfer leaves a partial file.
  storeFile(path, { size: 0, content: '' });
  try {
    const response = await request(transfer);
    const { ok, status, headers } = response;
    if (ok) storeFile(path, fromBytes(new Uint8Array(await response.arrayBuffer())));
    else removeEntry(path);
    const size = headers.get('content-length');
    return { status, announcedSize: size === null ? null : Number(size) };
  } catch (error) {
    if (transfers.has(transfer.id)) removeEntry(path);
    throw error;
  } finally {
    transfers.delete(transfer.id);
  }
}

export const cancelTransfer = (id: number) => transfers.get(id)?.abort();

async function upload(path: string, transfer: FileTransfer & { method: string }) {
  const { content, shows = '' } = fileAt(path);
  const body = content === undefined ? shows : new Uint8Array(toUint8Array(content));
  try {
    const { status } = await request(transfer, { method: transfer.method, body });
    return { status };
  } finally {
    transfers.delete(transfer.id);
  }
}

simulateModule<FilesModule>(
  'Files',
  {
    documentsDirectory: DOCUMENTS,
    async find(path) {
      const entry = entryAt(path);
      return entry === undefined ? null : { size: entry?.size ?? 0, isDirectory: !entry };
    },
    list: async (directory) => listDirectory(directory),
    read: async (path) => fileAt(path).content ?? '',
    write: async (path, content) => storeFile(path, fromBytes(toUint8Array(content))),
    move: async (from, to) => moveEntry(from, to),
    remove: async (path) => removeEntry(path),
    makeDirectory: async (path) => makeDirectory(path),
    download,
    upload,
    cancelTransfer,
  },
  { subjectOf: (path) => (typeof path === 'string' ? path : undefined) },
);

export const files = {
  /** The paths of all private files, or of those in the given directory. */
  paths: (directory = DOCUMENTS) => filesIn(directory).map(([path]) => path),
  /**
   * Writes a file as a native part of the phone does, such as its camera. A film is a size and what
   * it shows.
   */
  put(path: string, file: StoredFile) {
    makeDirectory(path.slice(0, path.lastIndexOf('/')));
    storeFile(path, file);
  },
  freeSpace,
  setFreeSpace,
};
