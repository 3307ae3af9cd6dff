/*
 * Passes the lookup an environment of its own, so no browser needs to be installed or started.
 */
import path from 'node:path';

import { expect, test } from 'vitest';

import { findChromium } from './findChromium.mts';

test('takes the browser that CHROMIUM names, and no other in its place', () => {
  const { PATH } = process.env;
  const missing = path.join(import.meta.dirname, 'no-browser');

  expect(findChromium({ PATH, CHROMIUM: process.execPath })).toBe(process.execPath);
  expect(() => findChromium({ PATH, CHROMIUM: missing })).toThrow('there is no such file');
});

// On macOS the places under `/Applications` are searched whatever PATH says, so an installed
// browser would be found.
test.skipIf(process.platform === 'darwin')('says what to do when there is no browser', () => {
  expect(() => findChromium({ PATH: import.meta.dirname })).toThrow('Install one');
});
