import {
  DocumentDirectoryPath,
  downloadFile,
  exists,
  mkdir,
  moveFile,
  readDir,
  readFile,
  stat,
  stopDownload,
  unlink,
  writeFile,
} from '@dr.pogodin/react-native-fs';
import { Platform } from 'react-native';

import type { FilesModule } from '../modules/files';

/** Functions that cancel transfers, by their ids. */
const cancellations = new Map<number, () => void>();

async function remove(path: string) {
  if (await exists(path)) await unlink(path);
}

/**
 * Moves a file on iOS, which can't replace an existing one. So that is moved away first, and
 * returns if the move fails.
 */
async function moveOnIos(from: string, to: string): Promise<void> {
  if (!(await exists(to))) return moveFile(from, to);

  const aside = `${to}.old.part`;
  await remove(aside);
  await moveFile(to, aside);
  try {
    await moveFile(from, to);
  } catch (error) {
    await moveFile(aside, to);
    throw error;
  }
  return remove(aside);
}

function findHeader(headers: Record<string, string> = {}, wanted: string): string | undefined {
  return Object.entries(headers).find(([name]) => name.toLowerCase() === wanted)?.[1];
}

const download: FilesModule['download'] = async (path, { id, url, headers }) => {
  const settled = new Promise<Awaited<ReturnType<typeof downloadFile>['promise']>>(
    (resolve, reject) => {
      const { jobId, promise } = downloadFile({
        fromUrl: url,
        toFile: path,
        // Without this, the announced size may be that of a compressed file.
        headers: { ...headers, 'Accept-Encoding': 'identity' },
        cacheable: false,
        // This rejects, as the library's promise never settles on iOS if a download is interrupted.
        resumable: () => reject(new Error('The download was cut off.')),
      });
      cancellations.set(id, () => stopDownload(jobId));
      promise.then(resolve, reject);
    },
  );

  try {
    const { statusCode, headers: answered } = await settled;
    const size = findHeader(answered, 'content-length');
    return { status: statusCode, announcedSize: size === undefined ? null : Number(size) };
  } catch (error) {
    await remove(path).catch(() => {});
    throw error;
  } finally {
    cancellations.delete(id);
  }
};

const upload: FilesModule['upload'] = (path, { id, url, method, headers }) =>
  new Promise<{ status: number }>((resolve, reject) => {
    const request = new XMLHttpRequest();
    const fail = () => reject(new TypeError('Network request failed'));
    Object.assign(request, {
      onload: () => resolve({ status: request.status }),
      onerror: fail,
      ontimeout: fail,
      onabort: fail,
    });
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    cancellations.set(id, () => request.abort());
    // This sends a file without reading it. The toolkit can do that, but `fetch` can't.
    Reflect.apply(request.send, request, [{ uri: `file://${path}` }]);
  }).finally(() => cancellations.delete(id));

/** The library's functions, in a form that works on both systems. */
export const deviceFiles: FilesModule = {
  documentsDirectory: DocumentDirectoryPath,

  async find(path) {
    if (!(await exists(path))) return null;
    const found = await stat(path);
    return { size: found.size, isDirectory: found.isDirectory() };
  },

  async list(directory) {
    if (!(await exists(directory))) return [];
    const entries = await readDir(directory);
    return entries.map((entry) => ({
      name: entry.name,
      size: entry.size,
      isDirectory: entry.isDirectory(),
    }));
  },

  read: (path) => readFile(path, 'base64'),
  write: (path, content) => writeFile(path, content, 'base64'),

  move: (from, to) => (Platform.OS === 'ios' ? moveOnIos(from, to) : moveFile(from, to)),

  remove,
  makeDirectory: (path) => mkdir(path, { NSURLIsExcludedFromBackupKey: true }),
  download,
  upload,
  cancelTransfer: (id) => cancellations.get(id)?.(),
};
