import { expect, test } from 'vitest';

import { registerManifests } from '#core/manifest';
import { getState } from '#core/store';

import { allManifestsList, initializeRivuzeStore } from './registry';

test('no two domains share a name', () => {
  expect(() => registerManifests(allManifestsList)).not.toThrow();
});

test('the new store holds the common slice and the cleared programs, and no other', () => {
  initializeRivuzeStore();

  const filled = Object.entries(getState().toObject()).filter(([, slice]) => slice !== undefined);
  expect(filled.map(([field]) => field)).toEqual(['labDomain', 'common']);
  expect(getState().common?.authentication.logInStatus).toBe('UNKNOWN');
});
