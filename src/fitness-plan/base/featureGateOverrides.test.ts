/*
 * Checks how overrides are set, deleted and cleared in the simulated phone's storage, which is
 * reset before each test.
 */
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  clearStoredFgsOverrides,
  deleteStoredFgsOverride,
  getStoredFgsOverrides,
  setStoredFgsOverride,
} from './featureGateOverrides';
import { StorageKey } from './StorageKey';

const { storage } = simulatedPhone;

beforeEach(() => simulatedPhone.reset());

test('overrides are kept by the name of their gate, also those of one moment', async () => {
  expect(await getStoredFgsOverrides()).toEqual({});
  // Each call reads the whole record and writes it back. Without the queue both could read the
  // empty record, and the later write would then lose the other gate.
  await Promise.all([setStoredFgsOverride('a', 'T1'), setStoredFgsOverride('b', false)]);
  expect(await getStoredFgsOverrides()).toEqual({ a: 'T1', b: false });

  await deleteStoredFgsOverride('a');
  await deleteStoredFgsOverride('unknown');
  expect(await getStoredFgsOverrides()).toEqual({ b: false });
  await clearStoredFgsOverrides();
  expect(await getStoredFgsOverrides()).toEqual({});
});

test('what makes no sense is as good as none, and gives way to the next one', async () => {
  // This JSON is cut off, so it yields no overrides. The next write starts from an empty record
  // and replaces the broken text.
  storage.set(StorageKey.fgsClientOverrides, '{"a":');
  expect(await getStoredFgsOverrides()).toEqual({});
  await setStoredFgsOverride('b', 'T2');
  expect(await getStoredFgsOverrides()).toEqual({ b: 'T2' });
});
