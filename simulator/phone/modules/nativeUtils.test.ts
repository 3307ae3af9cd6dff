import { expect, test } from 'vitest';

import { NativeUtils } from '#native';
import { getFileSize, readFile } from '#native/files';
import { simulatedPhone } from '#simulator/phone';

const { battery, files, platform, screen } = simulatedPhone;

test('works on the private files', async () => {
  const path = `${await NativeUtils.getDomainAbsoluteStoragePath()}/guide.mp4`;
  await NativeUtils.writeFile(path, 'AAAA');
  expect(await readFile(path)).toBe('AAAA');

  await NativeUtils.unlink(path);
  expect(await getFileSize(path)).toBeNull();
  files.setFreeSpace(2);
  await expect(NativeUtils.writeFile(path, 'AAAA')).rejects.toThrow('ENOSPC');
});

test('measures and deletes what the camera has recorded', async () => {
  const take = '/documents/recordings/take-1';
  files.put(`${take}/1.mp4`, { size: 900_000, shows: 'squat-3s' });
  files.put(`${take}/2.mp4`, { size: 300_000, shows: 'squat-1.5s' });
  expect(await NativeUtils.getVideoDuration(take)).toBe(4.5);

  expect(await NativeUtils.deleteRecordedVideos('/documents/recordings')).toBe(true);
  expect(files.paths()).toEqual([]);
  await expect(NativeUtils.getVideoDuration(take)).rejects.toThrow('ENOENT');
});

test("knows the phone's battery, and hides the bar that its system has", async () => {
  battery.setLevel(12);
  expect(await NativeUtils.getBatteryLevel()).toBe(12);

  platform.set('ios');
  await expect(NativeUtils.hideNavigationBar()).rejects.toThrow('UNSUPPORTED');
  await NativeUtils.setPrefersHomeIndicatorAutoHidden(true);
  expect(screen.isSystemBarHidden()).toBe(true);
});
