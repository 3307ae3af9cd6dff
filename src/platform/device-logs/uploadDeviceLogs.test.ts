import { expect, test, vi } from 'vitest';

import { BuildInfo, Log } from '#platform/utilities';
import { simulatedCloud, uploadedLogs } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import {
  createDETUploadUrl,
  DETDeviceType,
  requestRosselDeviceLog,
  RivuzeLogContentType,
  uploadDeviceLogs,
} from './index';

const { deviceLogs, network, steps } = simulatedPhone;
const service = simulatedCloud.service('logUpload');
const BAND = {
  deviceType: simulatedPhone.band.deviceType,
  serialNumber: simulatedPhone.band.serialNumber,
};

const start = () => launch(() => import('./index'));
const allUploaded = () => vi.waitUntil(() => deviceLogs.files().length === 0);

test("the application's log goes up, and that of a band that is slow to give it", async () => {
  simulatedPhone.band.pair();
  Log.info('Sleep', 'The night is loaded.');
  const band = steps.stopBefore('DeviceLogs.requestBandLog');

  void requestRosselDeviceLog();
  const upload = uploadDeviceLogs('session 7\n');
  await band.reached;
  setTimeout(band.goOn, 10);
  await upload;

  expect(uploadedLogs()).toMatchObject([
    {
      deviceType: DETDeviceType,
      serialNumber: BuildInfo.getDeviceSerialNumber(),
      contentType: RivuzeLogContentType,
      tag: 'session%207%0A',
      text: expect.stringContaining('The night is loaded.'),
    },
    BAND,
  ]);
  expect(deviceLogs.files()).toEqual([]);
});

test('a band that never answers costs its time limit, and not the upload', async () => {
  vi.useFakeTimers();
  steps.silence('DeviceLogs.requestBandLog');

  const request = requestRosselDeviceLog();
  const upload = uploadDeviceLogs();
  await vi.advanceTimersByTimeAsync(10_000);

  await expect(request).rejects.toThrow('Timeout');
  await upload;
  expect(uploadedLogs()).toHaveLength(1);
});

test.each([
  { trouble: 'no network', cause: () => network.goOffline(), filesLeft: 1 },
  { trouble: 'status 503', cause: () => service.refuse(503), filesLeft: 1 },
  { trouble: 'a file that is too large', cause: () => service.refuse(413), filesLeft: 0 },
])('with $trouble the upload fails, and leaves $filesLeft', async ({ cause, filesLeft }) => {
  cause();

  await expect(uploadDeviceLogs()).rejects.toMatchObject({ name: 'LogUploadError' });
  expect(deviceLogs.files()).toHaveLength(filesLeft);
});

test("a file that fails doesn't hold the other back", async () => {
  simulatedPhone.band.pair();
  await requestRosselDeviceLog();
  service.refuse(503, 1);

  await expect(uploadDeviceLogs()).rejects.toThrow('503');
  expect(uploadedLogs()).toMatchObject([BAND]);
});

test('what is left goes up when the internet comes back, and when the application does', async () => {
  const logs = await start();
  logs.initializeDeviceLogsUploadRetryManager();

  network.goOffline();
  await logs.uploadDeviceLogs('first').catch(vi.fn());
  network.goOnline();
  simulatedPhone.appState.set('inactive');
  simulatedPhone.appState.set('active');
  await allUploaded();
  expect(service.requests()).toHaveLength(1);

  service.loseAnswer(1);
  await expect(logs.uploadDeviceLogs('second')).rejects.toThrow('not uploaded');
  simulatedPhone.appState.set('background');
  simulatedPhone.appState.set('active');
  await allUploaded();
  expect(uploadedLogs().map(({ tag }) => tag)).toEqual(['first', 'second']);
});

test('killed at any step, the next start uploads what was collected, once', async () => {
  await killAtEveryStep({
    start,
    run: (logs) => logs.uploadDeviceLogs(),
    check: async (logs, { moment, step }) => {
      logs.initializeDeviceLogsUploadRetryManager();
      await allUploaded();

      const wasCollected = !(moment === 'before' && step === 'DeviceLogs.collectLogFiles');
      expect(uploadedLogs()).toHaveLength(wasCollected ? 1 : 0);
    },
  });
});

test.each([
  ['../A 1?', '..%2FA%201%3F'],
  ['', 'Unknown'],
])('the serial number "%s" stays one part of the address', (serialNumber, part) => {
  expect(createDETUploadUrl(serialNumber, 'TYPE')).toBe(
    `https://log-upload.simulated.test/devices/TYPE/${part}/logs`,
  );
});
