import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, uploadedLogs } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { preparePhone } from '../feedback.fixtures';
import {
  AuthenticationTokenError,
  FetchApiError,
  FetchNetworkError,
  InternetNotReachableError,
} from './errors';
import { extractDeviceMetadata } from './extractDeviceMetadata';
import { nordixFeedbackApi } from './nordixFeedbackApi';
import { requestUploadLogs } from './requestUploadLogs';

const service = simulatedCloud.service('feedback');

beforeEach(() => preparePhone({ paired: true }));

test('the record lists the phone, then the connected band', async () => {
  expect(await extractDeviceMetadata()).toMatchObject({
    deviceOS: 'Android',
    devices: [
      { name: 'test.simulated.rivuze', deviceSerialNumber: 'SIM0000000001', version: '1.0.0' },
      { deviceType: 'C5VJ8R3NZ6HGDE', version: expect.stringMatching(/^\d+$/) },
    ],
  });

  simulatedPhone.band.leaveReach();
  expect((await extractDeviceMetadata()).devices).toHaveLength(1);
});

test.each([
  ['offline', () => simulatedPhone.network.goOffline(), InternetNotReachableError],
  [
    'a network that is lost on the way',
    () => {
      service.delay(5000);
      setTimeout(() => simulatedPhone.network.goOffline(), 200);
    },
    InternetNotReachableError,
  ],
  ['signed out', () => simulatedPhone.reset(), AuthenticationTokenError],
  ['a lost answer', () => service.loseAnswer(), FetchNetworkError],
  ['a refusal', () => service.refuse(500), FetchApiError],
])('%s has its own error', async (_, prepare, ErrorClass) => {
  const metadata = await extractDeviceMetadata();
  prepare();

  await expect(
    nordixFeedbackApi.sendFeedback('Bug', metadata, 'maya', 'Summary', 'Description'),
  ).rejects.toBeInstanceOf(ErrorClass);
});

test("a band that gives no log doesn't hold back the application's", async () => {
  simulatedPhone.steps.refuse('DeviceLogs.requestBandLog');

  expect(await requestUploadLogs()).toBe(false);
  expect(simulatedPhone.metrics.values('requestUploadLogs', 'RequestRosselDeviceLog')).toEqual([1]);
  expect(uploadedLogs()).toHaveLength(1);
});
