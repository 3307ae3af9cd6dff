import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  compareFrameAssets,
  createVbcDataSource,
  fetchRemoteConfig,
  getCloudStorageOptInSetting,
  getLatestTrackingId,
  getTrackingId,
  getWhitelistedVbcFeatures,
  sendVbcUserInteractionEvent,
  setCloudStorageOptInSetting,
} from './index';

const { analytics, build, gates, log, metrics, remoteConfiguration } = simulatedPhone;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  featureGateHandler.clearFeatureMap();
  initializeFeatureGateHandler(featureGateHandler);
});

const successOfFeatures = () =>
  metrics.values('vbc.featureAnalytics.getWhitelistedVbcFeatures', 'SuccessRate');

test('a capture is labelled with the beta features that the person has', async () => {
  gates.grant({ pools: ['Zumi', 'Other', 'Tarvo'] });
  expect(Object.entries(await getWhitelistedVbcFeatures())).toEqual([
    ['Tarvo', 'true'],
    ['Zumi', 'true'],
  ]);

  build.setType('store');
  expect(await getWhitelistedVbcFeatures()).toEqual({});
  expect(successOfFeatures()).toEqual([1, 1]);
});

test('without the gating service a capture keeps the labels that were known last', async () => {
  gates.grant({ pools: ['Zumi'] });
  expect(await getWhitelistedVbcFeatures()).toEqual({ Zumi: 'true' });
  simulatedCloud.service('gating').refuse(503);
  featureGateHandler.clearFeatureMap();
  expect(await getWhitelistedVbcFeatures()).toEqual({ Zumi: 'true' });
});

test('the backup setting is read back, and its failures have names', async () => {
  expect(await getCloudStorageOptInSetting()).toBe(false);
  await setCloudStorageOptInSetting(true);
  expect(await getCloudStorageOptInSetting()).toBe(true);

  simulatedPhone.network.goOffline();
  await expect(setCloudStorageOptInSetting(false)).rejects.toThrow("Couldn't set");
});

test('a configuration that leads nowhere is refused', async () => {
  expect(await fetchRemoteConfig()).toMatchObject({ orchestratorEndpoint: expect.any(String) });
  remoteConfiguration.setDocument('RivuzeVbc-1.0', { orchestratorEndpoint: 7 });
  await expect(fetchRemoteConfig()).rejects.toThrow('Invalid type');
});

test('the photos come first, from the front around the body', () => {
  const assets = ['right', 'back', 'vertices', 'front', 'textureMap', 'left'].map((descriptor) => ({
    descriptor,
  }));
  expect(assets.toSorted(compareFrameAssets).map(({ descriptor }) => descriptor)).toEqual([
    'front',
    'left',
    'back',
    'right',
    'textureMap',
    'vertices',
  ]);
});

test("a scan's source names the trainer only when it is on", () => {
  const algorithmOf = (isOn: boolean) =>
    createVbcDataSource(isOn).softwareMetadata.algorithmVersion;
  expect(algorithmOf(true)).toEqual([{ algorithm: 'Trainer', version: 'enabled' }]);
  expect(algorithmOf(false)).toEqual([]);
});

test('all events of a session carry one tracking id', () => {
  const first = getTrackingId('session-1');
  expect(first).toMatch(/^(0|[1-9]\d{0,4})$/);
  const second = getTrackingId('session-2');
  expect(getTrackingId('session-1')).toBe(first);
  expect(getLatestTrackingId()).toBe(second);
});

test('an interaction that nobody evaluates is not sent', async () => {
  sendVbcUserInteractionEvent('vbc_privacy_education_carousel');
  sendVbcUserInteractionEvent('vbc_result_learn_more');
  await expect.poll(() => analytics.events('UserInteraction').length).toBe(1);
  expect(analytics.events('UserInteraction')[0]?.attributes.name).toBe('vbc_result_learn_more');
  expect(log.messages({ tag: 'VBCAnalyticsEvent' })).toEqual([
    'Wrong VBCUIEvent : vbc_privacy_education_carousel',
  ]);
});
