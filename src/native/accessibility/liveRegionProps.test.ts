import { expect, test } from 'vitest';

import { liveRegionProps } from './liveRegionProps.ts';

// The full file name imports the phone's version. Otherwise tests use the browser's.
test('a phone makes no live region: the kit says its text already, and Android would say it twice', () => {
  expect(liveRegionProps('polite')).toEqual({});
});
