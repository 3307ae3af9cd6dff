/*
 * Runs the file functions against the simulated phone's files. The first test follows one archive
 * through its whole life, so each step needs the files that the step before it left behind.
 */
import { fromUint8Array } from 'js-base64';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { createZip } from '#simulator/zip';

import { fileSystem, pathFrom } from './FileSystem';

const { files } = simulatedPhone;

test('an archive is unpacked, its files are looked for, checked, read, moved and deleted', async () => {
  const caches = await fileSystem.getDomainCachesDir();
  const directory = await fileSystem.mkdir(pathFrom(caches, 'unpacked'));
  const archive = pathFrom(caches, 'all.zip');
  const zipped = createZip([['clips.json', new TextEncoder().encode('{"title":"Übung"}')]]);
  // The content is put in as Base64, the form in which the file functions read and write it.
  files.put(archive, { size: zipped.length, content: fromUint8Array(zipped) });
  await fileSystem.unzipFile(archive, directory);

  const clips = pathFrom(directory, 'clips.json');
  expect(await fileSystem.fetchLocalJsonFile(clips)).toEqual({ title: 'Übung' });
  expect(await fileSystem.getFileMD5Checksum(clips)).toMatch(/^[\da-f]{32}$/);
  // The text has 17 characters, but `Ü` takes two bytes in UTF-8, which makes 18.
  expect(await fileSystem.getFileSize(clips)).toBe(18);
  expect(await fileSystem.getFileListInDir(directory)).toEqual(['clips.json']);

  // Even its directory doesn't exist, and still the answer is `false`, not an error.
  const missing = pathFrom(caches, 'nowhere/clips.json');
  expect(await fileSystem.filesExist([clips, archive, missing])).toEqual(
    new Map([
      [clips, true],
      [archive, true],
      [missing, false],
    ]),
  );
  expect(await fileSystem.filesExist([])).toEqual(new Map());
  await expect(fileSystem.getFileSize(missing)).rejects.toThrow('no file');

  // The target exists and is replaced, so deleting it afterwards leaves no bytes in the cache.
  await fileSystem.renameFile(clips, archive);
  expect(await fileSystem.exists(clips)).toBe(false);
  await fileSystem.unlink(archive);
  expect(await fileSystem.getDirSize(caches)).toBe(0);
});

test('a developer finds a text again as a JSON file', async () => {
  const path = await fileSystem.writeDebugStringAsJson('debug_resolve', '[1]');
  expect(path).toMatch(/\/debug_resolve\.json$/);
  expect(await fileSystem.fetchLocalJsonFile(path)).toEqual([1]);
});
