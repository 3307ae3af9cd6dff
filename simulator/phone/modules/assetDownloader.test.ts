import { beforeEach, expect, test } from 'vitest';

import { AssetDownloaderNative, NativeUtils } from '#native';
import { getFileSize, readFile } from '#native/files';
import { mediaAddresses, simulatedCloud } from '#simulator/cloud';
import { createZip } from '#simulator/zip';

import { simulatedPhone } from '../simulatedPhone';

const { downloads, files, network, steps } = simulatedPhone;
const CLIP = mediaAddresses.clip('squat', 2);

const download = (name = 'squat-2s.mp4', url = CLIP) =>
  AssetDownloaderNative.downloadAsset('assets', name, url);

let announced: number | null | undefined;

beforeEach(async () => {
  await download();
  announced = await AssetDownloaderNative.getAnnouncedSize?.('assets', 'squat-2s.mp4');
});

test('a download lies where the application looks for it, and tells if half is missing', async () => {
  const path = `${await NativeUtils.getAiwCachesDirectoryPath?.()}/assets/squat-2s.mp4`;
  expect(await AssetDownloaderNative.assetLocation('assets', 'squat-2s.mp4')).toBe(path);
  expect(await getFileSize(path)).toBe(announced);

  downloads.damageNext('cut off', 'squat');
  await download();
  expect(await getFileSize(path)).toBe(Math.floor((announced ?? 0) / 2));

  await AssetDownloaderNative.deleteAsset('assets', 'squat-2s.mp4');
  expect(await AssetDownloaderNative.assetExist('assets', 'squat-2s.mp4')).toBe(false);
});

test('a failed or cancelled download leaves nothing', async () => {
  simulatedCloud.service('mediaHost').refuse(404, 1);
  await expect(download('missing')).rejects.toMatchObject({ code: 'HTTP_404' });

  simulatedCloud.service('mediaHost').delay(60_000);
  const cancelled = download('cancelled');
  await AssetDownloaderNative.cancelActiveAssetDownloads();
  await expect(cancelled).rejects.toThrow('Aborted');
  const lost = download('lost');
  network.goOffline();
  await expect(lost).rejects.toThrow('Network');
  expect(files.paths()).toEqual(['/documents/aiw/assets/squat-2s.mp4']);
});

test('a download that was given up can end later', async () => {
  const stop = steps.stopBefore('AssetDownloaderNative.downloadAsset');
  const late = download('late');
  await stop.reached;
  expect(await AssetDownloaderNative.assetExist('assets', 'late')).toBe(false);
  stop.goOn();
  expect(await late).toBe('/documents/aiw/assets/late');
});

test('archives are unpacked below their directory alone, and files have their checksum', async () => {
  const put = (name: string, path: string) => {
    const bytes = createZip([[path, new TextEncoder().encode('hello')]]);
    const content = btoa(String.fromCodePoint(...bytes));
    files.put(`/documents/aiw/${name}`, { size: bytes.length, content });
    return `/documents/aiw/${name}`;
  };
  await NativeUtils.unzipFile(put('good.zip', 'in/hello.txt'), '/documents/aiw/new');
  expect(await readFile('/documents/aiw/new/in/hello.txt')).toBe(btoa('hello'));
  expect(await NativeUtils.getFileMD5Checksum('/documents/aiw/new/in/hello.txt')).toBe(
    '5d41402abc4b2a76b9719d911017c592',
  );
  const before = files.paths();
  const evil = put('evil.zip', '../evil.txt');
  await expect(NativeUtils.unzipFile(evil, '/documents/aiw/new')).rejects.toMatchObject({
    code: 'EACCES',
  });
  expect(files.paths()).toEqual([...before, evil]);
});
