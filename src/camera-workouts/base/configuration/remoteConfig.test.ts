/*
 * Checks how a remote document is laid over the defaults and the build's settings. The
 * configuration in force is shared by the whole module, so each test puts the defaults back when
 * it ends.
 */
import { expect, onTestFinished, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  applyRemoteDocument,
  defaultConfig,
  getArtifactsAddress,
  ingestionEndpointOf,
  isOldIOS,
  remoteConfig,
} from './remoteConfig';

test('a document changes what it has, and what it has of another kind keeps its default', () => {
  onTestFinished(() => applyRemoteDocument());

  applyRemoteDocument({ VOLUME_TRAINER: 5, VOLUME_SFX: 'loud', oldIOSDevices: null, other: 1 });

  // 'loud' and null have the wrong type and fall back one by one, and the unknown key is dropped.
  expect(remoteConfig.current).toEqual({ ...defaultConfig, VOLUME_TRAINER: 5 });
  // Parsing throws before anything is assigned, so the earlier document stays in force.
  expect(() => applyRemoteDocument('[]')).toThrow('Expected Object');
  expect(remoteConfig.current.VOLUME_TRAINER).toBe(5);
});

test("a document's hosts and keys take the place of the build's", () => {
  onTestFinished(() => applyRemoteDocument());
  expect(getArtifactsAddress()).toBe('https://artifacts.simulated.test/v2/deviceArtifacts/');

  applyRemoteDocument({
    ARVEX_API_URL: 'https://other.test/',
    INGESTION_BETA_DOMAIN: 'beta.test',
    INGESTION_BETA_APIKEY: 'key',
  });

  expect(getArtifactsAddress()).toBe('https://other.test/');
  expect(ingestionEndpointOf('BETA')).toEqual({ domain: 'beta.test', apiKey: 'key' });
});

test('an old iPhone is known by its model, which a document may add', () => {
  onTestFinished(() => applyRemoteDocument());
  const { platform } = simulatedPhone;
  expect(isOldIOS()).toBe(false);
  platform.set('ios', { deviceModel: 'iPhone12,8' });
  expect(isOldIOS()).toBe(true);

  applyRemoteDocument({ oldIOSDevices: ['iPhone15,2'] });
  // A document's list replaces the default one, so iPhone12,8 no longer counts as old.
  expect(isOldIOS()).toBe(false);
  platform.set('ios', { deviceModel: 'iPhone15,2' });
  expect(isOldIOS()).toBe(true);
});
