/*
 * Runs the file functions against the simulated phone and cloud, from plain reads and writes to a
 * full phone, a kill at any step, and transfers that fail or are given up. Each test starts with
 * `directory` open. Several end by comparing `files.paths()` with what should remain, so a spare
 * file that `writeWhole` leaves behind makes them fail.
 */
import { encode } from 'js-base64';
import { beforeEach, describe, expect, test } from 'vitest';

import { mediaAddresses, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import {
  deleteFile,
  downloadFile,
  getFileSize,
  listFiles,
  moveFile,
  openDirectory,
  readFile,
  uploadFile,
  writeFile,
} from './index';

const { files, network, steps } = simulatedPhone;
const PICTURE = mediaAddresses.picture('walk');
/**
 * The contents are Base64, but sizes count the decoded bytes: 3 for "old" and 9 for "quite new".
 */
const OLD = encode('old');
const NEW = encode('quite new');

let directory = '';

beforeEach(async () => {
  directory = await openDirectory('scans/kept');
});

const at = (name: string) => `${directory}/${name}`;

test('files are written, read, moved, listed, measured and deleted', async () => {
  await writeFile(at('front'), OLD);
  await writeFile(`file://${at('front')}`, NEW);
  await writeFile(at('back'), OLD);
  // "back" already exists with the old content. The move replaces it, so afterwards only "back" is
  // there, with the new content.
  await moveFile(at('front'), at('back'));
  await openDirectory('scans/kept/empty');

  expect(await readFile(at('back'))).toBe(NEW);
  expect(await listFiles(directory)).toEqual([
    { name: 'back', size: 9, isDirectory: false },
    { name: 'empty', size: 0, isDirectory: true },
  ]);
  // A directory's size is the sum of what it contains, at any depth: "kept" has "back" with 9
  // bytes and "empty" with 0.
  expect(await getFileSize(await openDirectory('scans'))).toBe(9);

  await deleteFile(directory);
  // Deleting what is already gone must not reject.
  await deleteFile(directory);
  expect(await getFileSize(at('back'))).toBeNull();
  expect(await listFiles(directory)).toEqual([]);
  await expect(readFile(at('back'))).rejects.toThrow('ENOENT');
});

test.each(['/documents/50%20', '/documents/../other', 'documents/a'])(
  '"%s" is no path',
  async (path) => {
    // In turn, these paths have a "%", a ".." and no leading slash. `readFile` is async, so the
    // error that `toPath` throws arrives as a rejection.
    await expect(readFile(path)).rejects.toThrow('no path of a private file');
  },
);

test('a full phone refuses a file, keeps the old one, and has room again after a deletion', async () => {
  await writeFile(at('front'), OLD);
  // The new content needs 9 bytes, so its spare file doesn't fit, and the move that would replace
  // the old file is never reached.
  files.setFreeSpace(5);

  await expect(writeFile(at('front'), NEW)).rejects.toThrow('ENOSPC');
  expect(await readFile(at('front'))).toBe(OLD);
  expect(files.paths()).toEqual([at('front')]);

  await deleteFile(at('front'));
  // The 5 free bytes and the 3 of the deleted file. A leftover from the failed write would make
  // this smaller.
  expect(files.freeSpace()).toBe(8);
});

test('a kill leaves the old file or the new one, and at most a spare one beside it', async () => {
  const picture = await simulatedCloud.handle(new Request(PICTURE));
  const pictureSize = (await picture.text()).length;
  await killAtEveryStep({
    prepare: () => {
      simulatedPhone.reset();
      files.put('/documents/front', { size: 3, content: OLD });
    },
    start: () => launch(() => import('./index')),
    async run(room) {
      await room.writeFile('/documents/front', NEW);
      await room.downloadFile(PICTURE, '/documents/walk.svg');
    },
    async check(room) {
      // The content goes to a spare file first and takes the final name only by a move, so a kill
      // can't expose a partial file.
      expect([OLD, NEW]).toContain(await room.readFile('/documents/front'));
      // Null if the kill came before the move. Any other size would mean an incomplete picture
      // under its final name.
      expect([null, pictureSize]).toContain(await room.getFileSize('/documents/walk.svg'));
      // What remains besides the two final names can only be a spare file, such as
      // "/documents/front.1.part". The check also passes if nothing remains.
      const others = files.paths().filter((path) => !/(front|walk\.svg)$/.test(path));
      expect(others.every((path) => path.endsWith('.part'))).toBe(true);
    },
  });
});

describe('a download', () => {
  test('brings the whole file', async () => {
    await downloadFile(PICTURE, at('walk.svg'));
    const shown = await (await simulatedCloud.handle(new Request(PICTURE))).text();
    // `readFile` returns Base64, so the expected text is encoded too.
    expect(await readFile(at('walk.svg'))).toBe(encode(shown));
  });

  test.each([
    ['refused', PICTURE, () => simulatedCloud.service('mediaHost').refuse(403), 'answered 403'],
    ['cut off', mediaAddresses.clip('broken'), () => {}, 'bytes have come'],
    ['offline', PICTURE, () => network.goOffline(), 'Network request failed'],
  ])('that is %s leaves what was there', async (_, address, causeTrouble, message) => {
    await writeFile(at('walk.svg'), OLD);
    // This comes after the old file is written, so the trouble affects only the download. The
    // broken clip needs none, as its address alone causes the failure.
    causeTrouble();
    await expect(downloadFile(address, at('walk.svg'))).rejects.toThrow(message);
    expect(await readFile(at('walk.svg'))).toBe(OLD);
    expect(files.paths()).toEqual([at('walk.svg')]);
  });

  test.each([
    ['is under way', steps.stopAfter, 'media.simulated.test/pictures/walk.svg'],
    ['has not begun', steps.stopBefore, 'Files.download'],
    ['has just ended', steps.stopAfter, 'Files.download'],
  ])('that is given up when it %s fails at once, and leaves nothing', async (_, stopAt, step) => {
    // The stop has to be set before the download starts, or the step could pass unnoticed.
    const stop = stopAt(step);
    const attempt = new AbortController();
    const download = downloadFile(PICTURE, at('walk.svg'), { signal: attempt.signal });
    await stop.reached;

    attempt.abort();
    // The step is still held here, so this passes only if the abort itself rejects the download,
    // without waiting for the phone.
    await expect(download).rejects.toMatchObject({ name: 'AbortError' });
    stop.goOn();
    // The host's answer still arrives.
    await new Promise((resolve) => setTimeout(resolve));
    // `writeWhole` has removed the spare file by now, but a download that ends later can write it
    // again. `downloadFile` then removes it a second time, because the signal is aborted.
    expect(files.paths()).toEqual([]);
  });
});

test('an upload sends the file itself, and fails when the host refuses it', async () => {
  const { host } = new URL(PICTURE);
  await writeFile(at('front.txt'), NEW);
  const upload = () =>
    uploadFile(at('front.txt'), `https://${host}/uploads/front?signature=secret`, {
      method: 'PUT',
      headers: { 'content-type': 'text/plain', 'x-part': '1' },
    });

  await expect(upload()).rejects.toMatchObject({
    name: 'FileTransferError',
    status: 404,
    message: expect.not.stringContaining('secret'),
  });
  // The host gets the file's bytes, not the Base64 that `writeFile` took.
  expect(simulatedCloud.service('mediaHost').requests()).toMatchObject([
    { method: 'PUT', headers: { 'x-part': '1' }, body: 'quite new' },
  ]);
});
