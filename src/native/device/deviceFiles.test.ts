import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';

import { deviceFiles } from './deviceFiles';

interface Job {
  toFile: string;
  resumable(): void;
}

const library = vi.hoisted(() => ({
  DocumentDirectoryPath: '/documents',
  exists: async () => true,
  unlink: vi.fn<(path: string) => Promise<void>>(async () => {}),
  moveFile: vi.fn<(from: string, to: string) => Promise<void>>(async () => {}),
  downloadFile: vi.fn<(job: Job) => { jobId: number; promise: Promise<object> }>(),
  stopDownload: vi.fn<(jobId: number) => void>(),
}));

// The library is mocked, as it can't be loaded without a phone.
vi.mock('@dr.pogodin/react-native-fs', () => library);

const download = () =>
  deviceFiles.download('/documents/a', { id: 1, url: 'https://host.test/a', headers: {} });

test("the announced size is found whatever the header's case", async () => {
  const answer = { statusCode: 200, headers: { 'Content-Length': '12' } };
  library.downloadFile.mockReturnValue({ jobId: 7, promise: Promise.resolve(answer) });
  expect(await download()).toEqual({ status: 200, announcedSize: 12 });
});

test('a download that iOS cuts off fails, though its promise never settles', async () => {
  library.downloadFile.mockReturnValue({ jobId: 7, promise: new Promise(() => {}) });
  const running = download();
  deviceFiles.cancelTransfer(1);
  expect(library.stopDownload).toHaveBeenCalledWith(7);

  library.downloadFile.mock.lastCall?.[0].resumable();
  await expect(running).rejects.toThrow('cut off');
  expect(library.unlink).toHaveBeenCalledWith('/documents/a');
});

test('an upload that an iPhone gives up fails, though that is no "error" there', async () => {
  class Request {
    ontimeout?: () => void;
    open() {}
    send = () => this.ontimeout?.();
  }
  vi.stubGlobal('XMLHttpRequest', Request);
  const transfer = { id: 1, url: 'https://host.test/a', method: 'PUT', headers: {} };
  await expect(deviceFiles.upload('/documents/a', transfer)).rejects.toThrow('request failed');
});

test('on iOS a move that fails leaves the file that it was to replace', async () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  const files = new Map([['/kept', 'old']]);
  library.unlink.mockImplementation(async (path) => void files.delete(path));
  library.moveFile.mockImplementation(async (from, to) => {
    const content = files.get(from);
    if (content === undefined || files.has(to)) throw new Error(`${from} can't go to ${to}.`);
    files.delete(from);
    files.set(to, content);
  });

  await expect(deviceFiles.move('/missing', '/kept')).rejects.toThrow('/missing');
  expect([...files]).toEqual([['/kept', 'old']]);

  files.set('/new', 'new');
  await deviceFiles.move('/new', '/kept');
  expect([...files]).toEqual([['/kept', 'new']]);
});
