import { expect, test } from 'vitest';

import { getManifests, placeholderManifest, registerManifests } from '#core/manifest';

test('the manifests are known once the registry has handed them in, in its order', () => {
  expect(getManifests).toThrow('manifests are not registered yet.');

  registerManifests([placeholderManifest('Sleep'), placeholderManifest('Activity')]);

  expect(getManifests().map(({ name }) => name)).toEqual(['Sleep', 'Activity']);
});

test('two manifests of one name are refused', () => {
  const twins = [placeholderManifest('Sleep'), placeholderManifest('Sleep', 'sleepDomain')];

  expect(() => registerManifests(twins)).toThrow('Two manifests are named "Sleep".');
});
