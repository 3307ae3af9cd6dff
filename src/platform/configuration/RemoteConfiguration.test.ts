import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { RemoteConfiguration } from './index';

const { remoteConfiguration: service, build } = simulatedPhone;
const NAME = 'RivuzeUlvet-1.0';
const APP_ID = 'resource:cloud:remote-config:eu-north-1:42:appConfig:Rivuze_Test';

test('reads the document anew each time', async () => {
  for (const size of [1, 2]) {
    service.setDocument(NAME, { size });
    expect(await RemoteConfiguration.getRemoteConfiguration(NAME)).toEqual({ size });
  }
});

test.each(['{', 'null', '[]', '7'])('rejects the document %s', async (text) => {
  service.setText(NAME, text);
  await expect(RemoteConfiguration.getRemoteConfiguration(NAME)).rejects.toMatchObject({
    name: 'UnreadableDocumentError',
  });
});

test('subscribers hear the present document and every change that can be read', async () => {
  const heard: unknown[] = [];
  service.setDocument(NAME, { size: 1 });
  RemoteConfiguration.subscribeToRemoteConfiguration(NAME, () => {
    throw new Error('A reader with a fault');
  });
  RemoteConfiguration.subscribeToRemoteConfiguration(NAME, ({ size }) => heard.push(size));
  await vi.waitFor(() => expect(heard).toContain(1));

  heard.length = 0;
  service.setText(NAME, '{');
  service.setDocument('RivuzePrivacy-1.0', { size: 9 });
  service.setDocument(NAME, { size: 2 });
  expect(heard).toEqual([2]);
});

test('takes an application id with text around it', async () => {
  await RemoteConfiguration.setRemoteConfigurationAppId(`id ${APP_ID}/stage`);
  expect(await RemoteConfiguration.getRemoteConfigurationAppId()).toBe(`id ${APP_ID}/stage`);
});

test.each([
  ['debug', APP_ID.replace('appConfig:', ''), 'Invalid AppId Pattern'],
  ['debug', APP_ID.replace('42', 'mine'), 'Invalid AppId Pattern'],
  ['store', 'nonsense', 'Invalid AppId Pattern'],
  ['store', APP_ID, 'Not supported in production builds'],
] as const)('a %s build refuses %s', async (buildType, appId, message) => {
  const before = service.appId();
  build.setType(buildType);
  await expect(RemoteConfiguration.setRemoteConfigurationAppId(appId)).rejects.toThrow(message);
  expect(service.appId()).toBe(before);
});
