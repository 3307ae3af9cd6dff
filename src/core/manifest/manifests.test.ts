import { expect, test } from 'vitest';

import { getManifests, registerManifests } from '#core/manifest';

const domain = (name: string) => ({ name, pages: {}, debugPages: {} });

test('the manifests are known once the registry has handed them in, in its order', () => {
  expect(getManifests).toThrow('manifests are not registered yet.');

  registerManifests([domain('Sleep'), domain('Activity')]);

  expect(getManifests().map(({ name }) => name)).toEqual(['Sleep', 'Activity']);
});

test('two manifests of one name are refused', () => {
  expect(() => registerManifests([domain('Sleep'), domain('Sleep')])).toThrow(
    'Two manifests are named "Sleep".',
  );
});
